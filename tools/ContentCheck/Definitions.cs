using System.IO;
using System.Text;
using System.Text.RegularExpressions;

namespace Fernhollow.ContentCheck;

/// <summary>Short explanations of every word that a player can find.</summary>
static partial class Definitions
{
    const int MostMeanings = 3;
    const int Longest = 100;

    /// <summary>Writes the definitions of a language folder, and the notice that their licence asks for.</summary>
    /// <param name="share">The folder where Debian's package "wordnet-base" has its files and its notice, /usr/share.</param>
    /// <returns>How many words are explained, and the words of the campaign that are not.</returns>
    public static (int Explained, List<string> Missing) Make(string share, string language)
    {
        var dictionary = new WordNet(Path.Combine(share, "wordnet"));
        var lines = OwnLines(language);
        var missing = new List<string>();
        foreach (var group in Wanted(language).SelectMany(category => Choose(category, dictionary)).GroupBy(choice => choice.Word))
        {
            if (lines.ContainsKey(group.Key))
                continue;
            // The first meaning of each of its categories, then the others.
            var meanings = group.SelectMany(choice => choice.Meanings.Take(1)).Concat(group.SelectMany(choice => choice.Meanings.Skip(1)));
            if (Line(group.Key, meanings, MostMeanings) is { } line)
                lines[group.Key] = line;
            else
                missing.Add(group.Key);
        }
        var known = new Dictionary<string, string>(lines);
        foreach (var word in BonusWords.Read(language).Select(word => word.ToUpperInvariant()))
        {
            if (!lines.ContainsKey(word) && (LikeRoot(word, dictionary, known) ?? Line(word, Usual(word, dictionary), 1)) is { } line)
                lines[word] = line;
        }
        // Writers and WordNet type ' for ’, and WordNet also for quotation marks.
        var text = Quotation().Replace(string.Join('\n', lines.Values), "“$1”").Replace('\'', '’');
        File.WriteAllText(Path.Combine(language, "definitions.txt"), text + '\n');
        File.WriteAllText(Path.Combine(language, "definitions.LICENSE.txt"),
            "definitions.txt is made from the dictionary below, shortened, with words of our own added.\n\n"
            + File.ReadAllText(Path.Combine(share, "doc", "wordnet-base", "copyright"), Encoding.UTF8));
        return (lines.Count, missing);
    }

