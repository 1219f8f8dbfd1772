/*
 * Runs the tabbed menu from push to pop. OnPush brings the stores up to date, finds the tabs that
 * can be used, prepares the three panels and then shows one. _CurrentTab is the shared state:
 * header, tab buttons, visible panel and the colour of the back button all follow from it. A click
 * changes it at once, but the panels change places only when the old one has faded out. The purse
 * is made in OnSetup, which has to come before the first push.
 */
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

/// <summary>The all-in-one menu: what the player is, has to do and gets today, one tab for each.</summary>
public sealed partial class UICompoundScreen : UIScreen
{
    private const float FadeSeconds = 0.2f;

    /// <summary>
    /// The one table of tabs: Build makes the buttons from it, OnPush filters its keys and
    /// ApplyActivePanel walks through them. A new tab needs an entry here, and cases in PanelOf and
    /// IsAvailable unless their defaults suit it.
    /// </summary>
    private static readonly Dictionary<CompoundTab, (LocalizationKeyEnum Title, GenericIcons Icon, ButtonColor Color, ALL_MENU_BUTTONS Button)> Looks = new()
    {
        [CompoundTab.Profile] = (LocalizationKeyEnum.PROFILE, GenericIcons.Profile, ButtonColor.Violet, ALL_MENU_BUTTONS.TAB_PROFILE),
        [CompoundTab.Quests] = (LocalizationKeyEnum.MISSIONS_TITLE, GenericIcons.Quest, ButtonColor.Blue, ALL_MENU_BUTTONS.TAB_QUESTS),
        [CompoundTab.DailyReward] = (LocalizationKeyEnum.DAILY_REWARD, GenericIcons.Gift, ButtonColor.Coral, ALL_MENU_BUTTONS.TAB_DAILY_REWARD),
    };

    private Purse _purse = null!;
    private List<CompoundTab> _AvailableTabs = [];
    private CompoundTab _CurrentTab;

    public override Sorting? Covered => Node.Sorting;

    internal override bool StopsLevel => true;

