/*
 * Reports currency, levels, rewarded offers and the tutorial under the FIREBASE_ names. The
 * level's number goes along with each event except the two of the tutorial, and LevelNumber builds
 * that parameter from an int. These methods do not call the game's own logging methods for the
 * same moments, so a caller that wants both must call both.
 */
namespace Kestrelkit.Analytics;

// Events by the names that counting services know by themselves.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// LogCurrencyEarned sends this event name too, but with fewer parameters, so a gain told
    /// through both is sent twice.
    /// </summary>
    public static void LogFirebaseCurrencyEarned(string type, int amount, string placement, string source, int level) => LogEvent(
        FIREBASE_EVENT_EARN_VIRTUAL_CURRENCY,
        [
            new(FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME, type),
            new(FIREBASE_PARAM_VALUE_NUMBER, amount),
            new(FIREBASE_PARAM_PLACEMENT, placement),
            new(FIREBASE_PARAM_SOURCE, source),
            LevelNumber(level),
        ]);

    /// <summary>
    /// Sends even an amount of zero, where LogHintUsed stops before its spend event.
    /// </summary>
    public static void LogFirebaseCurrencySpent(string item, string currency, int amount, int level) => LogEvent(
        FIREBASE_EVENT_SPEND_VIRTUAL_CURRENCY,
        [
            new(FIREBASE_PARAM_ITEM_NAME, item),
            new(FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME, currency),
            new(FIREBASE_PARAM_VALUE_NUMBER, amount),
            LevelNumber(level),
        ]);

    public static void LogFirebaseLevelStarted(bool isDaily, int level)
    {
        // Daily levels send nothing here; LogGameStarted has events for them.
        if (!isDaily)
            LogEvent(FIREBASE_EVENT_LEVEL_START, LevelNumber(level));
    }

    public static void LogFirebaseLevelCompleted(bool isDaily, int level)
    {
        // Pass the same isDaily as at the start, or a level shows a start without its completion.
        if (!isDaily)
            LogEvent(FIREBASE_EVENT_LEVEL_COMPLETED, LevelNumber(level));
    }

    /// <summary>
    /// There is no daily flag here, so a failure is sent for whatever level the caller passes.
    /// </summary>
    public static void LogFirebaseLevelFailed(int level) => LogEvent(FIREBASE_EVENT_LEVEL_FAILED, LevelNumber(level));

    public static void LogFirebaseLevelRetry(int level) => LogEvent(FIREBASE_EVENT_LEVEL_RETRY, LevelNumber(level));

    /// <summary>
    /// Give the same placement to the opt-in, completed and failed events, so that one offer can be
    /// followed through them.
    /// </summary>
    public static void LogFirebaseRewardAvailable(string placement, int level) =>
        LogEvent(FIREBASE_EVENT_REWARDED_AVAILABLE, [new(FIREBASE_PARAM_PLACEMENT, placement), LevelNumber(level)]);

    public static void LogFirebaseRewardedOptIn(string placement, int level) =>
        LogEvent(FIREBASE_EVENT_REWARDED_OPT_IN, [new(FIREBASE_PARAM_PLACEMENT, placement), new(FIREBASE_PARAM_LEVEL_NUMBER, Text(level))]);

    public static void LogFirebaseRewardedCompleted(string placement, int level) =>
        LogEvent(FIREBASE_EVENT_REWARDED_COMPLETED, [new(FIREBASE_PARAM_PLACEMENT, placement), LevelNumber(level)]);

    public static void LogFirebaseRewardedFailed(string placement, int level) =>
        LogEvent(FIREBASE_EVENT_REWARDED_FAILED, [new(FIREBASE_PARAM_PLACEMENT, placement), LevelNumber(level)]);

    public static void LogFirebaseTutorialStart() => LogEvent(FIREBASE_EVENT_TUTORIAL_START);

    public static void LogFirebaseTutorialEnd() => LogEvent(FIREBASE_EVENT_TUTORIAL_END);

    private static LoggerParameter LevelNumber(int level) => new(FIREBASE_PARAM_LEVEL_NUMBER, level);
}
