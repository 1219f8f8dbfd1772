using System.Globalization;

namespace Kestrelkit.Analytics;

/// <summary>
/// The one place to which the game tells what happens in it. As long as nobody has added a logger, nobody hears it and nothing
/// leaves the machine.
/// </summary>
public sealed class AnalyticsManager
{
    private readonly List<AnalyticsLogger> _Loggers;

    public AnalyticsManager(params IEnumerable<AnalyticsLogger> loggers) => _Loggers = [.. loggers];

    private static List<AnalyticsLogger> Loggers => App.Current.Own<Home>().Instance?._Loggers ?? [];

    public static bool HasInstance => App.Current.Own<Home>().Instance != null;

    /// <summary>Makes this the one that hears of everything.</summary>
    public void Initialize() => App.Current.Own<Home>().Instance = this;

    public static void LogEvent(AnalyticsEvent eventKey) => Log(eventKey.ToString());

    /// <summary>How much the machine can carry, as decided at the first start.</summary>
    public static void LogQuality(QualityLevel level) => Log("DEVICE_QUALITY", ("id", level.ToString()));

    public static void LogQualityChange(QualityLevel from, QualityLevel to) =>
        Log("DEVICE_QUALITY_CHANGED", ("from", from.ToString()), ("to", to.ToString()));

    public static void LogSettingChanged(SETTINGS setting, bool isOn) => LogSettingChanged(setting, Text(isOn));

    public static void LogSettingChanged(SETTINGS setting, string value) => Log("SETTINGS", ("type", setting.ToString()), ("status", value));

    public static void LogBackgroundChanged(SETTINGS setting, bool isOn) => LogBackgroundChanged(setting, Text(isOn));

    public static void LogBackgroundChanged(SETTINGS setting, string value) => Log("BACKGROUND", ("type", setting.ToString()), ("status", value));

    public static void LogThemeChanged(string theme) => Log("THEME", ("type", theme));

    /// <summary>A background, or a group of them, is fetched before the player needs it.</summary>
    public static void LogBackgroundPreLoad(string category) => Log("BACKGROUND_PRE_LOAD", ("id", category));

    public static void LogBackgroundRemoteLoad(string category, bool success) =>
        Log("BACKGROUND_REMOTE_LOAD", ("id", category), ("status", success ? "SUCCESS" : "FAILED"));

    /// <summary>Help that a finished level counts as time.</summary>
    public static void LogDynamicDifficultyTimePenalty(int level, float penaltyApplied) =>
        Log("DYNAMIC_DIFFICULTY_TIME_PENALTY", ("level_id", Text(level)), ("time", penaltyApplied.ToString("F1", CultureInfo.InvariantCulture)));

    /// <summary>The difficulty was looked at and stays as it is.</summary>
    public static void LogDynamicDifficultyDeltaCheckNoChange(int delta, int points, int pointsRequiredIncrease, int pointsRequiredDecrease, int level) =>
        Log(
            "DYNAMIC_DIFFICULTY_DELTA_NO_CHANGE",
            ("dynamic_difficulty", Text(delta)),
            ("level_id", Text(level)),
            ("count", Text(points)),
            ("points_for_increase", Text(pointsRequiredIncrease)),
            ("points_for_decrease", Text(pointsRequiredDecrease)));

    /// <summary>The difficulty of a language moves for the first time.</summary>
    public static void LogDynamicDifficultyFirstDeltaSet(int delta, int level) =>
        Log("DYNAMIC_DIFFICULTY_FIRST_DELTA_SET", ("dynamic_difficulty", Text(delta)), ("level_id", Text(level)));

    public static void LogDynamicDifficultyDeltaChanged(int previousDelta, int newDelta, int level, int pointsAccumulated) =>
        Log(
            "DYNAMIC_DIFFICULTY_DELTA_CHANGED",
            ("dynamic_difficulty", Text(newDelta)),
            ("step", $"{Text(previousDelta)}->{Text(newDelta)}"),
            ("result", previousDelta < newDelta ? "Increase" : "Decrease"),
            ("level_id", Text(level)),
            ("count", Text(pointsAccumulated)));

    /// <summary>Something about the player that stays true from event to event.</summary>
    public static void SetUserProperty(string name, string value)
    {
        foreach (var logger in Loggers)
            logger.SetUserProperty(name, value);
    }

    private static string Text(bool isOn) => isOn ? "true" : "false";

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static void Log(string name, params (string Name, string Value)[] parameters)
    {
        foreach (var logger in Loggers)
            logger.LogEvent(name, parameters);
    }

    private sealed class Home
    {
        public AnalyticsManager? Instance { get; set; }
    }
}
