namespace Tallowmere;

// Words that were found, and the bars that mark them.
public sealed partial class WorldGrid
{
    private const string HighlightTemplate = "Board/Highlight";
    private const string CorrectWordTag = "Correct_Word_Cor";
    private const int HighlightsPoolInitialSize = 3;
    private const int _LongWordThreshold = 5;

    private readonly List<WorldHighlightV2> _CreatedHighlights = [];
    private readonly RoutineSlot _WrongWordCoroutine = new();
    private ObjectPool _HighlightsPool = null!;
    private int _HighlightIndex = HighlightDefaultOrder;

    // The player may find the next word while the letters of the last one are still hopping.
    private int _wordsOnTheirWay;

    /// <summary>A breath before and after the letters of a found word hop.</summary>
    public float _FoundWordAnimationOffset { get; set; } = 0.03f;

    /// <summary>Seconds from one hopping letter to the next, by its place in the word from 0 to 1.</summary>
    public Curve _FoundWordAnimationCurve { get; set; } = new((0, 0.06f), (1, 0.04f));

    public Curve _FoundLongWordAnimationCurve { get; set; } = new((0, 0.045f), (1, 0.025f));

    /// <summary>The bar of a new word settles behind its letters, and they hop one after the other.</summary>
    /// <param name="isExample">The tutorial has found it, which counts nowhere.</param>
    private void TakeWord(string word, List<WorldGridItem> items, bool isExample)
    {
        StartWord();
        _CameraController?.PlayPlaceAnimation();
        LetLieWhereFound(word, items);
        if (!isExample)
            _Board!.untoldWords.Add(word);
        CreateFloatingWord(word, _CurrentHighlight);
        _CurrentHighlight = null;
        Run(_AnimateCorrectWord(word, items, isExample), CorrectWordTag);
    }

    private void StartWord()
    {
        _wordsOnTheirWay++;
        _Store.IsCorrectWordAnimationPlaying = true;
    }

    private void EndWord() => _Store.IsCorrectWordAnimationPlaying = --_wordsOnTheirWay > 0;

    private void Announce(string word, bool isExample = false)
    {
        _Board?.untoldWords.Remove(word);
        Dispatcher.Dispatch(new WordFoundEvent(word, StartOfGame: isExample));
    }

    /// <summary>Whoever leaves while letters are still hopping has found their words all the same, for missions and avatars too.</summary>
    private void AnnounceAll()
    {
        foreach (var word in _Board?.untoldWords.ToArray() ?? [])
            Announce(word);
    }

    private void LetLieWhereFound(string word, List<WorldGridItem> items)
    {
        if (FindPlaced(word) is not { } placed || items.TrueForAll(placed.OrderedChars.Contains))
            return;
        List<WorldGridItem> letters = [.. items];
        if (!letters[0].Text.IsSameWord(word[..1]))
            letters.Reverse();
        _Board!.MoveWord(placed.Word, letters[0].Cell, letters[^1].Cell);
        LinkWords();
    }

    private IEnumerator<Wait> _AnimateCorrectWord(string word, List<WorldGridItem> items, bool isExample)
    {
        yield return Wait.Seconds(_FoundWordAnimationOffset);
        yield return Wait.For(_AnimateWord(word, items, isBomb: false, Vor.game_setup_v2.show_cell_animations_on_correct_word));
        yield return Wait.Seconds(_FoundWordAnimationOffset);
        Announce(word, isExample);
        EndWord();
        CheckIfBoardCompleted();
        _Store.InputLocked = false;
    }

    /// <summary>A bonus word hops too, but nothing stays of it. It brings its coins before that, so that nobody can leave too soon for them.</summary>
    private IEnumerator<Wait> _AnimateExtraWord(string word, List<WorldGridItem> items)
    {
        Dispatcher.Dispatch(new WordFoundEvent(word, StartOfGame: false));
        Dispatcher.Dispatch(new ExtraWordFoundEvent(word, items.Count > 0 ? items[^1].Node.WorldPosition : default));
        yield return Wait.Seconds(_FoundWordAnimationOffset);
        yield return Wait.For(LetHop(word, items, isBomb: false, Vor.game_setup_v2.show_cell_animations_on_correct_word));
    }

    private IEnumerator<Wait> _AnimateWord(string word, List<WorldGridItem> items, bool isBomb, bool runFullAnimation)
    {
        foreach (var item in items)
            SetAsFound(item);
        return LetHop(word, items, isBomb, runFullAnimation);
    }

