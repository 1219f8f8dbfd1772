using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tallowmere.Essentials;

// Marks single words of a text, and tidies texts. A word is what stands between two spaces.
public static partial class Utilities
{
    private const string SpecialCharacters = " !@#$%^&*()_+-=[]{}|\\;:'\",.<>/?`~";

    private static CultureInfo Culture => App.Current.Typography.Culture;

    /// <summary>Colours one word. A text without that word stays as it is.</summary>
    public static string FormatWordAtIndexWithColor(string inputText, int wordIndex, string colorHex) =>
        WrapWords(inputText, wordIndex, wordIndex, $"<color={colorHex}>", "</color>");

    /// <summary>Colours some words, counted from the end with <paramref name="invertIndex"/>.</summary>
    public static string FormatWordAtIndexsWithColor(string inputText, IReadOnlyList<int> wordIndexs, string colorHex, bool invertIndex = false)
    {
        var last = inputText.Split(' ').Length - 1;
        foreach (var index in wordIndexs)
            inputText = FormatWordAtIndexWithColor(inputText, invertIndex ? last - index : index, colorHex);
        return inputText;
    }

    public static string FormatWordsStartingFromIndexWithColor(string inputText, int startIndex, string colorHex) =>
        WrapWords(inputText, startIndex, int.MaxValue, $"<color={colorHex}>", "</color>");

    public static string FormatLastWordWithColor(string inputText, string colorHex)
    {
        var start = StartOfLastWord(inputText);
        return $"{inputText[..start]}<color={colorHex}>{inputText[start..]}</color>";
    }

    /// <summary>The text in bold capitals, its last word smaller and coloured.</summary>
    public static string FormatLastWordWithColorAndSize(string inputText, string colorHex)
    {
        var start = StartOfLastWord(inputText);
        return start == 0
            ? $"<b><allcaps>{inputText}</allcaps></b>"
            : $"<b><allcaps>{inputText[..(start - 1)]}</allcaps></b> <size=85%><color={colorHex}>{inputText[start..]}</color><size=100%>";
    }

    public static string FormatWordAtIndexWithTag(string inputText, int wordIndex, string startTag, string endTag) =>
        FormatWordsWithTag(inputText, wordIndex, wordIndex, startTag, endTag);

    public static string FormatWordsFromIndexWithTag(string inputText, int startIndex, string startTag, string endTag) =>
        FormatWordsWithTag(inputText, startIndex, int.MaxValue, startTag, endTag);

    public static string FormatWordsUntilIndexWithTag(string inputText, int endIndex, string startTag, string endTag) =>
        endIndex < inputText.Split(' ').Length ? FormatWordsWithTag(inputText, 0, endIndex, startTag, endTag) : inputText;

    /// <summary>Begins every word of more than two letters with a capital.</summary>
    public static string CapitalizeWordsInString(string input) =>
        string.Join(' ', Array.ConvertAll(input.Split(' '), word => word.Length > 2 ? char.ToUpper(word[0], Culture) + word[1..] : word));

    public static string CapitalizeFirstLetter(string input) =>
        input.Length == 0 ? input : char.ToUpper(input[0], Culture) + input[1..].ToLower(Culture);

    /// <summary>"SomeWords" becomes "Some Words"; with <paramref name="preserveAcronyms"/>, "HTMLParser" becomes "HTML Parser".</summary>
    public static string AddSpacesToSentence(string text, bool preserveAcronyms) => SeparateWords(text, ' ', preserveAcronyms);

    public static string AddUnderscoresToSentence(string text, bool preserveAcronyms) => SeparateWords(text, '_', preserveAcronyms);

    public static string RemoveSpacesAndSpecialCharacters(string input) =>
        string.Concat(input.Split(SpecialCharacters.ToCharArray()));

    public static string GetStringAfterChar(string input, char delimiter) => input[(input.IndexOf(delimiter) + 1)..];

    /// <summary>"$5" becomes "$ 5", and "5€" becomes "5 €".</summary>
    public static string SeparateMoneySignFromNumber(string input)
    {
        var price = input.Trim();
        if (price.Length < 2)
            return input;
        if (IsCurrencySymbol(price[0]))
            return $"{price[0]} {price[1..].TrimStart()}";
        return IsCurrencySymbol(price[^1]) ? $"{price[..^1].TrimEnd()} {price[^1]}" : input;
    }

