namespace Fernhollow.ContentCheck;

/// <summary>The words of the campaign, by category.</summary>
static class CategoryCheck
{
    public const int ShortestWord = 3;
    public const int LongestWord = 11;
    const int FewestCategories = 100;
    const int FewestWords = 30;
    const int MostWords = 60;

    /// <summary>Checks the file and gives the ids of its categories.</summary>
    public static HashSet<string> Run(ContentFile file, Progression tuning)
    {
        var ids = new HashSet<string>();
        var titles = new HashSet<string>();
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields is not [var id, var title, var list])
            {
                file.Report(line, "needs id|title|words");
                continue;
            }
            if (!int.TryParse(id, out _) || !ids.Add(id))
                file.Report(line, $"the id {id} is no number or was there before");
            if (title.Length == 0 || !titles.Add(title))
                file.Report(line, $"the title \"{title}\" is empty or was there before");
            CheckWords(file, line, title, list.Split(';'), tuning);
        }

        if (file.Exists && ids.Count < FewestCategories)
            file.Report(1, $"has {ids.Count} categories instead of at least {FewestCategories}");
        return ids;
    }

    static void CheckWords(ContentFile file, int line, string title, string[] words, Progression tuning)
    {
        void Report(string reason) => file.Report(line, $"{title}: {reason}");

        if (words.Length is < FewestWords or > MostWords)
            Report($"has {words.Length} words instead of {FewestWords} to {MostWords}");
        foreach (var word in words)
        {
            if (Words.Fault(word, file) is { } fault)
                Report(fault);
            if (Words.Length(word) is < ShortestWord or > LongestWord)
                Report($"\"{word}\" has not {ShortestWord} to {LongestWord} letters");
        }
        foreach (var word in words.GroupBy(word => word).Where(group => group.Count() > 1))
            Report($"{word.Key} is there twice");
        foreach (var (inner, outer) in Words.Hidden(words))
            Report($"{inner} hides in {outer}");

        // The last word is never drawn.
        var drawn = words.SkipLast(1).ToList();
        foreach (var chapter in tuning.ChaptersProgression)
        {
            var fitting = drawn.Count(word => word.Length >= chapter.WordSize.Min && word.Length <= chapter.WordSize.Max);
            if (fitting >= chapter.WordCount.Max - 1)
                continue;
            Report($"has only {fitting} words of {chapter.WordSize.Min} to {chapter.WordSize.Max} letters for the chapter \"{chapter.Label}\"");
            break;
        }
    }
}
