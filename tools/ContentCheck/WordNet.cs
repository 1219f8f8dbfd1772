using System.Globalization;
using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>One meaning that words can have.</summary>
/// <param name="Kind">"noun", "verb", "adjective" or "adverb".</param>
/// <param name="Above">The wider meanings that this one is a case of.</param>
/// <param name="Names">How the words are written that have this meaning.</param>
sealed record Meaning(string Kind, List<Meaning> Above, HashSet<string> Names, string Gloss)
{
    /// <summary>How many meanings are cases of this one, itself included.</summary>
    public int Cases { get; set; }

    /// <summary>This meaning and all wider ones.</summary>
    public HashSet<Meaning> Family()
    {
        var family = new HashSet<Meaning>(ReferenceEqualityComparer.Instance);
        var open = new Stack<Meaning>([this]);
        while (open.TryPop(out var meaning))
        {
            if (family.Add(meaning))
                meaning.Above.ForEach(open.Push);
        }
        return family;
    }
}

/// <summary>The English dictionary of Debian's package "wordnet-base".</summary>
sealed class WordNet
{
    static readonly (string File, string Kind)[] Files = [("noun", "noun"), ("verb", "verb"), ("adj", "adjective"), ("adv", "adverb")];

    // What an ending turns into, from the word as it is used to the one that the dictionary has.
    static readonly Dictionary<string, (string Ending, string Root)[]> Endings = new()
    {
        ["noun"] = [("ses", "s"), ("xes", "x"), ("zes", "z"), ("ches", "ch"), ("shes", "sh"), ("men", "man"), ("ies", "y"), ("s", "")],
        ["verb"] = [("ies", "y"), ("es", "e"), ("ses", "s"), ("xes", "x"), ("zes", "z"), ("ches", "ch"), ("shes", "sh"),
            ("oes", "o"), ("s", ""), ("ied", "y"), ("ed", "e"), ("ed", ""), ("ing", "e"), ("ing", "")],
        ["adjective"] = [("ier", "y"), ("iest", "y"), ("er", ""), ("er", "e"), ("est", ""), ("est", "e")],
        ["adverb"] = [],
    };

    readonly Dictionary<(string Kind, string Word), List<Meaning>> _words = [];
    readonly Dictionary<(string Kind, string Word), List<string>> _roots = [];

    // How often people meant this, in texts that were read for it. The first meaning is 1.
    readonly Dictionary<(string Kind, string Word, int Meaning), int> _uses = [];

    public WordNet(string folder)
    {
        var meanings = new Dictionary<(char Kind, int Place), Meaning>();
        var above = new List<(Meaning Meaning, (char, int) Wider)>();
        foreach (var (file, kind) in Files)
        {
            foreach (var line in File.ReadLines(Path.Combine(folder, $"data.{file}")).Where(line => line[0] != ' '))
                ReadMeaning(line, kind, meanings, above);
        }
        foreach (var (meaning, wider) in above)
            meaning.Above.Add(meanings[wider]);
        foreach (var meaning in meanings.Values)
        {
            foreach (var wider in meaning.Family())
                wider.Cases++;
        }
        Size = meanings.Count;
        foreach (var fields in Rows(folder, "cntlist.rev"))
        {
            var key = fields[0].Split('%');
            _uses[(Files["1234".IndexOf(key[1][0]) is >= 0 and var file ? file : 2].Kind, key[0], int.Parse(fields[1], CultureInfo.InvariantCulture))] =
                int.Parse(fields[2], CultureInfo.InvariantCulture);
        }
        foreach (var (file, kind) in Files)
        {
            foreach (var fields in Rows(folder, $"index.{file}"))
            {
                var senses = int.Parse(fields[2], CultureInfo.InvariantCulture);
                _words[(kind, fields[0])] = [.. fields[^senses..].Select(place => meanings[(Letter(kind), int.Parse(place, CultureInfo.InvariantCulture))])];
            }
            foreach (var fields in Rows(folder, $"{file}.exc"))
                _roots[(kind, fields[0])] = [.. fields[1..]];
        }
    }

    /// <summary>How many meanings there are.</summary>
    public int Size { get; }

    /// <summary>What a word can mean, the most usual meaning first. Plurals and other forms mean what their root does.</summary>
    public List<Meaning> Look(string word)
    {
        var found = from file in Files
                    from root in Roots(file.Kind, word)
                    from entry in _words.GetValueOrDefault((file.Kind, root), [])
                        .Select((meaning, i) => (Meaning: meaning, Uses: _uses.GetValueOrDefault((file.Kind, root, i + 1))))
                    orderby entry.Uses descending
                    select entry.Meaning;
        return [.. found.Distinct()];
    }

    /// <summary>The words of which this one is a form, such as "eat" for "ate"; itself when it stands in the dictionary.</summary>
    public IEnumerable<string> Roots(string kind, string word)
    {
        if (_words.ContainsKey((kind, word)))
            return [word];
        if (_roots.TryGetValue((kind, word), out var roots))
            return roots;
        // "Stopped" comes from "stop", but several bees have nothing to do with "be".
        var found = from ending in Endings[kind]
                    where word.EndsWith(ending.Ending, StringComparison.Ordinal) && word.Length > ending.Ending.Length + 1
                    let root = word[..^ending.Ending.Length] + ending.Root
                    from known in new[] { root, root.Length > 2 && root[^1] != 'e' && root[^1] == root[^2] ? root[..^1] : root }
                    where _words.ContainsKey((kind, known))
                    select known;
        // Who is robed wasn't robbed.
        return kind == "verb" && word is [.., not 'i', 'e', 'd'] ? found.Take(1) : found;
    }

    static void ReadMeaning(string line, string kind, Dictionary<(char, int), Meaning> meanings, List<(Meaning, (char, int))> above)
    {
        var bar = line.IndexOf('|');
        var fields = line[..bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var words = int.Parse(fields[3], NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        var names = Enumerable.Range(0, words).Select(i => fields[4 + 2 * i].Split('(')[0]).ToHashSet();
        var meaning = new Meaning(kind, [], names, line[(bar + 1)..].Trim());
        meanings[(Letter(kind), int.Parse(fields[0], CultureInfo.InvariantCulture))] = meaning;
        var links = 5 + 2 * words;
        for (var i = links; i + 3 < fields.Length; i += 4)
        {
            if (fields[i] is "@" or "@i")
                above.Add((meaning, (fields[i + 2][0], int.Parse(fields[i + 1], CultureInfo.InvariantCulture))));
        }
    }

    static IEnumerable<string[]> Rows(string folder, string file) =>
        from line in File.ReadLines(Path.Combine(folder, file))
        where line.Length > 0 && line[0] != ' '
        select line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static char Letter(string kind) => kind == "adverb" ? 'r' : kind[0];
}
