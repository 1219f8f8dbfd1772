/*
 * Reports how levels start, are won or are lost, along with rewards, milestones and trouble with
 * saved boards. A start or a win fans out: an extra event when offline, one event chosen by mode,
 * then group events for quote and extra modes, and after a win a Firebase level_end. These draw on
 * one parameter list built at the top of the method, and its order matters to code further down. A
 * loss always makes two calls to LogEvent, and the remaining methods make at most one.
 */
namespace Kestrelkit.Analytics;

// Levels as they begin and end, and how hard they are.
public sealed partial class AnalyticsManager
{
    public static void LogGameStarted(GameMode mode, string levelId, int difficultyDelta, bool isCoinBoosterActive, bool isDailyQuote)
    {
        List<LoggerParameter> told =
        [
            new(PARAM_LEVEL, levelId),
            new(PARAM_DYNAMIC_DIFFICULTY_DELTA, Text(difficultyDelta)),
            new(PARAM_COIN_BOOSTER_ACTIVE, Text(isCoinBoosterActive)),
        ];
        // Goes out beside the normal event, not instead of it. An offline Connect start gives
        // GAME_STARTED_OFFLINE, NEW_MODE_CONNECT_GAME_STARTED and NEW_MODE_GAME_STARTED, in that
        // order.
        if (IsOffline)
            LogEvent(AnalyticsEvent.GAME_STARTED_OFFLINE, told);
        // A mode without an arm of its own is told as GAME_STARTED, and isDailyQuote matters only
        // to Daily.
        LogEvent(mode switch
        {
            GameMode.Daily => isDailyQuote ? AnalyticsEvent.DAILY_QUOTE_STARTED : AnalyticsEvent.DAILY_GAME_STARTED,
            GameMode.BlocksCampaign => AnalyticsEvent.BLOCKS_GAME_STARTED,
            GameMode.Connect => AnalyticsEvent.NEW_MODE_CONNECT_GAME_STARTED,
            GameMode.Draggable => AnalyticsEvent.NEW_MODE_DRAG_GAME_STARTED,
            GameMode.SearchQuotes => AnalyticsEvent.NEW_MODE_SEARCH_GAME_STARTED,
            GameMode.BlocksQuotes => AnalyticsEvent.NEW_MODE_BLOCKS_GAME_STARTED,
            GameMode.SearchCompetitive => AnalyticsEvent.COMPETITIVE_GAME_STARTED,
            _ => AnalyticsEvent.GAME_STARTED,
        }, told);

        // The group events below cover several modes, so they need the mode's name to tell them
        // apart. It is added after the calls above and lands right behind the level id.
        told.Insert(1, new(AnalyticsParam.ID, mode.ToString()));
        // Two separate tests, not a choice: Draggable passes both and sends both group events.
        if (IsQuoteMode(mode))
            LogEvent(AnalyticsEvent.NEW_MODE_GAME_STARTED, told);
        if (IsExtraMode(mode))
            LogEvent(AnalyticsEvent.EXTRA_MODE_GAME_STARTED, told);
    }

    public static void LogGameWon(
        GameMode mode, string levelId, double seconds, string invalidWords, bool hasUsedExtraTime,
        int difficultyDelta, bool isCoinBoosterActive, int levelsAtDelta, bool isDailyQuote)
    {
        var isDaily = mode == GameMode.Daily;
        // The slice at the end of the method picks entries by index, so keep the order of these
        // and append new ones at the end.
        List<LoggerParameter> told =
        [
            new(PARAM_LEVEL, levelId),
            new(PARAM_TIME, seconds),
            new(AnalyticsParam.ERROR, invalidWords),
            new("dynamic_difficulty_delta", Text(difficultyDelta)),
            new(PARAM_COIN_BOOSTER_ACTIVE, Text(isCoinBoosterActive)),
            new("levels_at_delta", Text(levelsAtDelta)),
        ];
        // Appended last, so the indexes before it do not move.
        if (isDaily && hasUsedExtraTime && !isDailyQuote)
            told.Add(new(PARAM_TYPE, "WITH_EXTRA_TIME"));
        if (IsOffline)
            LogEvent(AnalyticsEvent.GAME_WON_OFFLINE, told);
        LogEvent(mode switch
        {
            GameMode.Daily => isDailyQuote ? AnalyticsEvent.DAILY_QUOTE_WON : AnalyticsEvent.DAILY_GAME_WON,
            GameMode.BlocksCampaign => AnalyticsEvent.BLOCKS_GAME_WON,
            GameMode.Connect => AnalyticsEvent.NEW_MODE_CONNECT_GAME_WON,
            GameMode.Draggable => AnalyticsEvent.NEW_MODE_DRAG_GAME_WON,
            GameMode.SearchQuotes => AnalyticsEvent.NEW_MODE_SEARCH_GAME_WON,
            GameMode.BlocksQuotes => AnalyticsEvent.NEW_MODE_BLOCKS_GAME_WON,
            GameMode.SearchCompetitive => AnalyticsEvent.COMPETITIVE_GAME_WON,
            _ => AnalyticsEvent.GAME_WON,
        }, told);

        // Spreads into a new list where LogGameStarted inserts, which leaves told in order for the
        // slice below.
        if (IsQuoteMode(mode))
            LogEvent(AnalyticsEvent.NEW_MODE_GAME_WON, [.. told, new(AnalyticsParam.ID, mode.ToString())]);
        if (IsExtraMode(mode))
            LogEvent(AnalyticsEvent.EXTRA_MODE_GAME_WON, [.. told, new(AnalyticsParam.ID, mode.ToString())]);

        // Level 12 is named "daily_12" as a daily level, "daily_quote_12" as a daily quote, and
        // plain "12" in other modes.
        var levelName = !isDaily ? levelId : isDailyQuote ? $"daily_quote_{levelId}" : $"daily_{levelId}";
        // Takes entries 1 to 4: time, invalid words, difficulty delta and coin booster. The level
        // id at 0 is left out, as levelName stands for it, and so is whatever comes after the
        // booster.
        LogEvent(FIREBASE_EVENT_LEVEL_END, [new(FIREBASE_PARAM_LEVEL_NAME, levelName), .. told[1..5]]);
    }

