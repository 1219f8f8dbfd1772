using System.Text.Json;

namespace Tallowmere;

/// <summary>How long people need for the timed levels, and in which order these are played. From <c>levels/competitive.json</c>.</summary>
public sealed class WSCompetitiveData
{
    public float DefaultTime { get; init; } = 60;

    public string DefaultLanguageCode { get; init; } = Constants.DefaultLanguageCode;

    /// <summary>Median seconds by campaign level and language.</summary>
    public Dictionary<int, Dictionary<string, float>> TimesByLevelAndLanguage { get; init; } = [];

    /// <summary>The campaign levels in the order of play.</summary>
    public List<int> LevelsOrderedByTime { get; init; } = [];

    /// <summary>Without a readable file every level takes <see cref="DefaultTime"/>, and no order is given.</summary>
    public static WSCompetitiveData Load(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize<WSCompetitiveData>(content.Text("levels/competitive.json") ?? "{}") ?? new();
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The times of the timed levels can't be read: {error.Message}");
            return new();
        }
    }

    /// <summary>The time in a language, else that in the default language, else the default time.</summary>
    public float GetLevelTime(int level, string languageCode) =>
        TimesByLevelAndLanguage.TryGetValue(level, out var times)
        && (times.TryGetValue(languageCode, out var seconds) || times.TryGetValue(DefaultLanguageCode, out seconds))
            ? seconds
            : DefaultTime;

    /// <summary>The campaign level at a place of the order, -1 outside of it.</summary>
    public int GetLevelAtIndex(int index) => index >= 0 && index < LevelsOrderedByTime.Count ? LevelsOrderedByTime[index] : -1;

    /// <summary>The levels that have a time.</summary>
    public List<int> GetAvailableLevels() => [.. TimesByLevelAndLanguage.Keys];

    /// <summary>The languages in which any level has a time.</summary>
    public List<string> GetAvailableLanguages()
    {
        var languages = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var times in TimesByLevelAndLanguage.Values)
            languages.UnionWith(times.Keys);
        return [.. languages];
    }

    /// <summary>The times of a level by language.</summary>
    public IReadOnlyDictionary<string, float> GetTimesForLevel(int level) => TimesByLevelAndLanguage.GetValueOrDefault(level) ?? [];

    /// <summary>The times in a language by level, where it has its own.</summary>
    public Dictionary<int, float> GetTimesForLanguage(string languageCode)
    {
        var found = new Dictionary<int, float>();
        foreach (var (level, times) in TimesByLevelAndLanguage)
        {
            if (times.TryGetValue(languageCode, out var seconds))
                found[level] = seconds;
        }
        return found;
    }
}
