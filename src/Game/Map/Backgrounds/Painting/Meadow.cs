/*
 * Two separate passes decorate land that a Ground describes: one for light patches and grass
 * tufts, one for drifts of flowers. Both walk fixed-width columns across the picture and key their
 * draws by column number, so a column keeps its look when the window grows wider. Heights are
 * taken from the ground line at each thing's own x, and shapes are gathered in two paths per pass
 * that are filled once at the end.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>What keeps open land from looking empty: long patches of light, and tufts of grass that grow larger near by.</summary>
internal static class Meadow
{
    private const float Depth = 250;

    public static void Paint(Easel easel, Ground ground, float near, Color color, Chance chance)
    {
        using var patches = new SKPathBuilder();
        using var tufts = new SKPathBuilder();
        const float step = 210;
        // The cast cuts towards zero, so one column more is taken on the left. With a left edge of
        // -960 the quotient is -4.57, cut to -4, and the loop starts at -5, whose column begins at
        // -1050.
        for (var i = (int)(easel.Left / step) - 1; i <= easel.Right / step + 1; i++)
        {
            var x = (i + chance.At(i, 1)) * step;
            var y = ground.At(x) + 26 + Depth * chance.At(i, 2);
            // The slope is measured over 180 units around the patch, the same distance by which
            // Patch divides.
            Patch(patches, x, y, chance.Between(110, 290, i, 3), (6 + 12 * near) * chance.Between(0.6f, 1.3f, i, 4), ground.At(x + 90) - ground.At(x - 90));
            for (var tuft = 0; tuft < 2; tuft++)
            {
                var tx = (i + chance.At(i, 5 + tuft)) * step;
                var ty = ground.At(tx) + 14 + Depth * chance.At(i, 7 + tuft);
                // Five blades fan out from the middle one. At a nearness of 1 they stand 4 apart,
                // the middle one 41 high and upright, the outer ones about 28 high and leaning 24
                // outwards.
                for (var blade = 0; blade < 5; blade++)
                    Plants.Blade(tufts, tx + (blade - 2) * (1 + 3 * near), ty, (9 + 32 * near) * (1 - 0.16f * MathF.Abs(blade - 2)), (blade - 2) * (3 + 9 * near));
            }
        }
        using var patch = patches.Detach();
        using var grass = tufts.Detach();
        // Patches fade as the land comes nearer, while the light's share of their strength drops
        // to nothing at a nearness of 1.
        easel.Fill(patch, Color.Lerp(color, easel.Colors.Glow, 0.5f).WithAlpha(0.11f + 0.1f * easel.LightPower * (1 - near)));
        easel.Fill(grass, Color.Lerp(color, easel.Colors.LandAt(near + 0.35f), 0.55f).WithAlpha(0.75f));
    }

    /// <summary>Drifts of small flowers, too far away to be seen one by one.</summary>
    public static void Flowers(Easel easel, Ground ground, float near, Color color, Chance chance)
    {
        using var dots = new SKPathBuilder();
        // Every third flower goes here, 9 of the 26 in a drift.
        using var pale = new SKPathBuilder();
        const float step = 260;
        for (var i = (int)(easel.Left / step) - 1; i <= easel.Right / step + 1; i++)
        {
            var x = (i + chance.At(i)) * step;
            var down = 30 + Depth * 0.8f * chance.At(i, 1);
            for (var flower = 0; flower < 26; flower++)
            {
                // Two draws added together favour the middle, so a drift is dense at its heart and
                // thins out towards 120 units on either side. The key ranges start 40 apart; more
                // than 40 flowers would make them overlap and tie places and sizes together.
                var fx = x + 120 * (chance.At(i, 10 + flower) + chance.At(i, 50 + flower) - 1);
                var fy = ground.At(fx) + down + (10 + 26 * near) * (chance.At(i, 90 + flower) + chance.At(i, 130 + flower) - 1);
                (flower % 3 == 0 ? pale : dots).AddCircle(fx, fy, (1.3f + 3.2f * near) * chance.Between(0.7f, 1.2f, i, 170 + flower));
            }
        }
        using var path = dots.Detach();
        using var palePath = pale.Detach();
        easel.Fill(path, Color.Lerp(color, easel.Colors.LandAt(near), 0.3f * (1 - near)).WithAlpha(0.9f));
        easel.Fill(palePath, Color.Lerp(color, Color.White.Tint(easel.Colors.Paper), 0.55f).WithAlpha(0.9f));
    }

    /// <summary>A flat lens that follows the slope.</summary>
    private static void Patch(SKPathBuilder shape, float x, float y, float half, float thick, float slope)
    {
        // How far each end lies off the centre's height: a slope of 18 and a half length of 200
        // give 20, up at one end and down at the other.
        var tilt = slope / 180 * half;
        shape.MoveTo(x - half, y - tilt);
        // The control points lie a full thickness off the tilted axis, but the curve reaches only
        // three quarters of that.
        shape.CubicTo(x - half * 0.4f, y - tilt * 0.4f - thick, x + half * 0.4f, y + tilt * 0.4f - thick, x + half, y + tilt);
        shape.CubicTo(x + half * 0.4f, y + tilt * 0.4f + thick, x - half * 0.4f, y - tilt * 0.4f + thick, x - half, y - tilt);
        shape.Close();
    }
}
