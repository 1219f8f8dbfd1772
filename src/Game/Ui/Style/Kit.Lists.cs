using System.Numerics;

namespace Tallowmere;

public static partial class Kit
{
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
