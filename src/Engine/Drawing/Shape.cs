using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A rectangle with round corners, a pill or a circle: the body of buttons, panels, bars and badges.</summary>
public sealed class Shape : Visual
{
    /// <summary>Radius of a pill, and of a circle in a square node.</summary>
    public const float Round = float.PositiveInfinity;

    private ShapeStyle _style = new(Color.White);
    private float _radius = Round;
    private float _sink;
    private Gradient? _gradient;

    public Shape() { }

    public Shape(ShapeStyle style, float radius = Round) => (_style, _radius) = (style, radius);

    public ShapeStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    /// <summary>How far the surface is pressed down into its edge, from 0 to 1.</summary>
    public float Sink
    {
        get => _sink;
        set => Set(ref _sink, value);
    }

    protected internal override float Reach => Math.Max(_style.Depth, _style.Shadow?.Reach ?? 0) + 1;

    protected internal override bool FadesItself => _style is { Edge.A: 0, Shadow: null, Shine: 0, BorderWidth: 0 };

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var paint = App.Renderer.Brush;
        var style = _style;
        var radius = Math.Min(_radius, Math.Min(size.X, size.Y) / 2);
        if (style.Shadow is { } shadow)
        {
            paint.MaskFilter = App.Renderer.Blur(shadow.Blur);
            paint.ColorF = Tinted(shadow.Color);
            canvas.DrawRoundRect(shadow.Offset.X, -shadow.Offset.Y, size.X, size.Y, radius, radius, paint);
            paint.MaskFilter = null;
        }
        if (style.Edge.A > 0)
        {
            paint.ColorF = Tinted(style.Edge);
            canvas.DrawRoundRect(0, style.Depth, size.X, size.Y, radius, radius, paint);
        }
        canvas.Translate(0, _sink * style.Depth);
        paint.ColorF = Tinted(style.Top);
        if (style.Top != style.Bottom)
        {
            paint.Shader = GradientFor(size.Y);
            paint.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        }
        canvas.DrawRoundRect(0, 0, size.X, size.Y, radius, radius, paint);
        paint.Shader = null;
        if (style.Shine > 0)
        {
            paint.ColorF = Tinted(Color.White.WithAlpha(style.Shine));
            var height = Math.Min(size.Y, 170);
            canvas.DrawRoundRect(height * 0.14f, height * 0.07f, size.X - height * 0.28f, height * 0.3f, height * 0.15f, height * 0.15f, paint);
        }
        if (style.BorderWidth > 0)
        {
            paint.ColorF = Tinted(style.Border);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = style.BorderWidth;
            var inset = style.BorderWidth / 2;
            canvas.DrawRoundRect(inset, inset, size.X - 2 * inset, size.Y - 2 * inset, radius - inset, radius - inset, paint);
            paint.Style = SKPaintStyle.Fill;
        }
    }

    protected override void OnDestroy() => _gradient?.Shader.Dispose();

    private SKColorF Tinted(Color color) => new(color.R * Color.R, color.G * Color.G, color.B * Color.B, color.A * Color.A * Fade);

    private SKShader GradientFor(float height)
    {
        var tint = Color with { A = 1 };
        if (_gradient is { } known && known.Style == _style && known.Height == height && known.Tint == tint)
            return known.Shader;
        _gradient?.Shader.Dispose();
        var shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, height),
            [_style.Top.Tint(tint).ToBytes(), _style.Bottom.Tint(tint).ToBytes()], SKShaderTileMode.Clamp);
        _gradient = new Gradient(shader, _style, height, tint);
        return shader;
    }

    private sealed record Gradient(SKShader Shader, ShapeStyle Style, float Height, Color Tint);
}
