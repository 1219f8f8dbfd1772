using System.Text.RegularExpressions;

namespace Fernhollow.ContentCheck;

/// <summary>How Spanish words change. The notes behind a word say what can't be seen from it; content/README.md explains them.</summary>
static partial class SpanishForms
{
    /// <summary>A word and its forms.</summary>
    public static IEnumerable<string> Of(string kind, string[] notes) => kind switch
    {
        "sustantivo" => Noun(notes[0], notes[1..]),
        // "Rojo, roja"; but what ends like "verde" and "azul" suits everybody.
        "adjetivo" => Noun(notes[0], notes[0][^1] == 'o' ? ["a", .. notes[1..]] : notes[1..]),
        "verbo" => Verb(notes[0], notes[1..]).Select(form => InOneSyllable().Replace(form, Plain)),
        _ => notes,
    };

    static IEnumerable<string> Noun(string word, string[] notes)
    {
        if (notes.Contains("-"))
            return [word];
        if (notes.Contains("s"))
            return [word, word + 's'];
        var women = notes.Select(note => note != "a" ? note : word[^1] is 'o' or 'e' ? word[..^1] + 'a' : LastAccent().Replace(word, Plain) + 'a');
        return [word, Plural(word), .. women.SelectMany(woman => new[] { woman, Plural(woman) })];
    }

    /// <summary>Casa, casas; luz, luces; canción, canciones; imagen, imágenes; and one paraguas or many.</summary>
    static string Plural(string word)
    {
        if (word[^1] is 'a' or 'e' or 'i' or 'o' or 'u' or 'á' or 'é' or 'ó')
            return word + 's';
        if (word[^1] is 'x' || (word[^1] == 's' && !StressedAtTheEnd().IsMatch(word)))
            return word;
        if (word[^1] == 'z')
            return word[..^1] + "ces";
        return LastAccent().Replace(StressedBeforeTheEnd().Replace(word, Accented), Plain) + "es";
    }

    /// <summary>The persons that the whole Spanish-speaking world uses, now, yesterday, back then, tomorrow and in wishes, and both participles.</summary>
    static IEnumerable<string> Verb(string verb, string[] notes)
    {
        if (notes.Contains("="))
            return [verb, .. notes.Where(note => note != "=")];

        var (stem, ending) = (verb[..^2], verb[^2..]);
        var change = notes.FirstOrDefault(note => note is "ie" or "ue" or "i" or "í" or "ú");
        var strong = change == null ? stem : LastVowel().Replace(stem, change);
        // "Duerme", and so "durmió" and "durmiendo".
        var weak = ending == "ir" && change is "ie" or "i" ? LastVowel().Replace(stem, "i") : ending == "ir" && change == "ue" ? LastVowel().Replace(stem, "u") : stem;
        var participle = notes.FirstOrDefault(note => Irregular().IsMatch(note)) ?? (ending == "ar" ? stem + "ado" : stem + (EndsOpen().IsMatch(stem) ? "ído" : "ido"));
        var ownMe = notes.FirstOrDefault(note => note[^1] == 'o' && !Irregular().IsMatch(note));
        var me = ownMe ?? BeforeO(strong, ending);
        var past = notes.FirstOrDefault(note => note.Length > 2 && note[^1] == 'e');
        var future = notes.FirstOrDefault(note => note.Length > 2 && note[^1] == 'é')?[..^1] ?? verb;

        IEnumerable<string> forms = ending == "ar"
            ? [
                strong + 'o', strong + "as", strong + 'a', stem + "amos", strong + "an",
                BeforeE(stem) + 'é', stem + "aste", stem + 'ó', stem + "aron",
                stem + "aba", stem + "abas", stem + "ábamos", stem + "aban",
                stem + "ando",
                BeforeE(strong) + 'e', BeforeE(strong) + "es", BeforeE(stem) + "emos", BeforeE(strong) + "en",
            ]
            : [
                me, BeforeEnding(strong) + "es", BeforeEnding(strong) + 'e', stem + (ending == "er" ? "emos" : "imos"), BeforeEnding(strong) + "en",
                .. past != null ? StrongPast(past) : Past(stem, weak),
                stem + "ía", stem + "ías", stem + "íamos", stem + "ían",
                Soft(weak, "iendo"),
                me[..^1] + 'a', me[..^1] + "as", (ownMe ?? BeforeO(weak, ending))[..^1] + "amos", me[..^1] + "an",
            ];
        // A book is read and letters are written, but nobody is sneezed.
        var participles = notes.Contains("-") ? [participle] : Noun(participle, ["a"]);
        // "Vosotros" have a form of their own in Spain, and what would be begins like what was.
        var you = stem + ending switch { "ar" => "áis", "er" => "éis", _ => "ís" };
        var wish = forms.First(form => form.EndsWith("ron", StringComparison.Ordinal))[..^2];
        return [verb, .. forms, future + 'é', future + "ás", future + 'á', future + "emos", future + "án",
            future + "ía", future + "ías", future + "íamos", future + "ían", you, wish + 'a', wish + "as", wish + "an", .. participles];
    }

