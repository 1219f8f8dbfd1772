/*
 * Builds the nodes of a chapter row: a title line, a bar, a grid of parts and a clipped box for
 * levels. Build makes them empty; SetData later fills the grids and calls Tint and PlaceLevels to
 * fit colours and position to the chapter. The sizes are shared with LevelsScrollData, which works
 * out the row's height from them, so a change here must agree with the sums there.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class CategoryContainerView
{
    private const float Side = 14;
    /// <summary>
    /// Three parts and two gaps take 3 × 285 + 2 × 24 = 903 of the row's width.
    /// </summary>
    private static readonly Vector2 PartSize = new(285, LevelsScrollData.PartHeight);

    private Label _Name = null!;
    private Label _LevelRange = null!;
    private Shape _rangeGround = null!;
    private ProgressBar _Fill = null!;
    private Shape _fillGround = null!;
    private Node _Parts = null!;
    private Node _SubCategoryContainer = null!;
    private Label _SubCategoryTitle = null!;
    private Node _SubCategoryListContainer = null!;

    internal static Node Build(Node parent)
    {
        var node = new Node("Chapter", parent);
        return node.Add<CategoryContainerView>(view =>
        {
            view.BuildTitle(node);
            view._Parts = new Node("Parts", node).Stretch(Side, LevelsScrollData.TitleHeight, Side, 0);
            view._Parts.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing, grid.Align) =
                (LevelsScrollData.PartsInLine, PartSize, LevelsScrollData.PartGap, new Vector2(0, 1)));
            view.BuildLevels(node);
        }).Node;
    }

    private void BuildTitle(Node node)
    {
        // The line reaches down to 64 and the bar below it from 76 to 98, which leaves 24 of
        // TitleHeight free above the parts.
        var line = new Node("Title", node) { AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 1) };
        (line.OffsetMin, line.OffsetMax) = (new Vector2(Side, -64), new Vector2(-Side, 0));
        line.Add<Row>(row => row.Spacing = 20);
        _Name = Kit.Text(line, "Name", "", 40, FontWeight.Bold);
        (_Name.Align, _Name.Wraps) = (TextAlign.Left, false);
        // With no width of its own the name takes what the range pill leaves, so a long title
        // can't push the pill out.
        _Name.Node.Add<LayoutElement>(element => (element.LeastWidth, element.PreferredWidth, element.FlexibleWidth) = (0, 0, 1));
        _LevelRange = Kit.Pill(line, "Range", new ShapeStyle(Color.White), 62, Palette.DarkInk);
        // The label sits inside the pill's shape, and it is the shape that Tint colours.
        _rangeGround = _LevelRange.Node.Parent!.Get<Shape>()!;
        _Fill = Kit.Bar(node, "Progress");
        _fillGround = _Fill.Fill.Get<Shape>()!;
        var bar = _Fill.Node;
        (bar.AnchorMin, bar.AnchorMax, bar.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (bar.OffsetMin, bar.OffsetMax) = (new Vector2(Side, -98), new Vector2(-Side, -76));
    }

    private void BuildLevels(Node node)
    {
        // Stretched to the row's lower edge and clipped there, so the levels are uncovered as the
        // row grows. The slack leaves 40 on either side unclipped.
        _SubCategoryContainer = new Node("Levels", node) { ClipRadius = 0, ClipSlack = new Vector2(40, 0) }.Stretch(Side, 0, Side, 0);
        _SubCategoryTitle = Kit.Text(_SubCategoryContainer, "Title", "", 38, FontWeight.Bold, Palette.SecondInk);
        _SubCategoryTitle.Node.At(0.5f, 1).Sized(880, 60);
        _SubCategoryListContainer = new Node("List", _SubCategoryContainer).At(0.5f, 1, 0, -72).Sized(912, 0);
        // Two cells and their gap make 2 × 444 + 24 = 912, the width of the list.
        _SubCategoryListContainer.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing, grid.RowSpacing) =
            (2, new Vector2(444, LevelsScrollData.LevelHeight), 24, LevelsScrollData.LevelGap));
        _SubCategoryListContainer.Add<SizeFitter>(fitter => fitter.Height = true);
    }

    /// <summary>Below the last line of parts.</summary>
    private void PlaceLevels(LevelsScrollData data) =>
        _SubCategoryContainer.OffsetMax = _SubCategoryContainer.OffsetMax with { Y = -data.PartsEnd };

    private void Tint(CategoryColorProfile color)
    {
        // The copy changes the two colours and keeps the rest of the style that the pill was built
        // with.
        _rangeGround.Style = _rangeGround.Style with { Top = color.Color_01, Bottom = color.Color_02 };
        _fillGround.Style = _fillGround.Style with { Top = color.Color_01, Bottom = color.Color_02 };
    }
}
