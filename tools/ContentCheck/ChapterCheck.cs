namespace Fernhollow.ContentCheck;

/// <summary>The campaign map: every level in one chapter and one sub-chapter, in order.</summary>
static class ChapterCheck
{
    public const int Chapters = 50;
    public const int LastLevel = 3900;
    const int SmallestSubChapter = 10;
    const int LargestSubChapter = 20;

    public static void Run(ContentFile file)
    {
        if (!file.Exists)
            return;

        var (chapters, next, line) = (0, 1, 1);
        var titles = new HashSet<string>();
        foreach (var (at, fields) in file.Rows('|'))
        {
            line = at;
            chapters++;
            if (fields.Length < 6 || fields.Length % 3 != 0)
            {
                file.Report(line, "needs index|levels|title, then levels|title|background for each sub-chapter");
                continue;
            }
            if (fields[0] != chapters.ToString())
                file.Report(line, $"has the index {fields[0]} instead of {chapters}");

            var first = next;
            for (var i = 3; i < fields.Length; i += 3)
            {
                var background = $"{fields[0]}_{i / 3}";
                if (fields[i + 2] != background)
                    file.Report(line, $"the background {fields[i + 2]} should be {background}");
                if (Range(fields[i]) is not var (from, to))
                {
                    file.Report(line, $"{fields[i]} is no range of levels");
                    continue;
                }
                if (from != next)
                    file.Report(line, $"{fields[i]} should begin with level {next}");
                if (to - from + 1 is < SmallestSubChapter or > LargestSubChapter)
                    file.Report(line, $"{fields[i]} has not {SmallestSubChapter} to {LargestSubChapter} levels");
                next = to + 1;
            }

            if (Range(fields[1]) != (first, next - 1))
                file.Report(line, $"the chapter's levels {fields[1]} are not those of its sub-chapters, {first};{next - 1}");
            foreach (var title in fields.Where((_, i) => i % 3 == (i < 3 ? 2 : 1)))
            {
                if (title.Length == 0 || !titles.Add(title))
                    file.Report(line, title.Length == 0 ? "has an empty title" : $"the title \"{title}\" was there before");
            }
        }

        if (chapters != Chapters || next != LastLevel + 1)
            file.Report(line, $"ends with chapter {chapters} and level {next - 1} instead of {Chapters} and {LastLevel}");
    }

    internal static (int From, int To)? Range(string text) =>
        text.Split(';') is [var from, var to] && int.TryParse(from, out var first) && int.TryParse(to, out var last) && first <= last
            ? (first, last)
            : null;
}
