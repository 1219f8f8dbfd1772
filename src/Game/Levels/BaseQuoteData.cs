using System.Diagnostics.CodeAnalysis;
using Tallowmere.GameModes;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The levels of the quote modes: sayings whose words are to be found, and proverbs mixed among them.</summary>
public abstract class BaseQuoteData(WSData_Progression progression, int mixingSeed)
{
    /// <summary>What a file gives as the speaker of a proverb.</summary>
    public const string ProverbAuthorMarker = "__PROVERB__";

    /// <summary>What a line begins with below which the later sayings stand.</summary>
    public const string LaterMarker = "---";

    private const int LastBlocksLevel = 3900;

    private List<WSLevel> _QuotesLevels = [];
    private bool _IsInit;

    /// <summary>Mixed levels are numbered without a gap. Otherwise each has the number of its line, whether or not all lines make a level.</summary>
    public bool ShuffleBetweenQuotesAndIdioms { get; init; } = true;

    private static string ProverbLabel =>
        LocalizationManager.HasInstance ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.PROVERB) : "";

    /// <summary>Reads the sayings of the player's language, now and after every change of it.</summary>
    public void Initialize()
    {
        Setup();
        if (!_IsInit && LocalizationManager.HasInstance)
            LocalizationManager.Instance.RegisterCallback(Setup);
        _IsInit = true;
    }

    public WSLevel? GetQuotesLevel(int levelIndex) => _QuotesLevels.Find(level => level.Index == levelIndex);

    /// <summary>A saying as a level of the blocks mode.</summary>
    public bool GetQuotesBlocksLevel(int levelIndex, [NotNullWhen(true)] out LevelData? levelData)
    {
        levelIndex = Math.Min(levelIndex, LastBlocksLevel);
        levelData = null;
        if (GetQuotesLevel(levelIndex) is not { } level)
            return false;
        // The blocks cut words themselves, and remember how they are written.
        var words = level.Words.ConvertAll(word => level.SpecialWords.Find(special => special.SearchableForm == word).Word ?? word);
        levelData = new LevelData(levelIndex, level.QuoteTeaser!, words, level.AllWords);
        levelData.SetQuote(level.Quote!, level.QuoteTeaser!, level.QuoteAuthor!);
        return true;
    }

    public int GetLastQuotesLevel() => _QuotesLevels.Count;

    public abstract bool HasQuoteContentForLanguage(string language);

    /// <summary>The sayings of a language; null for a line that is none.</summary>
    protected abstract List<QuoteRow?> LoadRows(string language);

    protected static List<QuoteRow?> ReadRows(string? file)
    {
        var rows = new List<QuoteRow?>();
        var lines = file?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];
        var round = 0;
        // The first line is a header.
        for (var i = 1; i < lines.Length; i++)
        {
            if (lines[i].StartsWith(LaterMarker, StringComparison.Ordinal))
            {
                round++;
                continue;
            }
            var fields = lines[i].Split(';', StringSplitOptions.TrimEntries);
            rows.Add(fields.Length >= 3 && !fields.AsSpan(0, 3).Contains("") ? new QuoteRow(fields[0], fields[1], fields[2], round) : null);
        }
        return rows;
    }

    private void Setup()
    {
        var proverb = ProverbLabel;
        var rows = LoadRows(ConfigData.LanguageOfPlay);
        var letters = PlainLetters.Read(App.Current.Content, ConfigData.LanguageOfPlay);
        _QuotesLevels = [];
        var rounds = new SortedDictionary<int, List<WSLevel>>();
        for (var i = 0; i < rows.Count; i++)
        {
            if (rows[i] is not { } row || MakeLevel(i + 1, row, row.Author == ProverbAuthorMarker ? proverb : row.Author, letters) is not { } level)
                continue;
            _QuotesLevels.Add(level);
            rounds.TryAdd(row.Round, []);
            rounds[row.Round].Add(level);
        }
        if (ShuffleBetweenQuotesAndIdioms)
        {
            var mixer = new QuoteMixer(level => level.QuoteAuthor == proverb, new DeterministicRandom(mixingSeed));
            foreach (var round in rounds.Values)
                mixer.Add(round);
            _QuotesLevels = mixer.Levels;
            for (var i = 0; i < _QuotesLevels.Count; i++)
                _QuotesLevels[i].Index = i + 1;
        }
        _QuotesLevels.ForEach(level => level.ProcessInfo());
    }

    private WSLevel? MakeLevel(int index, QuoteRow row, string author, PlainLetters letters)
    {
        var text = letters.Of(GameModes.Utilities.RemovePunctuation(row.Quote));
        var words = GameModes.Utilities.GetQuoteWords(text).FindAll(GameModes.Utilities.CanBeSearched);
        if (words.Count < GameModes.Utilities.MinimumWordsForValidLevel)
            return null;
        var level = new WSLevel(index, progression);
        level.SetQuote(row.Quote, GameModes.Utilities.RemovePunctuation(row.Teaser), author);
        level.SetAllWords(GameModes.Utilities.KeepAccents(
            GameModes.Utilities.GetAllQuoteWords(text), GameModes.Utilities.GetAllQuoteWords(GameModes.Utilities.RemovePunctuation(row.Quote)), words));
        words.ForEach(level.AddWord);
        level.WordCount = words.Count;
        level.SizeBoard();
        return level;
    }
}

/// <summary>A saying, who says it, the clue to it, and how many rounds of sayings had been written before.</summary>
public sealed record QuoteRow(string Quote, string Author, string Teaser, int Round);
