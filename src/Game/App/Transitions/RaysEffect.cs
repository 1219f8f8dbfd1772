using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>Still rays of light around something that was won. They take the colour of what shows them.</summary>
public sealed class RaysEffect : MaterialEffect
{
    public static readonly RaysEffect Instance = new();

    protected override void Prepare(Material material) { }

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app) =>
        canvas.DrawImage(GoldenLightEffect.Rays.Value, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), brush);
}
