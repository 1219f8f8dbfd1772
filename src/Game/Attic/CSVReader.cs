using System.Globalization;
using System.Text.RegularExpressions;

namespace Kestrelkit.Essentials;

/// <summary>Reads tables: the first line names the columns, every other line is a row. Values that look like numbers are numbers.</summary>
public static partial class CSVReader
{
    public static List<Dictionary<string, object>> Read(string file)
    {
        var rows = new List<Dictionary<string, object>>();
        var lines = LineEnds().Split(file);
        var names = Commas().Split(lines[0]);
        for (var i = 1; i < lines.Length; i++)
        {
            var parts = Commas().Split(lines[i]);
            var row = new Dictionary<string, object>();
            for (var column = 0; column < Math.Min(names.Length, parts.Length); column++)
                row[names[column]] = ValueOf(parts[column].Trim('"').Replace("\\", ""));
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>The cells of a line as they are, without the quotes around them.</summary>
    public static List<string> SplitLine(string line) =>
        [.. Array.ConvertAll(Commas().Split(line), cell => cell is ['"', .. var text, '"'] ? text.Replace("\"\"", "\"") : cell)];

    private static object ValueOf(string text)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return whole;
        // "Infinity" and "nan" stay words.
        return float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : text;
    }

    /// <summary>A comma that stands outside quotes: an even number of them follows.</summary>
    [GeneratedRegex(""",(?=(?:[^"]*"[^"]*")*(?![^"]*"))""")]
    private static partial Regex Commas();

    [GeneratedRegex(@"\r\n|\n\r|\n|\r")]
    private static partial Regex LineEnds();
}
