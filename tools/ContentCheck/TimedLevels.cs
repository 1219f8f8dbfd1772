using System.IO;
using System.Text;
using System.Text.Json;

namespace Fernhollow.ContentCheck;

/// <summary>Chooses the levels that are played against the clock: some from every part of the campaign, quick ones first.</summary>
static class TimedLevels
{
    // Two familiar boards to warm up, then every thirteenth level behind the hand-made ones.
    static readonly List<int> WarmUp = [12, 17];
    const int First = 33;
    const int Step = 13;

    /// <summary>Writes the table of the levels folder; answers how many levels it offers.</summary>
    public static int Make(string levels)
    {
        var tuning = Read<Progression>(levels, "progression.json");
        var solving = Read<SolveTimes>(levels, "solve-times.json");
        var chapterEnds = File.ReadLines(Path.Combine(levels, "en", "chapters.txt")).Select(line => int.Parse(line.Split('|')[1].Split(';')[1])).ToList();

        float Seconds(int level)
        {
            var count = tuning.ChaptersProgression[1 + chapterEnds.FindIndex(end => level <= end)].WordCount;
            return MathF.Round(solving.For((count.Min + count.Max - 1) / 2f));
        }

        var times = new SortedDictionary<int, float>();
        foreach (var level in WarmUp)
            times[level] = Seconds(level);
        for (var level = First; level <= chapterEnds[^1]; level += Step)
            times[level] = Seconds(level);
        var order = WarmUp.Concat(times.Keys.Except(WarmUp).OrderBy(level => times[level]));

        var text = new StringBuilder();
        text.Append("{\n  \"DefaultTime\": 60,\n  \"DefaultLanguageCode\": \"en\",\n");
        text.Append($"  \"FixedLevels\": [{string.Join(", ", WarmUp)}],\n  \"SkipLevels\": [],\n");
        text.Append($"  \"LevelsOrderedByTime\": [{string.Join(", ", order)}],\n  \"TimesByLevelAndLanguage\": {{\n");
        text.AppendJoin(",\n", times.Select(time => $"    \"{time.Key}\": {{ \"en\": {time.Value} }}"));
        text.Append("\n  }\n}\n");
        File.WriteAllText(Path.Combine(levels, "competitive.json"), text.ToString());
        return times.Count;
    }

    static T Read<T>(string levels, string name) => JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(levels, name)))!;
}
