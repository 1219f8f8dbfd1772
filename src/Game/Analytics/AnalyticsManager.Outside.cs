namespace Kestrelkit.Analytics;

// Notifications, sharing, rating, privacy, and the way to the internet.
public sealed partial class AnalyticsManager
{
    /// <summary>Only a yes is told.</summary>
    public static void LogPushPermission(bool isAccepted)
    {
        if (isAccepted)
            LogEvent(AnalyticsEvent.PUSH_PERMISSION_STATUS, [new(AnalyticsParam.STATUS, "ACCEPTED")]);
    }

    public static void LogOpenFromPush(string payload) => LogEvent(AnalyticsEvent.LOCAL_PUSH_OPEN, [new(AnalyticsParam.ID, payload)]);

    public static void LogInviteFriend() => LogEvent(EVENT_INVITE_FRIEND);

    public static void LogPrivacy() => LogEvent(EVENT_PRIVACY);

    public static void LogContactUs(CONTACT_US_ORIGIN origin) => LogEvent(AnalyticsEvent.CONTACT_US, [new(AnalyticsParam.ORIGIN, origin.ToString())]);

    public static void LogAppRater(APPRATER action, RATE_US_SCREEN screen, int stars = 0)
    {
        var where = new LoggerParameter(AnalyticsParam.ID, screen.ToString());
        switch (action)
        {
            case APPRATER.CLOSED:
                LogEvent(AnalyticsEvent.APPRATER_CLOSED, where);
                break;
            case APPRATER.STARS:
                LogEvent(AnalyticsEvent.APPRATER_STARS, where, new LoggerParameter(AnalyticsParam.VALUE, stars));
                break;
            case APPRATER.OPEN_STORE:
                LogEvent(AnalyticsEvent.APPRATER_OPENSTORE, where);
                break;
            case APPRATER.FEEDBACK:
                LogEvent(AnalyticsEvent.APPRATER_FEEDBACK, where);
                break;
        }
    }

    public static void LogConnectionStatus(bool isOnline) =>
        LogEvent(AnalyticsEvent.CONNECTION_STATUS, [new(PARAM_VALUE, isOnline ? "ONLINE" : "OFFLINE")]);
}
