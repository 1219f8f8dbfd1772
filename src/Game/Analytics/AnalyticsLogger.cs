namespace Kestrelkit.Analytics;

/// <summary>Someone who counts events.</summary>
public abstract class AnalyticsLogger
{
    public abstract void LogEvent(string name, params (string Name, string Value)[] parameters);

    public abstract void SetUserProperty(string name, string value);
}
