/*
 * Reports progress around the levels: daily missions, avatars, and the words of praise a player
 * sees. The four events of a single mission go through LogMission, which sets id and type in front
 * of anything extra. The final prize carries no mission id and goes straight to LogEvent. For
 * words of praise, some methods fix the event themselves and one public overload takes it from the
 * caller.
 */
namespace Kestrelkit.Analytics;

// Quests, avatars, and words of praise.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// The four mission events share ID and TYPE, so one mission can be followed through them by
    /// its id.
    /// </summary>
    public static void LogDailyMissionActive(int id, string type) => LogMission(AnalyticsEvent.DAILY_MISSION_ACTIVE, id, type);

    public static void LogDailyMissionCompleted(int id, string type) => LogMission(AnalyticsEvent.DAILY_MISSION_COMPLETED, id, type);

    public static void LogDailyMissionFailed(int id, string type) => LogMission(AnalyticsEvent.DAILY_MISSION_FAILED, id, type);

    public static void LogDailyMissionCollected(int id, string type, MISSION_ORIGIN origin) =>
        LogMission(AnalyticsEvent.DAILY_MISSION_COLLECTED, id, type, new LoggerParameter(AnalyticsParam.ORIGIN, origin.ToString()));

    public static void LogDailyMissionAllPrizeCollected(MISSION_PRIZE prize, MISSION_ORIGIN origin) => LogEvent(
        AnalyticsEvent.DAILY_MISSION_FINAL_PRIZE,
        [new(AnalyticsParam.STATUS, prize.ToString()), new(AnalyticsParam.ORIGIN, origin.ToString())]);

    public static void LogFinishAutoScroll() => LogEvent(AnalyticsEvent.FINISH_AUTO_SCROLL_QUESTS);

    public static void LogAvatarUnlocked(string avatar, int level) => LogEvent(
        AnalyticsEvent.AVATAR_UNLOCKED,
        [new(AnalyticsParam.AVATAR_ID, avatar), new(AnalyticsParam.LEVEL_ID, Text(level))]);

    /// <summary>
    /// Carries the same parameters as LogAvatarUnlocked, and neither method calls the other. The
    /// caller decides whether a first avatar is told once or under both names.
    /// </summary>
    public static void LogAvatarFirstUnlocked(string avatar, int level) => LogEvent(
        AnalyticsEvent.AVATAR_FIRST_UNLOCKED,
        [new(AnalyticsParam.AVATAR_ID, avatar), new(AnalyticsParam.LEVEL_ID, Text(level))]);

    public static void LogAvatarAllUnlocked(int level) => LogEvent(AnalyticsEvent.AVATAR_ALL_UNLOCKED, [new(AnalyticsParam.LEVEL_ID, Text(level))]);

    public static void LogAvatarScreenOpened(int level) => LogEvent(AnalyticsEvent.AVATAR_SCREEN_OPENED, [new(AnalyticsParam.LEVEL_ID, Text(level))]);

    public static void LogAvatarChanged(string from, string to) => LogEvent(AnalyticsEvent.AVATAR_CHANGED, [new(PARAM_FROM, from), new(PARAM_TO, to)]);

    /// <summary>
    /// This overload has a fixed event and tells type and subtype too. The one that takes an
    /// AnalyticsEvent sends the key alone.
    /// </summary>
    public static void LogMotivationalStringShowed(string key, string type, string subtype) => LogEvent(
        AnalyticsEvent.MOTIVATIONAL_STRING_SHOWED,
        [new(AnalyticsParam.ID, key), new(AnalyticsParam.TYPE, type), new("subtype", subtype)]);

    /// <param name="key">The text's key.</param>
    /// <param name="origin">"MidGame" or "EndGame".</param>
    public static void LogMotivationalShortStringShowed(string key, string origin) => LogEvent(
        AnalyticsEvent.MOTIVATIONAL_SHORT_STRING_SHOWED,
        [new(AnalyticsParam.ID, key), new(AnalyticsParam.ORIGIN, origin)]);

    /// <summary>
    /// The enum as first argument selects the overload below, not the one with three texts.
    /// </summary>
    public static void LogMotivationalExtraStringShowed(string key) =>
        LogMotivationalStringShowed(AnalyticsEvent.MOTIVATIONAL_EXTRA_STRING_SHOWED, key);

    public static void LogMotivationalStringShowed(AnalyticsEvent eventKey, string key) => LogEvent(eventKey, [new(AnalyticsParam.ID, key)]);

    /// <summary>
    /// Extras follow the fixed pair: a collected mission sends ID, TYPE and ORIGIN, while the other
    /// three pass no extras and send the pair alone.
    /// </summary>
    private static void LogMission(AnalyticsEvent eventKey, int id, string type, params IReadOnlyList<LoggerParameter> more) =>
        LogEvent(eventKey, [new(AnalyticsParam.ID, Text(id)), new(AnalyticsParam.TYPE, type), .. more]);
}
