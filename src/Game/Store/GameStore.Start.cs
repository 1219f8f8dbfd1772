using System.Threading.Tasks;

namespace Tallowmere.ZozeVezari;

// The way from the splash to the first screen.
public sealed partial class GameStore
{
    /// <summary>Coins that the largest burst has more at each level of quality.</summary>
    private const int CoinAmountIncrease = 5;

    private bool _IsLoading;

    /// <summary>The start of this run has already shown an advertisement.</summary>
    public bool ShowedAppOpen { get; set; }

    /// <summary>The player is here for the first time and has not played yet.</summary>
    public bool IsFirstSession() => StatisticsStore.HasInstance && StatisticsStore.Instance.IsFirstSession && Vor.UserData.SavedBoards.Count == 0;

    /// <summary>The services are up and the game's scene is there: takes over from the start.</summary>
    public async void OnBootstrapLoaded()
    {
        if (_IsLoading)
            return;
        _IsLoading = true;
        try
        {
            await App.Own<BootTimeline>().Measure("Hand-over", LoadGame);
        }
        catch (Exception error)
        {
            BootFailure.Report("GameStore.LoadGame", error);
        }
        _IsLoading = false;
    }

    /// <summary>One thing in a frame, so that the splash goes on moving.</summary>
    private async Task LoadGame()
    {
        await Frames.Next();
        CacheScreensByQuality();
        await Frames.Next();
        UIManager.Instance.OnSceneChanged();
        await Frames.Next();
        App.Scenes.Unload(Constants.BootstrapScene);
        AudioManager.Instance.Initialize();
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Soundscape);
        PrepareCoins();
        ExperimentalGamesManager.Instance.Initialize();
        MiscellaneousProvider.Instance.Initialize();
        EventsManager.Instance.SetupFromRC(Vor.blocks_mode);
        await Frames.Next();
        // The levels are read when they are first asked for.
        _ = LevelContent.Current.SearchData;
        await Frames.Next();
        InitializeGameData();
        Dispatcher.Dispatch(new GameSceneOpenEvent());
        if (IsNewToTheGame())
            InitializeWallet();
        RegisterInterruptedWin();
        PayWhatWasCutOff();
        FollowDay();
        await OpenFirstScreen();
        if (SplashManager.Instantiated)
            SplashManager.Instance.SelfDestruct();
        App.Own<BootTimeline>().Complete();
    }

    /// <summary>Reads the sayings, and tells their modes how many levels they have.</summary>
    private void InitializeGameData()
    {
        var sayings = LevelContent.Current.Quotes.GetLastQuotesLevel();
        if (sayings == 0)
            return;
        SearchQuotesGameManager.SetMaxLevels(sayings);
        BlocksQuotesGameManager.SetMaxLevels(sayings);
        ConnectQuotesGameManager.SetMaxLevels(sayings);
        ShuffleQuotesGameManager.SetMaxLevels(sayings);
    }

    private static async Task OpenFirstScreen()
    {
        // It stands there when the splash uncovers it.
        var opened = new TaskCompletionSource<UIScreen?>();
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN, callback: opened.SetResult, instant: true);
        if (await opened.Task == null)
            throw new InvalidOperationException($"The first screen, '{ScreenIDs.HOME_SCREEN}', can't be shown.");
    }

    private void OnQualityLevelChanged(QualityLevelChangedEvent change)
    {
        CacheScreensByQuality();
        if (CoinAnimationControllerV2.Instantiated)
            SetCoinBurst(change.NewLevel);
        Emit(change);
    }

    /// <summary>Weak machines draw all coins of a flight at once.</summary>
    private static void PrepareCoins()
    {
        var coins = CoinAnimationControllerV2.Instance;
        if (!QualityManager.Instance.IsAtLeastQuality(QualityLevel.Medium))
            coins._AnimationMode = CoinAnimationMode.ParticleSystem;
        coins.Initialize();
        SetCoinBurst(QualityManager.Instance.QualityLevel);
    }

    private static void SetCoinBurst(QualityLevel level) =>
        CoinAnimationControllerV2.Instance.SetParticleCountRange(1, (int)level * CoinAmountIncrease);

    private static void CacheScreensByQuality()
    {
        if (UIManager.Instantiated && QualityManager.Instantiated)
            UIManager.Instance.SetCacheAllScreens(!QualityManager.Instance.IsMinimumNoCacheAllScreensQuality());
    }
}
