using System.Numerics;

namespace Tallowmere;

/// <summary>Pages side by side in a window, with a tab for each above them. A tab turns to its page, and a finger can turn them too.</summary>
public sealed class TabPages : Component
{
    /// <summary>Seconds in which a tab changes its look.</summary>
    private const float TabSwitchSpeed = 0.3f;

    /// <summary>Keeps the shadows of one page out of the next.</summary>
    private const float Margin = 32;

    /// <summary>A page came to the front, or is about to.</summary>
    public event Action<int>? PageChanged;

    public List<ToggleButton> _Tabs { get; } = [];

    public Pager Pager { get; set; } = null!;

    public int Page => Pager.Page;

    /// <summary>Each page is as large as the view.</summary>
    public Node AddPage(ToggleButton tab, LocalizationKeyEnum key)
    {
        var number = _Tabs.Count;
        _Tabs.Add(tab);
        tab.Initialize(key, key, number != Page, TabSwitchSpeed);
        tab.AddOnClickListener(() => GoTo(number));
        var page = new Node($"Page{number}", Pager.View.Content);
        Arrange();
        return page;
    }

    public void GoTo(int page, bool atOnce = false)
    {
        Pager.GoTo(page, atOnce);
        ShowTabs(atOnce);
    }

    protected override void OnStart() => Pager.PageChanged += page =>
    {
        ShowTabs(atOnce: false);
        PageChanged?.Invoke(page);
    };

    protected override void OnResized() => Arrange();

    private void Arrange()
    {
        var view = Pager.View;
        view.Content.SizeDelta = new Vector2(view.Node.Width * _Tabs.Count, 0);
        for (var i = 0; i < _Tabs.Count; i++)
        {
            var page = view.Content.Children[i];
            (page.AnchorMin, page.AnchorMax) = (new Vector2((float)i / _Tabs.Count, 0), new Vector2((i + 1f) / _Tabs.Count, 1));
            (page.OffsetMin, page.OffsetMax) = (new Vector2(Margin, 0), new Vector2(-Margin, 0));
        }
    }

    /// <summary>A tab that is chosen looks like a button that is pressed, and that is its state "off".</summary>
    private void ShowTabs(bool atOnce)
    {
        for (var i = 0; i < _Tabs.Count; i++)
            _Tabs[i].SetToggle(i != Page, TabSwitchSpeed, atOnce);
    }
}
