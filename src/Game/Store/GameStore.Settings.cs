/*
 * Changes the player's settings in ConfigData, saves them and tells the services that depend on
 * them. RegisterSettingEvents ties each event to its handler. A switch handler turns its flag
 * over, has KeepSetting save and log the new value, and then acts on sound, frame rate or
 * permissions where that is needed. Battery saving and screen shake also pass their event on
 * through Emit.
 */
namespace Tallowmere.ZozeVezari;

// The player's switches. Each event turns one over; it is saved when the dispatch returns.
public sealed partial class GameStore
{
    /// <summary>Developers have asked for their part of the settings, until the game is closed.</summary>
    public bool ForceShowCheatsContainer { get; set; }

    /// <summary>What the settings call a level of quality.</summary>
    public static LocalizationKeyEnum GetQualityLocalizedName(QualityLevel level) => level switch
    {
        QualityLevel.Very_Low => LocalizationKeyEnum.QUALITY_VERY_LOW,
        QualityLevel.Low => LocalizationKeyEnum.QUALITY_LOW,
        QualityLevel.Medium => LocalizationKeyEnum.QUALITY_STANDARD,
        QualityLevel.High => LocalizationKeyEnum.QUALITY_HIGH,
        QualityLevel.Very_High => LocalizationKeyEnum.QUALITY_VERY_HIGH,
        _ => LocalizationKeyEnum.None,
    };

    /// <summary>Whoever asks has made sure that the name will do.</summary>
    public void ChangeUsername(string name)
    {
        Vor.UserData.Username = name;
        Vor.Save();
    }

    private void RegisterSettingEvents()
    {
        RegisterEvent<SwitchMusicSettingEvent>(OnSwitchMusic);
        RegisterEvent<SwitchSFXSettingEvent>(OnSwitchSFX);
        RegisterEvent<SwitchAmbientSFXSettingEvent>(OnSwitchAmbientSFX);
        RegisterEvent<SwitchNotificationSettingEvent>(OnSwitchNotification);
        RegisterEvent<SetNotificationSettingEvent>(OnSetNotification);
        RegisterEvent<SwitchBatterySavingSettingEvent>(OnSwitchBatterySaving);
        RegisterEvent<SwitchShakeScreenSettingEvent>(OnSwitchShakeScreen);
    }

    /// <summary>Switches advertisements off for good. Videos that the player asks for stay.</summary>
    public void RemoveAds() => Dispatcher.Dispatch(new RequestRemoveAdsEvent());

    private void OnSwitchMusic(SwitchMusicSettingEvent _)
    {
        // The event brings no value, so two in a row leave the setting where it was.
        ConfigData.MusicOn = !ConfigData.MusicOn;
        KeepSetting(AnalyticsManager.SETTINGS.MUSIC, ConfigData.MusicOn);
        // The choice is saved by now; without an AudioManager only the music itself is left alone.
        if (!AudioManager.Instantiated)
            return;
        if (ConfigData.MusicOn)
            AudioManager.PlayLastMusic();
        else
            AudioManager.StopAllMusic();
    }

    private void OnSwitchSFX(SwitchSFXSettingEvent _)
    {
        // No sound is started or stopped here: the flag is the whole effect.
        ConfigData.SoundEffectsOn = !ConfigData.SoundEffectsOn;
        KeepSetting(AnalyticsManager.SETTINGS.SOUND, ConfigData.SoundEffectsOn);
    }

    private void OnSwitchAmbientSFX(SwitchAmbientSFXSettingEvent _)
    {
        ConfigData.AmbientSoundEffectsOn = !ConfigData.AmbientSoundEffectsOn;
        KeepSetting(AnalyticsManager.SETTINGS.AMBIENT_SOUND, ConfigData.AmbientSoundEffectsOn);
        if (!AudioManager.Instantiated)
            return;
        if (ConfigData.AmbientSoundEffectsOn)
        {
            // Soundscapes and ambiences are started and stopped separately, so each branch must
            // deal with both. Ambient_Soundscape is also what LoadGame plays at the start.
            AudioManager.PlayAllSoundscapes();
            AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Soundscape);
        }
        else
        {
            AudioManager.StopAllSoundscapes();
            AudioManager.StopAllAmbiences();
        }
    }

    private void OnSwitchNotification(SwitchNotificationSettingEvent _)
    {
        ConfigData.NotificationsOn = !ConfigData.NotificationsOn;
        KeepSetting(AnalyticsManager.SETTINGS.NOTIFICATIONS, ConfigData.NotificationsOn);
        // Permission matters only on the way to on. The flag is already turned and saved before
        // the check begins.
        if (ConfigData.NotificationsOn)
            CheckForPushPermissions();
    }

    /// <summary>
    /// Takes the value from the event instead of turning the flag over, so the same answer twice
    /// changes nothing. It saves without KeepSetting, so no change is logged, and it doesn't check
    /// permissions.
    /// </summary>
    private void OnSetNotification(SetNotificationSettingEvent answer)
    {
        ConfigData.NotificationsOn = answer.On;
        Vor.Save();
    }

    private void OnSwitchBatterySaving(SwitchBatterySavingSettingEvent change)
    {
        ConfigData.BatterySavingOn = !ConfigData.BatterySavingOn;
        KeepSetting(AnalyticsManager.SETTINGS.BATTERY_SAVING_MODE, ConfigData.BatterySavingOn);
        // UpdateFrameRate is handed no value, so it is called only after the flag has changed.
        if (QualityManager.Instantiated)
            QualityManager.Instance.UpdateFrameRate();
        // Sent on last, so listeners find the new value in ConfigData.
        Emit(change);
    }

    /// <summary>
    /// The store does nothing more with this switch than keep it; whoever listens gets the event
    /// after the flag is turned and saved.
    /// </summary>
    private void OnSwitchShakeScreen(SwitchShakeScreenSettingEvent change)
    {
        ConfigData.ScreenShakeOn = !ConfigData.ScreenShakeOn;
        KeepSetting(AnalyticsManager.SETTINGS.SCREEN_SHAKE, ConfigData.ScreenShakeOn);
        Emit(change);
    }

    /// <summary>
    /// Call it after the flag has changed: the save takes what is there at that moment, and isOn is
    /// logged as the new value.
    /// </summary>
    private static void KeepSetting(AnalyticsManager.SETTINGS setting, bool isOn)
    {
        Vor.Save();
        AnalyticsManager.LogSettingChanged(setting, isOn);
    }
}
