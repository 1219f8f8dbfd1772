using System.Globalization;

namespace Tallowmere;

/// <summary>
/// The phrases of the day in every language that has some, from <c>levels/LANG/phrases.txt</c>. Languages match in any
/// letter case.
/// </summary>
public sealed class DailyPhraseDatabase
{
    private readonly Dictionary<string, IReadOnlyList<DailyPhraseEntry>> _languages = new(StringComparer.OrdinalIgnoreCase);
    private readonly Content _content;

    public DailyPhraseDatabase(Content content) => _content = content;

    public IReadOnlyList<DailyPhraseEntry> GetEntries(string language)
    {
        if (!_languages.TryGetValue(language, out var entries))
            _languages[language] = entries = Read($"levels/{language.ToLowerInvariant()}/phrases.txt");
        return entries;
    }

    public bool HasContent(string language) => GetEntries(language).Count > 0;

    public DailyPhraseEntry? GetEntry(string language, int id)
    {
        foreach (var entry in GetEntries(language))
        {
            if (entry.ID == id)
                return entry;
        }
        return null;
    }

    private List<DailyPhraseEntry> Read(string file)
    {
        var entries = new List<DailyPhraseEntry>();
        if (!_content.Has(file))
            return entries;
        var isHeader = true;
        const StringSplitOptions clean = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        foreach (var line in (_content.Text(file) ?? "").Split('\n', clean))
        {
            if (!isHeader && line.Split('|') is [var id, var quote, var author, var theme, var group]
                && int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                entries.Add(new DailyPhraseEntry(number, quote, author, theme, group));
            isHeader = false;
        }
        return entries;
    }
}

/// <summary>One phrase, who says it, and what it is about. The id stays with the phrase for good: players' progress refers to it.</summary>
public sealed record DailyPhraseEntry(int ID, string Quote, string Author, string Theme, string Group)
{
    public int CharacterCount => Quote.Length;
}
