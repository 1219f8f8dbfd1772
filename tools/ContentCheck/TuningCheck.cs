using System.Globalization;

namespace Fernhollow.ContentCheck;

/// <summary>The tables that all languages share: how levels grow and how long they take.</summary>
static class TuningCheck
{
    public static void Progression(ContentFile file, Progression tuning)
    {
        // The first entry stands for no chapter, since chapters count from 1.
        if (tuning.ChaptersProgression.Count != ChapterCheck.Chapters + 1)
            file.Report(1, $"tunes {tuning.ChaptersProgression.Count - 1} chapters instead of {ChapterCheck.Chapters}");

        foreach (var chapter in tuning.ChaptersProgression)
        {
            var (count, size) = (chapter.WordCount, chapter.WordSize);
            var line = file.LineOf($"\"Label\": \"{chapter.Label}\"");
            if (count.Min < 4 || count.Max <= count.Min || count.Max > tuning.MaxWordCount + 1)
                file.Report(line, $"{chapter.Label}: word count {count.Min} to {count.Max} (the upper end is never reached)");
            if (size.Min < CategoryCheck.ShortestWord || size.Max < size.Min || size.Max > CategoryCheck.LongestWord)
                file.Report(line, $"{chapter.Label}: word size {size.Min} to {size.Max}");
        }
    }

    public static void SolveTimes(ContentFile file)
    {
        if (file.Json<SolveTimes>() is not { } times)
            return;
        if (!times.Entries.Select(entry => entry.WordCount).SequenceEqual(Enumerable.Range(3, 10)))
            file.Report(1, "needs one entry for each word count from 3 to 12, in order");
        foreach (var (before, after) in times.Entries.Zip(times.Entries.Skip(1)))
        {
            if (after.FallbackMedianSeconds <= before.FallbackMedianSeconds)
                file.Report(file.LineOf($"\"WordCount\": {after.WordCount}"), $"{after.WordCount} words take no longer than {before.WordCount}");
        }
    }

    public static void TimedLevels(ContentFile file)
    {
        if (file.Json<TimedLevelTable>() is not { } table)
            return;

        var order = table.LevelsOrderedByTime;
        void Report(int level, string reason) => file.Report(file.LineOf($"\"{level}\":"), $"level {level} {reason}");
        float Time(int level) => table.TimesByLevelAndLanguage[level].GetValueOrDefault(table.DefaultLanguageCode, table.DefaultTime);

        foreach (var level in order.GroupBy(level => level).Where(group => group.Count() > 1))
            Report(level.Key, "is offered twice");
        foreach (var level in order.Except(table.TimesByLevelAndLanguage.Keys))
            Report(level, "is offered without a time");
        foreach (var level in table.TimesByLevelAndLanguage.Keys.Except(order).Except(table.SkipLevels))
            Report(level, "has a time but is not offered");
        foreach (var level in order.Where(level => level < 1 || level > ChapterCheck.LastLevel))
            Report(level, "is not in the campaign");
        if (!order.Take(table.FixedLevels.Count).SequenceEqual(table.FixedLevels))
            file.Report(file.LineOf("\"LevelsOrderedByTime\""), "the fixed levels don't come first");

        var timed = order.Skip(table.FixedLevels.Count).Where(table.TimesByLevelAndLanguage.ContainsKey).ToList();
        foreach (var (before, after) in timed.Zip(timed.Skip(1)).Where(pair => Time(pair.First) > Time(pair.Second)))
            Report(after, $"is quicker than level {before}, which comes before it");
    }

    /// <summary>The words of the how-to-play page; one that isn't a bonus word would be replaced by the game.</summary>
    public static void TutorialWords(ContentFile file, string language, List<string> words, HashSet<string> bonusWords)
    {
        if (words.Distinct().Count() != 6 || words.Any(word => word.Length != 3 || !bonusWords.Contains(word.ToLower(CultureInfo.GetCultureInfo(language)))))
            file.Report(file.LineOf($"\"{language}\""), $"{language} needs six different bonus words of three letters");
    }
}
