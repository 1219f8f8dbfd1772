namespace Tallowmere.ZozeVezari;

// Levels against the clock: the warning before the end, the end, and what the player can do then.
public sealed partial class GameStore
{
    private const float DefaultTimeLeftWarning = 20;
    private const float TimeIsUp = 0.1f;
    private const int FewWords = 2;

    private float _TimeLeftWarning = DefaultTimeLeftWarning;
    private bool _HasShownTimeLeftWarning;

    /// <summary>Only a word or two were missing when the time was up.</summary>
    private bool _wasLostNarrowly;

    /// <summary>The time of a countdown level is up: it is lost, unless its last word was found in time and only waits to be celebrated.</summary>
    public void GameTimesUp()
    {
        if (CurrentGameManager is not { CurrentBoard: { } board, IsLevelCompleted: false } manager || !IsGameRunning
            || (InDailyMode && DailyGameManager.IsCurrentLevelSolved()))
            return;
        var (mode, time) = (GetCurrentGameMode(), Record.bonusTimer.timeout);
        PauseTime(PauseReason.Ended);
        _DifficultyDeltaForScore = 0;
        AnalyticsManager.LogGameLost(mode, board.ID, time, QualityManager.Instance.QualityLevel);
        App.Guard(() => Dispatcher.Dispatch(new GameFinishEvent(mode, GetCurrentLevelIndex(), time, board.ID, Success: false, 0)), this);
        Record.UpdateRecordPoints();
        manager.OnGameFinished(false, board.ID, time);
        _wasLostNarrowly = board.GetBoard() is { foundWords.Count: > 0 } words && words.words.Count - words.foundWords.Count <= FewWords;
        // Otherwise who gives up would find the words again, and the whole time besides.
        DeleteSavedBoardProgress(board);
        if (!InSearchHiddenPhraseMode)
            ShowGameOverPopup();
    }

    public void ShowGameOverPopup()
    {
        var (canContinue, cost, seconds) = GetContinueOffer();
        var startOver = new MessageButton(StartOver, LocalizationKeyEnum.START_OVER, GenericIcons.Restart);
        var leave = new MessageButton(LeaveLostLevel, LocalizationKeyEnum.RETURN_TO_MAP, GenericIcons.Home);
        var goOn = new MessageButton(
            () => BuyTime(cost), LocalizationKeyEnum.EXTRA_TIME, LocalizationKeyEnum.None, TextButton.Coins($"-{cost}"), GenericIcons.Clock_V2,
            $"{MathF.Floor(seconds)}")
        {
            IsOutOfReach = GetWalletAmount(WALLET_TYPE.COINS) < cost,
        };
        UIMessageScreen.Open(new MessageData(
            canContinue ? MessageLayoutOptions.GameOverThreeButtons : MessageLayoutOptions.GameOver,
            LocalizationKeyEnum.GAME_OVER, LocalizationKeyEnum.None, LocalizationKeyEnum.None, null, GenericIcons.None, false, null,
            canContinue ? [goOn, startOver, leave] : [startOver, leave]));
    }

    /// <summary>Says to who tries again after a narrow loss how narrow it was.</summary>
    public void CheerAfterNarrowLoss()
    {
        if (_wasLostNarrowly)
            ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.DAILY_CHALLENGE_FAILED_MESSAGE) { OnScreenDelay = 0.5f });
        _wasLostNarrowly = false;
    }

    /// <summary>Follows the countdown of the level in play, once in each frame.</summary>
    private void UpdateCountdown()
    {
        if (!IsGameRunning || !GameHasTimer || !IsGameTimerRunning())
            return;
        CurrentTime = GetTimeLeft();
        if (!_HasShownTimeLeftWarning && MathF.Round(CurrentTime) == _TimeLeftWarning)
        {
            _HasShownTimeLeftWarning = true;
            ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.RUNNING_OUT_TIME)
            {
                AnimateText = true,
                OnScreenDelay = Constants.RunningOutTimeMessageDelay,
            });
        }
        else if (CurrentTime <= TimeIsUp && !IsCorrectWordAnimationPlaying)
        {
            GameTimesUp();
        }
    }

    /// <summary>Whether more time can be bought, for how many coins, and how much of it.</summary>
    private (bool IsOffered, int Cost, float Seconds) GetContinueOffer() =>
        InSearchCompetitiveMode
        ? (SearchCompetitiveGameManager.CanContinueAfterLosing(), SearchCompetitiveGameManager.GetContinueCost(), SearchCompetitiveGameManager.ExtraSeconds)
        : InDailyMode ? (Vor.daily_challenge_v2.game_over_with_restart, Vor.daily_challenge_v2.coins_to_restart, DailyGameManager.ExtraSeconds)
        : default;

    private void BuyTime(int cost)
    {
        AnalyticsManager.LogRestartButtonClicked(AnalyticsManager.RESTART_BUTTONS.CONTINUE);
        if (GetWalletAmount(WALLET_TYPE.COINS) < cost)
        {
            ShowNotEnoughCoins();
            return;
        }
        UseWalletElement(WALLET_TYPE.COINS, cost);
        CloseCurrentMessage();
        Dispatcher.Dispatch(new GameContinueEvent());
        Dispatcher.Dispatch(new SaveGameEvent());
        if (InSearchCompetitiveMode)
            AnalyticsManager.LogCompetitiveModeExtraTime(GetCurrentLevelIndex());
    }

    private void StartOver()
    {
        AnalyticsManager.LogRestartButtonClicked(AnalyticsManager.RESTART_BUTTONS.RETRY);
        CloseCurrentMessage();
        if (InSearchCompetitiveMode)
        {
            AnalyticsManager.LogCompetitiveModeRestart(GetCurrentLevelIndex());
            Dispatcher.Dispatch(new StartSearchCompetitiveGameEvent(GetCurrentLevelIndex(), StartGameMode.ReloadGame));
        }
        else
        {
            Dispatcher.Dispatch(new StartDailyGameEvent(DailyGameManager.GetCurrentLevel(), StartGameMode.ReloadGame));
        }
    }

    private void LeaveLostLevel()
    {
        AnalyticsManager.LogRestartButtonClicked(AnalyticsManager.RESTART_BUTTONS.QUIT);
        Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
        Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: false));
        UIManager.Instance.QueuePopTo(
            GetCurrentExpectedGameScreen(), include: true, static _ => Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false)));
        UIManager.Instance.QueuePush(InSearchCompetitiveMode ? ScreenIDs.HOME_SCREEN : ScreenIDs.DAILY_CHALLENGE_SCREEN);
        Dispatcher.Dispatch(new GameCancelEvent());
    }
}
