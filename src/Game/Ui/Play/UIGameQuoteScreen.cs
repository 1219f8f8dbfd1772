namespace Tallowmere;

/// <summary>What the screens have in common on which a saying is put together again: its clue, and how it ends.</summary>
public abstract class UIGameQuoteScreen : UIGameBaseScreen
{
    protected RoutineSlot _FinishTask { get; } = new();
    protected Node _HintLine { get; set; } = null!;
    protected InfoHeader _ClueText { get; set; } = null!;
    protected AnimationHelper _PageMotion { get; set; } = null!;

    protected abstract QuoteGameManager Manager { get; }

    protected void SetupStrings() =>
        _ClueText.SetupTitle($"{_Store!.GetCurrentLevelIndex()}", LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.CLUE));

    protected void ShowClue() => ShowClue(_HintLine, _Store!.GetCurrentLevelTeaser(), _Store.GetCurrentLevelAuthor());

    /// <summary>Ends the level, once, when nothing is missing any more.</summary>
    protected bool CheckIfLevelCompleted()
    {
        if (!Manager.IsLevelCompleted)
            return false;
        if (Manager.ActiveGameState == GameState.Finishing)
            return true;
        Manager.ActiveGameState = GameState.Finishing;
        _Store!.PauseTime(PauseReason.Ended);
        UIManager.Instance.QueuePopTo(id, include: false);
        Dispatcher.Dispatch(new ShowFinishTransitionEvent());
        Run(_FinishTask, _FinishGameAnimation());
        return true;
    }

    protected abstract IEnumerator<Wait> _FinishGameAnimation();
}
