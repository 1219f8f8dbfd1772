using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

// The text files of a language. A line that can't be read costs that line alone, and the log names it.
public sealed partial class WSData
{
    /// <summary>Categories of names and places, which no dictionary explains.</summary>
    public static readonly IReadOnlySet<int> CategoriesWithNoDictionary =
        new HashSet<int> { 15, 16, 17, 18, 21, 24, 25, 26, 27, 28, 29, 37, 48, 49, 50, 52 };

    private void LoadChapters()
    {
        _Chapters.Clear();
        ReadLines("chapters.txt", fields =>
        {
            if (fields.Length < 3 || ReadNumber(fields[0]) is not { } index || ReadRange(fields[1]) is not { } levels)
                return false;
            var parts = new List<WSSubChapter>();
            for (var i = 3; i + 2 < fields.Length; i += 3)
            {
                if (ReadRange(fields[i]) is { } part)
                    parts.Add(new WSSubChapter($"{parts.Count + 1}", new WSTitle(fields[i + 1]), part.First, part.Last, fields[i + 2]));
            }
            _Chapters.Add(new WSChapter(index, new WSTitle(fields[2]), levels.First, levels.Last, parts));
            return true;
        });
        App.Current.Log.Message($"[WSData] Loaded {_Chapters.Count} chapters for language {Language}");
    }

    private void LoadCategories()
    {
        _Categories.Clear();
        var culture = CultureInfo.GetCultureInfo(Language);
        ReadLines("categories.txt", fields =>
        {
            if (fields.Length < 3)
                return false;
            var hasDictionary = ReadNumber(fields[0]) is { } number && !CategoriesWithNoDictionary.Contains(number);
            var category = new WSCategory(fields[0], new WSTitle(fields[1]), hasDictionary, culture);
            foreach (var word in SplitWords(fields[2]))
                category.AddWord(word);
            _Categories.Add(category);
            return true;
        });
    }

    private void LoadManualLevels()
    {
        _ManualLevels.Clear();
        ReadLines("levels.txt", fields =>
        {
            if (fields.Length < 5 || ReadNumber(fields[0]) is not { } index || ReadNumber(fields[1]) is not { } wordCount)
                return false;
            var level = new WSLevel(index, DataProgression) { WordCount = wordCount, Category = GetCategory(fields[2]) };
            foreach (var word in SplitWords(fields[4]))
                level.AddWord(word);
            _ManualLevels.Add(level);
            return true;
        });
    }

    private void ReadLines(string name, Func<string[], bool> read)
    {
        var file = $"levels/{Language}/{name}";
        if (!content.Has(file))
            return;
        var lines = content.Text(file)?.Split('\n') ?? [];
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line.Length > 0 && !read(line.Split('|')))
                App.Current.Log.Warning($"[WSData] Line {i + 1} of '{file}' can't be read.");
        }
    }

    private static string[] SplitWords(string field) => field.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private static (int First, int Last)? ReadRange(string field) =>
        SplitWords(field) is [var from, var to] && ReadNumber(from) is { } first && ReadNumber(to) is { } last ? (first, last) : null;

    private static int? ReadNumber(string field) =>
        int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
