namespace Tallowmere;

// How a level against the clock starts: the player learns how much time there is, and only then the letters come.
public abstract partial class BaseGameManager
{
    /// <summary>Shows the board. Whoever runs it starts the clock afterwards.</summary>
    protected IEnumerator<Wait> ShowTimedBoard()
    {
        SetupTimer();
        _Store.InitializeRecord();
        if (StartsCovered)
        {
            yield return Wait.Seconds(Vor.TransitionSpeed);
            ClearTable();
        }
        yield return Wait.Seconds(Constants.ShowGameScreenDelay);

        ActiveGameState = GameState.BoardActive;
        var screen = _Store.GetCurrentExpectedGameScreen();
        UIManager.Instance.QueuePush(screen);
        if (_StartGameMode != StartGameMode.ReloadGame)
        {
            Dispatcher.Dispatch(new InitializeBoardBackgroundEvent(Board!));
            Dispatcher.Dispatch(new ClearGameBoardEvent());
            yield return QualityManager.Instance.IsMinimumScreenAnimationQuality() ? Wait.Frame : Wait.Seconds(Constants.InitializeDelay);
            yield return Wait.Until(() => UIManager.Instance.ExistsInStack(screen));
            Uncover();
            if (StartsCovered)
                yield return Wait.Seconds(Constants.ShowGameScreenDelay);
            // The player may have a message to read first.
            yield return Wait.Until(() => UIManager.Instance.FocusOwner?.id == screen);
            if (_Store.GameHasTimer)
                yield return Wait.For(AnnounceTime());
            _Store.LogGameStartEvents();
            yield return Wait.Frame;
        }
        Dispatcher.Dispatch(new InitializeGameEvent(Board!, EntryAnimationType.Fast));
        if (_Store.GameHasTimer)
            yield return Wait.Seconds(Constants.TimerDelay);
    }

    /// <summary>Says how much time there is, and waits until that is read.</summary>
    private IEnumerator<Wait> AnnounceTime()
    {
        var isAnswered = false;
        var message = new QuickMessageData(LocalizationKeyEnum.DAILY_CHALLENGE_BEGIN, _Store.GetFormatedDailyTime())
        {
            OnScreenDelay = Constants.DailyMessageDelay - UIPassingScreen.ReadingSeconds,
            ColorData = new QuickMessageColorData(UseColor: true, InvertIndex: true, [0, 1], MiscellaneousProvider.GetYellowColorHex()),
        };
        _Store.ShowQuickMessage(message, () => isAnswered = true);
        yield return Wait.Until(() => isAnswered && !UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_MESSAGE_SCREEN));
    }
}
