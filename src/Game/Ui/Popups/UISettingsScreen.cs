namespace Tallowmere;

/// <summary>The player's switches. The screen only asks for a change; the game store makes it.</summary>
public sealed partial class UISettingsScreen : UIPopup
{
    private const float _ToggleSwitchSpeed = 0.3f;

    private UIHeader _Header = null!;
    private ToggleButton _MusicToggle = null!;
    private ToggleButton _SFXToggle = null!;
    private ToggleButton _AmbientSFXToggle = null!;
    private ToggleButton _NotificationsToggle = null!;
    private ToggleButton _BatterySavingToggle = null!;
    private ToggleButton _ScreenShakeToggle = null!;
    private TextButton _RateAppButton = null!;
    private Action? _showStored;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        _showStored?.Invoke();
        PushFinished();
    }

    public override void OnPop()
    {
        base.OnPop();
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        PopFinished();
    }

    public override void OnBackButton() => OnCloseButton();

    protected override void OnSetup()
    {
        base.OnSetup();
        _Header.SetupTitle(LocalizationKeyEnum.SETTINGS);
        var config = _Store!.ConfigData;
        Bind<SwitchMusicSettingEvent>(_MusicToggle, LocalizationKeyEnum.MUSIC, LocalizationKeyEnum.MUSIC_DESC, () => config.MusicOn);
        Bind<SwitchSFXSettingEvent>(_SFXToggle, LocalizationKeyEnum.SOUNDS, LocalizationKeyEnum.SOUND_DESC, () => config.SoundEffectsOn);
        Bind<SwitchAmbientSFXSettingEvent>(
            _AmbientSFXToggle, LocalizationKeyEnum.AMBIENT_SOUND, LocalizationKeyEnum.AMBIENT_SOUND_DESC, () => config.AmbientSoundEffectsOn);
        Bind<SwitchNotificationSettingEvent>(
            _NotificationsToggle, LocalizationKeyEnum.NOTIFICATIONS, LocalizationKeyEnum.NOTIFICATIONS_DESC, () => config.NotificationsOn);
        Bind<SwitchBatterySavingSettingEvent>(
            _BatterySavingToggle, LocalizationKeyEnum.BATTERY_SAVING, LocalizationKeyEnum.BATTERY_SAVING_TEXT, () => config.BatterySavingOn);
        Bind<SwitchShakeScreenSettingEvent>(
            _ScreenShakeToggle, LocalizationKeyEnum.SCREEN_SHAKE, LocalizationKeyEnum.SCREEN_SHAKE_TEXT, () => config.ScreenShakeOn);
        _RateAppButton.AddOnClickListener(OnRateAppButton);
    }

    private static void OnRateAppButton() => Ask(
        LocalizationKeyEnum.LIKE_GAME, LocalizationKeyEnum.RATE_APP,
        new MessageButton(SayWhere, LocalizationKeyEnum.RATE_5_STARS),
        new MessageButton(null, LocalizationKeyEnum.MAYBE_LATER));

    private static void SayWhere() => Ask(
        LocalizationKeyEnum.APP_RATER_TITLE, LocalizationKeyEnum.RATE_NO_PAGE, new MessageButton(null, LocalizationKeyEnum.OK));

    private static void Ask(LocalizationKeyEnum title, LocalizationKeyEnum text, params MessageButton[] choices) => UIMessageScreen.Open(
        new MessageData(MessageLayoutOptions.GenericConfirm, title, LocalizationKeyEnum.None, text, null, GenericIcons.None, true, null, choices));

    private void Bind<TEvent>(ToggleButton toggle, LocalizationKeyEnum name, LocalizationKeyEnum explanation, Func<bool> stored)
        where TEvent : struct, IFluxEvent
    {
        toggle.Initialize(name, explanation, stored(), _ToggleSwitchSpeed);
        toggle.AddOnClickListener(() =>
        {
            Dispatcher.Dispatch(default(TEvent));
            toggle.SetToggle(stored(), _ToggleSwitchSpeed);
        });
        _showStored += () => toggle.SetToggle(stored(), 0, instant: true);
    }
}
