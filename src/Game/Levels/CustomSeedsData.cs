namespace Tallowmere;

/// <summary>Boards that are drawn from a seed of their own, because the one of their level number gave a poor board.</summary>
public static class CustomSeedsData
{
    private static readonly Dictionary<(string Language, int Level), int> Campaign = new()
    {
        [("de", 2)] = 2026,
        [("de", 3)] = 3026,
        [("de", 4)] = 4029,
        [("de", 5)] = 5042,
        [("de", 6)] = 6020,
        [("de", 7)] = 7004,
        [("de", 8)] = 8005,
        [("de", 9)] = 9005,
        [("de", 10)] = 10007,
        [("de", 11)] = 11001,
        [("de", 12)] = 12011,
        [("de", 13)] = 13001,
        [("de", 14)] = 14005,
        [("de", 15)] = 15001,
        [("de", 16)] = 16000,
        [("de", 17)] = 17002,
        [("de", 18)] = 18005,
        [("de", 19)] = 19026,
        [("de", 20)] = 20002,
        [("en", 2)] = 2086,
        [("en", 3)] = 3110,
        [("en", 4)] = 4004,
        [("en", 5)] = 5029,
        [("en", 6)] = 6007,
        [("en", 7)] = 7025,
        [("en", 8)] = 8022,
        [("en", 9)] = 9133,
        [("en", 10)] = 10015,
        [("en", 11)] = 11003,
        [("en", 12)] = 12021,
        [("en", 13)] = 13005,
        [("en", 14)] = 14002,
        [("en", 15)] = 15005,
        [("en", 16)] = 16002,
        [("en", 17)] = 17005,
        [("en", 18)] = 18067,
        [("en", 19)] = 19027,
        [("en", 20)] = 20062,
        [("es", 2)] = 2010,
        [("es", 3)] = 3009,
        [("es", 4)] = 4000,
        [("es", 5)] = 5125,
        [("es", 6)] = 6026,
        [("es", 7)] = 7003,
        [("es", 8)] = 8016,
        [("es", 9)] = 9025,
        [("es", 10)] = 10000,
        [("es", 11)] = 11002,
        [("es", 12)] = 12003,
        [("es", 13)] = 13000,
        [("es", 14)] = 14000,
        [("es", 15)] = 15007,
        [("es", 16)] = 16000,
        [("es", 17)] = 17003,
        [("es", 18)] = 18007,
        [("es", 19)] = 19009,
        [("es", 20)] = 20012,
    };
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
