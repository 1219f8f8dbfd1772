namespace Tallowmere;

// The player's hand on the board: one finger at a time draws a line over letters.
public sealed partial class WorldGrid
{
    private const int _HighlightCurrentOrder = 99;

    private SwipeLine? _Line;
    private WorldHighlightV2? _CurrentHighlight;
    private int _SelectingPointerId = Pointer.None;
    private DragDirection _CurrentDragDirection;

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    private bool TakesInput => _IsBoardInitialized && Manager?.ActiveGameState is GameState.Playing or GameState.PausedTime;

    public void OnPointerDown(CellTouch touch)
    {
        if (_SelectingPointerId != Pointer.None || !TakesInput || _BombCoroutine.IsRunning || _Store.InputLocked)
            return;
        if (Tutorial.IsShowingStep(OnBoardingManager.STEP_V2.Level01_Quick) && touch.PointerId != Pointer.Simulated)
            return;
        ResetIdleTime();
        var size = new GridSize(_Board!.cols, _Board.rows);
        var start = SwipeLine.CellAt(InCells(touch.Position), size);
        if (Tutorial.IsShowingStep(OnBoardingManager.STEP_V2.Level01_SwipeWord)
            && Tutorial.GetCurrentStepExpectedWord() is { Word.Length: > 0, Placement: { } placement } && !placement.Covers(start))
        {
            ItemAt(start)?.PlayAnimation(LetterClips.Shake);
            Tutorial.RefuseLetter();
            return;
        }
        if (ItemAt(start) is not { IsDisabled: false } item)
            return;
        AudioManager.PlayContinuousSFX(ContinuousSFXKeysEnum.Board_Click, autoAdvance: true);
        _SelectingPointerId = touch.PointerId;
        _Line = new SwipeLine(size, start);
        _CurrentHighlight = TakeHighlight();
        _CurrentHighlight.ChangeToPatternMaterial();
        _CurrentHighlight.Show(_HighlightCurrentOrder);
        item.PlayAnimation(LetterClips.Press);
        ShowLine();
    }

    public void OnDrag(CellTouch touch)
    {
        if (touch.PointerId != _SelectingPointerId || _Line == null || !TakesInput)
            return;
        var before = _Line.End;
        var aim = _Line.Aim(InCells(touch.Position));
        if (ItemAt(aim) is not { IsDisabled: false } || !_Line.Reach(aim))
            return;
        SetTextColor(_Line.Start, before, isHighlighted: false);
        ShowLine();
        ItemAt(_Line.End)?.PlayAnimation(LetterClips.Press);
        PlayStep(DragDirections.Between(before, _Line.End));
    }

    public void OnPointerUp(CellTouch touch)
    {
        AudioManager.ResetContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        if (touch.PointerId != _SelectingPointerId)
            return;
        _CurrentDragDirection = DragDirection.None;
        CheckIfCorrectWord();
    }

    /// <summary>Lets the line go, with what is seen of it.</summary>
    private void ClearSelection(bool sendClearEvent)
    {
        if (_Line is { } line)
            SetTextColor(line.Start, line.End, isHighlighted: false);
        _Line = null;
        _SelectingPointerId = Pointer.None;
        _CurrentDragDirection = DragDirection.None;
        if (sendClearEvent)
            Dispatcher.Dispatch(new ClearSelectedWordEvent());
        DestroyCurrentHighlight();
    }

    private void ShowLine()
    {
        PositionHighlight(_CurrentHighlight!, _Line!.Start, _Line.End);
        SetTextColor(_Line.Start, _Line.End, isHighlighted: true);
        Dispatcher.Dispatch(new SetSelectedWordEvent(GetWord(_Line.Start, _Line.End).Word, IsCorrect: false, IsWrong: false));
    }

    /// <summary>The selection sound climbs while the line grows the way it began, and falls when it goes back.</summary>
    private void PlayStep(DragDirection step)
    {
        if (_CurrentDragDirection == DragDirection.None)
            _CurrentDragDirection = step;
        if (step == _CurrentDragDirection)
            AudioManager.AdvanceContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        else
            AudioManager.DecreaseContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        AudioManager.PlayContinuousSFX(ContinuousSFXKeysEnum.Board_Click, autoAdvance: false);
    }

    /// <summary>The letters on a line and what they read. Over a gap that the fan has left nothing can be read.</summary>
    private (string Word, List<WorldGridItem> Items) GetWord(Position start, Position end)
    {
        var (word, items) = ("", new List<WorldGridItem>());
        foreach (var cell in SwipeLine.Between(start, end))
        {
            if (ItemAt(cell) is not { } item)
                continue;
            if (item.IsDisabled)
                return ("", []);
            word += item.Text;
            items.Add(item);
        }
        return (word, items);
    }

    private void SetTextColor(Position start, Position end, bool isHighlighted)
    {
        foreach (var cell in SwipeLine.Between(start, end))
        {
            if (ItemAt(cell) is not { } item)
                continue;
            if (isHighlighted)
                item.HighlightText();
            else
                item.DefaultText();
        }
    }

    /// <summary>The finger was lifted: what it has drawn a line over counts now, or is let go.</summary>
    private void CheckIfCorrectWord()
    {
        if (_Line is not { } line || Manager is not { ActiveGameState: GameState.Playing } manager)
        {
            ClearSelection(sendClearEvent: true);
            return;
        }
        var (letters, items) = GetWord(line.Start, line.End);
        var judge = new SwipeJudge(manager.OnWordSelected, manager.OnExtraWordSelected);
        var isExample = _SelectingPointerId == Pointer.Simulated;
        var (result, word) = isExample
            ? FindExample(letters)
            : Tutorial.IsShowingStep()
            ? judge.JudgeInTutorial(letters, Tutorial.GetCurrentStepExpectedWord().Word)
            : judge.Judge(letters);
        switch (result)
        {
            case SwipeResult.Word:
                Dispatcher.Dispatch(new SetSelectedWordEvent(word, IsCorrect: true, IsWrong: false));
                TakeWord(word, items, isExample);
                break;
            case SwipeResult.ExtraWord:
                Run(_AnimateExtraWord(word, items), CorrectWordTag);
                Dispatcher.Dispatch(new SetSelectedWordEvent(word, IsCorrect: true, IsWrong: false));
                break;
            case SwipeResult.KnownWord or SwipeResult.KnownExtraWord:
                Run(_WrongWordCoroutine, AnimateWrongWord(items), StartMode.Replace);
                Dispatcher.Dispatch(new SetSelectedWordEvent(word, IsCorrect: false, IsWrong: true));
                break;
        }
        _Store.UpdateHighlightProfile(_CreatedHighlights);
        ClearSelection(sendClearEvent: result == SwipeResult.Nothing);
    }
}
