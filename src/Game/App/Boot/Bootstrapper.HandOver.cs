using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

// The end of the start: perhaps an advertisement, then the screen manager, then the game's own scene, which the game store takes over.
public sealed partial class Bootstrapper
{
    private const float _AdsDelay = 0.25f;
    private const float _WaitingBarFillPerSecond = 0.06f;
    private const float _WaitingBarMaxProgress = 0.95f;
    private const float FillPerFrame = 0.15f;
    private const float FullBar = 1.1f;

    /// <summary>Since when an advertisement may keep the player waiting, in seconds of real time; 0 before that.</summary>
    private double _TimeAdsLoaded;

    private bool IsWaitForAdsOver => App.Clock.RealTime - _TimeAdsLoaded >= Vor.ads.app_open.splash_timeout;

    private async Task StepAdsReady(CancellationToken cancel)
    {
        TryStartAppOpenRequestWindow();
        if (_TimeAdsLoaded <= 0)
            _TimeAdsLoaded = App.Clock.RealTime;
        while (!IsWaitForAdsOver)
        {
            if (AdsManager.Instance is { IsInitialized: true })
            {
                await Frames.Seconds(_AdsDelay, cancel);
                break;
            }
            TickWaitingLoadingBar();
            await Frames.Next(cancel);
        }
        await RunAdsReadyAndAppOpenAsync(cancel);
    }

    /// <summary>Shows an advertisement while the game opens, when one is due and comes in time.</summary>
    private async Task RunAdsReadyAndAppOpenAsync(CancellationToken cancel)
    {
        if (!AdsStore.Instance.CanShowColdStartAOAD())
            return;
        await Frames.Next(cancel);
        while (!IsReady() && State() == AdState.Requesting && !IsWaitForAdsOver)
        {
            TickWaitingLoadingBar();
            await Frames.Next(cancel);
        }
        if (!IsReady())
        {
            AnalyticsManager.LogEvent(AnalyticsEvent.ADS_APP_OPEN_NOT_READY);
            return;
        }
        Dispatcher.Dispatch(new RequestAppOpenEvent(FromAppStart: true));
        await Frames.Next(cancel);
        await Frames.Until(() => State() != AdState.Showing, cancel);
        AnalyticsManager.LogEvent(AnalyticsEvent.ADS_APP_OPEN_SHOWN);
        GameStore.Instance.ShowedAppOpen = AdsStore.Instance.HasShowedAppOpen;

        static bool IsReady() => AdsManager.Instance?.IsAdReady(AdFormat.APPOPEN) ?? false;
        static AdState State() => AdsManager.Instance?.GetAdState(AdFormat.APPOPEN) ?? AdState.None;
    }

    /// <summary>Begins to ask for the advertisement of the opening, once, if one may be shown at all.</summary>
    private void TryStartAppOpenRequestWindow()
    {
        if (_TimeAdsLoaded > 0 || AdsManager.Instance is not { } ads || !AdsStore.Instance.CanRequestAppOpen(levelOffset: 1, forceShow: false))
            return;
        ads.SetFormatEnabled(AdFormat.APPOPEN, true);
        _TimeAdsLoaded = App.Clock.RealTime;
    }

    /// <summary>Lets the bar creep on while the start waits for something.</summary>
    private void TickWaitingLoadingBar()
    {
        if (_SplashManager?.GetLoadingBarProgress() is { } progress and < _WaitingBarMaxProgress)
            _SplashManager.UpdateLoadingBar(Math.Min(progress + App.Clock.RealDelta * _WaitingBarFillPerSecond, _WaitingBarMaxProgress));
    }

    private async Task RunUIStepAsync(CancellationToken cancel)
    {
        var screens = new List<string>();
        if (GameStore.Instance.IsFirstSession())
            screens.AddRange([ScreenIDs.INITIAL_LANGUAGE_SCREEN.name, ScreenIDs.LOADING_SCREEN.name]);
        screens.Add(ScreenIDs.COMPOUND_SCREEN.name);
        InstantiateTemplate<UIManager>().SetScreensToPreLoad(screens);
        await Frames.Next(cancel);
    }

    /// <summary>Lets the game's scene wake while the bar fills. The game store closes this scene when it has taken over.</summary>
    private async Task RunFillAndLaunchAsync(CancellationToken cancel)
    {
        App.Scenes.Loaded += OnSceneLoaded;
        _GameScene!.AllowActivation = true;
        for (var fill = _SplashManager?.GetLoadingBarProgress() ?? 0; fill <= FullBar || !_GameScene.IsDone; fill += FillPerFrame)
        {
            if (_GameScene.HasFailed)
                throw new InvalidOperationException($"The scene '{_GameScene.Name}' can't be built.");
            FillLoadingBar(fill);
            await Frames.Next(cancel);
        }
    }

    private void OnSceneLoaded(Scene scene)
    {
        if (scene.Name != Constants.GameScene)
            return;
        App.Scenes.Loaded -= OnSceneLoaded;
        GameStore.Instance.OnBootstrapLoaded();
    }
}
