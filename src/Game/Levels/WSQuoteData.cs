using Fernhollow.Engine;
using Kestrelkit.Localization;
using Tallowmere.GameModes;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The levels of the quote modes: sayings whose words are to be found, and proverbs mixed among them.</summary>
public sealed class WSQuoteData(Content content)
{
    /// <summary>What a file gives as the speaker of a proverb.</summary>
    private const string ProverbAuthorMarker = "__PROVERB__";

    private const int LevelsToKeepOrder = 10;
    private const int MixingSeed = 2026;
    private const int MostOfAKindInARow = 2;
    private const int ChanceOfChange = 60;

    private readonly NewDataDatabase _Database = new(content);
    private List<WSLevel> _QuotesLevels = [];
    private bool _IsInit;

    /// <summary>Reads the sayings of the player's language, now and after every change of it.</summary>
    public void Initialize()
    {
        Setup();
        if (!_IsInit && LocalizationManager.HasInstance)
            LocalizationManager.Instance.RegisterCallback(Setup);
        _IsInit = true;
    }

    /// <summary>The saying with a number, from 1 to <see cref="GetLastQuotesLevel"/> without a gap.</summary>
    public WSLevel? GetQuotesLevel(int levelIndex) =>
        levelIndex >= 1 && levelIndex <= _QuotesLevels.Count ? _QuotesLevels[levelIndex - 1] : null;

    public int GetLastQuotesLevel() => _QuotesLevels.Count;

    public bool HasQuoteContentForLanguage(string language) => _Database.HasQuoteContentForLanguage(language);

    private void Setup()
    {
        var proverb = LocalizationManager.HasInstance ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.PROVERB) : "";
        var progression = WSData_Progression.Load(content);
        var levels = new List<WSLevel>();
        foreach (var (quote, author, teaser) in ReadRows())
        {
            if (MakeLevel(quote, author == ProverbAuthorMarker ? proverb : author, teaser, progression) is { } level)
                levels.Add(level);
        }
        _QuotesLevels = Mix(levels, level => level.QuoteAuthor == proverb);
        for (var i = 0; i < _QuotesLevels.Count; i++)
        {
            _QuotesLevels[i].Index = i + 1;
            _QuotesLevels[i].ProcessInfo();
        }
    }

    private List<(string Quote, string Author, string Teaser)> ReadRows()
    {
        var rows = new List<(string, string, string)>();
        var lines = _Database.GetLocalizedContent(ConfigData.LanguageOfPlay)?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];
        // The first line is a header.
        for (var i = 1; i < lines.Length; i++)
        {
            if (lines[i].Split(';', StringSplitOptions.TrimEntries) is [{ Length: > 0 } quote, { Length: > 0 } author, { Length: > 0 } teaser, ..])
                rows.Add((quote, author, teaser));
        }
        return rows;
    }

    private static WSLevel? MakeLevel(string quote, string author, string teaser, WSData_Progression progression)
    {
        var words = Utilities.GetQuoteWords(quote);
        if (words.Count < Utilities.MinimumWordsForValidLevel)
            return null;
        var level = new WSLevel(0, progression);
        level.SetQuote(quote, Utilities.RemovePunctuation(teaser), author);
        level.SetAllWords(Utilities.GetAllQuoteWords(quote));
        words.ForEach(level.AddWord);
        level.WordCount = words.Count;
        level.SizeBoard();
        return level;
    }

    /// <summary>
    /// Mixes sayings and proverbs, always in the same way: the first levels stay where they are, and after them never three of a kind follow
    /// each other while there are both.
    /// </summary>
    private static List<WSLevel> Mix(List<WSLevel> levels, Predicate<WSLevel> isProverb)
    {
        var kept = Math.Min(LevelsToKeepOrder, levels.Count);
        var mixed = levels.GetRange(0, kept);
        var rest = levels.GetRange(kept, levels.Count - kept);
        var random = new DeterministicRandom(MixingSeed);
        var quotes = new Queue<WSLevel>(Shuffle(rest.FindAll(level => !isProverb(level)), random));
        var proverbs = new Queue<WSLevel>(Shuffle(rest.FindAll(isProverb), random));

        var lastWasQuote = kept == 0 || !isProverb(mixed[^1]);
        var inARow = 0;
        while (quotes.Count + proverbs.Count > 0)
        {
            bool takeQuote;
            if (quotes.Count == 0 || proverbs.Count == 0)
                takeQuote = quotes.Count > 0;
            else if (inARow >= MostOfAKindInARow)
                takeQuote = !lastWasQuote;
            else
                takeQuote = random.Next(100) < ChanceOfChange ? !lastWasQuote : lastWasQuote;
            inARow = takeQuote == lastWasQuote ? inARow + 1 : 1;
            lastWasQuote = takeQuote;
            mixed.Add((takeQuote ? quotes : proverbs).Dequeue());
        }
        return mixed;
    }

    private static List<WSLevel> Shuffle(List<WSLevel> levels, DeterministicRandom random)
    {
        for (var count = levels.Count; count > 1; count--)
        {
            var chosen = (int)random.Next(count);
            (levels[chosen], levels[count - 1]) = (levels[count - 1], levels[chosen]);
        }
        return levels;
    }
}
