using System.Linq;

namespace Tallowmere.GameModes;

/// <summary>How the quote modes take a saying apart.</summary>
public static class Utilities
{
    /// <summary>The fewest words to find that make a level.</summary>
    public const int MinimumWordsForValidLevel = 3;

    /// <summary>A word to find is longer than this …</summary>
    public const int ValidWordMinimumLength = 2;

    /// <summary>… and not longer than this.</summary>
    public const int ValidWordMaximumLength = 8;

    private static readonly char[] Punctuation = ['!', '"', ',', '.', ':', ';', '?', '¡', '¿', '«', '»', '“', '”', '„', '…'];

    /// <summary>French sets a space before ! and ? that no line breaks at.</summary>
    private const char FixedSpace = '\u00A0';

    /// <summary>The words that can be played, in order. A repeated word comes each time.</summary>
    public static List<string> GetQuoteWords(string quote) =>
        GetAllQuoteWords(quote).FindAll(word => word.Length is > ValidWordMinimumLength and <= ValidWordMaximumLength);

    /// <summary>Every word of a saying without its punctuation, in order.</summary>
    public static List<string> GetAllQuoteWords(string quote) =>
        new List<string>(quote.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ConvertAll(RemovePunctuation).FindAll(word => word.Length > 0);

    /// <summary>All words of a saying as they are shown. Those that nobody looks for keep their accents: without its own, "é" is another word.</summary>
    /// <param name="plain">The words as boards spell them.</param>
    /// <param name="written">The same as people write them.</param>
    /// <param name="searched">Those of the first that are looked for.</param>
    public static List<string> KeepAccents(List<string> plain, List<string> written, List<string> searched) =>
        [.. plain.Select((word, i) => searched.Contains(word) ? word : written[i])];

    /// <summary>Whether a board has a letter for each of a word. The others, such as L’EAU and CŒUR, are shown from the start.</summary>
    public static bool CanBeSearched(string word) => word.AsSpan().IndexOfAny('’', 'œ', 'Œ') < 0;

    /// <summary>Whether a text can be a saying at all: more than one word, and none that an apostrophe cuts in two.</summary>
    public static bool IsValidSentence(string sentence) => GetAllQuoteWords(sentence).Count >= ValidWordMinimumLength && !sentence.Contains('\'');

    /// <summary>A word without the punctuation around it.</summary>
    public static string TrimPunctuation(string word) => word.Trim([.. Punctuation, FixedSpace]);

    public static string RemovePunctuation(string text) => string.Concat(text.Split(Punctuation));
}
