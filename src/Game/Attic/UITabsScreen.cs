namespace Tallowmere;

/// <summary>Base of screens with panels side by side and a tab for each. A tab turns to its panel, and a finger can turn them too.</summary>
public abstract class UITabsScreen<TPanel> : UIScreen where TPanel : Component
{
    /// <summary>Seconds in which a tab changes its look.</summary>
    public float _TabSwitchSpeed { get; set; } = 0.3f;

    /// <summary>Seconds in which panels and tabs glide into place.</summary>
    public float _SnapSpeed { get; set; } = 0.5f;

    public List<ToggleButton> _Tabs { get; } = [];

    /// <summary>Holds the tabs where they are more than fit side by side.</summary>
    public ScrollView? _TabsScroll { get; set; }

    public Pager _PanelsScroll { get; set; } = null!;
    public List<TPanel> _Panels { get; } = [];

    protected int _CurrentTab { get; private set; }

    public override void OnPush(Data? data)
    {
        _CurrentTab = 0;
        OnPushSetup(data);
        SetupPanelsContent();
        // The panels have their sizes a moment later.
        After(Constants.LayoutUpdateDelay, () =>
        {
            _PanelsScroll.GoTo(_CurrentTab, atOnce: true);
            ShowTab();
        });
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup()
    {
        SetupAllTabs(initialize: true);
        _PanelsScroll.SnapSeconds = _SnapSpeed;
        _PanelsScroll.PageChanged += OnPanelSelected;
    }

    protected virtual void OnPushSetup(Data? data) { }

    /// <summary>The screen calls <see cref="SetupTab"/> for each of its tabs.</summary>
    protected virtual void SetupAllTabs(bool initialize) { }

    protected virtual void SetupPanelsContent() { }

    protected void SetupTab(int tab, LocalizationKeyEnum key, bool initialize)
    {
        if (tab >= _Tabs.Count)
            return;
        // A tab that is chosen looks like a button that is pressed, and that is its state "off".
        var isRaised = tab != _CurrentTab;
        if (!initialize)
        {
            _Tabs[tab].SetToggle(isRaised, _TabSwitchSpeed);
            return;
        }
        _Tabs[tab].Initialize(key, key, isRaised, _TabSwitchSpeed);
        _Tabs[tab].AddOnClickListener(() => _PanelsScroll.GoTo(tab));
    }

    private void OnPanelSelected(int panel)
    {
        if (panel == _CurrentTab)
            return;
        _CurrentTab = panel;
        ShowTab();
    }

    private void ShowTab()
    {
        if (_TabsScroll != null && _CurrentTab < _Tabs.Count)
            _TabsScroll.ScrollToCenter(_Tabs[_CurrentTab].Node, _SnapSpeed);
        SetupAllTabs(initialize: false);
    }
}
