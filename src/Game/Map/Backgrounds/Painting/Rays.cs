/*
 * Paints a fan of long triangles that start at the light's place and share one radial gradient.
 * Place and strength come from the easel, where SkyLight leaves them, so this part must be painted
 * later; the default order of 50 against SkyLight's -98 sees to that. Angles are in radians from
 * straight down.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>Shafts of light that fall from the sun through the trees.</summary>
internal sealed class Rays(RecipeLine line) : ScenePart
{
    private readonly float _at = line.Number("at", 50);
    private readonly float _count = line.Number("count", 4);
    private readonly float _thick = line.Number("thick", 0.16f);

    public override float Order => _at;

    public override void Paint(Easel easel)
    {
        var (x, y) = (easel.Light.X, easel.Light.Y);
        // They lean towards the middle of the picture.
        var lean = x > 0 ? -1 : 1;
        var glow = easel.Colors.Glow;
        var thick = _thick * (0.3f + easel.LightPower);
        // Shafts are 1.4 picture heights long, but the gradient is clear again from 0.8 on, so
        // their cut ends don't show.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), easel.Height * 0.8f,
            [glow.WithAlpha(0).ToBytes(), glow.WithAlpha(thick).ToBytes(), glow.WithAlpha(thick * 0.5f).ToBytes(), glow.WithAlpha(0).ToBytes()],
            [0.08f, 0.24f, 0.6f, 1], SKShaderTileMode.Clamp);
        for (var i = 0; i < _count; i++)
        {
            // With four shafts the first leans 0.08 to 0.2 and the last 0.76 to 0.87; a count of
            // zero never gets to the division.
            var angle = lean * (0.06f + 0.9f * (i + Chance.Between(0.1f, 0.6f, i)) / _count);
            var half = Chance.Between(0.03f, 0.075f, i, 1);
            // One within the other, so that a shaft has no hard edge.
            for (var layer = 1; layer <= 4; layer++)
                Shaft(easel, shader, x, y, angle, half * layer / 4);
        }
    }

    private static void Shaft(Easel easel, SKShader shader, float x, float y, float angle, float half)
    {
        var length = easel.Height * 1.4f;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x, y);
        builder.LineTo(x + length * MathF.Sin(angle - half), y + length * MathF.Cos(angle - half));
        builder.LineTo(x + length * MathF.Sin(angle + half), y + length * MathF.Cos(angle + half));
        builder.Close();
        using var path = builder.Detach();
        easel.Fill(path, shader, 0.3f);
    }
}
