using System.IO;
using System.Text.Json;

namespace Fernhollow.ContentCheck;

/// <summary>The words that a player may find besides those of the level.</summary>
public static class BonusWords
{
    const int Fewest = 10_000;

    // A large board is full of short words by chance, most of them strange. Those that everybody uses are chosen by hand.
    public const int Shortest = 4;
    public const int Longest = 10;

    // So short are those, and the words of the letter wheel: there nothing is written by chance, and whoever spells "sea" has found a word.
    public const int ShortestOfAll = 3;

    /// <summary>
    /// Writes the bonus words of a language folder, the short ones of the letter wheel, and the notice that their licence asks for; answers how many
    /// they are.
    /// </summary>
    /// <param name="share">The folder where the packages of word lists are installed, /usr/share.</param>
    public static int Make(string share, string language, WordList list)
    {
        var spelling = new BoardSpelling(language);
        var everyday = new SortedSet<string>([.. TutorialWords(language), .. EverydayWords(language)], StringComparer.Ordinal);
        // What a level of the campaign asks for is a word on every other board too, unless it is a name.
        var campaign = Definitions.Wanted(language).SelectMany(words => words).Select(spelling.Small).ToList();
        everyday.UnionWith(campaign.Where(word => word.Length is >= Shortest and <= Longest));
        everyday.UnionWith(list.BestKnown(share));
        everyday.RemoveWhere(word => !Fits(word, spelling.Language));

        // A word with a letter that no board has is found nowhere.
        var letters = campaign.SelectMany(word => word).Concat("abcdefghijklmnopqrstuvwxyz").ToHashSet();
        var words = list.Read(share).Where(word => word.All(char.IsLower)).Select(spelling.Of).Where(word => word.All(letters.Contains) && Fits(word, spelling.Language))
            .Concat(everyday).Distinct().Order(StringComparer.Ordinal).ToLookup(word => word.Length > Shortest || everyday.Contains(word));
        // Without it the words may not be taken.
        var notice = list.Notice(share);
        File.WriteAllText(Path.Combine(language, "bonus-words.txt"), string.Join('\n', words[true]) + '\n');
        File.WriteAllText(Path.Combine(language, "short-words.txt"), string.Join('\n', words[false]) + '\n');
        File.WriteAllText(Path.Combine(language, "bonus-words.LICENSE.txt"),
            "bonus-words.txt and short-words.txt are selections from the word lists below, with words of our own added.\n\n" + notice);
        return words[true].Count() + words[false].Count();
    }

    /// <summary>All bonus words of a language folder, short ones included.</summary>
    public static IEnumerable<string> Read(string language) =>
        File.ReadLines(Path.Combine(language, "bonus-words.txt")).Concat(File.ReadLines(Path.Combine(language, "short-words.txt")));

    /// <summary>Checks a file and gives its words.</summary>
    public static HashSet<string> Check(ContentFile file, int fewest = Fewest)
    {
        var words = new HashSet<string>();
        var before = "";
        foreach (var (line, fields) in file.Rows('|'))
        {
            var word = fields[0];
            words.Add(word);
            if (fields.Length > 1 || word.Length is < ShortestOfAll or > Longest || !word.All(char.IsLower))
                file.Report(line, $"\"{word}\" is no word of {ShortestOfAll} to {Longest} small letters");
            if (UnkindWords.Has(word, file.Language))
                file.Report(line, $"{word} is not a word for everybody");
            if (string.CompareOrdinal(before, word) >= 0)
                file.Report(line, $"{word} is there twice or out of order");
            before = word;
        }
        if (file.Exists && words.Count < fewest)
            file.Report(1, $"has {words.Count} words instead of at least {fewest}");
        return words;
    }

    /// <summary>The short words of the how-to-play page count wherever they are found.</summary>
    static IEnumerable<string> TutorialWords(string language)
    {
        var text = File.ReadAllText(Path.Combine(language, "..", "tutorial-words.json"));
        var words = JsonSerializer.Deserialize<Dictionary<string, List<string>>>(text)!;
        return words.GetValueOrDefault(Path.GetFileName(language), []).Select(new BoardSpelling(language).Small);
    }

    /// <summary>Short words that were chosen by hand.</summary>
    static IEnumerable<string> EverydayWords(string language)
    {
        var file = Path.Combine(language, "everyday-words.txt");
        return File.Exists(file) ? File.ReadLines(file) : [];
    }

    /// <summary>Whether a word may stand on a board. There is no capital ß in the game, so a word that has one never does.</summary>
    public static bool Fits(string word, string language) =>
        word.Length is >= ShortestOfAll and <= Longest && word.All(letter => char.IsLower(letter) && letter != 'ß') && !UnkindWords.Has(word, language);
}
