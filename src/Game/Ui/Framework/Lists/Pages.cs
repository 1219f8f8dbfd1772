using System.Numerics;

namespace Tallowmere;

/// <summary>Pages side by side, each as large as the view, with a dot for each.</summary>
public sealed class Pages : Component
{
    private readonly List<ScrollPaginationToggle> _dots = [];

    public ScrollView View { get; set; } = null!;

    /// <summary>Turns the pages and tells of it.</summary>
    public Pager Pager { get; set; } = null!;

    /// <summary>Holds the dots. One page alone has none.</summary>
    public Node Dots { get; set; } = null!;

    public Node AddPage(string name)
    {
        var page = new Node(name, View.Content);
        _dots.Add(Kit.Dot(Dots, $"Dot{_dots.Count}"));
        Arrange();
        ShowDot(Pager.Page);
        return page;
    }

    public void Clear()
    {
        View.Content.DestroyChildren();
        Dots.DestroyChildren();
        _dots.Clear();
        Arrange();
        Pager.GoTo(0, atOnce: true);
    }

    protected override void OnStart() => Pager.PageChanged += ShowDot;

    protected override void OnResized() => Arrange();

    private void Arrange()
    {
        View.Content.Size = View.Node.Size * new Vector2(Math.Max(1, _dots.Count), 1);
        var pages = View.Content.Children;
        for (var i = 0; i < pages.Count; i++)
        {
            (pages[i].AnchorMin, pages[i].AnchorMax) = (new Vector2((float)i / pages.Count, 0), new Vector2((i + 1f) / pages.Count, 1));
            (pages[i].Position, pages[i].SizeDelta) = (Vector2.Zero, Vector2.Zero);
        }
    }

    private void ShowDot(int page)
    {
        Dots.Active = _dots.Count > 1;
        for (var i = 0; i < _dots.Count; i++)
            _dots[i].UpdateToggle(i == page);
    }
}
