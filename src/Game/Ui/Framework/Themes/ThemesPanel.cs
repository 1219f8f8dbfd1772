namespace Tallowmere;

/// <summary>
/// Where the player chooses a theme and a background. A theme is worn at once. What concerns the background is announced when
/// the menu closes, so that nothing is loaded for a choice that doesn't last.
/// </summary>
public sealed partial class ThemesPanel : ScrollPanel, IFluxObserver
{
    private readonly List<Action> _InvokeOnPop = [];

    /// <summary>What the switch shows, and what is announced in the end.</summary>
    private bool _BackgroundToggleValue;
    private bool _ButtonsInitialized;
    private bool _EventsRegistered;

    /// <summary>Seconds that the switch takes.</summary>
    public float _ToggleSwitchSpeed { get; set; } = 0.2f;

    public UIHeader _ThemeHeader { get; set; } = null!;
    public bool _ShowsTitle { get; set; } = true;
    public ToggleButton _BackgroundButton { get; set; } = null!;

    public TextButton _BackgroundChangeButton { get; set; } = null!;
    public Label _BackgroundChangeText { get; set; } = null!;

    /// <summary>Opens the list of backgrounds. A window steps aside for it.</summary>
    public Action _OpenSelection { get; set; } = static () => UIManager.Instance.QueuePush(ScreenIDs.BACKGROUND_SELECTION_SCREEN);

    /// <summary>One for each theme, in the order of the themes.</summary>
    public List<RadioButton> _ThemeButtons { get; } = [];

    private static ConfigData Config => GameStore.Instance.ConfigData;

    public override void OnScreenPush()
    {
        if (!GameStore.HasInstance)
            return;
        if (!_ButtonsInitialized)
            InitializeButtons();
        if (!_EventsRegistered)
            RegisterEvents();
        // The player may come back from another screen with a choice that still waits.
        if (!_InvokeOnPop.Contains(AnnounceVisibility))
            _BackgroundToggleValue = Config.BackgroundOn;
        _BackgroundButton.SetToggle(_BackgroundToggleValue, _ToggleSwitchSpeed);
        ShowChoices();
    }

    public override void OnScreenPop()
    {
        var announcements = _InvokeOnPop.ToArray();
        _InvokeOnPop.Clear();
        foreach (var announce in announcements)
            announce();
        UnregisterEvents();
    }

    /// <summary>Who closes the game closes the menu with it.</summary>
    protected override void OnQuit() => OnScreenPop();

    protected override void OnDestroy() => UnregisterEvents();

    private void InitializeButtons()
    {
        _ButtonsInitialized = true;
        _ThemeHeader.SetupTitle(_ShowsTitle ? LocalizationKeyEnum.THEME_TYPE_TITLE : LocalizationKeyEnum.None);
        _ThemeHeader.SetupSubtitle(LocalizationKeyEnum.THEME_TYPE_SUBTITLE);
        _BackgroundButton.Initialize(
            LocalizationKeyEnum.BACKGROUND_IMAGE_TITLE, LocalizationKeyEnum.BACKGROUND_IMAGE_SUBTITLE, Config.BackgroundOn, _ToggleSwitchSpeed);
        _BackgroundButton.AddOnClickListener(OnBackgroundButton, clearEvents: true);
        _BackgroundChangeButton.AddOnClickListener(_OpenSelection, clearEvents: true);
        LocalizationKeyEnum[] names = [LocalizationKeyEnum.NATURE_THEME, LocalizationKeyEnum.LIGHT_THEME, LocalizationKeyEnum.DARK_THEME];
        foreach (var theme in Enum.GetValues<Theme>())
        {
            var button = _ThemeButtons[(int)theme];
            button.Initialize(names[(int)theme], Config.CurrentTheme == theme);
            button.AddOnClickListener(() => OnThemeButton(theme), clearEvents: true);
        }
    }

