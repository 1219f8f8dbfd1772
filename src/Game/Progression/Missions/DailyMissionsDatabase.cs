using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>All missions that the game knows, from <c>config/missions.json</c>.</summary>
public sealed class DailyMissionsDatabase
{
    private const string File = "config/missions.json";

    private static readonly JsonSerializerOptions Options = new() { Converters = { new JsonStringEnumConverter() } };

    /// <summary>A new player's first missions, in their order.</summary>
    public List<DailyMissionDefinition> FirstSessionMissions { get; init; } = [];

    /// <summary>Those of all later days. Of the ones with priority the first in the list come first.</summary>
    public List<DailyMissionDefinition> Missions { get; init; } = [];

    /// <summary>Without a readable file there are no missions.</summary>
    public static DailyMissionsDatabase Load(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize<DailyMissionsDatabase>(content.Text(File) ?? "{}", Options)!;
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The missions can't be read: {error.Message}");
            return new();
        }
    }
}
