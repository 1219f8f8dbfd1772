using Tallowmere.ZozeVezari.DataV2;

namespace Quillfeather.RozaVodiru;

/// <summary>One level of the blocks mode: the words that its board is built from.</summary>
public sealed class LevelData : ISaying
{
    private const int MostCols = 13;
    private const int MostRows = 14;
    private static readonly char[] Cuts = ['-', '\''];

    /// <summary>The level of a theme, with these words of it.</summary>
    public LevelData(int levelIndex, WSCategory category, List<string> words)
    {
        LevelIndex = levelIndex;
        Category = category;
        Hint = category.GetTile();
        Words = words;
        AllWords = [];
    }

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

    /// <summary>Null for a saying.</summary>
    public WSCategory? Category { get; }

    /// <summary>The theme of the words, or the clue to a saying.</summary>
    public string Hint { get; }

    public List<string> Words { get; } = [];

    /// <summary>Every word of a saying, those included that are shown from the start.</summary>
    public List<string> AllWords { get; }

    /// <summary>Words that were cut: as written, and as they are played.</summary>
    public List<(string Word, string SearchableForm)> SpecialWords { get; } = [];

    public string Quote { get; private set; } = "";

    public string QuoteTeaser { get; private set; } = "";

    public string QuoteAuthor { get; private set; } = "";

    public int MaxWordLength
    {
        get
        {
            var longest = 0;
            Words.ForEach(word => longest = Math.Max(longest, word.Length));
            return longest;
        }
    }

    /// <summary>As wide as the longest word, and a little higher; higher still for many words.</summary>
    public (int Cols, int Rows) BoardLayout =>
        (Math.Min(MaxWordLength, MostCols), Math.Min(Math.Max(MaxWordLength + 2, Words.Count), MostRows));

    public void SetQuote(string quote, string quoteTeaser, string quoteAuthor) =>
        (Quote, QuoteTeaser, QuoteAuthor) = (quote, quoteTeaser, quoteAuthor);
}
