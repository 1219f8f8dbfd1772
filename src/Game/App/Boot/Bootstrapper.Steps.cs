using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

// The steps of the start. Each brings up one group of services; the steps that must be done before stand behind it.
public sealed partial class Bootstrapper
{
    private const float _FirebaseMaxTimeout = 10;
    private const float _RemoteConfigTimeout = 3;

    private void BuildPipeline() => _BootSteps =
    [
        Step(nameof(StepCore), StepCore),
        Step(nameof(StepFirebase), StepFirebase, nameof(StepCore)),
        Step(nameof(StepFirestore), StepFirestore, nameof(StepFirebase)),
        Step(nameof(StepAssetPacks), StepAssetPacks, nameof(StepCore)),
        Step(nameof(StepAnalytics), StepAnalytics, nameof(StepCore)),
        Step(nameof(StepLocalization), StepLocalization, nameof(StepCore)),
        Step(nameof(StepAppHarbr), StepAppHarbr, nameof(StepCore)),
        Step(nameof(StepFacebook), StepFacebook, nameof(StepCore)),
        Step(nameof(StepRemoteConfig), StepRemoteConfig, nameof(StepFirestore)),
        Step(nameof(StepAdsStore), StepAdsStore, nameof(StepRemoteConfig), nameof(StepAnalytics), nameof(StepAppHarbr)),
        Step(nameof(StepStores), StepStores, nameof(StepRemoteConfig)),
        Step(nameof(StepSplashTextsAndAuth), StepSplashTextsAndAuth, nameof(StepLocalization), nameof(StepStores), nameof(StepAdsStore)),
        Step(nameof(StepAdsReady), StepAdsReady, nameof(StepAdsStore), nameof(StepStores)),
    ];

    /// <summary>Everything that is remembered. Later steps can read it.</summary>
    private async Task StepCore(CancellationToken cancel)
    {
        App.Data.Claim();
        Vor.Initialize(autoRemoteFetch: true);
        LevelContent.Current.ReadAhead();
        if (_SplashManager != null)
        {
            _SplashManager.ClearTexts();
            // The start goes on while it gets light.
            _SplashManager.ShowTransition();
        }
        CountryByIP.EvaluateCountry();
        await Frames.Next(cancel);
    }

    /// <summary>The cloud. The game goes on without it when it doesn't answer.</summary>
    private async Task StepFirebase(CancellationToken cancel, IProgress<float> progress)
    {
        InstantiateTemplate<FirebaseManager>();
        for (var waited = 0f; FirebaseManager.Status == FirebaseManager.STATUS.INITIALIZING && waited < _FirebaseMaxTimeout;)
        {
            await Frames.Next(cancel);
            waited += App.Clock.RealDelta;
            progress.Report(waited / 50);
        }
        await Frames.Next(cancel);
    }

    private async Task StepFirestore(CancellationToken cancel)
    {
        InstantiateTemplate<FirestoreManager>().Initialize();
        await Frames.Next(cancel);
    }

    private async Task StepAssetPacks(CancellationToken cancel)
    {
        InstantiateTemplate<AssetPackManager>();
        await Frames.Next(cancel);
    }

    private async Task StepAnalytics(CancellationToken cancel)
    {
        _AnalyticsManager.Initialize();
        await Frames.Next(cancel);
    }

    private async Task StepLocalization(CancellationToken cancel)
    {
        InstantiateTemplate<LocalizationManager>().ChangeLanguage(Vor.ConfigData.CurrentLanguage);
        _SplashManager?.SetTexts();
        await Frames.Next(cancel);
    }

    private async Task StepAppHarbr(CancellationToken cancel)
    {
        InstantiateTemplate<AppHarbrManager>();
        await Frames.Next(cancel);
    }

    private async Task StepFacebook(CancellationToken cancel)
    {
        InstantiateTemplate<FacebookManager>();
        await Frames.Next(cancel);
    }

    /// <summary>Current settings from outside are worth a short wait. Those that come later are still heard.</summary>
    private async Task StepRemoteConfig(CancellationToken cancel)
    {
        for (var waited = 0f; !Vor.UpdateSuccess && waited < _RemoteConfigTimeout; waited += App.Clock.RealDelta)
        {
            TickWaitingLoadingBar();
            await Frames.Next(cancel);
        }
    }

    private async Task StepAdsStore(CancellationToken cancel)
    {
        InstantiateTemplate<AdsStore>();
        TryStartAppOpenRequestWindow();
        await Frames.Next(cancel);
    }

    private async Task StepStores(CancellationToken cancel)
    {
        _StatisticsStore.Initialize();
        InstantiateTemplate<GameStore>();
        // The player's rank is that of the language which is played now.
        _BrainLogicStore.Initialize();
        _AvatarStore.Initialize();
        InstantiateTemplate<CoinBoosterStore>();
        Dispatcher.Dispatch(new InitializeCoinBoosterEvent());
        await Frames.Seconds(_Delay, cancel);
        InstantiateTemplate<ExtraModesStore>();
        InstantiateTemplate<DailyMissionsStore>();
        await Frames.Next(cancel);
    }

    private async Task StepSplashTextsAndAuth(CancellationToken cancel)
    {
        _SplashManager?.SetTexts();
        InstantiateTemplate<AuthManager>().Initialize();
        InstantiateTemplate<DefinitionsManager>().Initialize();
        InstantiateTemplate<QualityManager>().Initialize();
        InstantiateTemplate<EventsManager>().Initialize();
        InstantiateTemplate<LocalPushManager>();
        _AppsFlyerManager.Initialize();
        AppsFlyerObserver.Initialize();
        await Frames.Seconds(_Delay, cancel);
    }

    // Places in the order of the start for partners in advertising. This build comes without them, so nobody lists them.
    public BootInitStep StepAds() => Step(nameof(StepAds), Frames.Next);

    public BootInitStep StepAdQuality() => Step(nameof(StepAdQuality), Frames.Next, nameof(StepRemoteConfig));

    public BootInitStep StepAmazon() => Step(nameof(StepAmazon), Frames.Next, nameof(StepRemoteConfig));

    public BootInitStep StepPubMatic() => Step(nameof(StepPubMatic), Frames.Next, nameof(StepRemoteConfig));

    private BootInitStep Step(string name, Func<CancellationToken, Task> run, params string[] dependsOn) =>
        Step(name, (cancel, _) => run(cancel), dependsOn);

    private BootInitStep Step(string name, Func<CancellationToken, IProgress<float>, Task> run, params string[] dependsOn) => new()
    {
        Name = name,
        DependsOn = dependsOn,
        RunAsync = async (cancel, progress) =>
        {
            try
            {
                await App.Own<BootTimeline>().Measure(name, () => run(cancel, progress));
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                // The player hears of the first failure only; the log knows of all.
                App.Log.Error($"[Bootstrapper] {name} failed: {error.Message}");
                throw;
            }
        },
    };

    /// <summary>Makes a service from its template. One that has none, or that fails while it is made, ends the start.</summary>
    private T InstantiateTemplate<T>() where T : Component
    {
        var service = App.Templates.Make<T>(ManagerTemplates.Path + typeof(T).Name);
        return service.CreationError is { } error
            ? throw new InvalidOperationException($"{typeof(T).Name} can't be started. {error.Message}", error)
            : service;
    }
}
