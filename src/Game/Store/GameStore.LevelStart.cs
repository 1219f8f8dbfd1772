using System.Globalization;

namespace Tallowmere.ZozeVezari;

// How a level begins: somebody asks for it, its mode becomes the current one, and the mode's manager does the rest.
public sealed partial class GameStore
{
    /// <summary>When the letters of a new board come in quickly.</summary>
    public enum BoardAnimationTypeEnum
    {
        /// <summary>From the second level of a run on, if it follows straight after another.</summary>
        SlowFromMenu_FirstSessionGame = 0,

        /// <summary>Whenever the level follows straight after another.</summary>
        SlowFromMenu = 1,

        SameForAll = 2,

        /// <summary>From the second level of a run on.</summary>
        FirstSessionGame = 3,

        FirstSessionGame_CategoryChange = 4,
    }

    public BoardAnimationTypeEnum BoardAnimationType { get; set; }

    /// <summary>A found word is still moving. The time isn't up before it has arrived.</summary>
    public bool IsCorrectWordAnimationPlaying { get; set; }

    /// <summary>Boards and their screens take no input.</summary>
    public bool InputLocked { get; set; }

    private void RegisterLevelEvents()
    {
        RegisterEvent<StartCampaignGameEvent>(start => Begin(
            start, SearchCampaignGameManager, () => SearchCampaignGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartSearchQuotesGameEvent>(start => Begin(
            start, SearchQuotesGameManager, () => SearchQuotesGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartSearchCompetitiveGameEvent>(start => Begin(
            start, SearchCompetitiveGameManager, () => SearchCompetitiveGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartDailyGameEvent>(start => Begin(
            start, DailyGameManager, () => DailyGameManager.StartLevel(start.Level, start.GameMode),
            start.Level is { } level ? $"Daily {Name(level.index)}" : ""));
        RegisterEvent<OpenDailyChallengeEvent>(OnOpenDailyChallenge);
        RegisterEvent<StartBlocksCampaignGameEvent>(start => Begin(
            start, BlocksCampaignGameManager, () => BlocksCampaignGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartBlocksQuotesGameEvent>(start => Begin(
            start, BlocksQuotesGameManager, () => BlocksQuotesGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartConnectQuotesGameEvent>(start => Begin(
            start, ConnectQuotesGameManager, () => ConnectQuotesGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<StartShuffleQuotesGameEvent>(start => Begin(
            start, ShuffleQuotesGameManager, () => ShuffleQuotesGameManager.StartLevel(start.Index, start.GameMode), Name(start.Index)));
        RegisterEvent<InitializeGameEvent>(OnInitializeGame);
        RegisterEvent<GameFinishEvent>();
        RegisterEvent<GameCancelEvent>(OnGameCancel);
        RegisterEvent<GamePauseEvent>(OnGamePause);
        RegisterEvent<GamePauseTimeEvent>(OnGamePauseTime);
        RegisterEvent<GameResumeEvent>(OnGameResume);
        RegisterEvent<GameContinueEvent>(OnGameContinue);
        RegisterEvent<SaveGameEvent>(OnSaveGame);
        RegisterEvent<ResetFoundWordsEvent>(OnResetFoundWords);
        RegisterEvent<ExtraWordFoundEvent>(OnExtraWordFound);

        static string Name(int level) => level.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>No board came out: the player is at home again and learns that something went wrong.</summary>
    internal void ReturnFromFailedStart()
    {
        var screens = UIManager.Instance;
        if (screens.ExistsInStack(ScreenIDs.HOME_SCREEN))
        {
            screens.QueuePopTo(ScreenIDs.HOME_SCREEN, include: false);
        }
        else
        {
            screens.QueuePopAll();
            screens.QueuePush(ScreenIDs.HOME_SCREEN);
        }
        Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false));
        ShowFailedStart();
    }

    /// <summary>Says that a level can't be played now.</summary>
    internal void ShowFailedStart() =>
        ShowGenericMessagePopup(LocalizationKeyEnum.BOOT_FAILED_OTHER, LocalizationKeyEnum.None, LocalizationKeyEnum.None, null);

    private void Begin<TEvent>(TEvent start, IGameManager manager, Action startLevel, string name) where TEvent : IFluxEvent
    {
        // Whoever starts the next level over one that is decided keeps the win.
        TryFinalizeCompletedGameBeforeExitToHome();
        if (manager != DailyGameManager)
            GameDay.LetGo();
        IsCorrectWordAnimationPlaying = false;
        CurrentGameManager = manager;
        startLevel();
        LevelContent.Current.ReadWhilePlaying();
        if (name.Length > 0)
            AnalyticsManager.SetCustomKey(Constants.CurrentLevel, name);
        Emit(start);
    }

    /// <summary>The phrase of the day is played at once; the levels of the day are chosen on their screen.</summary>
    private void OnOpenDailyChallenge(OpenDailyChallengeEvent open)
    {
        // The game may have been open since yesterday.
        DailyGameManager.CheckTime();
        if (HiddenPhraseHandler.GetDayState() == HiddenPhraseHandler.DayState.Available)
            PlayDailyLevel(DailyGameManager.GetNextLevelToCollect() ?? DailyGameManager.GetLevel(0));
        else
            UIManager.Instance.QueuePush(ScreenIDs.DAILY_CHALLENGE_SCREEN);
        Emit(open);
    }

    private void OnInitializeGame(InitializeGameEvent level)
    {
        if (!Vor.UserData.TriedToShowGameUpdateMessage)
        {
            Vor.UserData.TriedToShowGameUpdateMessage = true;
            Vor.Save();
        }
        _HasShownTimeLeftWarning = false;
        _TimeLeftWarning = InSearchCompetitiveMode ? SearchCompetitiveGameManager.GetTimeLeftWarning() : DefaultTimeLeftWarning;
        Emit(level);
    }

    /// <summary>How much harder than usual the campaign's boards are; 0 in the other modes.</summary>
    private int GetDifficultyDelta() => InSearchCampaignMode ? DynamicDifficultyObserver.GetCurrentDelta() : 0;
}
