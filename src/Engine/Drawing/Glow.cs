/*
 * Stretches one white radial gradient over the node's rectangle and colours it through a filter.
 * The gradient is rendered once, at the first draw, and shared by all glows, while each glow owns
 * its tint until it is destroyed.
 */
using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A soft light that fades out towards the ends of its node: suns, halos, mist.</summary>
public sealed class Glow : Visual
{
    private const int Pixels = 256;

    private static readonly Lazy<SKImage> Light = new(DrawLight);

    private readonly Tint _tint = new();

    /// <summary>Fingers reach through.</summary>
    public override bool IsHit(Vector2 local) => false;

    /// <summary>
    /// Draw puts Fade into the brush's alpha itself.
    /// </summary>
    protected internal override bool FadesItself => true;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        brush.ColorFilter = _tint.For(Color);
        canvas.DrawImage(Light.Value, new SKRect(0, 0, size.X, size.Y), Sampling.Quick, brush);
        // The brush belongs to the renderer, so a filter left on it would colour whatever is drawn
        // with it next.
        brush.ColorFilter = null;
    }

    protected override void OnDestroy() => _tint.Dispose();

    private static SKImage DrawLight()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        // Centre and radius are both 128, so the light reaches zero at the middle of each side,
        // and Clamp keeps the corners transparent.
        var middle = new SKPoint(Pixels / 2, Pixels / 2);
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateRadialGradient(middle, Pixels / 2,
            [SKColors.White, SKColors.White.WithAlpha(105), SKColors.White.WithAlpha(28), SKColors.White.WithAlpha(0)], [0, 0.4f, 0.7f, 1], SKShaderTileMode.Clamp);
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
