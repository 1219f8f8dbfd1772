using System.IO;
using Tallowmere.ZozeVezari;

namespace Fernhollow.ContentCheck;

/// <summary>Reads the whole levels folder and tells what is wrong with it.</summary>
public static class LevelsCheck
{
    const int FewestSayings = 150;

    public static List<Finding> Run(string levels)
    {
        var findings = new List<Finding>();
        var progression = new ContentFile(levels, "progression.json", findings);
        var tuning = progression.Json<Progression>();
        if (tuning == null)
            return findings;

        TuningCheck.Progression(progression, tuning);
        TuningCheck.SolveTimes(new ContentFile(levels, "solve-times.json", findings));
        TuningCheck.TimedLevels(new ContentFile(levels, "competitive.json", findings));
        var tutorial = new ContentFile(levels, "tutorial-words.json", findings);
        var tutorialWords = tutorial.Json<Dictionary<string, List<string>>>() ?? [];

        foreach (var language in Languages(levels))
        {
            ContentFile Open(string name, bool mayBeMissing = false) => new(levels, $"{language}/{name}", findings, mayBeMissing);
            ChapterCheck.Run(Open("chapters.txt"));
            var categories = CategoryCheck.Run(Open("categories.txt"), tuning);
            HandMadeLevelCheck.Run(Open("levels.txt"), categories, tuning);
            if (Open("blocks-levels.txt", mayBeMissing: true) is { Exists: true } floors)
                BlocksCheck.Run(Open("blocks-chapters.txt"), floors, Open("blocks-first-level.json"), categories);
            var letters = new PlainLetters(Open("plain-letters.txt", mayBeMissing: true).Text);
            SayingCheck.Quotes(Open("quotes.txt"), letters, FewestSayings);
            SayingCheck.Quotes(Open("more-quotes.txt", mayBeMissing: true), letters, fewestSayings: 0);
            SayingCheck.Distractors(Open("distractors.txt"), Open("quotes.txt"));
            SayingCheck.Phrases(Open("phrases.txt"), letters);
            var bonusWords = BonusWords.Check(Open("bonus-words.txt"));
            BonusWords.Check(Open("short-words.txt", mayBeMissing: true), fewest: 0);
            BonusWords.Check(Open("everyday-words.txt", mayBeMissing: true), fewest: 0);
            UnkindWords.Check(Open("unkind-words.txt", mayBeMissing: true));
            if (Open("lexicon.txt", mayBeMissing: true) is { Exists: true } lexicon)
                Lexicon.Check(lexicon, Path.Combine(levels, language));
            if (Open("definitions.txt", mayBeMissing: true) is { Exists: true } definitions)
                Definitions.Check(definitions, Path.Combine(levels, language));
            if (tutorialWords.TryGetValue(language, out var words))
                TuningCheck.TutorialWords(tutorial, language, words, bonusWords);
            else if (tutorial.Exists)
                tutorial.Report(1, $"has no words for \"{language}\"");
        }
        return findings;
    }

    /// <summary>The languages that have levels.</summary>
    public static IEnumerable<string> Languages(string levels) =>
        Directory.GetDirectories(levels).Select(folder => Path.GetFileName(folder)).Order(StringComparer.Ordinal);

    /// <summary>The levels folder of the repository that a folder lies in.</summary>
    public static string? Find(string inside)
    {
        for (var folder = new DirectoryInfo(inside); folder != null; folder = folder.Parent)
        {
            var levels = Path.Combine(folder.FullName, "content", "levels");
            if (Directory.Exists(levels))
                return levels;
        }
        return null;
    }
}
