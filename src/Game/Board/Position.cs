namespace Quillfeather.ZozeVezari;

/// <summary>A cell of a letter grid. Row 0 is at the top, column 0 at the left.</summary>
[Serializable]
public record struct Position
{
    public int row;
    public int col;

    public Position(int row, int col)
    {
        this.row = row;
        this.col = col;
    }

    /// <summary>Column first, as one reads a point.</summary>
    public override readonly string ToString() => $"({col}, {row})";
}
