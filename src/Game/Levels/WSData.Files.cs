/*
 * Fills the chapter and hand-made level lists from the text files of the current language. Both
 * loaders clear their list, then turn split fields into records, returning false for fields they
 * can't use. Read sets Language, the progression and the categories first, since levels take the
 * latter two.
 */
using static Tallowmere.ZozeVezari.DataV2.LevelFile;

namespace Tallowmere.ZozeVezari.DataV2;

// The text files of a language.
public sealed partial class WSData
{
    /// <summary>Categories of names and places, which no dictionary explains.</summary>
    public static readonly IReadOnlySet<int> CategoriesWithNoDictionary =
        new HashSet<int> { 15, 16, 17, 18, 21, 24, 25, 26, 27, 28, 29, 37, 48, 49, 50, 52 };

    private void LoadChapters()
    {
        _Chapters.Clear();
        ReadLines(content, Language, "chapters.txt", fields =>
        {
            if (fields.Length < 3 || ReadNumber(fields[0]) is not { } index || ReadRange(fields[1]) is not { } levels)
                return false;
            var parts = new List<WSSubChapter>();
            // Parts come in threes from field 3: range, title, background. With 8 fields only one
            // part is read, and the two left over are ignored.
            for (var i = 3; i + 2 < fields.Length; i += 3)
            {
                // Numbered by the parts kept, so an unreadable range leaves no gap.
                if (ReadRange(fields[i]) is { } part)
                    parts.Add(new WSSubChapter($"{parts.Count + 1}", new WSTitle(fields[i + 1]), part.First, part.Last, fields[i + 2]));
            }
            _Chapters.Add(new WSChapter(index, new WSTitle(fields[2]), levels.First, levels.Last, parts));
            return true;
        });
        App.Current.Log.Message($"[WSData] Loaded {_Chapters.Count} chapters for language {Language}");
    }

    private void LoadManualLevels()
    {
        _ManualLevels.Clear();
        ReadLines(content, Language, "levels.txt", fields =>
        {
            if (fields.Length < 5 || ReadNumber(fields[0]) is not { } index || ReadNumber(fields[1]) is not { } wordCount)
                return false;
            // An unknown category id leaves the category null.
            var level = new WSLevel(index, DataProgression) { WordCount = wordCount, Category = GetCategory(fields[2]) };
            Array.ForEach(SplitWords(fields[4]), level.AddWord);
            _ManualLevels.Add(level);
            return true;
        });
    }
}
