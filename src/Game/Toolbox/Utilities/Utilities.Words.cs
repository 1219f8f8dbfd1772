using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tallowmere.Essentials;

// Marks single words of a text, and tidies texts. A word is what stands between two spaces.
public static partial class Utilities
{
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
        WrapWords(inputText, wordIndex, wordIndex, startTag, endTag);

    /// <summary>Begins every word of more than two letters with a capital.</summary>
    public static string CapitalizeWordsInString(string input) =>
        string.Join(' ', Array.ConvertAll(input.Split(' '), word => word.Length > 2 ? char.ToUpper(word[0], Culture) + word[1..] : word));

    public static string CapitalizeFirstLetter(string input) =>
        input.Length == 0 ? input : char.ToUpper(input[0], Culture) + input[1..].ToLower(Culture);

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

    /// <summary>What a player or a writer has typed, for a text with tags: nothing in it acts as one.</summary>
    public static string AsPlainText(string text) => text.Replace("<", "<\u2060");

    /// <summary>Short and long words in turns: the shortest, the longest, the second shortest and so on.</summary>
    public static List<string> EvenlyDistributeWords(List<string> words)
    {
        var sorted = new List<string>(words);
        // Equal lengths keep their order, which List.Sort doesn't promise.
        sorted.Sort((one, other) => one.Length != other.Length ? one.Length - other.Length : words.IndexOf(one) - words.IndexOf(other));
        var alternating = new List<string>();
        for (int first = 0, last = sorted.Count - 1; first <= last; first++, last--)
        {
            alternating.Add(sorted[first]);
            if (first < last)
                alternating.Add(sorted[last]);
        }
        return alternating;
    }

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
}