    internal override bool ReplacesButtons => true;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(SCREENS.ALL_MENU);
        Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.FullScreen));
        Dispatcher.Dispatch(new SendTransitionToCustomForegroundEvent(BackdropOrder));
        Dispatcher.Dispatch(new ShowMenuTransitionEvent());
        // The day and the missions are brought up to date first, since IsAvailable asks both
        // stores a few lines below.
        _Store!.FollowDay();
        if (DailyMissionsStore.HasInstance)
            DailyMissionsStore.Instance.CheckAvailabilityAndRefresh();
        _AvailableTabs = new List<CompoundTab>(Looks.Keys).FindAll(IsAvailable);
        // A wish counts only if its tab can be used: asking for DailyReward while there is none
        // opens Profile, and so does a push without data.
        _CurrentTab = data != null && data.TryGet(Constants.DataValue, out CompoundTab wished) && _AvailableTabs.Contains(wished) ? wished : CompoundTab.Profile;
        _purse.Show();
        // The panels are prepared before ApplyActivePanel gives one of them the focus.
        // OnCloseButton goes along so that the menu closes when the week's gifts are all open.
        _DailyRewardPanel.OnPush(_purse, OnCloseButton);
        _ProfilePanel.OnPush();
        _QuestsPanel.OnPush(showCompleted: true, HandleMissionClaim);
        ShowHeader(initialize: true);
        foreach (var (tab, button) in _PanelButtons)
        {
            button.Node.Active = _AvailableTabs.Contains(tab);
            button.Setup(tab == _CurrentTab, preventDeselecting: true, () => OnTabClicked(tab));
        }
        // The last visit may have ended while one panel made room for another.
        _Panels.StopTweens();
        _Panels.Opacity = 1;
        ApplyActivePanel(null);
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new HideMenuTransitionEvent());
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        // Lets the panel drop the observers that its OnPush registered, so that it doesn't react
        // to events while the menu is closed.
        _DailyRewardPanel.OnPop();
        _ProfilePanel.OnPop();
        PopFinished();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        _Header.Node.FadeTo(1, FadeSeconds);
        // What all missions pay together has been shown, and is in the wallet.
        if (oldScreen == ScreenIDs.REWARD_SCREEN && _CurrentTab == CompoundTab.Quests)
            _purse.Fill(_Panels);
        // The panel is told where the player comes from, because the daily gifts must not start
        // their path again after the reward screen. The way out is looked at last, as a gift may
        // have been opened in the meantime.
        PanelOf(_CurrentTab).OnFocus(oldScreen);
        ShowWayOut();
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        // A gift has a title of its own in this place.
        if (oldScreen == ScreenIDs.REWARD_SCREEN)
            _Header.Node.FadeTo(0, FadeSeconds);
        PanelOf(_CurrentTab).OnFocusLost(oldScreen);
    }

    public override void OnBackButton()
    {
        AnalyticsManager.LogAllMenuButtonClicked(ALL_MENU_BUTTONS.BACK);
        OnCloseButton();
    }

    protected override void OnSetup()
    {
        _purse = new Purse(_CoinCounter);
        _BackButton.AddOnClickListener(OnBackButton);
    }

    /// <summary>
    /// Header and daily panel write their texts by hand, so they have to be told of a new language.
    /// </summary>
    protected override void RegisterScreenEvents() => Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ =>
    {
        ShowHeader(initialize: false);
        _DailyRewardPanel.OnLanguageChanged();
    });

    /// <summary>
    /// Profile falls under the default and can be used at any time, so the list of tabs is never
    /// empty and OnPush has something to fall back on.
    /// </summary>
    private bool IsAvailable(CompoundTab tab) => tab switch
    {
        CompoundTab.Quests => DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.IsAvailable,
        CompoundTab.DailyReward => _Store!.IsDailyRewardAvailable(),
        _ => true,
    };

    private void ShowHeader(bool initialize)
    {
        var look = Looks[_CurrentTab];
        _Header.Show(look.Title, look.Icon, look.Color, initialize);
    }

    private void OnTabClicked(CompoundTab tab)
    {
        AnalyticsManager.LogAllMenuButtonClicked(Looks[tab].Button);
        // Kept because _CurrentTab changes now, while the panel that is left hears of it only
        // after the fade of 0.2 seconds.
        var previous = _CurrentTab;
        _CurrentTab = tab;
        foreach (var (each, button) in _PanelButtons)
            button.SetSelected(each == tab);
        ShowHeader(initialize: false);
        _Panels.FadeTo(0, FadeSeconds).Then(() =>
        {
            ApplyActivePanel(previous);
            _Panels.FadeTo(1, FadeSeconds);
        });
    }

    private void ApplyActivePanel(CompoundTab? previous)
    {
        // Nobody loses the focus when the menu opens, where previous is null, or when the chosen
        // tab is chosen again.
        if (previous is { } left && left != _CurrentTab)
            PanelOf(left).OnFocusLost(null);
        foreach (var tab in Looks.Keys)
            ((Component)PanelOf(tab)).Node.Active = tab == _CurrentTab;
        // Comes after the switch above, so that the panel is active by the time it gets the focus.
        PanelOf(_CurrentTab).OnFocus(null);
        ShowWayOut();
    }

    /// <summary>When the gift of the day has been opened, nothing else is to be done here: the way back is what shines.</summary>
    private void ShowWayOut()
    {
        var color = _CurrentTab == CompoundTab.DailyReward && _Store!.IsCurrentDailyCollected() ? ButtonColor.Green : ButtonColor.White;
        var look = _BackButton.Get<PressLook>()!;
        // This runs at each change of tab and each return to the menu; without the check the
        // button would pulse every time.
        if (look.Color == color)
            return;
        look.SetColor(color);
        _BackButton.Icon._IconMain!.Color = Palette.OnButton(color);
        _BackButton.Node.Pulse();
    }

    /// <summary>The reward is in the wallet; its coins fly there from the mission.</summary>
    private void HandleMissionClaim(ActiveDailyMission mission, NotificationButton questItem, Action onRewardApplied) => _purse.Fill(questItem.Node, onRewardApplied);
}
