using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// The cover for weak machines: a bank of mist in the colours of the wood rises through the screen. At a progress of 0.5 nothing
/// else is seen.
/// </summary>
public sealed class MistEffect : MaterialEffect
{
    public static readonly MistEffect Instance = new();

    // In heights of the screen: the bank's soft rims, and what is dense between them.
    private const float Rim = 0.5f;
    private const float Dense = 1.1f;
    private const float Height = Rim + Dense + Rim;

    private static readonly Lazy<SKImage>[] Banks = Array.ConvertAll(Enum.GetValues<Theme>(), theme => new Lazy<SKImage>(() => DrawBank(theme)));

    protected override void Prepare(Material material) => material.Set(BoughsEffect.Progress, 0);

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app) =>
        Draw(canvas, size, material.Number(BoughsEffect.Progress), brush);

    internal static void Draw(SKCanvas canvas, Vector2 size, float progress, SKPaint brush)
    {
        if (progress is <= 0 or >= 1)
            return;
        // It lingers where it hides everything.
        var way = 2 * progress - 1;
        var middle = 0.5f - way * MathF.Abs(way) * (1 + Height) / 2;
        brush.ColorF = new SKColorF(1, 1, 1, brush.ColorF.Alpha);
        canvas.DrawImage(Banks[(int)Vor.ConfigData.CurrentTheme].Value,
            SKRect.Create(0, (middle - Height / 2) * size.Y, size.X, Height * size.Y), Sampling.Quick, brush);
    }

    private static SKImage DrawBank(Theme theme)
    {
        const int height = 256;
        var tones = Array.ConvertAll(BoughGrower.Tones, tone => tone.Of(theme).ToBytes());
        using var surface = SKSurface.Create(new SKImageInfo(4, height));
        using var paint = new SKPaint { IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, height),
            [tones[0].WithAlpha(0), tones[0], tones[1], tones[2], tones[3], tones[3].WithAlpha(0)],
            [0, Rim / Height, (Rim + Dense / 3) / Height, (Rim + Dense * 2 / 3) / Height, (Rim + Dense) / Height, 1], SKShaderTileMode.Clamp);
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