    private IEnumerator<Wait> LetHop(string word, List<WorldGridItem> items, bool isBomb, bool runFullAnimation)
    {
        var curve = word.Length > _LongWordThreshold ? _FoundLongWordAnimationCurve : _FoundWordAnimationCurve;
        for (var i = 0; i < items.Count; i++)
        {
            if (runFullAnimation)
                items[i].PlayAnimation(isBomb ? LetterClips.Bomb : LetterClips.Correct);
            AudioManager.PlaySequentialSFX(isBomb ? SFXKeysEnum.Power_Fire_Correct : SFXKeysEnum.Letter_Correct, i, items.Count, SeedOf(word));
            if (runFullAnimation && i < items.Count - 1)
                yield return Wait.Seconds(curve.At(i / (items.Count - 1f)));
        }
    }

    /// <summary>Each word has a tune of its own, the same on every day.</summary>
    internal static long SeedOf(string word)
    {
        var seed = 17L;
        foreach (var letter in word)
            seed = (seed * 31 + letter) & int.MaxValue;
        return seed;
    }

    private IEnumerator<Wait> AnimateWrongWord(List<WorldGridItem> items)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
        if (!Vor.game_setup_v2.show_cell_animations_on_correct_word)
            yield break;
        items.Shuffle();
        foreach (var item in items)
        {
            item.PlayAnimation(LetterClips.Shake);
            yield return Wait.Seconds(Constants.WrongCellDelay);
        }
    }

    private IEnumerator<Wait> _AnimateBombWord(string word, List<WorldGridItem> items, bool runFullAnimation)
    {
        items.Sort((one, other) => one.Row.CompareTo(other.Row));
        yield return Wait.For(_AnimateWord(word, items, isBomb: true, runFullAnimation));
        CreateFloatingWord(word, null);
        _Store.UpdateHighlightProfile(_CreatedHighlights);
        Dispatcher.Dispatch(new WordColoredEvent(word));
        EndWord();
    }

    /// <summary>Marks a word of the level as found, with the bar that the player has drawn or with a new one.</summary>
    private void CreateFloatingWord(string word, WorldHighlightV2? highlight)
    {
        if (_CharacterItems.Count == 0 || FindPlaced(word) is not { } placed)
        {
            ReturnHighlight(highlight);
            return;
        }
        if (highlight == null)
        {
            placed.OrderedChars.ForEach(SetAsFound);
            highlight = TakeHighlight();
            PositionHighlight(highlight, placed.Word.startingPosition, placed.Word.LastCell);
        }
        highlight.ChangeToStaticMaterial(isCrossing: _CreatedHighlights.Exists(highlight.Touches));
        highlight.Show(_HighlightIndex++);
        highlight.Word = word;
        _CreatedHighlights.Add(highlight);
        placed.HighlightColor = highlight.GetActiveColor();
    }

    /// <summary>A letter that the player paid to see keeps its mark until its own word is found.</summary>
    private void SetAsFound(WorldGridItem item)
    {
        item.SetAsFloatingText();
        if (IsHinted(item.Cell))
            item.HighlighCharacter();
    }

    private bool IsHinted(Position cell) => _Board!.highlightedWords.Exists(word => !_Board.foundWords.Contains(word)
        && FindPlaced(word)?.Word.startingPosition == cell);

    private WorldHighlightV2 TakeHighlight()
    {
        var highlight = _HighlightsPool.GetObject<WorldHighlightV2>()!;
        highlight.UpdateColors(_Store.GetGurrentHighlightProfile());
        return highlight;
    }

    private static void PositionHighlight(WorldHighlightV2 highlight, Position start, Position end) =>
        highlight.UpdatePlacement(PlaceOf(start), PlaceOf(end), CellSize);

    private void ReturnHighlight(WorldHighlightV2? highlight, float speed = 0, float delay = 0) =>
        highlight?.Hide(() => _HighlightsPool.ReturnObjectToPool(highlight.Node), speed, delay);

    private void DestroyCurrentHighlight()
    {
        ReturnHighlight(_CurrentHighlight);
        _CurrentHighlight = null;
    }

    /// <param name="delay">Seconds from one bar to the next.</param>
    private void DestroyAllHighlights(float speed, float delay)
    {
        DestroyCurrentHighlight();
        for (var i = 0; i < _CreatedHighlights.Count; i++)
            ReturnHighlight(_CreatedHighlights[i], speed, i * delay);
        _CreatedHighlights.Clear();
    }

    private void HideHighlights()
    {
        DestroyCurrentHighlight();
        _CreatedHighlights.ForEach(static highlight => highlight.Hide());
    }

    private void ShowHighlights() => _CreatedHighlights.ForEach(static highlight => highlight.Show(highlight.SortingOrder));
}
