using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// Paints a leafy bough that grows in from the left. Behind its leaves it is so dense that nothing shines through; its rims and
/// its tip are nothing but leaves.
/// </summary>
internal static class BoughPainter
{
    /// <summary>How far the leaves may stick out of the dense part: above, below and beyond the tip. With less, some are cut off.</summary>
    public const float Fringe = LeafLength;

    private const float LeafLength = 190;
    private const float LeafWidth = 110;

    /// <param name="length">Of the dense part.</param>
    /// <param name="height">Of the dense part.</param>
    /// <param name="pixelsPerUnit">How finely to paint.</param>
    /// <param name="tone">Colour of the leaves.</param>
    /// <param name="seed">Each number gives other leaves.</param>
    public static SKImage Paint(float length, float height, float pixelsPerUnit, Color tone, int seed)
    {
        var info = new SKImageInfo((int)MathF.Ceiling((length + Fringe) * pixelsPerUnit), (int)MathF.Ceiling((height + 2 * Fringe) * pixelsPerUnit));
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Scale(pixelsPerUnit);
        canvas.Translate(0, Fringe);
        using var brush = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        using var leaf = Leaf();
        brush.ColorF = Shade(tone, 0.45f).ToSkia();
        canvas.DrawRoundRect(-height, 0, length + height - 40, height, 90, 90, brush);

        // From the tip backwards, and in each place from the rims to the middle: a leaf hides the stalks of those before it.
        const int rows = 4;
        var random = new RandomSource(seed);
        for (var x = length - LeafLength * 0.6f; x > -LeafLength; x -= 88)
        {
            for (var i = 0; i <= rows; i++)
            {
                var share = (i % 2 == 0 ? i / 2 : rows - i / 2) / (float)rows;
                canvas.Save();
                canvas.Translate(x + random.Range(-18f, 18), 26 + (height - 52) * share + random.Range(-8f, 8));
                canvas.RotateDegrees((share - 0.5f) * 70 + random.Range(-24f, 24));
                canvas.Scale(random.Range(0.8f, 1.2f));
                // Light falls from above: the lower a leaf grows on its bough, the darker it is.
                Draw(canvas, leaf, Shade(tone, (1.08f - 0.2f * share) * random.Range(0.9f, 1.06f)), brush);
                canvas.Restore();
            }
        }
        return surface.Snapshot();
    }

    private static void Draw(SKCanvas canvas, SKPath leaf, Color color, SKPaint brush)
    {
        canvas.Translate(-4, 12);
        brush.ColorF = Palette.Night.WithAlpha(0.22f).ToSkia();
        canvas.DrawPath(leaf, brush);
        canvas.Translate(4, -6);
        brush.ColorF = Shade(color, 0.62f).ToSkia();
        canvas.DrawPath(leaf, brush);
        canvas.Translate(0, -6);
        using (var light = SKShader.CreateLinearGradient(new SKPoint(0, -LeafWidth / 2), new SKPoint(0, LeafWidth / 2),
            [Shade(color, 1.14f).ToBytes(), Shade(color, 0.84f).ToBytes()], SKShaderTileMode.Clamp))
        {
            brush.Shader = light;
            brush.ColorF = new SKColorF(1, 1, 1, 1);
            canvas.DrawPath(leaf, brush);
            brush.Shader = null;
        }
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = 5;
        brush.ColorF = Shade(color, 0.66f).WithAlpha(0.5f).ToSkia();
        canvas.DrawLine(10, 0, LeafLength * 0.76f, 0, brush);
        brush.Style = SKPaintStyle.Fill;
    }

    /// <summary>From its stalk to the right.</summary>
    private static SKPath Leaf()
    {
        const float half = LeafWidth * 0.62f;
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.CubicTo(LeafLength * 0.1f, -half, LeafLength * 0.68f, -half, LeafLength, 0);
        builder.CubicTo(LeafLength * 0.68f, half, LeafLength * 0.1f, half, 0, 0);
        builder.Close();
        return builder.Detach();
    }

    private static Color Shade(Color color, float light) =>
        new(Math.Min(1, color.R * light), Math.Min(1, color.G * light), Math.Min(1, color.B * light), color.A);
}
