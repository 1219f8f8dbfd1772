/*
 * Joins the profile and the themes as two tabbed, scrolling pages and passes the life of the
 * screen on to both. Build makes the tabs and then the pages; OnPush only turns to the first page,
 * and the contents are filled by OnFocus. A host therefore has to follow OnPush with
 * OnFocus(null), and call OnPop at the end so that both panels can close.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>Two pages side by side: who the player is, and how the game looks.</summary>
public sealed class UIProfilePanelController : Component, IUICompoundPanelLifecycle
{
    /// <summary>
    /// Tabs are added in this order and pages further down in theirs; both must agree, or a tab
    /// would open the wrong page.
    /// </summary>
    private static readonly LocalizationKeyEnum[] Titles = [LocalizationKeyEnum.PROFILE, LocalizationKeyEnum.THEMES_TITLE];

    private readonly List<ScrollPanel> _Panels = [];
    private Pages _pages = null!;

    internal static UIProfilePanelController Build(Node parent)
    {
        var root = new Node("Profile", parent).Stretch();
        return root.Add<UIProfilePanelController>(controller =>
        {
            var tabs = new Node("Tabs", root).At(0.5f, 1, 0, -4).Sized(900, 96);
            tabs.Add<Row>(row => row.Spacing = 24);
            controller._pages = Kit.Pages(root, "Pages");
            // The tabs end 100 below the top (4 + 96), so 116 leaves a gap of 16.
            controller._pages.Node.Stretch(0, 116, 0, 0);
            foreach (var title in Titles)
            {
                var tab = Kit.Tab(tabs, $"{title}Page");
                tab.Node.Sized(340, 92);
                controller._pages.AddTab(tab, title);
            }
            controller._Panels.Add(ProfilePanel.Build(AddPage("Person")));
            controller._Panels.Add(ThemesPanel.Build(AddPage("Themes"), showsTitle: false));

            Node AddPage(string name)
            {
                var view = Kit.Scroll(controller._pages.AddPage(name), "Scroll");
                view.Node.Stretch(24, 0, 24, 0);
                view.Node.ClipSlack = new Vector2(20, 8);
                view.Content.Add<Column>(column => (column.StretchAcross, column.Padding) = (true, new Padding(0, 14, 0, 40)));
                // Lets the content grow as high as its column, so that there is something to
                // scroll.
                view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
                return view.Content;
            }
        });
    }

    public void OnPush() => _pages.GoTo(0, atOnce: true);

    public void OnPop() => _Panels.ForEach(static panel => panel.OnScreenPop());

    /// <summary>
    /// Coming back from any screen but the two choosers leaves the panels as they are, without
    /// filling them again.
    /// </summary>
    public void OnFocus(UIScreen.ID? oldScreen)
    {
        // The panel has just come into sight, or something was chosen elsewhere that it shows.
        if (oldScreen == null || oldScreen == ScreenIDs.AVATAR_SELECTION_SCREEN || oldScreen == ScreenIDs.BACKGROUND_SELECTION_SCREEN)
            SetupPanelsContent();
    }

    public void OnFocusLost(UIScreen.ID? nextScreen) { }

    private void SetupPanelsContent() => _Panels.ForEach(static panel => panel.OnScreenPush());
}
