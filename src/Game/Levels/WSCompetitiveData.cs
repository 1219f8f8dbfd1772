using System.Text.Json;
using Fernhollow.Engine;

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
}
