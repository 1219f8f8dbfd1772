/*
 * Reports dealings with the world outside the game: push permission, sharing, contact, privacy,
 * rating, connection and attribution. Each call turns its arguments into parameters for LogEvent
 * and keeps nothing. Rating takes one step more, as the two public LogAppRater overloads, with and
 * without a screen, meet in a private one that picks the event by action.
 */
namespace Kestrelkit.Analytics;

// Notifications, sharing, rating, privacy, and the way to the internet.
public sealed partial class AnalyticsManager
{
    /// <summary>Only a yes is told.</summary>
    public static void LogPushPermission(bool isAccepted)
    {
        // A refusal leaves no trace here, while the overload below sends whatever state it is
        // given.
        if (isAccepted)
            LogEvent(AnalyticsEvent.PUSH_PERMISSION_STATUS, [new(AnalyticsParam.STATUS, "ACCEPTED")]);
    }

    /// <summary>
    /// Count is joined to the other values, so LEVEL_ID is no bare level here: count 2 at level 15
    /// gives "2_15", and TYPE is the state's name followed by "_2".
    /// </summary>
    public static void LogPushPermission(PUSH_PERMISSION state, int count, int level) => LogEvent(
        AnalyticsEvent.PUSH_PERMISSION,
        [
            new(AnalyticsParam.STATUS, state.ToString()),
            new(AnalyticsParam.TYPE, $"{state}_{Text(count)}"),
            new(AnalyticsParam.LEVEL_ID, $"{Text(count)}_{Text(level)}"),
        ]);

    public static void LogOpenFromPush(string payload) => LogEvent(AnalyticsEvent.LOCAL_PUSH_OPEN, [new(AnalyticsParam.ID, payload)]);

    public static void LogInviteFriend() => LogEvent(EVENT_INVITE_FRIEND);

    public static void LogShareApp() => LogEvent(AnalyticsEvent.SHARE);

    public static void LogPrivacy() => LogEvent(EVENT_PRIVACY);

    public static void LogPrivacySetting() => LogEvent(AnalyticsEvent.PRIVACY_SETTINGS);

    public static void LogContactUs(CONTACT_US_ORIGIN origin) => LogEvent(AnalyticsEvent.CONTACT_US, [new(AnalyticsParam.ORIGIN, origin.ToString())]);

    /// <summary>
    /// Stars are sent only with APPRATER.STARS, so other actions can leave them at 0.
    /// </summary>
    public static void LogAppRater(APPRATER action, RATE_US_SCREEN screen, int stars = 0) =>
        LogAppRater(action, stars, new LoggerParameter(AnalyticsParam.ID, screen.ToString()));

    /// <summary>
    /// The empty list is needed: with two arguments alone the call would pick this same method and
    /// recurse without end.
    /// </summary>
    public static void LogAppRater(APPRATER action, int stars = 0) => LogAppRater(action, stars, []);

    public static void LogConnectionStatus(bool isOnline) =>
        LogEvent(AnalyticsEvent.CONNECTION_STATUS, [new(PARAM_VALUE, isOnline ? "ONLINE" : "OFFLINE")]);

    public static void LogIDFA(string answer) => LogEvent(AnalyticsEvent.IDFA_STATUS, [new(PARAM_VALUE, answer)]);

    /// <summary>From where a player has heard of the game.</summary>
    public static void LogAttributionData(
        string network, string campaign, string adGroup, string creative, string label, string costType, string cost) => LogEvent(
        AnalyticsEvent.ATTRIBUTION_DATA,
        [
            new(AnalyticsParam.TYPE, costType),
            new(AnalyticsParam.VALUE, cost),
            new(AnalyticsParam.CLICKED, label),
            new(AnalyticsParam.CREATIVE_ID, creative),
            new(AnalyticsParam.AD_UNIT, adGroup),
            new(AnalyticsParam.CAMPAIGN, campaign),
            new(AnalyticsParam.NETWORK, network),
        ]);

    private static void LogAppRater(APPRATER action, int stars, params IReadOnlyList<LoggerParameter> where)
    {
        // An action without a case sends nothing, so a new APPRATER member needs one here.
        switch (action)
        {
            case APPRATER.CLOSED:
                LogEvent(AnalyticsEvent.APPRATER_CLOSED, where);
                break;
            case APPRATER.STARS:
                // Stars come behind the screen in a new list: ID, then VALUE 5 for five stars.
                // Without a screen VALUE stands alone.
                LogEvent(AnalyticsEvent.APPRATER_STARS, [.. where, new(AnalyticsParam.VALUE, stars)]);
                break;
            case APPRATER.OPEN_STORE:
                LogEvent(AnalyticsEvent.APPRATER_OPENSTORE, where);
                break;
            case APPRATER.FEEDBACK:
                LogEvent(AnalyticsEvent.APPRATER_FEEDBACK, where);
                break;
        }
    }
}
