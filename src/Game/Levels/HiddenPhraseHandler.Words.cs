using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// How a phrase becomes a level: which of its words are hidden.
public static partial class HiddenPhraseHandler
{
    private const int DefaultMinLength = 4;
    private const int DefaultMaxLength = 6;
    private const int DefaultMaxHidden = 6;

    /// <summary>The level of a phrase; null when too few of its words can be hidden.</summary>
    public static WSLevel? BuildLevelFromEntry(DailyPhraseEntry? entry)
    {
        if (entry == null)
            return null;
        var tokens = TokenizeQuote(PlainLetters.Read(App.Current.Content, Language).Of(entry.Quote));
        if (SelectHiddenWordsWithFallback(tokens) is not { } hidden)
            return null;
        var level = new WSLevel(entry.ID, LevelContent.Current.SearchData.DataProgression) { WordCount = hidden.Count };
        level.SetQuote(entry.Quote, "", entry.Author);
        level.SetAllWords(GameModes.Utilities.KeepAccents(tokens, TokenizeQuote(entry.Quote), hidden));
        hidden.ForEach(level.AddWord);
        level.SizeBoard();
        level.ProcessInfo();
        return level;
    }

    /// <summary>
    /// The words of a phrase, without quotation marks and the like before them. What follows a word stays on it, and so does the ¿ or ¡ that opens a
    /// Spanish sentence.
    /// </summary>
    public static List<string> TokenizeQuote(string quote)
    {
        var tokens = new List<string>();
        foreach (var part in quote.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var token = part.Replace(BoardWords.ZeroWidthSpace, "");
            var start = Array.FindIndex(token.ToCharArray(), static sign => char.IsLetterOrDigit(sign) || sign is '¿' or '¡');
            if (start >= 0)
                tokens.Add(token[start..]);
        }
        return tokens;
    }

    /// <summary>Takes words of the right length from the front, each once and never two in a row, so that the phrase can be guessed.</summary>
    public static List<string> SelectHiddenWords(List<string> tokens, int minLength, int maxLength, int maxHidden)
    {
        var selected = new List<string>();
        var seen = new HashSet<string>(LetterCase.Comparer);
        var last = -2;
        for (var i = 0; i < tokens.Count && selected.Count < maxHidden; i++)
        {
            var form = WSLevel.GetSearchableForm(tokens[i]);
            if (form.Length < minLength || form.Length > maxLength || !Array.TrueForAll(form.ToCharArray(), char.IsLetter) || !GameModes.Utilities.CanBeSearched(form)
                || !seen.Add(form) || last == i - 1)
                continue;
            selected.Add(tokens[i]);
            last = i;
        }
        return selected;
    }

    private static bool CanBuildLevelFromEntry(DailyPhraseEntry? entry) =>
        entry != null && SelectHiddenWordsWithFallback(TokenizeQuote(entry.Quote)) != null;

    /// <summary>Tries once more with words one letter shorter. Null when that isn't enough either.</summary>
    private static List<string>? SelectHiddenWordsWithFallback(List<string> tokens)
    {
        var (min, max, count) = GetHiddenWordLimits();
        var selected = SelectHiddenWords(tokens, min, max, count);
        if (selected.Count < GameModes.Utilities.MinimumWordsForValidLevel && min > 1)
            selected = SelectHiddenWords(tokens, min - 1, max, count);
        return selected.Count >= GameModes.Utilities.MinimumWordsForValidLevel ? selected : null;
    }

    private static (int Min, int Max, int Count) GetHiddenWordLimits()
    {
        var settings = Vor.daily_challenge_quotes;
        var min = settings.hidden_words_min_length > 0 ? settings.hidden_words_min_length : DefaultMinLength;
        var max = settings.hidden_words_max_length > 0 ? settings.hidden_words_max_length : DefaultMaxLength;
        return (Math.Min(min, max), Math.Max(min, max), settings.max_words_hidden > 0 ? settings.max_words_hidden : DefaultMaxHidden);
    }
}
