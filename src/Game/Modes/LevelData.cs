namespace Quillfeather.RozaVodiru;

/// <summary>One level of the blocks mode: the words that its board is built from.</summary>
public sealed class LevelData
{
    private static readonly char[] Cuts = ['-', '\''];

    /// <summary>The level of a saying. A word with a hyphen or an apostrophe is played up to there.</summary>
    public LevelData(int levelIndex, string hint, List<string> words, List<string> allWords)
    {
        LevelIndex = levelIndex;
        Hint = hint;
        foreach (var word in words)
        {
            var cut = word.IndexOfAny(Cuts);
            var played = cut < 0 ? word : word[..cut];
            if (cut >= 0)
                SpecialWords.Add((word, played));
            if (played.Length > 0)
                Words.Add(played.Trim());
        }
        AllWords = allWords.FindAll(word => word.Length > 0);
    }

    public int LevelIndex { get; }

    /// <summary>The theme of the words, or the clue to a saying.</summary>
    public string Hint { get; }

    public List<string> Words { get; } = [];

    /// <summary>Every word of a saying, those included that are shown from the start.</summary>
    public List<string> AllWords { get; }

    /// <summary>Words that were cut: as written, and as they are played.</summary>
    public List<(string Word, string Played)> SpecialWords { get; } = [];

    public string Quote { get; private set; } = "";

    public string QuoteTeaser { get; private set; } = "";

    public string QuoteAuthor { get; private set; } = "";

    public void SetQuote(string quote, string quoteTeaser, string quoteAuthor) =>
        (Quote, QuoteTeaser, QuoteAuthor) = (quote, quoteTeaser, quoteAuthor);
}
