using System.Globalization;

namespace Tallowmere;

/// <summary>The last completed level of a mode in each language.</summary>
public sealed class LanguageProgress : UDictionary<string, int>
{
    /// <summary>In the language of play.</summary>
    public int Current
    {
        get => this.GetValueOrDefault(ConfigData.LanguageOfPlay);
        set => this[ConfigData.LanguageOfPlay] = value;
    }

    /// <summary>All languages in one line: "en:12,de:3".</summary>
    public static string Describe(UDictionary<string, int> progress)
    {
        var parts = new List<string>();
        foreach (var (language, level) in progress)
            parts.Add(string.Create(CultureInfo.InvariantCulture, $"{language}:{level}"));
        return string.Join(',', parts);
    }

    /// <summary>Progress never goes back.</summary>
    public void Raise(string language, int level)
    {
        if (!TryGetValue(language, out var known) || known < level)
            this[language] = level;
    }
}
