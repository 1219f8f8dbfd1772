using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A line around the letters, in units.</summary>
public sealed record TextOutline(Color Color, float Width);

/// <summary>A colour for each corner of a line of text; between them they blend. It colours what no tag has coloured.</summary>
public sealed record TextGradient(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight)
{
    public TextGradient(Color top, Color bottom) : this(top, top, bottom, bottom) { }

    internal SKShader Over(SKRect box)
    {
        if (TopLeft == TopRight && BottomLeft == BottomRight)
            return Down(box, TopLeft, BottomLeft);
        using var upper = Across(box, TopLeft, TopRight);
        // The lower colours cover the upper ones more and more from top to bottom.
        using var lower = Across(box, BottomLeft, BottomRight);
        using var share = Down(box, Color.Clear, Color.Black);
        using var covering = SKShader.CreateCompose(lower, share, SKBlendMode.DstIn);
        return SKShader.CreateCompose(upper, covering, SKBlendMode.SrcOver);
    }

    private static SKShader Across(SKRect box, Color left, Color right) =>
        SKShader.CreateLinearGradient(new SKPoint(box.Left, 0), new SKPoint(box.Right, 0), [left.ToBytes(), right.ToBytes()], SKShaderTileMode.Clamp);

    private static SKShader Down(SKRect box, Color top, Color bottom) =>
        SKShader.CreateLinearGradient(new SKPoint(0, box.Top), new SKPoint(0, box.Bottom), [top.ToBytes(), bottom.ToBytes()], SKShaderTileMode.Clamp);
}