    private void RegisterEvents()
    {
        _EventsRegistered = true;
        LocalizationManager.Instance.RegisterCallback(ShowBackground);
        Dispatcher.RegisterObserver<UIManager, ScreenPoppedEvent>(this, popped =>
        {
            if (popped.Screen == ScreenIDs.BACKGROUND_SELECTION_SCREEN)
                ShowChoices();
        });
        Dispatcher.RegisterObserver<GameStore, QueueDynamicBackgroundSwitchedEvent>(this, _ => AnnounceChoice(AnnounceDynamic));
        Dispatcher.RegisterObserver<GameStore, QueueCustomBackgroundSwitchedEvent>(this, _ => AnnounceChoice(AnnounceCustom));
    }

    private void UnregisterEvents()
    {
        _EventsRegistered = false;
        Dispatcher.ClearObserverBindings(this);
        if (LocalizationManager.HasInstance)
            LocalizationManager.Instance.UnregisterCallback(ShowBackground);
    }

    private void OnThemeButton(Theme theme)
    {
        Dispatcher.Dispatch(new ChangedThemeEvent(theme));
        AudioManager.PlaySFX(SFXKeysEnum.Radiance_Appear);
        ShowChoices();
    }

    private void OnBackgroundButton()
    {
        _InvokeOnPop.Remove(AnnounceVisibility);
        _InvokeOnPop.Add(AnnounceVisibility);
        _BackgroundToggleValue = !_BackgroundToggleValue;
        _BackgroundButton.SetToggle(_BackgroundToggleValue, _ToggleSwitchSpeed);
    }

    /// <summary>The last choice is the one that counts.</summary>
    private void AnnounceChoice(Action announce)
    {
        _InvokeOnPop.Remove(AnnounceDynamic);
        _InvokeOnPop.Remove(AnnounceCustom);
        _InvokeOnPop.Add(announce);
    }

    private void AnnounceVisibility() => Dispatcher.Dispatch(new BackgroundVisiblityChangedEvent(_BackgroundToggleValue));

    private static void AnnounceDynamic() => Dispatcher.Dispatch(new DynamicBackgroundSwitchedEvent());

    private static void AnnounceCustom() => Dispatcher.Dispatch(new CustomBackgroundSwitchedEvent());

    private void ShowChoices()
    {
        ShowTheme();
        ShowBackground();
    }

    private void ShowTheme()
    {
        foreach (var theme in Enum.GetValues<Theme>())
            _ThemeButtons[(int)theme].SetToggle(Config.CurrentTheme == theme);
    }

    private void ShowBackground()
    {
        _BackgroundChangeText.Text = Utilities.FormatLastWordWithColor(NameOfBackground(), MiscellaneousProvider.GetLightGreenColorHex());
        // Levels of some modes have a background of their own.
        var store = GameStore.Instance;
        var isAvailable = !store.IsLevelOpen || !(store.InDailyMode || store.InBlocksMode || store.InQuotesMode);
        _BackgroundChangeButton.SetInteractable(isAvailable);
        _BackgroundChangeButton.Initialize(isAvailable ? LocalizationKeyEnum.BACKGROUND_SELECT : LocalizationKeyEnum.NOT_AVAILABLE);
    }

    /// <summary>A background of the player's own choice is called after the place in the campaign that it belongs to.</summary>
    private static string NameOfBackground()
    {
        var texts = LocalizationManager.Instance;
        if (GameStore.Instance is { IsLevelOpen: true, InDailyMode: true })
            return texts.GetTextValue(LocalizationKeyEnum.BACKGROUND_NEW, texts.GetTextValue(LocalizationKeyEnum.DAILY_CHALLENGE));
        if (Config.DynamicBackgroundOn || Config.CustomBackgroundIDInUse.Length == 0)
            return texts.GetTextValue(LocalizationKeyEnum.DYNAMIC_BACKGROUND);
        var title = "";
        foreach (var chapter in LevelContent.Current.SearchData.GetChapters())
            title = chapter.SubChapters.Find(part => part.BackgroundFilename == Config.CustomBackgroundIDInUse)?.Title.GetTitle() ?? title;
        return texts.GetTextValue(LocalizationKeyEnum.BACKGROUND_NEW, title);
    }
}
