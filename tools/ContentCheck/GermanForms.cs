using System.Text.RegularExpressions;

namespace Fernhollow.ContentCheck;

/// <summary>How German words change. The notes behind a word say what can't be seen from it; content/README.md explains them.</summary>
sealed partial class GermanForms
{
    // "Singen, singt, sang, gesungen." A verb as unruly as "sein" has all its forms written down.
    const int MostParts = 4;

    /// <summary>The notes of the verbs that follow no rule, by their infinitive.</summary>
    readonly Dictionary<string, string[]> _strong;

    /// <param name="rows">Every word of the lexicon with its notes: "ver-stehen" changes like "stehen".</param>
    public GermanForms(IEnumerable<string[]> rows) =>
        _strong = rows.Where(notes => notes.Length >= MostParts).GroupBy(notes => notes[0]).ToDictionary(verb => verb.Key, verb => verb.First());

    /// <summary>A word and its forms.</summary>
    public IEnumerable<string> Of(string kind, string[] notes) => kind switch
    {
        "Nomen" => Noun(notes[0], notes.ElementAtOrDefault(1)),
        "Verb" => Verb(notes),
        "Adjektiv" => Adjective(notes[0], notes.ElementAtOrDefault(1), notes.ElementAtOrDefault(2)),
        _ => notes,
    };

    static IEnumerable<string> Noun(string word, string? plural)
    {
        if (plural == null)
            return [word];
        var several = plural[0] switch
        {
            '=' => word,
            '¨' => Umlaut(word) + plural[1..],
            _ when char.IsUpper(plural[0]) => plural,
            _ => word + plural,
        };
        return several[^1] is 'e' or 'l' or 'r' ? [word, several, several + 'n'] : [word, several];
    }

    IEnumerable<string> Verb(string[] notes)
    {
        if (notes.Length > MostParts)
            return notes;
        var verb = notes[0];
        var cut = verb.IndexOfAny(['+', '-']);
        if (cut < 0 || notes.Length > 1)
            return Conjugate([verb.Replace("-", ""), .. notes[1..]]).All;
        var (prefix, root) = (verb[..cut], verb[(cut + 1)..]);
        var (infinitive, present, past, participle) = Conjugate(_strong.GetValueOrDefault(root, [root]));
        // "Ich stehe auf" and "ich bin aufgestanden", but "ich verstehe" and "ich habe verstanden".
        return verb[cut] == '+'
            ? [prefix + infinitive, .. present.Concat(past).Select(form => prefix + form), prefix + participle, prefix + "zu" + infinitive]
            : [prefix + infinitive, .. present.Concat(past).Select(form => prefix + form),
                prefix + (participle.StartsWith("ge", StringComparison.Ordinal) ? participle[2..] : participle)];
    }

    static Conjugation Conjugate(string[] notes)
    {
        if (notes.Length > MostParts)
            return new(notes[0], notes[1..^1], [], notes[^1]);

        var infinitive = notes[0];
        var isShort = infinitive.EndsWith("eln", StringComparison.Ordinal) || infinitive.EndsWith("ern", StringComparison.Ordinal);
        var stem = infinitive[..^(isShort ? 1 : 2)];
        // "Du wartest, er atmet": without the e nobody could say it.
        var link = NeedsLink().IsMatch(stem) ? "e" : "";
        var me = stem.EndsWith("el", StringComparison.Ordinal) && isShort ? stem[..^2] + "le" : stem + "e";
        if (notes.Length == 1)
        {
            var past = stem + link + "te";
            var participle = (HasNoGe().IsMatch(infinitive) ? "" : "ge") + stem + link + "t";
            return new(infinitive, [me, You(stem + link), stem + link + "t"], [past, past + "st", past + "n", past + "t"], participle);
        }

        var (he, then) = (notes[1], notes[2]);
        var root = stem[^1] == 't' && !he.EndsWith("et", StringComparison.Ordinal) ? he : he[..^1];
        string[] pasts = then[^1] switch
        {
            'e' => [then, then + "st", then + "n", then + "t"],
            's' or 'ß' or 'z' or 'd' or 't' => [then, then + "en"],
            _ => [then, then + "st", then + "en", then + "t"],
        };
        return new(infinitive, [me, You(root), he, stem + link + "t"], pasts, notes[3]);
    }

    /// <summary>"Du malst", but "du tanzt".</summary>
    static string You(string stem) => stem + (stem[^1] is 's' or 'ß' or 'x' or 'z' ? "t" : "st");

    static IEnumerable<string> Adjective(string word, string? more, string? most)
    {
        if (more == "=")
            return [word];
        // Böse, böser; dunkel, dunkler; sauer, saurer; and hoch is alone in the world.
        var stem = word switch
        {
            "hoch" => "hoh",
            _ when word[^1] == 'e' => word[..^1],
            _ when LosesE().IsMatch(word) => word[..^2] + word[^1],
            _ => word,
        };
        IEnumerable<string> forms = [word, stem + "e", stem + "en", stem + "er", stem + "es", stem + "em"];
        if (more == "-")
            return forms;
        var root = word[^1] == 'e' ? stem : word;
        var changed = more == "¨" ? Umlaut(root) : root;
        var comparative = most == null ? (more == "¨" ? Umlaut(stem) : stem) + "er" : more!;
        most ??= changed + (NeedsLinkBeforeSt().IsMatch(root) ? "este" : "ste");
        return [.. forms, comparative, comparative + "e", comparative + "en", comparative + "es", most, most + "n"];
    }

    /// <summary>Baum, Bäume: the last a, o or u changes, and au as a whole.</summary>
    static string Umlaut(string word)
    {
        var at = word.LastIndexOfAny(['a', 'o', 'u', 'A', 'O', 'U']);
        if (at > 0 && word[at] == 'u' && word[at - 1] is 'a' or 'A')
            at--;
        return word[..at] + "äöüÄÖÜ"["aouAOU".IndexOf(word[at])] + word[(at + 1)..];
    }

    [GeneratedRegex("(ch|[bdfgkptw])[mn]$|[dt]$")]
    private static partial Regex NeedsLink();

    [GeneratedRegex("[aeiouäöü].*ieren$")]
    private static partial Regex HasNoGe();

    [GeneratedRegex("[^aeiou]el$|uer$")]
    private static partial Regex LosesE();

    [GeneratedRegex("([dtszxß]|[^i]sch)$(?<!end)")]
    private static partial Regex NeedsLinkBeforeSt();

    /// <summary>The forms of a verb, without those that give orders: on a board, "bohr" and "wölb" look like chance.</summary>
    sealed record Conjugation(string Infinitive, string[] Present, string[] Past, string Participle)
    {
        public IEnumerable<string> All => [Infinitive, .. Present, .. Past, Participle, Infinitive + "d"];
    }
}
