using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps its node as large as the whole window, also where that is wider than the play area, and paints colours from top to
/// bottom. Scenery that stretches over this node covers the window too.
/// </summary>
public sealed class Backdrop : Visual
{
    private const int StripWidth = 64;

    private Color[] _colors = [];
    // Painting a narrow strip and repeating it is many times quicker than painting it all.
    private SKImage? _strip;
    private Color _glass;

    public Backdrop() { }

    public Backdrop(params Color[] colors) => _colors = colors;

    /// <summary>Evenly spread from top to bottom. Without any, only the node is kept in size.</summary>
    public Color[] Colors
    {
        get => _colors;
        set
        {
            _colors = value;
            Drop();
            Changed();
        }
    }

    /// <summary>How much larger than the window the node is on each side: enough for rounding to leave no gap.</summary>
    public float Margin { get; init; } = 2;

    protected internal override bool FadesItself => true;

    /// <summary>What a page with such a ground covers need not be painted.</summary>
    protected internal override bool IsOpaque(float opacity) =>
        _colors.Length > 0 && Color.A * opacity >= 1 && Array.TrueForAll(_colors, static color => color.A >= 1);

    protected override void OnCreate()
    {
        App.Screen.Changed += Cover;
        Cover();
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= Cover;
        Drop();
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_colors.Length == 0)
            return;
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        var place = new SKRect(0, 0, size.X, size.Y);
        if (_colors.Length == 1)
        {
            var color = _colors[0].Tint(Color);
            brush.ColorF = color.WithAlpha(color.A * Fade).ToSkia();
            canvas.DrawRect(place, brush);
            return;
        }
        var height = (int)MathF.Ceiling(App.Renderer.PixelsFor(canvas, size.Y));
        var glass = Color.WithAlpha(1);
        if (_strip == null || _strip.Height != height || _glass != glass)
        {
            Drop();
            _glass = glass;
            _strip = Paint(height);
        }
        var matrix = canvas.TotalMatrix;
        var (left, top) = (MathF.Round(matrix.TransX), MathF.Round(matrix.TransY));
        if (matrix.SkewX != 0 || matrix.SkewY != 0 || MathF.Abs(size.Y * matrix.ScaleY - height) > 1)
        {
            canvas.DrawImage(_strip, place, Sampling.Quick, brush);
            return;
        }
        // Strip beside strip, pixel by pixel.
        canvas.SetMatrix(SKMatrix.Identity);
        var right = left + size.X * matrix.ScaleX;
        canvas.ClipRect(new SKRect(left, top, MathF.Ceiling(right), top + height));
        for (var x = left; x < right; x += StripWidth)
            canvas.DrawImage(_strip, x, top, SKSamplingOptions.Default, brush);
    }

    private SKImage Paint(int height)
    {
        var alpha = Array.TrueForAll(_colors, color => color.A >= 1) ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(StripWidth, height, SKImageInfo.PlatformColorType, alpha));
        using var paint = new SKPaint();
        VerticalGradient.Draw(surface.Canvas, surface.Canvas.DeviceClipBounds, 0, paint, Array.ConvertAll(_colors, color => color.Tint(_glass).ToBytes()));
        return surface.Snapshot();
    }

    private void Cover() => Node.Size = App.Screen.WindowSize + new Vector2(2 * Margin);

    private void Drop()
    {
        _strip?.Dispose();
        _strip = null;
    }
}
