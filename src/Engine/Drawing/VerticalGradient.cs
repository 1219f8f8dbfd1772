using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Fills shapes with colours from top to bottom. A little noise hides the steps between them.</summary>
internal static class VerticalGradient
{
    // After so many pixels the noise repeats.
    private const int Grain = 8;

    /// <summary>In memory, only a narrow column is computed and then repeated over the whole width: a fraction of the work.</summary>
    public static void Draw(SKCanvas canvas, SKRect rect, float radius, SKPaint brush, params SKColor[] colors)
    {
        var isColumn = canvas.Context == null;
        using var shader = isColumn ? RepeatColumn(rect, canvas.PixelScale(), colors) : Between(rect.Top, rect.Bottom, colors);
        (brush.Shader, brush.IsDither) = (shader, !isColumn);
        canvas.DrawRoundRect(rect, radius, radius, brush);
        brush.SetShader(null);
    }

    private static SKShader RepeatColumn(SKRect rect, float scale, SKColor[] colors)
    {
        var height = Math.Max(1, (int)MathF.Round(rect.Height * scale));
        var alpha = Array.TrueForAll(colors, static color => color.Alpha == byte.MaxValue) ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(Grain, height, SKImageInfo.PlatformColorType, alpha));
        using var gradient = Between(0, height, colors);
        using var paint = new SKPaint { IsDither = true, Shader = gradient };
        surface.Canvas.DrawPaint(paint);
        using var column = surface.Snapshot();
        // Mirrored, so that the ends go on below the shape's soft rim.
        return column.ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Mirror, SKSamplingOptions.Default,
            SKMatrix.CreateScaleTranslation(1 / scale, rect.Height / height, 0, rect.Top));
    }

    private static SKShader Between(float top, float bottom, SKColor[] colors) =>
        SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colors, SKShaderTileMode.Clamp);
}
