namespace Fernhollow.Engine;

/// <summary>
/// The look of a solid thing: light from above makes a soft gradient, a darker edge under it, a shadow on the ground and a
/// pale shine near the top. A button, a panel and a badge differ only in this.
/// </summary>
public sealed record ShapeStyle(Color Top, Color Bottom)
{
    public ShapeStyle(Color color) : this(color, color) { }

    /// <summary>The side that is seen below the surface.</summary>
    public Color Edge { get; init; } = Color.Clear;

    /// <summary>How far the edge reaches below the surface.</summary>
    public float Depth { get; init; } = 10;

    public Shadow? Shadow { get; init; }

    /// <summary>Opacity of the pale shine near the top.</summary>
    public float Shine { get; init; }

    /// <summary>A line along the rim, inside the shape.</summary>
    public Color Border { get; init; } = Color.Clear;

    public float BorderWidth { get; init; }

    /// <summary>A single colour and nothing else.</summary>
    internal bool IsPlain => Top == Bottom && Edge.A <= 0 && Shadow == null && Shine <= 0 && BorderWidth <= 0;

    /// <summary>How far all of it reaches beyond the rectangle.</summary>
    internal float Reach => Math.Max(Edge.A > 0 ? Depth : 0, Shadow?.Reach ?? 0) + 1;
}
