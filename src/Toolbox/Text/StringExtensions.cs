using System.Globalization;
using System.Text.RegularExpressions;

namespace Kestrelkit.Essentials;

public static partial class StringExtensions
{
    public static string RemoveWhitespace(this string input) => string.Concat(input.Split());

    public static string Truncate(this string value, int maxLength) =>
        string.IsNullOrEmpty(value) || value.Length <= maxLength ? value : value[..maxLength];

    /// <summary>Takes out the line feeds; carriage returns stay.</summary>
    public static string RemoveNewLines(this string input) => input.Replace("\n", "");

    /// <summary>A number as people write it in the player's language: 1,240.</summary>
    public static string Grouped(this long number) => number.ToString("N0", App.Current.Typography.Culture);

    /// <summary>Turns "\u00e9" into "é".</summary>
    public static string UnescapeUnicode(this string str) =>
        EscapedLetter().Replace(str, match => ((char)int.Parse(match.Groups[1].ValueSpan, NumberStyles.HexNumber)).ToString());

    [GeneratedRegex(@"\\[uU]([0-9A-Fa-f]{4})")]
    private static partial Regex EscapedLetter();
}
