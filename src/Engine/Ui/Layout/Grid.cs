using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Children in cells of one size, row after row from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    public Vector2 CellSize { get; set => Arranger.Store(this, ref field, value); } = new(100);

    /// <summary>Distance of the rows. Below 0 it is that of the columns.</summary>
    public float RowSpacing { get; set => Arranger.Store(this, ref field, value); } = -1;

    /// <summary>Fixed number of columns; 0 takes as many as fit.</summary>
    public int Columns { get; set => Arranger.Store(this, ref field, value); }

    /// <summary>Fixed number of rows, for grids that grow sideways.</summary>
    public int Rows { get; set => Arranger.Store(this, ref field, value); }

    /// <summary>What is left for the last row stands in its middle.</summary>
    public bool CentresLastRow { get; set => Arranger.Store(this, ref field, value); }

    private Vector2 Gap => new(Spacing, RowSpacing < 0 ? Spacing : RowSpacing);

    public override SizeWish Wish(Axis axis)
    {
        if (axis == Axis.Horizontal && Columns == 0 && Rows == 0)
        {
            // As many columns as fit: that follows from the width, so it can't ask for one.
            var one = Padding.Along(axis) + CellSize.X;
            return new SizeWish(one, Math.Max(one, Arranger.GivenLength(Node, axis)));
        }
        var (columns, rows) = Count(Members().Count);
        var count = axis == Axis.Horizontal ? columns : rows;
        var cell = Arranger.Along(CellSize, axis);
        var gap = Arranger.Along(Gap, axis);
        var length = Padding.Along(axis) + count * cell + Math.Max(0, count - 1) * gap;
        return new SizeWish(length, length);
    }

    internal override void Arrange(Axis axis)
    {
        var members = Members();
        var (columns, rows) = Count(members.Count);
        var isWide = axis == Axis.Horizontal;
        var cell = Arranger.Along(CellSize, axis);
        var step = cell + Arranger.Along(Gap, axis);
        var used = (isWide ? columns : rows) * step - Arranger.Along(Gap, axis);
        var spare = Arranger.Along(Node.Size, axis) - Padding.Along(axis) - used;
        var start = (isWide ? Padding.Left : Padding.Top) + spare * (isWide ? Align.X : 1 - Align.Y);
        for (var i = 0; i < members.Count; i++)
        {
            var place = Rows > 0 && Columns == 0 ? (Column: i / rows, Row: i % rows) : (Column: i % columns, Row: i / columns);
            var missing = CentresLastRow && isWide && place.Row == rows - 1 ? rows * columns - members.Count : 0;
            Place(members[i], axis, start + (isWide ? place.Column + missing / 2f : place.Row) * step, cell);
        }
    }

    private (int Columns, int Rows) Count(int cells)
    {
        if (Columns > 0)
            return (Columns, (cells + Columns - 1) / Columns);
        if (Rows > 0)
            return ((cells + Rows - 1) / Rows, Rows);
        var fitting = (int)((Node.Width - Padding.Along(Axis.Horizontal) + Gap.X + 0.5f) / (CellSize.X + Gap.X));
        var columns = Math.Max(1, fitting);
        return (columns, (cells + columns - 1) / columns);
    }
}
