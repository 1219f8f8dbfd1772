using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>Bonus words of a language: everything that counts as a word, upper-case, in the order of its file.</summary>
public sealed class ExtraWordList
{
    private readonly HashSet<string> _known = [];
    private readonly List<string> _words = [];
    private readonly CultureInfo _culture;

    private ExtraWordList(string language) => _culture = CultureInfo.GetCultureInfo(language);

    public IReadOnlyList<string> Words => _words;

    /// <summary>Takes a moment; callable on any thread.</summary>
    public static ExtraWordList Read(Content content, string language, string name = "bonus-words.txt")
    {
        var list = new ExtraWordList(language);
        var file = $"levels/{language}/{name}";
        const StringSplitOptions clean = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        foreach (var line in content.Has(file) ? content.Text(file)?.Split('\n', clean) ?? [] : [])
        {
            var word = line.ToUpper(list._culture);
            if (list._known.Add(word))
                list._words.Add(word);
        }
        return list;
    }

    public bool Contains(string word) => _known.Contains(word.ToUpper(_culture));
}
