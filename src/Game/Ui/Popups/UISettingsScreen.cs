namespace Tallowmere;

/// <summary>The player's switches, and the ways to friends and help. The screen only asks for a change; the game store makes it.</summary>
public sealed partial class UISettingsScreen : UIPopup
{
    private const float _ToggleSwitchSpeed = 0.3f;
    private const int TapsToDebugScreen = 6;
    private const int TapsToEasterEgg = 13;
    private const AuthManager.PLATFORMS Platform = AuthManager.PLATFORMS.FACEBOOK;

    private Action? _showStored;

    /// <summary>Taps on the version in this visit.</summary>
    private int _VersionClickCount;

    private QualityLevel ChosenQuality => (QualityLevel)(int)_QualitySlider.Value;

    internal override bool ReplacesButtons => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.SETTINGS);
        _VersionClickCount = 0;
        _showStored?.Invoke();
        UpdateLoginButtons();
        _NotificationsToggle.Node.Active = LocalPushManager.Platform is not SilentNotifications;
        _MoreGamesButton.Node.Active = OurGamesManager.GetGames().Count > 0;
        _PrivacySettingsButton.Node.Active = GameStore.HasPrivacySettings();
        ShowQuality();
        SetupStrings();
        ShowCheats();
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        base.OnPop();
    }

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
        _QualitySlider.Changed += _ => ShowQualityName();
        _QualityConfirmButton.AddOnClickListener(OnQualityConfirmButton);
        _FacebookButton.AddOnClickListener(OnFacebookButton);
        _LogoutButton.AddOnClickListener(() => _Store.ShowLogoutPopup(UpdateLoginButtons));
        _InviteFriendsButton.AddOnClickListener(_Store.InviteFriend);
        _LanguageButton.AddOnClickListener(() => StepAsideFor(ScreenIDs.LANGUAGE_SCREEN));
        _RateAppButton.AddOnClickListener(AppRaterHelper.ShowAppRater);
        _MoreGamesButton.AddOnClickListener(static () => UIManager.Instance.QueuePush(ScreenIDs.MORE_GAMES_SCREEN));
        _ContactUsButton.AddOnClickListener(OnContactUsButton);
        _PrivacyPolicyButton.AddOnClickListener(_Store.PrivacyPolicy);
        _PrivacySettingsButton.AddOnClickListener(_Store.PrivacySettings);
        _VersionText.Node.Get<Button>().AddOnClickListener(OnVersionClick, mayFollow: true);
    }

    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
        RegisterEvent<GameStore, InviteFriendEvent>(_ => SetupStrings());
    }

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

    private void SetupStrings()
    {
        var languages = LocalizationManager.Instance.GetSupportedLanguages();
        // One choice is no question.
        _LanguageButton.Node.Active = languages.Count > 1;
        _LanguageButton.SetLiteral(languages.Find(language => language.Code == _Store!.ConfigData.CurrentLanguage).Name ?? "");
        _InviteFriendsButton.SetLiteral(_Store!.HasInviteAFriendToday() ? "" : TextButton.Coins($"+ {Vor.game_setup_v2.coins_per_friend_invite}"));
        _VersionText.SetLocalizedText(LocalizationKeyEnum.VERSION, FontKeyEnum.None, false, AppInfo.Version);
        ShowQualityName();
    }

    /// <summary>The weakest machines have nothing to choose.</summary>
    private void ShowQuality()
    {
        var hasChoice = QualityManager.Instance.DefaultLevel != QualityLevel.Very_Low;
        (_QualityContainer.Active, _BatterySavingToggle.Node.Active) = (hasChoice, hasChoice);
        _QualitySlider.Value = (int)QualityManager.Instance.QualityLevel;
    }

    private void ShowCheats()
    {
        _Rows.GetBelow<CheatsController>()?.Node.DestroyNow();
        if (_Store!.ForceShowCheatsContainer)
            CheatsController.Build(_Rows);
    }

    private void ShowQualityName()
    {
        _QualityText.SetLocalizedText(GameStore.GetQualityLocalizedName(ChosenQuality));
        _QualityConfirmButton.SetInteractable(ChosenQuality != QualityManager.Instance.QualityLevel);
    }

    private void OnQualityConfirmButton()
    {
        QualityManager.Instance.SetQualityLevel(ChosenQuality);
        ShowQualityName();
        MiscellaneousProvider.Instance.ShowAndHideGenericLoading();
    }

    private void UpdateLoginButtons()
    {
        var accounts = AuthManager.Instance;
        _LogoutButton.Node.Active = accounts.IsUserLogged();
        _FacebookButton.Node.Active = !accounts.IsUserLogged() && accounts.IsPlatformAvailable(Platform);
        _FacebookButton.SetLiteral(accounts.WasRewardCollectForPlatform(Platform) ? "" : TextButton.Coins($"+ {accounts.GetRewardForPlatform(Platform)}"));
    }

    private void OnFacebookButton()
    {
        MiscellaneousProvider.Instance.ShowGenericLoading();
        _Store!.LogIn(Platform, AuthManager.ORIGIN.SETTINGS, _ =>
        {
            MiscellaneousProvider.Instance.HideGenericLoading();
            UpdateLoginButtons();
        });
    }

    private void OnContactUsButton()
    {
        _Store!.ContactUs("");
        AnalyticsManager.LogContactUs(AnalyticsManager.CONTACT_US_ORIGIN.SETTINGS);
    }

    /// <summary>For those who look closely.</summary>
    private void OnVersionClick()
    {
        _VersionClickCount++;
        if (_VersionClickCount % TapsToDebugScreen == 0)
            UIManager.Instance.QueuePush(ScreenIDs.DEBUG_SCREEN);
        if (_VersionClickCount % TapsToEasterEgg == 0)
            Flyby.Start("art/nature/butterfly");
    }
}
