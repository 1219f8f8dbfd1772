using System.Collections.Concurrent;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>
/// Boards that are drawn from a seed of their own, because the one of their level number gave a poor board. They stand in
/// <c>levels/LANG/seeds.txt</c>.
/// </summary>
public static class CustomSeedsData
{
    private const string Campaign = "campaign";
    private const string Daily = "daily";
    private const string Draggable = "draggable";
    private const string HiddenCharacters = "hidden";

    public static (bool found, int seed) GetCampaignSeed(string language, int level, int defaultSeed) =>
        GetSeed(Campaign, language, level, defaultSeed);

    public static (bool found, int seed) GetDailySeed(string language, int level, int defaultSeed) =>
        GetSeed(Daily, language, level, defaultSeed);

    public static (bool found, int seed) GetDraggableSeed(string language, int level, int defaultSeed) =>
        GetSeed(Draggable, language, level, defaultSeed);

    public static (bool found, int seed) GetHiddenCharactersSeed(string language, int level, int defaultSeed) =>
        GetSeed(HiddenCharacters, language, level, defaultSeed);

    /// <summary>The line of a language's file for a level of the campaign.</summary>
    public static string CampaignLine(int level, int seed) => $"{Campaign}|{level}|{seed}";

    private static (bool, int) GetSeed(string kind, string language, int level, int defaultSeed) =>
        App.Current.Own<Seeds>().Of(language).TryGetValue((kind, level), out var seed) ? (true, seed) : (false, defaultSeed);

    /// <summary>The seeds of the running game, read when a language is first asked for.</summary>
    private sealed class Seeds
    {
        private readonly ConcurrentDictionary<string, Dictionary<(string Kind, int Level), int>> _byLanguage = [];

        public Dictionary<(string Kind, int Level), int> Of(string language) => _byLanguage.GetOrAdd(language, Read);

        private static Dictionary<(string Kind, int Level), int> Read(string language)
        {
            var seeds = new Dictionary<(string, int), int>();
            LevelFile.ReadLines(App.Current.Content, language, "seeds.txt", fields =>
            {
                if (fields is not [var kind, var level, var seed] || LevelFile.ReadNumber(level) is not { } number || LevelFile.ReadNumber(seed) is not { } value)
                    return false;
                seeds[(kind, number)] = value;
                return true;
            });
            return seeds;
        }
    }
}
