namespace Kestrelkit.Analytics;

/// <summary>Someone who hears what the game tells. Whoever derives from it takes what it can use.</summary>
public abstract class AnalyticsLogger
{
    public virtual void LogScreen(string screen) { }

    public virtual void LogEvent(string name, IReadOnlyList<LoggerParameter> parameters) { }

    /// <summary>Something about the player that stays true from event to event.</summary>
    public virtual void SetUserProperty(string name, string property) { }

    public virtual void LogException(Exception error) { }

    /// <summary>Something that would help to understand a crash.</summary>
    public virtual void SetCustomKey(string key, string value) { }

    public virtual void CrashLog(string message) { }
}
