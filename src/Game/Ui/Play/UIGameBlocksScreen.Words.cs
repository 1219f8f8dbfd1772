namespace Tallowmere;

// The words to find: places for letters, which come to light as lights from the wall reach them.
public sealed partial class UIGameBlocksScreen
{
    private const float WordPace = 0.09f;

    private readonly RoutineSlot _TopWordsHandle = new();
    private readonly List<MainWord> _Words = [];

    private bool InQuoteLevel => _Store!.InBlocksQuotesMode;

    private void InitializeTopWords()
    {
        _TopWordsHandle.Stop();
        _WordsPool.ReturnAllObjectsToPool();
        _Words.Clear();
        var list = _Store!.GetBlocksTopWordsDistribution(Lines);
        var lines = IsBesideBoard
            ? WordLines.Fill(list.Words, list.Words.Count, static word => word.Length, LettersBesideWall, WordLines.MostBesideBoard)
            : WordLines.FillBlocks(list, _Store.GetBlocksCurrentLevelWords(), Lines);
        // Above the wall all letters shrink until the longest line fits. Beside it, where a line may be one long word, only its own do.
        var smallest = LargestLetter;
        lines.ForEach(line => smallest = Math.Min(smallest, LetterSizeIn(line)));
        for (var i = 0; i < _TopInfoLines.Count; i++)
        {
            var line = _TopInfoLines[i];
            line.Active = i < lines.Count;
            if (i >= lines.Count)
                continue;
            var size = IsBesideBoard ? LetterSizeIn(lines[i]) : smallest;
            line.Get<LayoutElement>()!.PreferredHeight = size;
            foreach (var word in lines[i])
            {
                var entry = _WordsPool.GetObject<MainWord>(line)!;
                entry.Initialize(word, _Store.GetWrittenWord(word), InQuoteLevel, size);
                _Words.Add(entry);
            }
        }
    }

    private float LetterSizeIn(List<string> line)
    {
        var letters = 0;
        line.ForEach(word => letters += word.Length);
        var spacing = (line.Count - 1) * WordSpacing + (letters - line.Count) * LetterSpacing;
        return Math.Min(LargestLetter, (ListWidth - 2 * ListSides - spacing) / Math.Max(1, letters));
    }

    private IEnumerator<Wait> AnimateTopWordsEntry()
    {
        ShowParts(true);
        if (_TopInfoContainer.Current != GamePartMotion.In)
            _TopInfoContainer.PlayClip(GamePartMotion.In);
        yield return Wait.Frames(2);
        _HintHeader?.AnimateMainText();
        yield return Wait.Frames(2);
        Dispatcher.Dispatch(new AnimateBoardEntryEvent());
        var level = _Store!.GetBlocksActiveLevelSaveData()!;
        foreach (var entry in _Words)
        {
            var word = entry.Word;
            var (shown, played) = _Store.IsSpecialWord(word) ? _Store.GetSpecialWord(word) : (word, word);
            var hint = -1;
            foreach (var (hinted, last) in level.letterHints)
                hint = IsSame(hinted, played) ? last : hint;
            var isFound = level.foundLevelWords.Exists(found => IsSame(found, played));
            if (played != word && !isFound)
                entry.RunSpecialEntryAnimations(shown.ToCapitals(), played.ToCapitals());
            else
                entry.RunEntryAnimations(isFound || (InQuoteLevel && _Store.IsProposition(word)), hint);
            yield return Wait.Seconds(WordPace);
        }
    }

    /// <summary>A light flies from a block that bursts to the place of its letter.</summary>
    private void OnWordLetterBurst(WordLetterBurstEvent burst)
    {
        foreach (var entry in _Words)
        {
            if (!IsSame(entry.Word, burst.BaseWord) || entry.GetLetter(burst.Index) is not { } letter)
                continue;
            SendLight(burst.Position, letter.Node.WorldPosition);
            After(LightSeconds, () =>
            {
                letter.RunUnlockAnimation(playParticle: false);
                if (entry.IsRevealed)
                    entry.RunCorrectAnimation();
            });
        }
        var length = burst.BaseWord.Length;
        var step = length >= 5 ? 3 : 2;
        if (burst.Index % step == 0 && burst.Index != length - 1 && (length % 2 != 0 || burst.Index != length - 2))
            AudioManager.PlaySequentialSFX(SFXKeysEnum.Word_Laser, burst.Index, length, WorldGrid.SeedOf(burst.BaseWord));
    }

    private void OnLetterHint(BlocksHintLetterEvent hint)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Power_Hint);
        _Words.Find(entry => IsSame(entry.Word, hint.HintWord.word))?.ApplyLetterHint(hint.HintIndex);
    }

    private static bool IsSame(string one, string other) => one.IsSameWord(other);
}
