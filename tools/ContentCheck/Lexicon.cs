using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>
/// The words of a language that were written for the game, in <c>levels/LANG/lexicon.txt</c>, with what they mean. From them come the definitions,
/// and where no free list has them, also the bonus words and the short words of the letter wheel.
/// </summary>
public static class Lexicon
{
    const int MostMeanings = 3;
    const int MostFormsOfNoun = 20;

    // Spanish verbs end with "mimado, mimados, mimada, mimadas".
    const int Participles = 4;
    const string DefinitionsFile = "definitions.txt";

    /// <summary>How the languages call them whose lists have nouns in both genders.</summary>
    static readonly string[] Nouns = ["nom", "substantivo"];

    /// <summary>A word with everything that becomes of it.</summary>
    /// <param name="Kind">"Nomen", "Verb" and so on, as players read it.</param>
    /// <param name="Forms">The word itself first.</param>
    public sealed record Entry(string Kind, string[] Forms, string[] Meanings);

    public static IEnumerable<string> Languages(string levels) =>
        Directory.GetDirectories(levels).Where(language => File.Exists(Path.Combine(language, "lexicon.txt"))).Order(StringComparer.Ordinal);

    /// <summary>The files of a language folder that come from its lexicon.</summary>
    /// <param name="share">The folder where the packages of word lists are installed.</param>
    public static IEnumerable<(string Name, string Text)> Files(string language, string share = WordList.Share)
    {
        var entries = Read(File.ReadLines(Path.Combine(language, "lexicon.txt")), Path.GetFileName(language));
        var spelling = new BoardSpelling(language);
        var campaign = Definitions.Readers(language).SelectMany(Definitions.Wanted).SelectMany(category => category).ToHashSet();
        if (WordList.Of(spelling.Language) is { } list)
        {
            var forms = list.Entries(share).ToLookup(word => word[0]);
            var withForms = entries.ConvertAll(entry => entry with { Forms = [.. entry.Forms.Concat(FormsOf(entry)).Distinct()] });
            var bonusWords = Definitions.Readers(language).SelectMany(BonusWords.Read).Select(spelling.Capital);
            // A level made by hand, or a saying, may have a word that no category and no list has, such as the first one of a chick.
            var ownWords = entries.SelectMany(entry => entry.Forms).Select(form => spelling.Capital(spelling.Of(form)));
            yield return (DefinitionsFile, Lines(Explain(entries, spelling, bonusWords.Union(campaign).Union(ownWords), withForms)));
            yield break;

            IEnumerable<string> FormsOf(Entry entry)
            {
                // The list doesn't say what kind a word is, but only a verb changes so often: "goûtait" is no snack. What ends like a word of its own and is
                // longer than the verb is one: "cante" belongs to "cantar", and "cantante" doesn't.
                var listed = forms[entry.Forms[0]].Where(word => word.Length <= MostFormsOfNoun || IsVerb(entry.Kind)).SelectMany(word => word)
                    .Where(form => !list.IsOwnWord(form) || list.IsOwnWord(entry.Forms[0]) || (IsVerb(entry.Kind) && form.Length <= entry.Forms[0].Length));
                if (!Nouns.Contains(entry.Kind))
                    return listed;
                // A lioness is a lion, but "couverte" is no knife and fork: the other gender of a noun means the same only where its writer says so.
                return listed.Where(form => IsFeminine(entry.Forms[0]) || !IsFeminine(form)).Concat(entry.Forms.Select(form => form.EndsWith('s') ? form : form + 's'));
            }

            bool IsFeminine(string form) => form.TrimEnd('s') is [.., var last] && list.FeminineEndings.Contains(last);
        }
        // Words as short as these are written by chance on every board: only those count that everybody uses, or that a level asks for.
        var everyday = File.ReadLines(Path.Combine(language, "everyday-words.txt")).Union(campaign.Select(spelling.Small)).ToHashSet();
        var words = entries.SelectMany(entry => entry.Forms).Select(form => spelling.Of(spelling.Small(form)))
            .Where(word => BonusWords.Fits(word, Path.GetFileName(language)))
            .Distinct().Order(StringComparer.Ordinal).ToLookup(word => word.Length > BonusWords.Shortest || everyday.Contains(word));
        yield return ("bonus-words.txt", Lines(words[true]));
        yield return ("short-words.txt", Lines(words[false]));

        yield return (DefinitionsFile, Lines(Explain(entries, spelling, words[true].Concat(words[false]).Select(spelling.Capital).Union(campaign))));
    }

    /// <summary>Says which files are older than the lexicon.</summary>
    public static void Check(ContentFile lexicon, string language)
    {
        if (WordList.Of(lexicon.Language) != null)
        {
            CheckExplained(lexicon, language);
            return;
        }
        foreach (var (name, text) in Files(language))
        {
            var path = Path.Combine(language, name);
            if (!File.Exists(path) || File.ReadAllText(path) != text)
                lexicon.Report(1, $"says something else than {name}; make that again with \"ContentCheck lexicon\"");
        }
    }

