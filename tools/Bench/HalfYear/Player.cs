/*
 * Lives one day at a time. LiveDay opens a new game on the same data folder, plays the evening and
 * quits, so the game's progress passes from day to day through that folder, while the diary, the
 * clock and the random source stay in this object. Start must run before PlayEvening, since it
 * creates the host and swaps the level screens for empty ones. PlayEvening then goes through the
 * campaign, the levels of other modes and those of the day, and closes with the diary's entry.
 */
using System.Globalization;

namespace Fernhollow.Bench;

/// <summary>Somebody with habits, and with the game. Every evening it is started, played and closed.</summary>
internal sealed partial class Player(Habits habits) : IFluxObserver, IDisposable
{
    private const double LongestStart = 15;

    // A level's end, and the way to the next one.
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(15);

    private static readonly UIScreen.ID[] LevelScreens =
    [
        ScreenIDs.GAME_SCREEN, ScreenIDs.GAME_BLOCKS_SCREEN, ScreenIDs.DRAGGABLE_GAME_SCREEN, ScreenIDs.WORD_CONNECT_SCREEN, ScreenIDs.FINISH_SCREEN,
    ];

    /// <summary>
    /// The fixed seed makes the draws follow the same sequence in each run and for each of the
    /// players.
    /// </summary>
    private readonly Random _random = new(7);
    private readonly TemporaryFolder _folder = new();
    private readonly ManualClock _clock = new(new DateTimeOffset(2026, 1, 5, 18, 0, 0, TimeSpan.Zero), TimeZoneInfo.Utc);
    /// <summary>
    /// Set by Start and replaced on each evening played, so it must not be used before the first
    /// one.
    /// </summary>
    private HeadlessHost _host = null!;
    private bool _hasMissedOne;

    public Diary Diary { get; } = new(habits);

    /// <summary>The campaign has no more levels.</summary>
    public bool HasFinished { get; private set; }

    /// <summary>
    /// Looked up at each use, so that no store of an earlier evening is held on to.
    /// </summary>
    private static GameStore Store => GameStore.Instance;

    private static DailyMissionsStore Quests => DailyMissionsStore.Instance;

    public void LiveDay(int day)
    {
        var evening = _clock.GetUtcNow();
        Diary.BeginDay(day);
        // The first evening and the one after a missed evening are played without a draw.
        // Otherwise, with Evenings at 0.87, a draw of 0.9 misses the day. NextDouble stays below
        // 1, so a value of 1 misses none.
        _hasMissedOne = day > 1 && !_hasMissedOne && _random.NextDouble() > habits.Evenings;
        if (!_hasMissedOne)
        {
            using var game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, WallClock = _clock, Seed = 100 + day });
            Start(game);
            using (game.App.Enter())
                PlayEvening();
            game.App.Quit();
        }
        // Moves on to the hour at which this evening began, whatever was played: from 18:00 until
        // 19:10 leaves 22 hours and 50 minutes. A missed evening leaves the full 24 hours.
        _clock.Advance(evening.AddDays(1) - _clock.GetUtcNow());
    }

    public void Dispose() => _folder.Dispose();

    private void Start(Tallowmere.Game game)
    {
        game.App.Device.Culture = new CultureInfo("en-US");
        _host = new HeadlessHost(game.App);
        using var _ = game.App.Enter();
        // Levels are played without their pictures, which take most of the time.
        foreach (var screen in LevelScreens)
            game.App.Templates.AddScreen(screen, static node => node.Add<EmptyScreen>());
        // The empty screens do nothing for a level, so the state is set to Playing here as soon as
        // a level is initialized.
        Dispatcher.RegisterObserver<GameStore, InitializeGameEvent>(this, static _ => Store.CurrentGameManager!.ActiveGameState = GameState.Playing);
        Dispatcher.RegisterObserver<GameStore, InitializeBlocksGameEvent>(this, static _ => Store.CurrentGameManager!.ActiveGameState = GameState.Playing);
        // Like the templates and observers above, this is in place before the game starts, because
        // a new player's game opens in a level.
        game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        game.Start();
        FirstScreen.GoHome(_host);
        // Comes after GoHome, which may cancel a running level, so that a board saved on the way
        // is cleared as well.
        Vor.UserData.SavedBoards.Clear();
    }

    private void PlayEvening()
    {
        Store.FollowDay();
        Quests.CheckAvailabilityAndRefresh();
        OpenGift();
        var last = LevelContent.Current.SearchData.GetLastLevel();
        for (var i = 0; i < habits.Levels && !HasFinished; i++)
        {
            PlaySearch("", new StartCampaignGameEvent(Store.GetNextCampaignLevel(), StartGameMode.Default));
            // Drawn after each campaign level, whether or not anything waits.
            if (_random.NextDouble() < habits.Others)
                PlayWhatWaits();
            // Ends this loop and also the days in HalfYear, which asks for it before each new one.
            HasFinished = Store.GetNextCampaignLevel() > last;
        }
        PlayDaily();
        // Does nothing if the gift was collected at the start of the evening.
        OpenGift();
        var level = Store.SearchCampaignGameManager.LastCompletedLevelNumber;
        Diary.EndDay(
            level, Store.GetWalletAmount(WALLET_TYPE.COINS), Vor.AvatarData.UnlockedAvatars.Count, BrainData.GetLocalizedProgressNickname(),
            LevelContent.Current.SearchData.GetChapterForLevel(level)?.Title.Text ?? "", Vor.DailyMissionsData.ActiveMissions);
    }

    private static void OpenGift()
    {
        if (!Store.IsDailyRewardAvailable() || Store.IsCurrentDailyCollected())
            return;
        Store.CollectDailyReward();
        Store.PayOwed(OwedFor.Gift);
    }

    private void PlayWhatWaits()
    {
        var modes = ExtraModesStore.Instance;
        // The number is asked for again after each level, so the loop relies on a finished level
        // lowering it. The same holds for the two loops below.
        while (modes.GetCompetitiveAvailableLevels() > 0)
            PlaySearch("levels against the clock", new StartSearchCompetitiveGameEvent(Store.GetNextCompetitiveCampaignLevel(), StartGameMode.Default));
        while (modes.GetBlocksAvailableLevels() > 0)
            PlayBlocks();
        while (modes.GetDraggableAvailableLevels() > 0)
            PlaySaying();
    }

    private void PlayDaily()
    {
        var isPhrase = HiddenPhraseHandler.HasContentForDaily();
        // A phrase is a single level, so it gets one step whatever the habits say. On other days
        // DailySteps is the upper limit, and a completed challenge ends the loop sooner.
        for (var steps = isPhrase ? 1 : habits.DailySteps; steps > 0 && Store.IsDailyChallengeAvailable() && !Store.IsDailyChallengeCompleted(); steps--)
        {
            // Falls back to the first level when there is none left to collect.
            var step = Store.DailyGameManager.GetNextLevelToCollect() ?? Store.DailyGameManager.GetLevel(0);
            PlaySearch(isPhrase ? "the phrase of the day" : "the levels of the day", new StartDailyGameEvent(step, StartGameMode.Default));
        }
    }

    /// <summary>
    /// Reports each push and pop as finished at once, so changing screens takes no animation and
    /// draws no level.
    /// </summary>
    private sealed class EmptyScreen : UIScreen
    {
        public override void OnPush(Data? data) => PushFinished();

        public override void OnPop() => PopFinished();

        public override void OnBackButton() { }

        protected override void OnSetup() { }
    }
}
