/*
 * Turns a script's word for a way to play into the event that starts it. Start looks the word up
 * in a table and runs the action found there, which dispatches the event with the default start
 * mode; an unknown word ends in a PlayException that lists the known ones.
 */
namespace Fernhollow.Play;

/// <summary>The ways to play, by the names that scripts have for them.</summary>
internal static class Ways
{
    /// <summary>
    /// Keys match by exact case, so "Daily" is not found. The level goes into the event as given,
    /// except under "daily", where level 1 asks GetLevel for 0.
    /// </summary>
    private static readonly Dictionary<string, Action<int>> All = new(StringComparer.Ordinal)
    {
        ["campaign"] = static level => Dispatcher.Dispatch(new StartCampaignGameEvent(level, StartGameMode.Default)),
        ["timed"] = static level => Dispatcher.Dispatch(new StartSearchCompetitiveGameEvent(level, StartGameMode.Default)),
        ["daily"] = static level => Dispatcher.Dispatch(new StartDailyGameEvent(GameStore.Instance.DailyGameManager.GetLevel(level - 1), StartGameMode.Default)),
        ["quote"] = static level => Dispatcher.Dispatch(new StartSearchQuotesGameEvent(level, StartGameMode.Default)),
        ["blocks"] = static level => Dispatcher.Dispatch(new StartBlocksCampaignGameEvent(level, StartGameMode.Default)),
        ["drag"] = static level => Dispatcher.Dispatch(new StartShuffleQuotesGameEvent(level, StartGameMode.Default)),
        ["connect"] = static level => Dispatcher.Dispatch(new StartConnectQuotesGameEvent(level, StartGameMode.Default)),
        ["blocks-quote"] = static level => Dispatcher.Dispatch(new StartBlocksQuotesGameEvent(level, StartGameMode.Default)),
    };

    /// <summary>
    /// Must stay below All: static initializers run in textual order, and this one copies the keys
    /// once.
    /// </summary>
    public static string[] Names { get; } = [.. All.Keys];

    /// <summary>Starts a level, as if its button were there.</summary>
    public static void Start(string way, int level)
    {
        if (!All.TryGetValue(way, out var start))
            throw new PlayException($"'{way}' is not a way to play. These are: {string.Join(", ", Names)}.");
        start(level);
    }
}
