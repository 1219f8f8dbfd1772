using System.IO;
using System.Text;
using System.Text.Json;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.ContentCheck;

/// <summary>The words that a player may find besides those of the level.</summary>
static class BonusWords
{
    const int Fewest = 10_000;

    // A large board is full of short words by chance, most of them strange. Those that everybody uses are chosen by hand.
    public const int Shortest = 4;
    public const int Longest = 10;

    // So short are those, and the words of the letter wheel: there nothing is written by chance, and whoever spells "sea" has found a word.
    public const int ShortestOfAll = 3;

    // The larger a list's number, the rarer its words: up to 50, most people know them. The shortest ones are those that everybody uses.
    static readonly int[] Sizes = [10, 20, 35, 40, 50];

    /// <summary>
    /// Writes the bonus words of a language folder, the short ones of the letter wheel, and the notice that their licence asks for; answers how many
    /// they are.
    /// </summary>
    /// <param name="share">The folder where Debian's package "scowl" has its lists and its notice, /usr/share.</param>
    public static int Make(string share, string language)
    {
        var lists = Path.Combine(share, "dict", "scowl");
        var words = new SortedSet<string>([.. TutorialWords(language), .. File.ReadLines(Path.Combine(language, "everyday-words.txt")).Where(word => Fits(word, "en"))], StringComparer.Ordinal);
        var shortWords = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var size in Sizes)
        {
            foreach (var kind in new[] { "english-words", "american-words" })
            {
                var list = File.ReadLines(Path.Combine(lists, $"{kind}.{size}"), Encoding.Latin1).Where(word => Fits(word, "en")).ToList();
                words.UnionWith(list.Where(word => word.Length > Shortest || (word.Length == Shortest && size == Sizes[0])));
                shortWords.UnionWith(list.Where(word => word.Length <= Shortest));
            }
        }

        // What a level of the campaign asks for is a word on every other board too, unless it is a name.
        words.UnionWith(from line in File.ReadLines(Path.Combine(language, "categories.txt"))
                        let fields = line.Split('|')
                        where !WSData.CategoriesWithNoDictionary.Contains(int.Parse(fields[0]))
                        from word in fields[2].ToLowerInvariant().Split(';')
                        where Fits(word, "en") && word.Length >= Shortest
                        select word);
        shortWords.ExceptWith(words);
        File.WriteAllText(Path.Combine(language, "bonus-words.txt"), string.Join('\n', words) + '\n');
        File.WriteAllText(Path.Combine(language, "short-words.txt"), string.Join('\n', shortWords) + '\n');
        File.WriteAllText(Path.Combine(language, "bonus-words.LICENSE.txt"),
            "bonus-words.txt and short-words.txt are selections from the word lists below, with words of our own added.\n\n"
            + File.ReadAllText(Path.Combine(share, "doc", "scowl", "copyright"), Encoding.Latin1));
        return words.Count + shortWords.Count;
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
        return words[Path.GetFileName(language)].Select(word => word.ToLowerInvariant());
    }

    /// <summary>Whether a word may stand on a board. There is no capital ß in the game, so a word that has one never does.</summary>
    public static bool Fits(string word, string language) =>
        word.Length is >= ShortestOfAll and <= Longest && word.All(letter => char.IsLower(letter) && letter != 'ß') && !UnkindWords.Has(word, language);
}
