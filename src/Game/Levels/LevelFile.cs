using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The text files of a language's levels. A line that can't be read costs that line alone, and the log names it.</summary>
internal static class LevelFile
{
    /// <summary>Hands over the fields of each line. Whoever reads them answers whether they make sense.</summary>
    public static void ReadLines(Content content, string language, string name, Func<string[], bool> read)
    {
        var file = $"levels/{language}/{name}";
        if (!content.Has(file))
            return;
        var lines = content.Text(file)?.Split('\n') ?? [];
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line.Length > 0 && !read(line.Split('|')))
                App.Current.Log.Warning($"Line {i + 1} of '{file}' can't be read.");
        }
    }

    public static List<WSCategory> ReadCategories(Content content, string language)
    {
        var categories = new List<WSCategory>();
        var culture = CultureInfo.GetCultureInfo(language);
        ReadLines(content, language, "categories.txt", fields =>
        {
            if (fields.Length < 3)
                return false;
            var hasDictionary = ReadNumber(fields[0]) is { } number && !WSData.CategoriesWithNoDictionary.Contains(number);
            var category = new WSCategory(fields[0], new WSTitle(fields[1]), hasDictionary, culture);
            Array.ForEach(SplitWords(fields[2]), category.AddWord);
            categories.Add(category);
            return true;
        });
        return categories;
    }

    public static string[] SplitWords(string field) => field.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public static (int First, int Last)? ReadRange(string field) =>
        SplitWords(field) is [var from, var to] && ReadNumber(from) is { } first && ReadNumber(to) is { } last ? (first, last) : null;

    public static int? ReadNumber(string field) =>
        int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
