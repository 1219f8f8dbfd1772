namespace Tallowmere.ZozeVezari;

// What interrupts a level without deciding it: standing still, going on, leaving, saving.
public sealed partial class GameStore
{
    public void CancelGame()
    {
        StopTime();
        Dispatcher.Dispatch(new GameCancelEvent());
    }

    /// <summary>The record of the level forgets every word.</summary>
    public void ResetFoundWords()
    {
        Record.wordsFound.Clear();
        Record.extraWordsFound.Clear();
        Record.invalidWords.Clear();
        Record.allWordsFound.Clear();
    }

    private void OnGameCancel(GameCancelEvent cancel)
    {
        if (!TryFinalizeCompletedGameBeforeExitToHome())
            Dispatcher.Dispatch(new SaveGameEvent());
        StopTime();
        CurrentGameManager?.OnGameCanceled();
        SettleHint(hasWorked: false);
        Emit(cancel);
    }

    private void OnGamePause(GamePauseEvent pause)
    {
        PauseTime(pause.Reason);
        CurrentGameManager?.OnGamePaused();
    }

    private void OnGamePauseTime(GamePauseTimeEvent pause)
    {
        PauseTime(pause.Reason);
        CurrentGameManager?.OnGameTimePaused();
    }

    private void OnGameResume(GameResumeEvent resume)
    {
        ResumeGame(resume.Reason);
        if ((_PauseReasons & ~PauseReason.Focus) == PauseReason.None)
            CurrentGameManager?.OnGameResumed();
    }

    private void OnGameContinue(GameContinueEvent more)
    {
        _HasShownTimeLeftWarning = false;
        CurrentGameManager?.OnGameContinue();
        Emit(more);
    }

    /// <summary>
    /// Keeps the level in play. One that has ended leaves nothing to keep: it would come back half played. One without letters has no clock yet.
    /// </summary>
    private void OnSaveGame(SaveGameEvent _)
    {
        if (CurrentGameManager is not { ActiveGameState: not (GameState.None or GameState.GeneratingBoard or GameState.Finished) } manager)
            return;
        if (InSearchMode && manager.CurrentBoard is { } level && level.GetBoard() is { } board)
        {
            Record.KeepIn(board, GameHasTimer ? 0 : GetPlayedTime());
            Vor.UserData.SaveGameState(level.ID, level.Language, board);
        }
        // With its last word the level is won, whatever happens to the game before the win is paid.
        Vor.UserData.WonLevel = manager.IsLevelCompleted ? Vor.UserData.WonLevel ?? DescribeWin() : null;
        Vor.Save();
        manager.SaveProgress();
    }

    private void OnResetFoundWords(ResetFoundWordsEvent reset)
    {
        ResetFoundWords();
        Emit(reset);
    }

    private void OnExtraWordFound(ExtraWordFoundEvent found)
    {
        if (IsCurrentScreenOfType(ScreenType.Search))
            OnBoardingManager.Instance.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.Unlock_ExtraWords);
        Emit(found);
    }
}
