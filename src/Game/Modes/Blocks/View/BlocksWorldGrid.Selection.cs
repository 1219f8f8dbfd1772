using System.Numerics;

namespace Tallowmere;

// The player's hand on the wall: one finger at a time traces a straight line over blocks.
public sealed partial class BlocksWorldGrid
{
    private const float WrongBlockDelay = 0.03f;

    private readonly RoutineSlot _WordWrongHandle = new();
    private BlocksSelection? _Selection;
    private ShapeStyle _selectedFace = new(Color.White);
    private int _ActivePointerId = Pointer.None;

    private bool TakesInput =>
        _IsBoardInitialized && Manager is { ActiveGameState: GameState.Playing or GameState.PausedTime, IsShuffling: false }
        && !_Store.InputLocked && Tutorial.CanInteractWithGame();

    public void OnPointerDown(CellTouch touch)
    {
        if (_ActivePointerId != Pointer.None || !TakesInput)
            return;
        var (row, col) = CellAt(touch.Position);
        var selection = new BlocksSelection(_Wall!, tile => !_GridItems[tile].IsFalling);
        // Who misses the wall by a little means its edge.
        if (!selection.TryStart(_Wall!.TileAt(Math.Max(row, 0), Math.Clamp(col, 0, _Wall.Cols - 1))))
            return;
        AudioManager.PlayContinuousSFX(ContinuousSFXKeysEnum.Board_Click, autoAdvance: true);
        (_ActivePointerId, _Selection) = (touch.PointerId, selection);
        _selectedFace = BlocksWorldGridItem.Lit(_Store.GetGurrentHighlightProfile().Pattern);
        ShowLine([]);
    }

    public void OnDrag(CellTouch touch)
    {
        if (touch.PointerId != _ActivePointerId || _Selection == null || !TakesInput)
            return;
        var before = _Selection.Tiles;
        var (row, col) = CellAt(touch.Position);
        _Selection.MoveTo(row, col);
        if (before[^1] == _Selection.Tiles[^1])
            return;
        if (_Selection.Tiles.Count > before.Count)
            AudioManager.AdvanceContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        else
            AudioManager.DecreaseContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        AudioManager.PlayContinuousSFX(ContinuousSFXKeysEnum.Board_Click, autoAdvance: false);
        ShowLine(before);
    }

    public void OnPointerUp(CellTouch touch)
    {
        AudioManager.ResetContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        if (touch.PointerId != _ActivePointerId)
            return;
        if (_Selection == null || !TakesInput || IsRefusedByTutorial(_Selection.Word))
            ClearSelection(sendClearEvent: true);
        else
            Take(_Selection.Tiles);
    }

    /// <summary>Lets the line go, with what is seen of it.</summary>
    private void ClearSelection(bool sendClearEvent)
    {
        // What has left the wall with its word keeps its colour.
        foreach (var tile in _Selection?.Tiles ?? [])
            _GridItems.GetValueOrDefault(tile)?.SetNotSelected();
        (_Selection, _ActivePointerId) = (null, Pointer.None);
        if (sendClearEvent)
            Dispatcher.Dispatch(new ClearSelectedWordEvent());
    }

    private void ShowLine(List<BlocksTile> before)
    {
        var line = _Selection!.Tiles;
        foreach (var tile in before)
        {
            if (!line.Contains(tile))
                _GridItems[tile].SetNotSelected();
        }
        foreach (var tile in line)
        {
            if (before.Contains(tile))
                continue;
            _GridItems[tile].SetSelected(_selectedFace);
            _GridItems[tile].PlayAnimation(LetterClips.Press);
        }
        Dispatcher.Dispatch(new SetSelectedWordEvent(_Selection.Word, IsCorrect: false, IsWrong: false));
    }

    /// <summary>What the finger has traced counts now, or is let go.</summary>
    private void Take(List<BlocksTile> traced)
    {
        var items = traced.ConvertAll(tile => _GridItems[tile]);
        var find = _Store.OnBlocksWordSelected(traced);
        if (find.Word.Length > 0)
        {
            if (find.AlreadyFound)
                Run(_WordWrongHandle, NotifyWrongWord(items), StartMode.Replace);
            else if (find.IsExtra)
                Run(NotifyExtraWordFound(find.Word, items), FoundWordTag);
            else
                TakeWord(find, traced);
            Dispatcher.Dispatch(new SetSelectedWordEvent(find.Word, IsCorrect: !find.AlreadyFound, IsWrong: find.AlreadyFound));
        }
        ClearSelection(sendClearEvent: find.Word.Length == 0);
        _Store.UpdateHighlightProfile([]);
    }

    private static bool IsRefusedByTutorial(string word) =>
        Tutorial.IsShowingStep() && Tutorial.GetCurrentStepExpectedWord().Word is { Length: > 0 } expected
        && !expected.IsSameWord(word);

    private static IEnumerator<Wait> NotifyWrongWord(List<BlocksWorldGridItem> items)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
        items.Shuffle();
        foreach (var item in items)
        {
            item.PlayAnimation(LetterClips.Shake);
            yield return Wait.Seconds(WrongBlockDelay);
        }
    }

    /// <summary>The blocks of a bonus word only hop. It brings its coins before that, so that nobody can leave too soon for them.</summary>
    private static IEnumerator<Wait> NotifyExtraWordFound(string word, List<BlocksWorldGridItem> items)
    {
        Dispatcher.Dispatch(new ExtraWordFoundEvent(word, items[^1].Node.WorldPosition));
        for (var i = 0; i < items.Count; i++)
        {
            items[i].PlayAnimation(LetterClips.Correct);
            AudioManager.PlaySequentialSFX(SFXKeysEnum.Letter_Correct, i, items.Count, WorldGrid.SeedOf(word));
            yield return Wait.Seconds(BurstPace);
        }
    }

    /// <summary>The row and column at a place in the world, also beside the wall.</summary>
    private (int Row, int Col) CellAt(Vector2 world)
    {
        var place = _CellsContainer.ToLocal(world) / BlocksWorldGridItem.CellSize;
        return ((int)MathF.Floor(place.Y), (int)MathF.Floor(place.X));
    }
}