    /// <summary>"Comí", "leíste", "durmió".</summary>
    static IEnumerable<string> Past(string stem, string weak)
    {
        var i = EndsOpen().IsMatch(stem) ? 'í' : 'i';
        return [stem + 'í', stem + i + "ste", Soft(weak, "ió"), stem + i + "mos", Soft(weak, "ieron")];
    }

    /// <summary>"Tuve, tuvo"; "hice, hizo"; and "dijeron" without an i.</summary>
    static IEnumerable<string> StrongPast(string past) =>
        [past, past[..^1] + "iste", past[^2] == 'c' ? past[..^2] + "zo" : past[..^1] + 'o', past[..^1] + "imos", past[..^1] + (past[^2] == 'j' ? "eron" : "ieron")];

    /// <summary>Its i becomes y between vowels and melts into ñ and ll: "leyó", "gruñó".</summary>
    static string Soft(string stem, string ending) => stem switch
    {
        _ when EndsOpen().IsMatch(stem) || EndsInU().IsMatch(stem) => stem + 'y' + ending[1..],
        [.., 'ñ'] or [.., 'l', 'l'] => stem + ending[1..],
        _ => stem + ending,
    };

    /// <summary>"Construyes".</summary>
    static string BeforeEnding(string stem) => EndsInU().IsMatch(stem) ? stem + 'y' : stem;

    /// <summary>"Toqué, llegué, crucé" sound like "tocar, llegar, cruzar".</summary>
    static string BeforeE(string stem) => stem[^1] switch
    {
        'c' => stem[..^1] + "qu",
        'g' => stem + 'u',
        'u' when stem[^2] == 'g' => stem[..^1] + 'ü',
        'z' => stem[..^1] + 'c',
        _ => stem,
    };

    /// <summary>"Conozco, venzo, protejo, sigo, construyo."</summary>
    static string BeforeO(string stem, string ending) => stem switch
    {
        [.., 'a' or 'e' or 'o' or 'u', 'c'] => stem[..^1] + "zco",
        [.., 'c'] => stem[..^1] + "zo",
        [.., 'g', 'u'] when ending == "ir" => stem[..^1] + 'o',
        [.., 'g'] => stem[..^1] + "jo",
        _ => BeforeEnding(stem) + 'o',
    };

    static string Plain(Match accent) => "aeiou"["áéíóú".IndexOf(accent.Value[0])].ToString();

    static string Accented(Match vowel) => "áéíóú"["aeiou".IndexOf(vowel.Value[0])].ToString();

    // "País" and "baúl" keep their accent, since their vowels don't belong together.
    [GeneratedRegex("(?<![aeo])[áéíóú](?=[ns]$)|(?<=[aeo])[áéó](?=[ns]$)")]
    private static partial Regex LastAccent();

    [GeneratedRegex("[áéíóú]s$|^[^aeiouáéíóú]*[aeiou]+s$")]
    private static partial Regex StressedAtTheEnd();

    // "Imagen, imágenes": the stress stays where it was, but now somebody has to write it.
    [GeneratedRegex("(?<=^[^áéíóú]*)[aeiou](?=(qu|[^aeiouáéíóú]+)[aeiou]n$)")]
    private static partial Regex StressedBeforeTheEnd();

    // The u of "seguir" only keeps the g hard.
    [GeneratedRegex("([eio]|(?<![gq])u)(?=([^aeiou]|(?<=[gq])u)*$)")]
    private static partial Regex LastVowel();

    // "Guie", "crio" and "huis" count as one syllable, so they have no accent.
    [GeneratedRegex("(?<=^[^aeiouáéíóú]+u?[iu])[áéíó](?=i?s?$)")]
    private static partial Regex InOneSyllable();

    [GeneratedRegex("([ts]|ch)o$")]
    private static partial Regex Irregular();

    [GeneratedRegex("[aeo]$")]
    private static partial Regex EndsOpen();

    [GeneratedRegex("(?<![gq])u$")]
    private static partial Regex EndsInU();
}
