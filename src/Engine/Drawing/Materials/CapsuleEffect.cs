/*
 * Draws a centred round rectangle whose radius is half its height, in the material's tone
 * multiplied by the brush's incoming colour and opacity.
 */
using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A bar with round ends, as thick as <c>_Thickness</c> says, from 0 to 1.</summary>
public sealed class CapsuleEffect : MaterialEffect
{
    public const string Thickness = "_Thickness";
    public const string Tone = "_Color_01";

    public static readonly CapsuleEffect Instance = new();

    protected internal override void Prepare(Material material) => material.Set(Thickness, 1).Set(Tone, Color.White);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var height = size.Y * Math.Clamp(material.Number(Thickness), 0, 1);
        // The inset applies to both axes, so a thinner bar also gets shorter: 100 x 20 at 0.5
        // gives 90 x 10, starting at (5, 5).
        var inset = (size.Y - height) / 2;
        var tone = material.Color(Tone);
        var glass = brush.ColorF;
        brush.ColorF = new SKColorF(tone.R * glass.Red, tone.G * glass.Green, tone.B * glass.Blue, tone.A * glass.Alpha);
        canvas.DrawRoundRect(inset, inset, size.X - 2 * inset, height, height / 2, height / 2, brush);
    }
}
