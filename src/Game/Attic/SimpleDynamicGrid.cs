using System.Numerics;

namespace Tallowmere;

/// <summary>A <see cref="DynamicGrid"/> for boards, with one limit for both sides of a cell.</summary>
public sealed class SimpleDynamicGrid : DynamicGrid
{
    public SimpleDynamicGrid() => (col, row) = (1, 1);

    /// <summary>Greatest width and height of a cell; 0 is without end.</summary>
    public float maxSize
    {
        get => maxWidth;
        set => maxWidth = maxHeight = value;
    }

    /// <summary>The size of a cell.</summary>
    public Vector2 GetGridSize() => Get<Grid>()?.CellSize ?? Vector2.Zero;
}
