using System.Globalization;
using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Reads the whole levels folder and tells what is wrong with it.</summary>
public static class LevelsCheck
{
    public static List<Finding> Run(string levels)
    {
        var findings = new List<Finding>();
        var progression = new ContentFile(levels, "progression.json", findings);
        var tuning = progression.Json<Progression>();
        var times = new ContentFile(levels, "solve-times.json", findings);
        var languages = Directory.GetDirectories(levels).Select(folder => Path.GetFileName(folder)).Order(StringComparer.Ordinal).ToList();
        if (tuning == null)
            return findings;

        TuningCheck.Progression(progression, tuning);
        TuningCheck.SolveTimes(times);
        TuningCheck.TimedLevels(new ContentFile(levels, "competitive.json", findings));

        foreach (var language in languages)
        {
            ContentFile Open(string name) => new(levels, $"{language}/{name}", findings);
            var culture = CultureInfo.GetCultureInfo(language);
            ChapterCheck.Run(Open("chapters.txt"));
            var categories = CategoryCheck.Run(Open("categories.txt"), culture, tuning);
            HandMadeLevelCheck.Run(Open("levels.txt"), culture, categories, tuning);
            SayingCheck.Quotes(Open("quotes.txt"));
            SayingCheck.Phrases(Open("phrases.txt"));
            BonusWords.Check(Open("bonus-words.txt"));
        }
        return findings;
    }
}
