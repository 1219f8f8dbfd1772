namespace Kestrelkit.Analytics;

// What the player sets, and how the game looks.
public sealed partial class AnalyticsManager
{
    public static void LogSettingChanged(SETTINGS setting, bool isOn) => LogSettingChanged(setting, Text(isOn));

    public static void LogSettingChanged(SETTINGS setting, string value) =>
        LogEvent(EVENT_SETTINGS, [new(PARAM_TYPE, setting.ToString()), new(PARAM_STATUS, value)]);

    public static void LogSettingMenuEntered() => LogEvent(EVENT_ENTER_SETTINGS);

    public static void LogBackgroundChanged(SETTINGS setting, bool isOn) => LogBackgroundChanged(setting, Text(isOn));

    public static void LogBackgroundChanged(SETTINGS setting, string value) =>
        LogEvent(EVENT_BACKGROUND, [new(PARAM_TYPE, setting.ToString()), new(PARAM_STATUS, value)]);

    public static void LogThemeChanged(string theme) => LogEvent(EVENT_THEME, [new(PARAM_TYPE, theme)]);

    /// <summary>How much the machine can carry, as decided at the first start.</summary>
    public static void LogQuality(QualityLevel level) => LogEvent(EVENT_QUALITY, [new(PARAM_ID, level.ToString())]);

    public static void LogQualityChange(QualityLevel from, QualityLevel to) =>
        LogEvent(EVENT_QUALITY_CHANGED, [new(PARAM_FROM, from.ToString()), new(PARAM_TO, to.ToString())]);

    /// <summary>A background, or a group of them, is fetched before the player needs it.</summary>
    public static void LogBackgroundPreLoad(string category) => LogEvent(EVENT_BACKGROUND_PRE_LOAD, [new(PARAM_ID, category)]);

    public static void LogBackgroundRemoteLoad(string category, bool isSuccess) =>
        LogEvent(EVENT_BACKGROUND_REMOTE_LOAD, [new(PARAM_ID, category), new(PARAM_STATUS, isSuccess ? "SUCCESS" : "FAILED")]);
}
