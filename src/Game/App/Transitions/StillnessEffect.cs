using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// What was on the screen steps back behind a menu: its blurred picture takes its place, a little nearer and in the shade. How
/// far that has come is "_Blend", from 0 to 1.
/// </summary>
public sealed class StillnessEffect : MaterialEffect
{
    public static readonly StillnessEffect Instance = new();

    private const float Shade = 0.45f;

    // The picture has taken the screen's place early on; the rest of the time it just comes nearer.
    private const float Haste = 4;

    protected override void Prepare(Material material) => material.Set("_Blend", 0).SetPicture("_Texture_A", "");

    protected override bool IsOpaque(Material material) => material.Number("_Blend") * Haste >= 1 && material.Picture("_Texture_A").Length > 0;

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var strength = material.Number("_Blend");
        var visible = Math.Min(1, strength * Haste);
        var opacity = brush.ColorF.Alpha;
        if (material.Picture("_Texture_A") is { Length: > 0 } name)
        {
            var nearer = size * 0.03f * strength;
            brush.ColorF = new SKColorF(1, 1, 1, opacity * visible);
            canvas.DrawImage(app.Pictures.Get(name).ImageFor(0), new SKRect(-nearer.X, -nearer.Y, size.X + nearer.X, size.Y + nearer.Y),
                Sampling.Quick, brush);
        }
        brush.ColorF = Palette.Shade.Of(Vor.ConfigData.CurrentTheme).WithAlpha(opacity * visible * Shade).ToSkia();
        canvas.DrawRect(0, 0, size.X, size.Y, brush);
    }
}
