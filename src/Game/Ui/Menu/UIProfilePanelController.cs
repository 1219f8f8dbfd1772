using System.Numerics;

namespace Tallowmere;

/// <summary>Two pages side by side: who the player is, and how the game looks.</summary>
public sealed class UIProfilePanelController : Component, IUICompoundPanelLifecycle
{
    private const float _TabSwitchSpeed = 0.3f;

    private readonly List<ToggleButton> _Tabs = [];
    private readonly List<ScrollPanel> _Panels = [];
    private Pages _pages = null!;

    private static readonly LocalizationKeyEnum[] Titles = [LocalizationKeyEnum.PROFILE, LocalizationKeyEnum.THEMES_TITLE];

    internal static UIProfilePanelController Build(Node parent)
    {
        var root = new Node("Profile", parent).Stretch();
        return root.Add<UIProfilePanelController>(controller =>
        {
            var tabs = new Node("Tabs", root).At(0.5f, 1, 0, -4).Sized(900, 96);
            tabs.Add<Row>(row => row.Spacing = 24);
            controller._pages = Kit.Pages(root, "Pages");
            controller._pages.Node.Stretch(0, 116, 0, 0);
            for (var i = 0; i < Titles.Length; i++)
            {
                var page = i;
                var tab = Kit.Tab(tabs, $"{Titles[i]}Page");
                tab.Node.Sized(340, 92);
                // The chosen tab wears the look of what is off.
                tab.Initialize(Titles[i], Titles[i], i != 0, _TabSwitchSpeed);
                tab.AddOnClickListener(() => controller._pages.Pager.GoTo(page));
                controller._Tabs.Add(tab);
            }
            controller._Panels.Add(ProfilePanel.Build(AddPage("Person")));
            controller._Panels.Add(ThemesPanel.Build(AddPage("Themes"), showsTitle: false));

            Node AddPage(string name)
            {
                var view = Kit.Scroll(controller._pages.AddPage(name), "Scroll");
                view.Node.Stretch(24, 0, 24, 0);
                view.Node.ClipSlack = new Vector2(20, 8);
                view.Content.Add<Column>(column => (column.StretchAcross, column.Padding) = (true, new Padding(0, 28, 0, 40)));
                view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
                return view.Content;
            }
        });
    }

    public void OnPush()
    {
        _pages.Pager.GoTo(0, atOnce: true);
        ShowTab(0);
    }

    public void OnPop() => _Panels.ForEach(static panel => panel.OnScreenPop());

    public void OnFocus(UIScreen.ID? oldScreen)
    {
        // The panel has just come into sight, or something was chosen elsewhere that it shows.
        if (oldScreen == null || oldScreen == ScreenIDs.AVATAR_SELECTION_SCREEN || oldScreen == ScreenIDs.BACKGROUND_SELECTION_SCREEN)
            SetupPanelsContent();
    }

    public void OnFocusLost(UIScreen.ID? nextScreen) { }

    protected override void OnCreate() => _pages.Pager.PageChanged += ShowTab;

    private void SetupPanelsContent() => _Panels.ForEach(static panel => panel.OnScreenPush());

    private void ShowTab(int page)
    {
        for (var i = 0; i < _Tabs.Count; i++)
            _Tabs[i].SetToggle(i != page, _TabSwitchSpeed);
    }
}
