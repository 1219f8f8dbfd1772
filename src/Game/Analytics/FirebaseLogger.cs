namespace Kestrelkit.Analytics;

/// <summary>Events, properties of the player, and what explains a crash. They all go into the reports on this machine.</summary>
public sealed class FirebaseLogger : AnalyticsLogger
{
    private static Reports Reports => App.Current.Own<Reports>();

    public override void LogScreen(string screen)
    {
        Reports.Event("screen_view", [new("screen_name", screen)]);
        Reports.Event("SCREEN", [new("type", screen)]);
    }

    public override void LogEvent(string name, IReadOnlyList<LoggerParameter> parameters) => Reports.Event(name, parameters);

    public override void SetUserProperty(string name, string property) => Reports.Property(name, property);

    public override void LogException(Exception error) => Reports.Exception(error);

    public override void SetCustomKey(string key, string value)
    {
        if (key.Length > 0 && value.Length > 0)
            Reports.CrashKey(key, value);
    }

    public override void CrashLog(string message) => Reports.CrashLine(message);
}
