/*
 * Builds the advertisement debug panel in code: status labels, tabs and action buttons above a
 * scrolling column of text sections. Build makes the nodes, then hands the new component to
 * BuildTop and BuildActions and fills the arrays of tabs and sections, which share their indices.
 * A press on a tab runs through Select to Mark, which dims the other tabs and switches sections on
 * or off, and then to Refresh. Buttons made by Try act only once the advertisements are
 * initialized; those of Turn hold their own open state.
 */
namespace Tallowmere;

internal sealed partial class AdsDebugPanel
{
    private const float RowHeight = 84;
    private const float TextSize = 34;

    /// <summary>
    /// The order counts: a name's index ties its tab to its section, and "All" has to stay last
    /// because Mark takes the index after the last section to mean every section.
    /// </summary>
    private static readonly string[] _TabNames = ["General", "Formats", "Mediators", "Auction", "Requests", "Log", "All"];

    /// <summary>
    /// One fewer than the tabs, six for seven names, since "All" has no text of its own.
    /// </summary>
    private readonly Label[] _sections = new Label[_TabNames.Length - 1];
    private readonly Node[] _tabs = new Node[_TabNames.Length];
    private Label _countdown = null!;
    private Label _toast = null!;
    private ScrollView _view = null!;

    private static AdsDebugPanel Build()
    {
        var sheet = DevParts.Overlay(nameof(AdsDebugPanel), 999);
        // Nothing in Build switches the sheet on again, so the panel is returned hidden.
        sheet.Active = false;
        DevParts.Darken(sheet);
        var page = new Node("Page", sheet).Stretch();
        page.Add<SafeArea>();
        var column = new Node("Column", page).Stretch(20, 10, 20, 20);
        column.Add<Column>(it => (it.Spacing, it.StretchAcross) = (10, true));
        return sheet.Add<AdsDebugPanel>(panel =>
        {
            panel.BuildTop(Row(column));
            var tabs = Row(column);
            for (var i = 0; i < _TabNames.Length; i++)
            {
                // The lambda needs a copy for each round. Sharing i, every button would select 7
                // after the loop, which matches no tab and no section.
                var tab = i;
                panel._tabs[i] = DevParts.Button(tabs, _TabNames[i], ButtonColor.Violet, () => panel.Select(tab), 28).Node;
            }
            panel.BuildActions(column);
            panel._view = Kit.ScrollingColumn(column, "View", 16);
            // The view takes the height that the rows leave.
            panel._view.Node.Add<LayoutElement>(element => element.FlexibleHeight = 1);
            for (var i = 0; i < panel._sections.Length; i++)
            {
                var text = panel._sections[i] = new Node("Section_" + _TabNames[i], panel._view.Content).Add(new Label("", TextSize, FontWeight.SemiBold));
                (text.Align, text.Place, text.LeastSize, text.Color) = (TextAlign.Left, TextPlace.Top, TextSize, Color.White);
            }
            // Opens on "All", index 6. It has to follow both loops, because Mark touches every tab
            // and section.
            panel.Mark(_TabNames.Length - 1);
        });
    }

    private void BuildTop(Node row)
    {
        _countdown = Status("Countdown", "#999999", TextAlign.Left);
        _toast = Status("Toast", "#66FF66", TextAlign.Center);
        Fixed(DevParts.Button(row, "Refresh", ButtonColor.Blue, Refresh).Node);
        Fixed(DevParts.Button(row, "X", ButtonColor.Coral, Hide).Node);

        Label Status(string name, Color color, TextAlign align)
        {
            var label = new Node(name, row).Add(new Label("", 34) { Color = color, Align = align });
            // With no preferred width, the two labels share what the buttons leave, however long
            // their texts grow.
            label.Node.Add<LayoutElement>(element => (element.PreferredWidth, element.FlexibleWidth) = (0, 1));
            return label;
        }

        static void Fixed(Node button)
        {
            // Relies on DevParts.Button having given the node a LayoutElement.
            var element = button.Get<LayoutElement>()!;
            (element.PreferredWidth, element.FlexibleWidth) = (170, 0);
        }
    }

    private void BuildActions(Node column)
    {
        var row = Row(column);
        var more = Row(column);
        // Starts closed to match Turn, whose state begins as false.
        more.Active = false;
        Turn(row, "More", isOpen => more.Active = isOpen);
        Try(row, "Request All", ButtonColor.Leaf, () =>
        {
            Ads.RequestAllAds();
            Toast("Requested all");
        });
        AddShow("Show Inter", AdFormat.INTERSTITIAL, "Inter");
        AddShow("Show Reward", AdFormat.REWARDED, "Rewarded");
        Try(row, "Clear Banner", ButtonColor.Coral, () =>
        {
            Ads.SetBannerVisible(false);
            Toast("Banner cleared (auction + state)");
        });
        Try(row, "Clear", ButtonColor.Coral, ClearFullScreen);
        // Made without Try, so it also works before the advertisements are initialized.
        DevParts.Button(row, "Copy", ButtonColor.Violet, Copy, 28);
        Try(more, "Show MREC", ButtonColor.Blue, ShowMrec);
        Try(more, "Move MREC", ButtonColor.Blue, MoveMrec);
        Try(more, "Clear MREC", ButtonColor.Coral, () =>
        {
            Ads.SetMrecVisible(false);
            Toast("MREC cleared (auction + state)");
        });
        Turn(more, "Exp Req", isOpen =>
        {
            _areRequestsExpanded = isOpen;
            Refresh();
        });

        void AddShow(string name, AdFormat format, string toast)
        {
            // Declared first because the lambda hands over the label that Try has yet to return;
            // it is set by the time anyone can press.
            Label label = null!;
            label = Try(row, name, ButtonColor.Blue, () => AskThenShow(label, name, format, toast));
        }
    }

    private void Select(int tab)
    {
        Mark(tab);
        // Back to the start, as the offset belonged to the content of the previous tab.
        _view.Offset = default;
        Refresh();
    }

    private void Mark(int tab)
    {
        for (var i = 0; i < _tabs.Length; i++)
            _tabs[i].Opacity = i == tab ? 1 : 0.65f;
        // Tab 2 shows section 2 alone; tab 6 equals the number of sections and shows them all.
        for (var i = 0; i < _sections.Length; i++)
            _sections[i].Node.Active = i == tab || tab == _sections.Length;
    }

    /// <summary>A button that does nothing until the advertisements have begun.</summary>
    private static Label Try(Node row, string name, ButtonColor color, Action run) => DevParts.Button(row, name, color, () =>
    {
        // Asked at each press, not while building, so the button comes alive without a rebuild;
        // earlier presses are dropped silently.
        if (Ads.IsInitialized)
            run();
    }, 28).Label;

    /// <summary>A button that opens and closes something.</summary>
    private static void Turn(Node row, string name, Action<bool> turn)
    {
        // Captured by the lambda, so each button keeps its own state.
        var isOpen = false;
        Label label = null!;
        label = DevParts.Button(row, name, ButtonColor.Violet, () =>
        {
            isOpen = !isOpen;
            label.Text = isOpen ? $"{name} [-]" : $"{name} [+]";
            turn(isOpen);
        }, 28).Label;
        label.Text = $"{name} [+]";
    }

    private static Node Row(Node column)
    {
        var row = new Node("Row", column);
        row.Add<Row>(it => (it.Spacing, it.StretchAcross) = (8, true));
        row.Add<LayoutElement>(element => element.PreferredHeight = RowHeight);
        return row;
    }
}
