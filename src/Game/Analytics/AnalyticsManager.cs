using Fernhollow.Engine;
using Tallowmere;

namespace Kestrelkit.Analytics;

/// <summary>
/// The one place to which the game tells what happens in it. As long as nobody has added a logger, nobody hears it and nothing
/// leaves the machine.
/// </summary>
public sealed class AnalyticsManager
{
    private readonly List<AnalyticsLogger> _Loggers;

    public AnalyticsManager(params IEnumerable<AnalyticsLogger> loggers) => _Loggers = [.. loggers];

    public static bool HasInstance => App.Current.Own<Home>().Instance != null;

    /// <summary>Makes this the one that hears of everything.</summary>
    public void Initialize() => App.Current.Own<Home>().Instance = this;

    public static void LogEvent(AnalyticsEvent eventKey) => Log(eventKey.ToString());

    /// <summary>How much the machine can carry, as decided at the first start.</summary>
    public static void LogQuality(QualityLevel level) => Log("DEVICE_QUALITY", ("id", level.ToString()));

    public static void LogQualityChange(QualityLevel from, QualityLevel to) =>
        Log("DEVICE_QUALITY_CHANGED", ("from", from.ToString()), ("to", to.ToString()));

    /// <summary>A background, or a group of them, is fetched before the player needs it.</summary>
    public static void LogBackgroundPreLoad(string category) => Log("BACKGROUND_PRE_LOAD", ("id", category));

    public static void LogBackgroundRemoteLoad(string category, bool success) =>
        Log("BACKGROUND_REMOTE_LOAD", ("id", category), ("status", success ? "SUCCESS" : "FAILED"));

    private static void Log(string name, params (string Name, string Value)[] parameters)
    {
        if (App.Current.Own<Home>().Instance is not { } here)
            return;
        foreach (var logger in here._Loggers)
            logger.LogEvent(name, parameters);
    }

    private sealed class Home
    {
        public AnalyticsManager? Instance { get; set; }
    }
}
