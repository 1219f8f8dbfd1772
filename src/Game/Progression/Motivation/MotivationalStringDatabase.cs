using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>Which texts cheer the player, and on what occasion. From <c>config/motivation.json</c>.</summary>
public sealed class MotivationalStringDatabase
{
    private const string File = "config/motivation.json";

    private static readonly JsonSerializerOptions Options = new() { Converters = { new JsonStringEnumConverter() } };

    /// <summary>The main messages, by subject.</summary>
    public List<MainStrings> Strings { get; init; } = [];

    /// <summary>What can follow a main message.</summary>
    public List<LocalizationKeyEnum> ExtraStrings { get; init; } = [];

    public List<ShortStringGroup> ShortStrings { get; init; } = [];

    /// <summary>Without a readable file the game says nothing.</summary>
    public static MotivationalStringDatabase Load(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize<MotivationalStringDatabase>(content.Text(File) ?? "{}", Options)!;
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The cheering messages can't be read: {error.Message}");
            return new();
        }
    }

    public sealed record MainStrings
    {
        public MotivationalStringMainType MainType { get; init; }
        public MotivationalStringSubType SubType { get; init; }
        public bool CanHaveExtraMotivationalString { get; init; }
        public List<LocalizationKeyEnum> Keys { get; init; } = [];
    }

    public sealed record ShortStringGroup
    {
        /// <summary>They suit a word that was just found.</summary>
        public bool UseMidGame { get; init; } = true;

        /// <summary>They suit a level that was just won.</summary>
        public bool UseEndGame { get; init; } = true;

        public List<LocalizationKeyEnum> Keys { get; init; } = [];
    }
}
