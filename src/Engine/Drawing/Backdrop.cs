using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps its node as large as the whole window, also where that is wider than the play area, and paints colours from top to
/// bottom. Scenery that stretches over this node covers the window too.
/// </summary>
public sealed class Backdrop : Visual
{
    // Dithering repeats within it.
    private const int StripWidth = 64;

    private Color[] _colors = [];
    private SKImage? _picture;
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
        var width = (int)MathF.Ceiling(App.Renderer.PixelsFor(canvas, size.X));
        var height = (int)MathF.Ceiling(App.Renderer.PixelsFor(canvas, size.Y));
        var glass = Color.WithAlpha(1);
        if (_picture == null || _picture.Width != width || _picture.Height != height || _glass != glass)
        {
            Drop();
            _glass = glass;
            _picture = Paint(width, height);
        }
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        canvas.DrawImage(_picture, canvas.SnapToPixels(new SKRect(0, 0, size.X, size.Y), width), SkiaExtensions.NearlyInSize, brush);
    }

    /// <summary>Painting a strip and repeating it is many times quicker than painting it all.</summary>
    private SKImage Paint(int width, int height)
    {
        using var strip = SKSurface.Create(new SKImageInfo(StripWidth, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var paint = new SKPaint { IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, height),
            Array.ConvertAll(_colors.Length == 1 ? [_colors[0], _colors[0]] : _colors, color => color.Tint(_glass).ToBytes()), SKShaderTileMode.Clamp);
        strip.Canvas.DrawPaint(paint);
        var alpha = Array.TrueForAll(_colors, color => color.A >= 1) ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, alpha));
        using var image = strip.Snapshot();
        for (var x = 0; x < width; x += StripWidth)
            surface.Canvas.DrawImage(image, x, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    private void Cover() => Node.Size = App.Screen.WindowSize + new Vector2(2 * Margin);

    private void Drop()
    {
        _picture?.Dispose();
        _picture = null;
    }
}
