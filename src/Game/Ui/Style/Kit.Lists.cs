using System.Numerics;

namespace Tallowmere;

public static partial class Kit
{
    /// <summary>Pages side by side, to be turned by a finger, with a dot for each below them.</summary>
    public static Pages Pages(Node parent, string name)
    {
        var node = new Node(name, parent);
        var view = Scroll(node, "View", vertical: false, softEdge: 0);
        view.Node.Stretch(0, 0, 0, 50);
        var dots = new Node("Dots", node);
        (dots.AnchorMin, dots.AnchorMax, dots.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0));
        dots.SizeDelta = new Vector2(0, 30);
        dots.Add<Row>(row => row.Spacing = 14);
        return node.Add<Pages>(it => (it.Dots, it.Pager) = (dots, view.Node.Add<Pager>(pager => pager.View = view)));
    }

    /// <summary>Pages of one height in a window, with a tab for each above them. On a flat screen they are as high as there is room.</summary>
    public static (Pages Pages, Node[] Page) TabPages(Node parent, Node window, float height, params LocalizationKeyEnum[] titles)
    {
        var tabs = new Node("Tabs", parent);
        tabs.Add<Row>(row => (row.Spacing, row.Padding) = (24, new Padding(30, 0)));
        var view = Scroll(parent, "Pages", vertical: false, softEdge: 0);
        view.Node.Add<FitsScreen>(fits => (fits.Window, fits.Height) = (window, height));
        var pages = view.Node.Add<Pages>(it => (it.Margin, it.Pager) = (32, view.Node.Add<Pager>(pager => pager.View = view)));
        return (pages, Array.ConvertAll(titles, title =>
        {
            var tab = Tab(tabs, $"{title}");
            tab.Node.Add<LayoutElement>(element => (element.PreferredHeight, element.FlexibleWidth) = (100, 1));
            pages.AddTab(tab, title);
            return pages.AddPage($"{title}Page");
        }));
    }

    /// <summary>A scrolling grid of round pictures of which one is chosen.</summary>
    public static GridController PictureGrid(Node parent, string name, int columns, float cellSize)
    {
        var view = Scroll(parent, name);
        return view.Node.Add<GridController>(grid =>
        {
            grid._Grid = view.Node.Add<ListView>(list => list.View = view);
            (grid.Columns, grid.RowHeight) = (columns, cellSize + 24);
            grid.MakeCell = row => PictureCell(row, cellSize);
        });
    }

    private static GridView PictureCell(Node row, float size)
    {
        var (node, face) = Body(row, "Cell", ButtonColor.White, size * 0.34f);
        node.Sized(size, size);
        var chosen = new Node("Chosen", face).Stretch();
        chosen.Add(new Shape(Palette.Button(ButtonColor.Green) with { Shadow = null }, size * 0.34f));
        var picture = new Node("Picture", face).Stretch(size * 0.14f, size * 0.14f, size * 0.14f, size * 0.14f).Add(new Picture());
        var badge = Tile(node, "Badge", "Submit", ButtonColor.Gold, size * 0.3f).At(1, 0, -4, 4, new Vector2(0.5f));
        return node.Add<GridView>(cell =>
        {
            cell.Icon._IconMain = picture;
            (cell._SelectedContainer, cell._SelectedBadge) = (chosen, badge);
        });
    }
}
