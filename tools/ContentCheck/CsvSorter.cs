using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Puts the rows of a table with semicolons in the order of how long one of their fields is: the shortest sayings are the easiest.</summary>
public static class CsvSorter
{
    const char Delimiter = ';';

    /// <summary>Writes the sorted table beside the file, and answers where.</summary>
    /// <param name="column">From 0.</param>
    /// <param name="say">Hears of every row that is left out.</param>
    public static string? Sort(string file, int column, Action<string> say)
    {
        var lines = File.ReadAllText(file).ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length < 2)
        {
            say("The CSV must contain at least a header line and one data line.");
            return null;
        }
        var rows = new List<(string Line, int Length)>();
        for (var i = 1; i < lines.Length; i++)
        {
            var fields = lines[i].Split(Delimiter);
            if (column < fields.Length)
                rows.Add((lines[i], fields[column].Length));
            else
                say($"Line {i + 1} ignored because it does not contain column {column}.");
        }
        var sorted = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(file))!, Path.GetFileNameWithoutExtension(file) + "_adjusted.csv");
        File.WriteAllText(sorted, string.Concat(rows.OrderBy(static row => row.Length).Select(static row => $"{row.Line}\n").Prepend($"{lines[0]}\n")));
        return sorted;
    }
}
