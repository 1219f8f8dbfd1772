namespace Tallowmere;

/// <summary>Boards that are drawn from a seed of their own, because the one of their level number gave a poor board.</summary>
public static class CustomSeedsData
{
    private static readonly Dictionary<(string Language, int Level), int> Campaign = new() { [("en", 4)] = 4004 };
    private static readonly Dictionary<(string Language, int Level), int> Daily = [];
    private static readonly Dictionary<(string Language, int Level), int> Draggable = [];
    private static readonly Dictionary<(string Language, int Level), int> HiddenCharacters = [];

    public static (bool found, int seed) GetCampaignSeed(string language, int level, int defaultSeed) =>
        GetSeed(Campaign, language, level, defaultSeed);

    public static (bool found, int seed) GetDailySeed(string language, int level, int defaultSeed) =>
        GetSeed(Daily, language, level, defaultSeed);

    public static (bool found, int seed) GetDraggableSeed(string language, int level, int defaultSeed) =>
        GetSeed(Draggable, language, level, defaultSeed);

    public static (bool found, int seed) GetHiddenCharactersSeed(string language, int level, int defaultSeed) =>
        GetSeed(HiddenCharacters, language, level, defaultSeed);

    private static (bool, int) GetSeed(Dictionary<(string, int), int> seeds, string language, int level, int defaultSeed) =>
        seeds.TryGetValue((language, level), out var seed) ? (true, seed) : (false, defaultSeed);
}
