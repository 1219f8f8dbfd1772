/*
 * Draws the bar from numbers that each Material carries, so the shared Instance keeps no state of
 * its own. Prepare gives the starting values; Draw paints the rim first and the bar over its
 * middle.
 */
using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>A bar with round ends behind a word, as thick as "_Thickness" says. "_Rim" is the opacity of a pale line around it.</summary>
public sealed class WordBarEffect : MaterialEffect
{
    public const string Tone = "_Color_01";
    public const string Thickness = "_Thickness";
    public const string Rim = "_Rim";

    public static readonly WordBarEffect Instance = new();

    private const float RimWidth = 5;

    protected override void Prepare(Material material) => material.Set(Thickness, 1).Set(Rim, 0).Set(Tone, Color.White);

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var thickness = size.Y * Math.Max(0, material.Number(Thickness));
        // The ends are drawn in as much as the sides: at 100 by 40 and thickness 0.5 the bar is 80
        // by 20.
        var inset = (size.Y - thickness) / 2;
        var bar = new SKRect(inset, inset, size.X - inset, size.Y - inset);
        var opacity = brush.ColorF.Alpha;
        var tone = material.Color(Tone);
        // Below a thickness of 20 the rim fades with the bar, at 10 to half; at 0 it is skipped.
        if (material.Number(Rim) * Math.Min(1, thickness / RimWidth / 4) is > 0 and var rim)
        {
            brush.ColorF = new SKColorF(1, 1, 1, rim * opacity);
            canvas.DrawRoundRect(SKRect.Inflate(bar, RimWidth, RimWidth), thickness / 2 + RimWidth, thickness / 2 + RimWidth, brush);
        }
        brush.ColorF = new SKColorF(tone.R, tone.G, tone.B, tone.A * opacity);
        canvas.DrawRoundRect(bar, thickness / 2, thickness / 2, brush);
    }
}
