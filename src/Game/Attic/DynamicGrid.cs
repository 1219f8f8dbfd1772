using System.Numerics;

namespace Tallowmere;

/// <summary>Makes the cells of the grid beside it as large as fits: so many columns and rows fill the node, whatever its size.</summary>
public class DynamicGrid : Component
{
    public int col { get; set; }
    public int row { get; set; }
    public bool square { get; set; } = true;

    /// <summary>Greatest width of a cell; 0 is without end.</summary>
    public float maxWidth { get; set; }

    /// <summary>Greatest height of a cell; 0 is without end.</summary>
    public float maxHeight { get; set; }

    /// <summary>Runs by itself when the node gets another size; whoever changes the counts calls it.</summary>
    public void AdjustCellSize()
    {
        if (col < 1 || row < 1 || Get<Grid>() is not { } grid)
            return;
        var rowSpacing = grid.RowSpacing < 0 ? grid.Spacing : grid.RowSpacing;
        var width = (Node.Width - grid.Padding.Along(Axis.Horizontal) - grid.Spacing * (col - 1)) / col;
        var height = (Node.Height - grid.Padding.Along(Axis.Vertical) - rowSpacing * (row - 1)) / row;
        if (maxWidth > 0)
            width = Math.Min(width, maxWidth);
        if (maxHeight > 0)
            height = Math.Min(height, maxHeight);
        if (square)
            width = height = Math.Min(width, height);
        grid.Columns = col;
        grid.CellSize = new Vector2(width, height);
        Node.Redraw();
    }

    protected override void OnResized() => AdjustCellSize();
}
