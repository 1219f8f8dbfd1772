using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Between the engine's values and Skia's.</summary>
public static class SkiaExtensions
{
    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKColor ToBytes(this Color color) => (SKColor)color.ToSkia();

    /// <summary>How many pixels one unit of the canvas is wide.</summary>
    public static float PixelScale(this SKCanvas canvas)
    {
        var matrix = canvas.TotalMatrix;
        return MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
    }

    /// <summary>Whether one unit of the canvas is one pixel wide and high.</summary>
    internal static bool IsPixelByPixel(this SKCanvas canvas)
    {
        const float nearly = 0.0005f;
        var matrix = canvas.TotalMatrix;
        return matrix is { SkewX: 0, SkewY: 0 } && MathF.Abs(matrix.ScaleX - 1) < nearly && MathF.Abs(matrix.ScaleY - 1) < nearly;
    }

    /// <summary>Moves a rectangle by less than a pixel, so that a picture made for its size is seen pixel by pixel.</summary>
    internal static SKRect SnapToPixels(this SKCanvas canvas, SKRect rect, int width)
    {
        var matrix = canvas.TotalMatrix;
        if (matrix.SkewX != 0 || matrix.SkewY != 0 || MathF.Abs(rect.Width * matrix.ScaleX - width) > 0.75f)
            return rect;
        var (x, y) = (rect.Left * matrix.ScaleX + matrix.TransX, rect.Top * matrix.ScaleY + matrix.TransY);
        var height = MathF.Round(rect.Height * matrix.ScaleY);
        return SKRect.Create((MathF.Round(x) - matrix.TransX) / matrix.ScaleX, (MathF.Round(y) - matrix.TransY) / matrix.ScaleY,
            width / matrix.ScaleX, height / matrix.ScaleY);
    }

    /// <summary>
    /// Paints with a gradient from now on, or with null no more. A little noise hides a gradient's steps; anything else would only
    /// get dearer by it, a picture on the move ten times in memory.
    /// </summary>
    public static void SetShader(this SKPaint brush, SKShader? shader) => (brush.Shader, brush.IsDither) = (shader, shader != null);

    internal static SKMatrix ToSkia(this in Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);

    internal static SKRect ToSkia(this in Rect rect) => new(rect.X, rect.Y, rect.X + rect.Width, rect.Y + rect.Height);
}
