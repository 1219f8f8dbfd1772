using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// The light behind a won level: the sky turns golden, the ground falls into dusk, and rays spread from where the mascot will
/// stand. How far all that has come is "_Blend", from 0 to 1.
/// </summary>
public sealed class GoldenLightEffect : MaterialEffect
{
    public static readonly GoldenLightEffect Instance = new();

    // Units for a pixel of the small picture.
    private const int Softness = 8;

    private const int RaysSize = 512;
    private const int RayCount = 14;

    // Where the rays come from, as a share of the height.
    private const float Source = 0.31f;

    // The small picture of each material, for as long as its light stays the same.
    private static readonly ConditionalWeakTable<Material, Light> Lights = [];

    private static readonly Lazy<SKImage> Dusk = new(DrawDusk);

    /// <summary>Their opacity; whoever draws them gives them a colour.</summary>
    internal static readonly Lazy<SKImage> Rays = new(DrawRays);

    /// <summary>Paints its pictures, which would hold up the first frame that shows them. Any thread may do so.</summary>
    public static void PaintAhead() => _ = (Dusk.Value, Rays.Value);

    protected override void Prepare(Material material) => material.Set("_Blend", 0);

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var strength = material.Number("_Blend");
        if (strength <= 0)
            return;
        if (!app.Device.IsDrawnByProcessor)
        {
            Draw(canvas, size, strength, brush);
            return;
        }
        if (!Lights.TryGetValue(material, out var light) || light.Strength != strength || light.Size != size)
            Lights.AddOrUpdate(material, light = new Light(strength, size, DrawSmall(size, strength, brush)));
        canvas.DrawImage(light.Picture, new SKRect(0, 0, size.X, size.Y), Sampling.Quick, brush);
    }

    /// <summary>All of it is soft, so a small picture of it is enough, and costs a tenth.</summary>
    private static SKImage DrawSmall(Vector2 size, float strength, SKPaint brush)
    {
        var info = new SKImageInfo((int)(size.X / Softness) + 1, (int)(size.Y / Softness) + 1);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(info.Width / size.X, info.Height / size.Y);
        var opacity = brush.ColorF.Alpha;
        brush.ColorF = new SKColorF(1, 1, 1, 1);
        Draw(surface.Canvas, size, strength, brush);
        brush.ColorF = new SKColorF(1, 1, 1, opacity);
        return surface.Snapshot();
    }

    private static void Draw(SKCanvas canvas, Vector2 size, float strength, SKPaint brush)
    {
        var opacity = brush.ColorF.Alpha;
        brush.ColorF = new SKColorF(1, 1, 1, strength * opacity);
        canvas.DrawImage(Dusk.Value, new SKRect(0, 0, size.X, size.Y), Sampling.Quick, brush);
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        canvas.Translate(size.X / 2, size.Y * Source);
        canvas.RotateDegrees(strength * 20);
        var reach = size.Length() * (0.5f + 0.3f * strength);
        brush.ColorF = new SKColorF(1, 0.95f, 0.78f, strength * 0.45f * opacity);
        canvas.DrawImage(Rays.Value, new SKRect(-reach, -reach, reach, reach), Sampling.Quick, brush);
    }

    private sealed record Light(float Strength, Vector2 Size, SKImage Picture);

    private static SKImage DrawDusk()
    {
        using var surface = SKSurface.Create(new SKImageInfo(4, 256));
        using var paint = new SKPaint { IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 256),
            Array.ConvertAll(["#D8FFD694", "#B8FFB589", "#B0D07F98", "#C85B4687", "#E8292654"], SKColor.Parse), [0, 0.3f, 0.52f, 0.75f, 1], SKShaderTileMode.Clamp);
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }

    private static SKImage DrawRays()
    {
        using var surface = SKSurface.Create(new SKImageInfo(RaysSize, RaysSize, SKColorType.Alpha8));
        var middle = new SKPoint(RaysSize / 2, RaysSize / 2);
        var (colors, places) = (new SKColor[RayCount * 4], new float[RayCount * 4]);
        for (var i = 0; i < colors.Length; i++)
        {
            // Each ray has a soft edge on both sides.
            colors[i] = SKColors.Black.WithAlpha(i % 4 is 1 or 2 ? (byte)255 : (byte)0);
            places[i] = (i / 4 + (i % 4) switch { 0 => 0, 1 => 0.14f, 2 => 0.36f, _ => 0.5f }) / RayCount;
        }
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateSweepGradient(middle, colors, places);
        surface.Canvas.DrawPaint(paint);
        // Where they meet they would flicker.
        paint.BlendMode = SKBlendMode.DstIn;
        paint.Shader = SKShader.CreateRadialGradient(middle, RaysSize / 2, [SKColors.Black.WithAlpha(0), SKColors.Black, SKColors.Black.WithAlpha(0)],
            [0.02f, 0.16f, 1], SKShaderTileMode.Clamp);
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