    /// <summary>The time has run out.</summary>
    public static void LogGameLost(GameMode mode, string levelId, double seconds, QualityLevel quality)
    {
        // Daily and SearchCompetitive have losses of their own; other modes share GAME_LOST, which
        // does not carry the mode.
        var lost = mode switch
        {
            GameMode.Daily => AnalyticsEvent.DAILY_GAME_LOST,
            GameMode.SearchCompetitive => AnalyticsEvent.COMPETITIVE_GAME_LOST,
            _ => AnalyticsEvent.GAME_LOST,
        };
        LogEvent(lost, [new(PARAM_LEVEL, levelId), new(PARAM_TIME, seconds), new(PARAM_QUALITY, quality.ToString())]);
        // The mode goes into the level name as the enum spells it, so level 12 of Daily is
        // "Daily_12" here and "daily_12" after a win.
        LogEvent(
            FIREBASE_EVENT_LEVEL_END,
            [new(FIREBASE_PARAM_LEVEL_NAME, $"{mode}_{levelId}"), new(PARAM_TIME, seconds), new(PARAM_QUALITY, quality.ToString())]);
    }

    /// <summary>A level of the campaign is done for the first time. Only some of them are worth a word.</summary>
    public static void LogReachedLevel(int level)
    {
        // Every number listed needs a matching AnalyticsEvent member, since Enum.Parse throws on
        // an unknown name. Level 10 becomes REACHED_LEVEL_10, while level 11 sends nothing.
        if (level is 4 or 5 or 6 or 10 or 17 or 26 or 30 or 50 or 100)
            LogEvent(Enum.Parse<AnalyticsEvent>($"REACHED_LEVEL_{Text(level)}"));
    }

    public static void LogDailyReward(int rewardIndex, QualityLevel quality) =>
        LogEvent(EVENT_DAILY_REWARD_COLLECTED, [new(PARAM_LEVEL, rewardIndex), new(PARAM_QUALITY, quality.ToString())]);

    public static void LogDailyChallengeCompleted() => LogEvent(EVENT_DAILY_CHALLENGE_COLLECTED);

    public static void LogCategoryCompleted(string id) => LogEvent(EVENT_CATEGORY_COMPLETED, [new(PARAM_ID, id)]);

    public static void LogExtraWordsFound(int count, int level) => LogEvent(
        AnalyticsEvent.EXTRA_WORDS_FOUND,
        [new(AnalyticsParam.COUNT, Text(count)), new(AnalyticsParam.LEVEL_ID, Text(level)), new(AnalyticsParam.RESULT, $"{Text(level)}: {Text(count)}")]);

    /// <summary>A saved board could not be played on.</summary>
    public static void LogInvalidBoardLoaded(string boardId, string language) =>
        LogEvent(AnalyticsEvent.ERROR_LOADING_SAVED_BOARD, [new(AnalyticsParam.LEVEL_ID, boardId), new(AnalyticsParam.ORIGIN, language)]);

    /// <summary>The points of a language were behind its campaign, and have caught up.</summary>
    public static void LogBackupUserPointsLoaded(string language) =>
        LogEvent(AnalyticsEvent.LOADED_BACKUP_USER_POINTS, [new(AnalyticsParam.ID, language)]);

    public static void LogCompetitiveModeExtraTime(int level) => LogEvent(AnalyticsEvent.COMPETITIVE_GAME_EXTRA_TIME, [new(PARAM_LEVEL, level)]);

    public static void LogCompetitiveModeRestart(int level) => LogEvent(AnalyticsEvent.COMPETITIVE_GAME_RESTART, [new(PARAM_LEVEL, level)]);

    /// <summary>A level against the clock has no time to play in.</summary>
    public static void LogCompetitiveInvalidTime(double seconds) => LogEvent(AnalyticsEvent.COMPETITIVE_GAME_INVALID_TIME, [new(PARAM_TIME, seconds)]);

    /// <summary>
    /// HasInstance is asked first so that Instance is not touched when there is no checker. Without
    /// one the player is not counted as offline.
    /// </summary>
    private static bool IsOffline => InternetChecker.HasInstance && InternetChecker.Instance.Status == ConnectionStatus.Offline;

    private static bool IsQuoteMode(GameMode mode) =>
        mode is GameMode.Connect or GameMode.Draggable or GameMode.SearchQuotes or GameMode.BlocksQuotes;

    /// <summary>
    /// Shares Draggable with IsQuoteMode. A mode added to either test gets that group's event on
    /// both starts and wins.
    /// </summary>
    private static bool IsExtraMode(GameMode mode) => mode is GameMode.BlocksCampaign or GameMode.Draggable or GameMode.SearchCompetitive;
}
