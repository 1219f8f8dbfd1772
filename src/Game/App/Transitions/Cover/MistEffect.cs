using System.Numerics;
using Fernhollow.Engine;
using SkiaSharp;

namespace Tallowmere;

/// <summary>The cover for weak machines: mist that comes up and goes away again.</summary>
public sealed class MistEffect : MaterialEffect
{
    public const string Tone = "_Color_1";

    public static readonly MistEffect Instance = new();

    protected override void Prepare(Material material) => material.Set(BoughsEffect.Progress, 0).Set(Tone, "#3C946C");

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app) =>
        Draw(canvas, size, material.Number(BoughsEffect.Progress), material.Color(Tone), brush);

    internal static void Draw(SKCanvas canvas, Vector2 size, float progress, Color tone, SKPaint brush)
    {
        brush.ColorF = new SKColorF(tone.R, tone.G, tone.B, brush.ColorF.Alpha * (1 - MathF.Abs(1 - 2 * progress)));
        canvas.DrawRect(0, 0, size.X, size.Y, brush);
    }
}
