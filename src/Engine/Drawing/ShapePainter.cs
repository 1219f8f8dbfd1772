using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Paints the layers of a shape: its shadow, edge, surface, shine and border.</summary>
internal static class ShapePainter
{
    // On a large panel the shine stays as high as on a large button.
    private const float LargestShine = 170;

    public static void Paint(SKCanvas canvas, ShapeStyle style, Vector2 size, float radius, float sink, Renderer renderer)
    {
        var brush = renderer.Brush;
        var opacity = brush.ColorF.Alpha;
        if (style.Shadow is { } shadow)
        {
            brush.MaskFilter = renderer.Blur(shadow.Blur);
            brush.ColorF = Faded(shadow.Color);
            canvas.DrawRoundRect(shadow.Offset.X, -shadow.Offset.Y, size.X, size.Y, radius, radius, brush);
            brush.MaskFilter = null;
        }
        if (style.Edge.A > 0)
        {
            brush.ColorF = Faded(style.Edge);
            canvas.DrawRoundRect(0, style.Depth, size.X, size.Y, radius, radius, brush);
        }
        var top = sink * style.Depth;
        brush.ColorF = Faded(style.Top);
        if (style.Top != style.Bottom)
        {
            brush.ColorF = Faded(Color.White);
            VerticalGradient.Draw(canvas, SKRect.Create(0, top, size.X, size.Y), radius, brush, style.Top.ToBytes(), style.Bottom.ToBytes());
        }
        else
        {
            canvas.DrawRoundRect(0, top, size.X, size.Y, radius, radius, brush);
        }
        if (style.Shine > 0)
        {
            var height = Math.Min(size.Y, LargestShine);
            var shine = SKRect.Create(height * 0.14f, top + height * 0.06f, size.X - height * 0.28f, height * 0.34f);
            brush.ColorF = Faded(Color.White);
            VerticalGradient.Draw(canvas, shine, shine.Height / 2, brush,
                Color.White.WithAlpha(Math.Min(1, style.Shine * 1.8f)).ToBytes(), Color.White.WithAlpha(style.Shine * 0.3f).ToBytes());
        }
        if (style.BorderWidth > 0)
        {
            var inset = style.BorderWidth / 2;
            brush.ColorF = Faded(style.Border);
            brush.Style = SKPaintStyle.Stroke;
            brush.StrokeWidth = style.BorderWidth;
            canvas.DrawRoundRect(inset, top + inset, size.X - 2 * inset, size.Y - 2 * inset, radius - inset, radius - inset, brush);
            brush.Style = SKPaintStyle.Fill;
        }

        SKColorF Faded(Color color) => color.WithAlpha(color.A * opacity).ToSkia();
    }

    /// <summary>Length of the part at each side that looks different from the middle.</summary>
    public static float SideOf(ShapeStyle style, Vector2 size, float radius) =>
        Math.Max(radius, style.Shine > 0 ? Math.Min(size.Y, LargestShine) * 0.3f : 0)
        + (style.Shadow == null ? 0 : style.Shadow.Blur * 1.5f + Math.Abs(style.Shadow.Offset.X));
}
