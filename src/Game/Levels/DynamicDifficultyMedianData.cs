using System.IO;
using System.Text.Json;

namespace Tallowmere.ZozeVezari;

/// <summary>How long people usually need for a number of words. From <c>levels/solve-times.json</c>.</summary>
public sealed class DynamicDifficultyMedianData
{
    private readonly SortedDictionary<int, WordCountMedianEntry> _Entries = [];

    public DynamicDifficultyMedianData(IEnumerable<WordCountMedianEntry> entries)
    {
        foreach (var entry in entries)
            _Entries[entry.WordCount] = entry;
    }

    public static DynamicDifficultyMedianData Load(Content content)
    {
        const string file = "levels/solve-times.json";
        try
        {
            return new(JsonSerializer.Deserialize<Table>(content.Text(file) ?? "{}")?.Entries ?? []);
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The content file '{file}' is broken: {error.Message}", error);
        }
    }

    /// <summary>The seconds for a number of words, in between two entries too; 0 when nothing is known.</summary>
    public float GetMedianTime(int wordCount, string languageCode)
    {
        WordCountMedianEntry? lower = null;
        foreach (var entry in _Entries.Values)
        {
            if (entry.WordCount < wordCount)
            {
                lower = entry;
                continue;
            }
            if (entry.WordCount == wordCount || lower == null)
                return entry.For(languageCode);
            var share = (wordCount - lower.WordCount) / (float)(entry.WordCount - lower.WordCount);
            return lower.For(languageCode) + share * (entry.For(languageCode) - lower.For(languageCode));
        }
        return lower?.For(languageCode) ?? 0;
    }

    private sealed record Table(List<WordCountMedianEntry>? Entries);
}

/// <summary>The median seconds for one number of words: by language, and for every other language.</summary>
public sealed record WordCountMedianEntry(int WordCount, float FallbackMedianSeconds, Dictionary<string, float>? Medians)
{
    public float For(string language)
    {
        foreach (var (code, seconds) in Medians ?? [])
        {
            if (string.Equals(code, language, StringComparison.OrdinalIgnoreCase))
                return seconds;
        }
        return FallbackMedianSeconds;
    }
}
