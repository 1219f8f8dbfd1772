using System.Threading.Tasks;

namespace Tallowmere.ZozeVezari;

// The way from the splash to the first screen.
public sealed partial class GameStore
{
    /// <summary>Coins that the largest burst has more at each level of quality.</summary>
    private const int CoinAmountIncrease = 5;

    /// <summary>Seconds that the splash waits for the land behind the home screen. What is missing then is painted while it fades.</summary>
    private const float LongestPainting = 0.3f;

    private bool _IsLoading;

    private bool IsFirstGame => IsFirstSession() && SearchCampaignGameManager.LastCompletedLevelNumber == 0;

    /// <summary>The start of this run has already shown an advertisement.</summary>
    public bool ShowedAppOpen { get; set; }

    /// <summary>The first screen is there, and others can follow.</summary>
    public bool IsOpen { get; private set; }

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
        if (!IsFirstGame)
            MapController.Instance.PaintAhead();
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
        await AdsStore.Instance.RunBackupColdStartAppOpenFlow();
        InitializeGameData();
        Dispatcher.Dispatch(new GameSceneOpenEvent());
        OnBoardingManager.Instance.Initialize();
        if (IsNewToTheGame())
            InitializeWallet();
        RegisterInterruptedWin();
        PayWhatWasCutOff();
        FollowDay();
        RepairTotals();
        LocalPushManager.Instance.Initialize();
        UpdateLocalPushNotifications();
        if (AuthManager.Instantiated)
            AuthManager.Instance.OnStatusChanged += RestoreUserData;
        OurGamesManager.Initialize(GetCurrentLanguage());
        CrossSellingManager.Initialize();
        if (ConfigData.Push_Shown)
            FirebaseManager.Instance.SetupMessaging();
        var notice = LocalPushManager.Instance.ProcessInitPayload();
        if (IsFirstGame)
            await BeginFirstGame();
        else
            await ComeBack(notice);
        if (SplashManager.Instantiated)
            SplashManager.Instance.SelfDestruct();
        App.Own<BootTimeline>().Complete();
        App.Own<Sound>().Prepare();
        IsOpen = true;
        if (GetSubChapterForLevel(GetNextCampaignLevel()) is { } place)
            Run(LabeledAssetManager.Instance.PreLoadBackground(place.BackgroundFilename));
        if (notice.Length == 0)
            ProcessPushData(FirebaseManager.Instance.TakePendingMessage());
        if (App.Renderer.IsWatched)
            _ = App.Background.Run(() => MiscellaneousProvider.ReadPlants(App.Pictures));
    }

    /// <summary>Who is here for the first time plays at once: the splash uncovers the first level. Home comes after the first levels.</summary>
    private async Task BeginFirstGame()
    {
        if (Vor.init_language.is_available && App.Templates.Has(ScreenIDs.INITIAL_LANGUAGE_SCREEN.defaultTemplateName))
            await AskForLanguage();
        Dispatcher.Dispatch(new StartCampaignGameEvent(1, StartGameMode.FirstGame));
        await Frames.Until(static () => UIManager.Instance.GetTopScreen() != null);
    }

    private static async Task AskForLanguage()
    {
        await Open(ScreenIDs.INITIAL_LANGUAGE_SCREEN, new UIScreen.Data((Constants.DataValue, true)));
        if (SplashManager.Instantiated)
            SplashManager.Instance.SelfDestruct();
        await Frames.Until(static () => !UIManager.Instance.ExistsInStack(ScreenIDs.INITIAL_LANGUAGE_SCREEN));
    }

    /// <summary>Home, or wherever the notice leads that opened the game.</summary>
    private async Task ComeBack(string notice)
    {
        await Frames.Next();
        RestoreUserData();
        if (!ShouldOpenCampaignFromLocalPush(notice) || IsCampaignCompleted())
        {
            await Open(ScreenIDs.HOME_SCREEN);
            // The splash leaves when there is something to see.
            for (var waited = 0f; !MapController.Instance.IsReady && waited < LongestPainting; waited += App.Clock.RealDelta)
                await Frames.Next();
        }
        HandleOpenFromLocalPush(notice);
    }

    /// <summary>Saves from before there were such totals have none, though the player has come far.</summary>
    private void RepairTotals()
    {
        Vor.UserData.ProcessBackupPoints(SearchCampaignGameManager.GetProgress());
        var played = SearchCampaignGameManager.LastCompletedLevelNumber;
        if (Vor.UserData.WordsFound > 0 || played == 0)
            return;
        for (var level = 1; level <= played; level++)
            Vor.UserData.WordsFound += GetWordsForLevel(level).Count;
        Vor.Save();
    }

    /// <summary>Tells the modes how many levels they have.</summary>
    private void InitializeGameData()
    {
        BlocksCampaignGameManager.SetMaxLevels(LevelContent.Current.Blocks.GetLastLevel());
        var sayings = LevelContent.Current.Quotes.GetLastQuotesLevel();
        if (sayings == 0)
            return;
        SearchQuotesGameManager.SetMaxLevels(sayings);
        BlocksQuotesGameManager.SetMaxLevels(sayings);
        ConnectQuotesGameManager.SetMaxLevels(sayings);
        ShuffleQuotesGameManager.SetMaxLevels(sayings);
    }

    /// <summary>A first screen stands there when the splash uncovers it.</summary>
    private static async Task Open(UIScreen.ID screen, UIScreen.Data? data = null)
    {
        var opened = new TaskCompletionSource<UIScreen?>();
        UIManager.Instance.QueuePush(screen, data, opened.SetResult, instant: true);
        var first = await opened.Task ?? throw new InvalidOperationException($"The first screen, '{screen}', can't be shown.");
        // Only its coming was out of sight: it leaves like any other.
        first.SetInstantTransition(false);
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