    /// <summary>The forms of a free list are on few machines, but what a word itself means must stand in the definitions as it is written.</summary>
    static void CheckExplained(ContentFile lexicon, string language)
    {
        var (path, spelling) = (Path.Combine(language, DefinitionsFile), new BoardSpelling(language));
        var explained = File.Exists(path) ? File.ReadLines(path).ToDictionary(line => line.Split('|')[0]) : [];
        var entries = Read(File.ReadLines(Path.Combine(language, "lexicon.txt")), spelling.Language);
        var campaign = Definitions.Readers(language).SelectMany(Definitions.Wanted).SelectMany(category => category).ToHashSet();
        foreach (var line in Explain(entries.ConvertAll(entry => entry with { Forms = [entry.Forms[0]] }), spelling, campaign))
        {
            if (explained.GetValueOrDefault(line.Split('|')[0]) == line)
                continue;
            lexicon.Report(1, $"says something else than {DefinitionsFile}, such as \"{line}\"; make that again with \"ContentCheck lexicon\"");
            break;
        }
    }

    /// <summary>
    /// A line without a meaning names the kind of the words below it. The others have a word with notes on its forms, and then what it means.
    /// </summary>
    public static List<Entry> Read(IEnumerable<string> lines, string language)
    {
        var kind = "";
        var rows = new List<(string Kind, string[] Notes, string[] Meanings)>();
        foreach (var fields in lines.Where(line => line.Length > 0).Select(line => line.Split('|')))
        {
            if (fields.Length == 1)
                kind = fields[0];
            else
                rows.Add((kind, fields[0].Split(' '), fields[1..]));
        }
        // A language without rules of its own has the forms of a word written behind it.
        Func<string, string[], IEnumerable<string>> forms = language switch
        {
            "de" => new GermanForms(rows.Select(row => row.Notes)).Of,
            "es" => SpanishForms.Of,
            _ => (_, notes) => notes,
        };
        return [.. rows.Select(row => new Entry(row.Kind, [.. forms(row.Kind, row.Notes).Distinct()], row.Meanings))];
    }

    /// <summary>The definitions of those words that are asked for. Other forms of a word mean the same, unless they are words of their own.</summary>
    /// <param name="withForms">The same entries with the forms that a free list has.</param>
    static IEnumerable<string> Explain(List<Entry> entries, BoardSpelling spelling, IEnumerable<string> wanted, List<Entry>? withForms = null)
    {
        var known = entries.GroupBy(entry => Board(entry.Forms[0]))
            .ToDictionary(word => word.Key, word => word.Select(entry => (Form: entry.Forms[0], Entry: entry)).ToList());
        // Where words share a form, it is that of the longest word it begins with. Word lists count even artists among the forms of art, and two among
        // those of a duo: what writers say comes first.
        // Our own rules know the kind of a form, so that words of two kinds both have their say: "waren" are goods, and what we were. A verb has so many
        // forms that it speaks last: "faule" apples come before those that I let rot.
        var (words, knowsKinds) = (known.Keys.ToHashSet(), WordList.Of(spelling.Language) == null);
        var kinds = entries.GroupBy(entry => entry.Kind).OrderBy(kind => knowsKinds && IsVerb(kind.Key));
        foreach (var kind in kinds.Concat((withForms ?? []).GroupBy(entry => entry.Kind)))
        {
            var forms = kind.SelectMany(entry => entry.Forms.Skip(1).Select(form => (Form: form, Entry: entry))).OrderByDescending(Beginning);
            foreach (var (form, entry) in forms.DistinctBy(claim => Board(claim.Form)))
            {
                var word = Board(form);
                if (!known.TryGetValue(word, out var claims))
                    known[word] = [(form, entry)];
                else if (knowsKinds && !words.Contains(word) && !IsMadeOf(claims[0].Entry, entry))
                    claims.Add((form, entry));
            }
        }
        return wanted.Where(known.ContainsKey).Order(StringComparer.Ordinal).Select(word => word + string.Concat(known[word].SelectMany(Fields).Take(MostMeanings)));

        static int Beginning((string Form, Entry Entry) claim) =>
            claim.Form.StartsWith(claim.Entry.Forms[0], StringComparison.Ordinal) ? claim.Entry.Forms[0].Length : 0;

        // Whoever reads what "mimada" means needs no second explanation of spoiling.
        static bool IsMadeOf(Entry word, Entry verb) => IsVerb(verb.Kind) && word.Forms.All(verb.Forms.Skip(1).TakeLast(Participles).Contains);

        string Board(string form) => spelling.Capital(spelling.Of(form));

        // Where the board spells ARBOL, the dictionary says how to write it: "árbol".
        IEnumerable<string> Fields((string Form, Entry Entry) claim) => claim.Entry.Meanings.Take(claim.Form == claim.Entry.Forms[0] ? MostMeanings : 1)
            .Select(meaning => $"|{(spelling.Of(claim.Form) == claim.Form ? "" : claim.Form + ", ")}{claim.Entry.Kind}|{meaning}");
    }

    static bool IsVerb(string kind) => kind.StartsWith("verb", StringComparison.OrdinalIgnoreCase);

    static string Lines(IEnumerable<string> lines) => string.Join('\n', lines) + '\n';
}
