namespace Quillfeather.RozaVodiru;

// Which words can be traced, and what hints show of them.
public sealed partial class BlocksBoard
{
    /// <summary>
    /// The word that the next hint is for, and its next letter: of the words that can be traced the one that hints have shown least of.
    /// Null when there is nothing left to show.
    /// </summary>
    public (SelectableWord Word, int Letter)? FindHint(UDictionary<string, int> hints)
    {
        (SelectableWord Word, int Letter)? chosen = null;
        foreach (var word in SelectableWords)
        {
            var next = hints.TryGetValue(word.word, out var shown) ? shown + 1 : 0;
            if (next < word.word.Length && (chosen == null || next < chosen.Value.Letter))
                chosen = (word, next);
        }
        return chosen;
    }

    /// <summary>The blocks that shine after hints for blocks: the first letters of words, as long as these can be traced.</summary>
    public HashSet<BlocksTile> GetHintedTiles()
    {
        var hinted = new HashSet<BlocksTile>();
        foreach (var word in SelectableWords)
        {
            if (Level.tileHints.TryGetValue(word.word, out var last))
                hinted.UnionWith(GetTiles(word).GetRange(0, Math.Min(last + 1, word.word.Length)));
        }
        return hinted;
    }

    private void UpdateSelectableWords()
    {
        SelectableWords.Clear();
        var words = Level.GetWordsToFind();
        for (var row = 0; row < Rows; row++)
        {
            for (var col = 0; col < Cols; col++)
            {
                foreach (var isVertical in (ReadOnlySpan<bool>)[false, true])
                {
                    foreach (var isReversed in (ReadOnlySpan<bool>)[false, true])
                        words.RemoveAll(word => TryAdd(new SelectableWord(word, row, col, isVertical, isReversed)));
                }
            }
        }
    }

    private bool TryAdd(SelectableWord word)
    {
        for (var i = 0; i < word.word.Length; i++)
        {
            var (row, col) = word.CellOf(i);
            if (TileAt(row, col) is not { } tile || tile.Letter.ToCapital() != word.word[i].ToCapital())
                return false;
        }
        SelectableWords.Add(word);
        return true;
    }
}
