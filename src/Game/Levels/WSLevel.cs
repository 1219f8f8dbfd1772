using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>
/// One level: its words, where they come from, and how large its board is. Everyone who asks for the same level gets the same object.
/// </summary>
public sealed class WSLevel(int index, WSData_Progression? progression = null) : ISaying
{
    private static readonly char[] SpecialCharacters = ['-', '\'', ',', '.', '!', '?', ':', ';', '"'];

    public int Index { get; set; } = index;

    /// <summary>Its place among the timed levels.</summary>
    public int CompetitiveIndex { get; set; }

    /// <summary>Seconds to solve it in, among the timed levels.</summary>
    public float InitialTime { get; set; }

    /// <summary>How many words it should have.</summary>
    public int WordCount { get; set; }

    /// <summary>Added to the longest word to size the board.</summary>
    public int GridOffset { get; set; }

    public WSCategory? Category { get; set; }

    public string? CategoryID => Category?.ID;

    /// <summary>The words to find, as they lie on the board.</summary>
    public List<string> Words { get; } = [];

    /// <summary>Every word of a saying, those included that are shown from the start.</summary>
    public List<string> AllWords { get; } = [];

    public List<string> ExtraWords { get; } = [];

    /// <summary>Words that were cut for the board: as written, and as they lie there.</summary>
    public List<(string Word, string SearchableForm)> SpecialWords { get; } = [];

    public string? Quote { get; private set; }

    public string? QuoteTeaser { get; private set; }

    public string? QuoteAuthor { get; private set; }

    public WSBoard? Board { get; private set; }

    /// <summary>The part of a word that can be searched for: what stands before its first hyphen, apostrophe or other sign.</summary>
    public static string GetSearchableForm(string word)
    {
        var cut = word.IndexOfAny(SpecialCharacters);
        return cut > 0 ? word[..cut] : word;
    }

    public void SetQuote(string quote, string quoteTeaser, string quoteAuthor) =>
        (Quote, QuoteTeaser, QuoteAuthor) = (quote, quoteTeaser, quoteAuthor);

    public void SetExtraWords(IEnumerable<string> words) => Replace(ExtraWords, words);

    public void SetAllWords(IEnumerable<string> words) => Replace(AllWords, words);

    public void AddWord(string word)
    {
        word = word.Replace(BoardWords.ZeroWidthSpace, "");
        if (word.Length == 0)
            return;
        var searchable = GetSearchableForm(word);
        if (searchable != word)
            SpecialWords.Add((word, searchable));
        if (!Words.Contains(searchable))
            Words.Add(searchable);
    }

    public bool HasWord(string word) => Words.Contains(word);

    public bool HasExtraWord(string word) => ExtraWords.Contains(word);

    public List<string> GetWords()
    {
        WordCount = Words.Count;
        return Words;
    }

    public string GetCategoryName() => Category?.GetTile() ?? "";

    public bool IsQuoteLevel() => !string.IsNullOrEmpty(Quote);

    public int GetBoardSize()
    {
        var longest = 0;
        foreach (var word in Words)
            longest = Math.Max(longest, word.Length);
        return longest + GridOffset;
    }

    /// <summary>A square for sayings, one row more for everything else.</summary>
    public GridSize GetBoardSizeV2()
    {
        var side = GetBoardSize();
        return new GridSize(side, IsQuoteLevel() ? side : side + 1);
    }

    /// <summary>Gives the board some room around its longest word, or takes some away where it would grow beyond the largest size.</summary>
    public void SizeBoard(int gridOffset = 0)
    {
        GridOffset = 0;
        var tooMuch = GetBoardSizeV2().Longest - (progression?.MaxGridSize ?? int.MaxValue);
        GridOffset = tooMuch > 0 ? -tooMuch : gridOffset;
    }

    /// <summary>Makes the level's board anew, still without letters.</summary>
    public void ProcessInfo() => Board = new WSBoard
    {
        ID = Index.ToString(CultureInfo.InvariantCulture),
        Category = Category,
        GridSize = GetBoardSizeV2(),
        Words = Words,
        AllWords = AllWords,
        ExtraWords = ExtraWords,
        HandLaidBoards = progression,
    };

    public override string ToString() =>
        $"Index: ({Index}) | Category: ({CategoryID}|{GetCategoryName()}) | _Words({Words.Count}): {string.Join(',', Words)}";

    public string ToStringSimple() => $"{Index},{GetCategoryName()},{Words.Count},{string.Join(',', Words)}";

    private static void Replace(List<string> list, IEnumerable<string> words)
    {
        // The new words may be the list itself.
        var copy = new List<string>(words);
        list.Clear();
        list.AddRange(copy);
    }
}
