namespace Kestrelkit.Analytics;

/// <summary>The player's settings, by the names under which their changes are counted.</summary>
public enum SETTINGS
{
    MUSIC,
    SOUND,
    NOTIFICATIONS,
    LANGUAGE,
    SCREEN_SHAKE,
    BATTERY_SAVING_MODE,
    BACKGROUND_IMAGE_VISIBLE,
    BACKGROUND_IMAGE,
    AMBIENT_SOUND,
}