    /// <summary>Checks the file, and that it knows every word of the campaign that can be looked up.</summary>
    public static void Check(ContentFile file, string language)
    {
        var known = new HashSet<string>();
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields.Length is < 3 or > 1 + 2 * MostMeanings || fields.Length % 2 == 0 || fields.Contains(""))
                file.Report(line, "needs WORD|kind|meaning, up to three times");
            if (!known.Add(fields[0]))
                file.Report(line, $"{fields[0]} is there twice");
        }
        foreach (var word in Readers(language).SelectMany(Wanted).SelectMany(words => words).Distinct().Where(word => !known.Contains(word)))
            file.Report(1, $"doesn't explain {word}");
    }

    /// <summary>What writers explain themselves: words that no dictionary has, or not as the game means them.</summary>
    static SortedDictionary<string, string> OwnLines(string language)
    {
        var file = Path.Combine(language, "own-definitions.txt");
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var line in File.Exists(file) ? File.ReadLines(file).Where(line => line.Length > 0) : [])
            lines[line.Split('|')[0]] = line;
        return lines;
    }

    /// <summary>The folders of a language and of its regions: Brazilian players look words up in the Portuguese dictionary.</summary>
    public static IEnumerable<string> Readers(string language) =>
        Directory.GetDirectories(Path.GetDirectoryName(language)!, Path.GetFileName(language) + "-*")
            .Where(region => File.Exists(Path.Combine(region, "categories.txt"))).Order(StringComparer.Ordinal).Prepend(language);

    /// <summary>The words of the campaign, by category, that a dictionary should explain.</summary>
    public static IEnumerable<string[]> Wanted(string language) =>
        from line in File.ReadLines(Path.Combine(language, "categories.txt"))
        let fields = line.Split('|')
        where !Tallowmere.ZozeVezari.DataV2.WSData.CategoriesWithNoDictionary.Contains(int.Parse(fields[0]))
        select fields[2].Split(';');

    /// <summary>
    /// Orders the meanings of a category's words by how much they have in common with the others: a badger among woodland
    /// animals is no resident of Wisconsin.
    /// </summary>
    static IEnumerable<(string Word, List<Meaning> Meanings)> Choose(string[] words, WordNet dictionary)
    {
        var meanings = words.Select(word => Usual(word, dictionary)).ToList();
        var families = meanings.Select(all => all.SelectMany(meaning => meaning.Family()).ToHashSet()).ToList();
        var shared = families.SelectMany(family => family).GroupBy(meaning => meaning).ToDictionary(group => group.Key, group => group.Count() - 1.0);
        return words.Select((word, i) => (word, meanings[i].OrderByDescending(meaning => Fit(meaning, meanings[i].IndexOf(meaning))).ToList()));

        // A narrow meaning says more than a wide one, and the usual meaning wins where nothing speaks against it.
        double Fit(Meaning meaning, int rank) =>
            meaning.Family().Max(wider => shared[wider] / words.Length * Math.Log((double)dictionary.Size / wider.Cases)) - 0.12 * Math.Min(rank, 8);
    }

    /// <summary>What a word usually means, names and unkind meanings left out.</summary>
    static List<Meaning> Usual(string word, WordNet dictionary)
    {
        var lower = word.ToLowerInvariant();
        var all = dictionary.Look(lower).Where(IsKind).ToList();
        // Burgers are no judge, though one was called Burger.
        var common = all.FindAll(meaning => !dictionary.Roots(meaning.Kind, lower).Any(
            root => meaning.Names.Any(name => name != root && name.Equals(root, StringComparison.OrdinalIgnoreCase))));
        return common.Count > 0 ? common : lower.EndsWith('s') && dictionary.Look(lower[..^1]).Count > 0 ? Usual(word[..^1], dictionary) : all;
    }

    /// <summary>A form of a word that is explained means the same: who ate has eaten, and several owls are owls.</summary>
    static string? LikeRoot(string word, WordNet dictionary, IReadOnlyDictionary<string, string> known)
    {
        var lower = word.ToLowerInvariant();
        var kind = Usual(word, dictionary).FirstOrDefault()?.Kind;
        foreach (var root in kind == null ? [] : dictionary.Roots(kind, lower).Where(root => root != lower))
        {
            var fields = known.GetValueOrDefault(root.ToUpperInvariant(), "").Split('|');
            if (Array.IndexOf(fields, kind, 1) is > 0 and var place && place % 2 == 1)
                return string.Join('|', word, kind, fields[place + 1]);
        }
        // Some have an entry of their own for a rare meaning, as legs that are a runner's patience.
        return word.EndsWith('S') && known.GetValueOrDefault(word[..^1], "").Split('|') is [_, "noun" or "verb", ..] one ? string.Join('|', word, one[1], one[2]) : null;
    }

    static bool IsKind(Meaning meaning) =>
        !meaning.Gloss.StartsWith("the quantity", StringComparison.Ordinal) && !Unkind().IsMatch(meaning.Gloss)
            && !Letters().Matches(meaning.Gloss).Any(word => UnkindWords.Has(word.Value.ToLowerInvariant(), "en"));

    static string? Line(string word, IEnumerable<Meaning> meanings, int most)
    {
        var parts = meanings.Select(meaning => (meaning.Kind, Text: Shorten(meaning.Gloss))).Where(part => part.Text.Length is > 2 and <= Longest)
            .DistinctBy(part => part.Text).Take(most).Select(part => $"|{part.Kind}|{part.Text}");
        var line = word + string.Concat(parts);
        return line == word ? null : line;
    }

    /// <summary>The first thing that an explanation says, without examples and asides.</summary>
    static string Shorten(string gloss)
    {
        var text = Asides().Replace(gloss, " ").Split('"')[0].Split(';')[0].Split(':')[0];
        text = Spaces().Replace(text, " ").Trim(' ', ',', '.');
        foreach (var end in (string[])[", especially", ", usually", ", often", ", such as", " that ", " which ",
            " typically", " having ", " used ", ", ", " with ", " in ", " and "])
        {
            if (text.Length > Longest && text.LastIndexOf(end, Longest, StringComparison.Ordinal) is > 24 and var at)
                text = LooseEnd().Replace(text[..at], "");
        }
        return text.Replace('|', '/').Replace('`', '\'');
    }

    /// <summary>What a cut leaves hanging: "made from wine or cider and".</summary>
    [GeneratedRegex(@"([ ,]|\b(and|or|in|on|at|from|with))+$")]
    private static partial Regex LooseEnd();

    [GeneratedRegex(@"(?<!\w)'([^'\n]+)'")]
    private static partial Regex Quotation();

    [GeneratedRegex(@"\([^)]*\)")]
    private static partial Regex Asides();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    [GeneratedRegex("[A-Za-z]+")]
    private static partial Regex Letters();

    [GeneratedRegex(
        @"offensive|derogatory|disparag|vulgar|obscen|slur\b|sexual|\bsex\b|genital|prostitut|intercourse|copulat|\brap(e|ist)\b|murder|\bkill|corpse|"
        + @"suicid|tortur|excrement|\bfeces|\burin|\banus|\bcocaine|heroin|marijuana|narcotic|\bNazi|terroris|execut(e|ion) (by|of)|stupid|ugly woman|drunk|"
        + @"slave|lynch|weapon of mass|venereal|menstru|contracepti|abortion|masturbat|spermato|reproductive gland|penis|vagina|scrotum|testic|nipple|"
        + @"buttocks|homosexual",
        RegexOptions.IgnoreCase)]
    private static partial Regex Unkind();
}