    public static bool IsCurrencySymbol(char character) => char.GetUnicodeCategory(character) == UnicodeCategory.CurrencySymbol;

    /// <summary>Breaks the line behind the first of some characters.</summary>
    public static string AddNewlineAfterChar(string input, char[] charsToInsertNewlineAfter, bool trimWhitespaceAfterNewline = true)
    {
        var at = input.IndexOfAny(charsToInsertNewlineAfter) + 1;
        if (at == 0)
            return input;
        var rest = input[at..];
        return $"{input[..at]}\n{(trimWhitespaceAfterNewline ? rest.TrimStart(' ', '\t') : rest)}";
    }

    public static string AddNewlineAfterChar(string input, char charToInsertNewlineAfter, bool trimWhitespaceAfterNewline = true) =>
        AddNewlineAfterChar(input, [charToInsertNewlineAfter], trimWhitespaceAfterNewline);

    /// <summary>Whether one of some characters stands anywhere but at the end.</summary>
    public static bool ContainsAnyCharInMiddle(string input, char[] chars) => input.Length > 1 && input.AsSpan(..^1).IndexOfAny(chars) >= 0;

    public static int CountWordsInString(string input) => input.Split([' ', '\t', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Length;

    /// <summary>Compares exactly, or with <paramref name="fullCheck"/> without regard to case and surrounding space.</summary>
    public static bool CheckIfEqual(string str1, string str2, bool fullCheck) =>
        fullCheck ? str1.Trim().Equals(str2.Trim(), StringComparison.InvariantCultureIgnoreCase) : str1 == str2;

    public static string RemoveExtraSpaces(string input) => Regex.Replace(input, @"\s+", " ").Trim();

    /// <summary>Breaks a text that is longer than a line at the space nearest before its middle, or else at the first one after it.</summary>
    public static string InsertLineBreak(string text, int maxLength)
    {
        if (string.IsNullOrEmpty(text) || text.Length <= maxLength)
            return text ?? "";
        var at = text.LastIndexOf(' ', text.Length / 2);
        if (at < 0)
            at = text.IndexOf(' ');
        return at < 0 ? text : $"{text[..at]}\n{text[(at + 1)..]}";
    }

    /// <summary>A name for files and events: brackets and quotes go, spaces and punctuation become single underscores.</summary>
    public static string NormalizeStringNoSpaces(string str) =>
        Regex.Replace(Regex.Replace(str, """[()\[\]{}'"?!]""", ""), @"[ \-/\\.,;:@#$%^&*_]+", "_").Trim('_');

    public static string AddPunctuationAtEnd(string input, bool fullStop) =>
        input.EndsWith('.') || input.EndsWith('!') ? input : input + (fullStop ? '.' : '!');

    /// <summary>What a player or a writer has typed, for a text with tags: nothing in it acts as one.</summary>
    public static string AsPlainText(string text) => text.Replace("<", "<\u2060");

    private static string FormatWordsWithTag(string text, int first, int last, string startTag, string endTag) =>
        string.IsNullOrEmpty(startTag) || string.IsNullOrEmpty(endTag) ? text : WrapWords(text, first, last, startTag, endTag);

    private static string WrapWords(string text, int first, int last, string before, string after)
    {
        var words = text.Split(' ');
        if (first < 0 || first >= words.Length)
            return text;
        for (var i = first; i <= last && i < words.Length; i++)
            words[i] = before + words[i] + after;
        return string.Join(' ', words);
    }

    /// <summary>0 when the text is one word or ends in a space.</summary>
    private static int StartOfLastWord(string text) => text.EndsWith(' ') ? 0 : text.LastIndexOf(' ') + 1;

    private static string SeparateWords(string text, char separator, bool preserveAcronyms)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        var separated = new StringBuilder(text.Length * 2).Append(text[0]);
        for (var i = 1; i < text.Length; i++)
        {
            var before = text[i - 1];
            var endsAcronym = preserveAcronyms && char.IsUpper(before) && i + 1 < text.Length && !char.IsUpper(text[i + 1]);
            if (char.IsUpper(text[i]) && ((before != separator && !char.IsUpper(before)) || endsAcronym))
                separated.Append(separator);
            separated.Append(text[i]);
        }
        return separated.ToString();
    }
}
