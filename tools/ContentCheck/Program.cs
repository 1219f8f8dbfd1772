using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Checks what the level writers made, and makes the two files that nobody should have to write by hand.</summary>
static class Program
{
    const string Usage = """
        ContentCheck                      name every fault of the levels and of their boards, and texts that a language lacks
        ContentCheck FOLDER               name file, line and reason of every fault in a folder of levels
        ContentCheck bonus-words [LANG]   make the bonus words of a language, or of all, from free word lists
        ContentCheck definitions [SHARE]  explain the English words from Debian's package wordnet-base
        ContentCheck lexicon              explain the words of the languages that have a lexicon.txt, and make bonus words where no list has them
        ContentCheck seeds LANG           find seeds for the boards of a language's levels made by hand
        ContentCheck sort FILE COLUMN     order a table with semicolons by how long the fields of a column are; the first column is 0
        ContentCheck timed-levels         choose the timed levels and give each its time
        ContentCheck unkind WORD...       print the lines that keep words out of the game
        """;

    static int Main(string[] args)
    {
        var levels = LevelsCheck.Find(Environment.CurrentDirectory);
        if (levels == null)
        {
            Console.Error.WriteLine("No folder content/levels here or above.");
            return 2;
        }

        switch (args)
        {
            case []:
                var content = Path.GetDirectoryName(levels)!;
                return Check("texts", TextsCheck.Run(content)) | Check("levels", LevelsCheck.Run(levels)) | Check("boards", BoardsCheck.Run(content));
            case [var folder] when Directory.Exists(folder):
                return Check("levels", LevelsCheck.Run(folder));
            case ["bonus-words", .. var languages] when languages.Length < 2:
                return MakeBonusWords(levels, languages);
            case ["definitions", .. var share] when share.Length < 2:
                var (explained, missing) = Definitions.Make(share.FirstOrDefault("/usr/share"), Path.Combine(levels, "en"));
                Console.WriteLine($"{explained} words explained. In own-definitions.txt could stand: {string.Join(", ", missing)}");
                return 0;
            case ["seeds", var language]:
                var seeds = FirstSeeds.Find(Path.GetDirectoryName(levels)!, language);
                File.WriteAllText(Path.Combine(levels, language, "seeds.txt"), string.Join('\n', seeds) + '\n');
                Console.WriteLine($"{seeds.Count} seeds");
                return 0;
            case ["lexicon"]:
                foreach (var language in Lexicon.Languages(levels))
                {
                    foreach (var (name, text) in Lexicon.Files(language).ToList())
                    {
                        File.WriteAllText(Path.Combine(language, name), text);
                        Console.WriteLine($"{Path.GetFileName(language)}/{name}: {text.Count(letter => letter == '\n')} words");
                    }
                }
                return 0;
            case ["sort", var file, var number] when File.Exists(file) && int.TryParse(number, out var column) && column >= 0:
                var sorted = CsvSorter.Sort(file, column, Console.Error.WriteLine);
                Console.WriteLine(sorted == null ? "Nothing was sorted." : $"CSV saved successfully at: {sorted}");
                return sorted == null ? 1 : 0;
            case ["timed-levels"]:
                Console.WriteLine($"{TimedLevels.Make(levels)} timed levels");
                return 0;
            case ["unkind", _, ..]:
                foreach (var word in args.Skip(1))
                    Console.WriteLine(UnkindWords.Mark(word));
                return 0;
            default:
                Console.Error.WriteLine(Usage);
                return 2;
        }
    }

    /// <summary>Makes the bonus words of a language, or of all that have a word list.</summary>
    static int MakeBonusWords(string levels, string[] languages)
    {
        var fault = 0;
        foreach (var language in languages.Length > 0 ? languages : LevelsCheck.Languages(levels))
        {
            try
            {
                if (WordList.Of(language) is { } list)
                    Console.WriteLine($"{language}: {BonusWords.Make(WordList.Share, Path.Combine(levels, language), list)} bonus words");
                else if (languages.Length > 0)
                    throw new IOException("there is no word list for this language");
            }
            catch (IOException missing)
            {
                Console.Error.WriteLine($"{language}: {missing.Message} ({WordList.Of(language)?.Packages})");
                fault = 1;
            }
        }
        return fault;
    }

    static int Check(string what, List<Finding> findings)
    {
        findings.ForEach(Console.WriteLine);
        Console.WriteLine(findings.Count == 0 ? $"The {what} are in order." : $"{findings.Count} to mend.");
        return findings.Count == 0 ? 0 : 1;
    }
}
