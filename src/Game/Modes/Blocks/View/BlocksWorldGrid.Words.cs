namespace Tallowmere;

// What happens to the wall when a word is found: its blocks burst, and the others find their new places.
public sealed partial class BlocksWorldGrid
{
    private const string FoundWordTag = "Blocks_Word";

    // However long the word and however high the wall, all of it takes less than a second.
    private const float BurstPace = 0.035f;
    private const float BurstLead = 0.09f;
    private const float FallSeconds = 0.15f;
    private const float StackPace = 0.014f;
    private const float ShiftSeconds = 0.16f;

    private readonly RoutineSlot _CompletionHandle = new();
    private readonly RoutineSlot _DebugLevel = new();

    /// <summary>Words whose blocks are still bursting.</summary>
    private int _wordsOnTheirWay;

    private bool IsMoving
    {
        get
        {
            foreach (var (_, item) in _GridItems)
            {
                if (item.IsFalling)
                    return true;
            }
            return _wordsOnTheirWay > 0;
        }
    }

    private void TakeWord(BlocksFind find, List<BlocksTile> traced)
    {
        Manager!.IsWordAnimating = true;
        _wordsOnTheirWay++;
        var burst = find.Burst.ConvertAll(tile => (_GridItems[tile], Letter: traced.IndexOf(tile)));
        foreach (var tile in find.Burst)
            _GridItems.Remove(tile);
        LetFall(find, burst.ConvertAll(static letter => letter.Item1));
        Run(NotifyWordFound(find.Word, burst), FoundWordTag);
        Dispatcher.Dispatch(new WordFoundEvent(find.Word, StartOfGame: false));
    }

    /// <summary>Each stack falls as soon as the blocks under it have burst, and gaps close when all have landed.</summary>
    private void LetFall(BlocksFind find, List<BlocksWorldGridItem> burst)
    {
        var now = App.Clock.Time;
        var end = now + BurstPace * burst.Count + BurstLead;
        var hitsGround = false;
        foreach (var stack in find.Fall.Drops)
        {
            // The blocks still know where they stood.
            var col = _GridItems[stack[0]].Col;
            var start = now + BurstPace * burst.FindLastIndex(item => item.Col == col) + BurstLead;
            for (var i = 0; i < stack.Count; i++)
            {
                var item = _GridItems[stack[i]];
                var landing = i == 0 ? LetterClips.FirstFall : i < stack.Count - 1 ? LetterClips.Fall
                    : LetterClips.LastFall + App.Random.Range(0, LetterClips.LastFallCount);
                end = Math.Max(end, item.Fall(stack[i].Row, start + StackPace * i, FallSeconds * MathF.Sqrt(item.Row - stack[i].Row), landing));
            }
            hitsGround |= stack[0].Row == 0;
        }
        if (hitsGround)
            After((float)(end - now), _LineController.PlayImpactAnimation);
        foreach (var column in find.Fall.Shifts)
            column.ForEach(tile => _GridItems[tile].Shift(tile.Col, end, ShiftSeconds));
        foreach (var (_, item) in _GridItems)
            item.UpdateText();
    }

    private IEnumerator<Wait> NotifyWordFound(string word, List<(BlocksWorldGridItem Item, int Letter)> burst)
    {
        for (var i = 0; i < burst.Count; i++)
        {
            if (i > 0)
                yield return Wait.Seconds(BurstPace);
            var (item, letter) = burst[i];
            item.SetHighlighted(false);
            item.HideAdornments();
            item.PlayAnimation(LetterClips.Burst);
            AudioManager.PlaySequentialSFX(SFXKeysEnum.Letter_Correct, i, burst.Count, WorldGrid.SeedOf(word));
            Dispatcher.Dispatch(new WordLetterBurstEvent(word, letter, item.Node.WorldPosition));
        }
        _wordsOnTheirWay--;
        Run(_CompletionHandle, FinishWord(word), StartMode.Replace);
        // The sparks come to their end before the blocks are used again.
        yield return Wait.Seconds(1);
        foreach (var (item, _) in burst)
            MiscellaneousProvider.ReturnObjectToPool(MiscellaneousPoolEnum.BlocksCell, item.Node);
    }

    private IEnumerator<Wait> FinishWord(string word)
    {
        yield return Wait.While(() => IsMoving);
        CheckIfBoardCompleted();
        Dispatcher.Dispatch(new WordFoundFinishedEvent(word));
        Manager?.IsWordAnimating = false;
    }

    /// <summary>Ends the level when nothing is left to find, and mixes the blocks when nothing can be found.</summary>
    private void CheckIfBoardCompleted()
    {
        if (Manager is not { } manager)
            return;
        if (manager.IsLevelCompleted)
        {
            manager.ActiveGameState = GameState.Finishing;
            _Store.PauseTime(PauseReason.Ended);
            UIManager.Instance.QueuePopTo(_Store.GetCurrentExpectedGameScreen(), include: false);
            Dispatcher.Dispatch(new PlayBlocksGameFinishAnimationEvent());
            Dispatcher.Dispatch(new ShowFinishTransitionEvent());
        }
        else if (_Wall!.IsStuck)
            Shuffle(automatic: true);
        else
            UpdateTileHints();
    }

    /// <summary>A developer's shortcut: the remaining words are found one after the other.</summary>
    private IEnumerator<Wait> DebugCompleteLevel()
    {
        while (_IsBoardInitialized && !_Wall!.IsLevelCompleted)
        {
            if (SelectableWords.Count > 0 && TakesInput)
                Take(_Wall.GetTiles(SelectableWords[App.Random.Range(0, SelectableWords.Count)]));
            yield return Wait.Seconds(Constants.DefaultDelay);
            yield return Wait.While(() => Manager is { IsWordAnimating: true } or { IsShuffling: true });
        }
    }
}
