using System.Numerics;

namespace Tallowmere;

/// <summary>Pages side by side, each as large as the view. A finger turns them, and so do their tabs and dots.</summary>
public sealed class Pages : Component
{
    /// <summary>Seconds in which a tab changes its look.</summary>
    private const float TabSwitchSpeed = 0.3f;

    private readonly List<ToggleButton> _tabs = [];

    /// <summary>A page came to the front, or is about to.</summary>
    public event Action<int>? PageChanged;

    public Pager Pager { get; set; } = null!;

    /// <summary>Holds a dot for each page, where there are dots.</summary>
    public Node? Dots { get; set; }

    /// <summary>Keeps the shadows of one page out of the next.</summary>
    public float Margin { get; set; }

    public Node AddPage(string name)
    {
        var page = new Node(name, Pager.View.Content);
        var place = Pager.View.Content.Children.Count - 1;
        if (Dots != null)
            Kit.Dot(Dots, $"Dot{place}", () => GoTo(place));
        Arrange();
        ShowPage(atOnce: true);
        return page;
    }

    /// <summary>Gives a tab to the next page that has none yet.</summary>
    public void AddTab(ToggleButton tab, LocalizationKeyEnum title)
    {
        var page = _tabs.Count;
        _tabs.Add(tab);
        tab.Initialize(title, title, page != Pager.Page, TabSwitchSpeed);
        tab.AddOnClickListener(() => GoTo(page));
    }

    public void GoTo(int page, bool atOnce = false)
    {
        Pager.GoTo(page, atOnce);
        ShowPage(atOnce);
    }

    protected override void OnStart() => Pager.PageChanged += page =>
    {
        ShowPage(atOnce: false);
        PageChanged?.Invoke(page);
    };

    protected override void OnResized() => Arrange();

    private void Arrange()
    {
        var (view, pages) = (Pager.View.Node, Pager.View.Content.Children);
        Pager.View.Content.Size = view.Size * new Vector2(pages.Count, 1);
        for (var i = 0; i < pages.Count; i++)
        {
            (pages[i].AnchorMin, pages[i].AnchorMax) = (new Vector2((float)i / pages.Count, 0), new Vector2((i + 1f) / pages.Count, 1));
            (pages[i].OffsetMin, pages[i].OffsetMax) = (new Vector2(Margin, 0), new Vector2(-Margin, 0));
        }
    }

    private void ShowPage(bool atOnce)
    {
        // A tab that is chosen looks like a button that is pressed, and that is its state "off".
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].SetToggle(i != Pager.Page, TabSwitchSpeed, atOnce);
        if (Dots == null)
            return;
        // One page alone needs none.
        Dots.Active = Dots.Children.Count > 1;
        for (var i = 0; i < Dots.Children.Count; i++)
            Dots.Children[i].Get<ScrollPaginationToggle>()!.UpdateToggle(i == Pager.Page);
    }
}
