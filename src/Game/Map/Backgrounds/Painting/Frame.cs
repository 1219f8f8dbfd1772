/*
 * Two rows of growth are painted along the bottom of the picture, the paler back row first and the
 * darker front row over it. Each row gathers its ground and all its plants in one path and their
 * highlights in another, then fills each path once, shapes before lights. Positions, heights and
 * plant details are keyed by a plant's number from its side, so a row depends on the chance it is
 * handed.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>What grows along the lower edge: high in the corners, low in the middle, in two rows of which the front one is darker.</summary>
internal sealed class Frame(RecipeLine line) : ScenePart
{
    private readonly Growth _growth = line.Kind<Growth>(Growth.Ferns);
    private readonly float _tall = line.Number("tall", 420);
    private readonly float _base = line.Number("base", 60);
    private readonly Color? _color = line.Tone("color");

    public override float Order => Edge;

    public override void Paint(Easel easel)
    {
        var front = _color ?? easel.Colors.Front;
        Row(easel, Color.Lerp(front, easel.Colors.LandAt(0.9f), 0.5f), 1.12f, _base * 1.7f, Chance);
        Row(easel, front, 0.86f, _base, Chance.Other(9));
    }

    private void Row(Easel easel, Color color, float scale, float floor, Chance chance)
    {
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        // The land goes into the same path as the plants, so both share one gradient and no seam
        // shows where a plant meets the ground.
        var ground = new Ground(chance, easel.Height - floor, floor * 0.35f, 300);
        ground.AddTo(shapes, easel);
        var step = Step(_growth) * scale;
        // Counted from each side, so that the corners look the same in every window.
        for (var side = -1; side <= 1; side += 2)
        {
            // The count runs half a step past the middle so that the two sides meet without a gap.
            // With a width of 1920 and ferns in the back row the step is 168, so the last plant,
            // at 1008, stands just across the centre.
            for (var i = 0; i * step < easel.Width / 2 + step / 2; i++)
            {
                var inwards = (i + chance.Between(-0.4f, 0.4f, i * side, 1)) * step;
                var x = side * (easel.Width / 2 - inwards);
                // Full height in the corner, falling towards 0.3 of it in the middle. With 420 and
                // a scale of 1.12 that is about 470 at the side, 262 at 210 units inwards and 141
                // far in, before the random factor.
                var height = _tall * scale * (0.3f + 0.7f * MathF.Exp(-inwards / 210)) * chance.Between(0.78f, 1.12f, i * side, 2);
                // The foot is set 10 units below the ground line so that it stays buried on a
                // slope.
                Plant(shapes, lights, x, ground.At(x) + 10, height, side, inwards, chance.Other(i * side + 1000));
            }
        }
        using var shape = shapes.Detach();
        using var lit = lights.Detach();
        using (var shader = Easel.Fade(easel.Height - _tall, easel.Height, Color.Lerp(color, easel.Colors.LandAt(0.8f), 0.22f), color))
            easel.Fill(shape, shader);
        easel.Fill(lit, _growth == Growth.Crystals ? easel.Colors.Lamp.WithAlpha(0.2f) : easel.Colors.Glow.WithAlpha(0.07f * easel.LightPower));
    }

    private void Plant(SKPathBuilder shapes, SKPathBuilder lights, float x, float y, float height, int side, float inwards, Chance chance)
    {
        // Only ferns lean: a positive lean turns to the left, so the sign of the side bends both
        // corners towards the middle, by 0.28 radians at the edge and about 0.1 at 200 units
        // inwards.
        if (_growth == Growth.Ferns)
            Fern.AddClump(shapes, x, y, height, side * 0.28f * MathF.Exp(-inwards / 200), chance);
        else
            Outlines.Add(_growth, shapes, lights, x, y, height, chance);
    }

    /// <summary>How far apart they stand: closer than on open land.</summary>
    private static float Step(Growth growth) => growth switch
    {
        Growth.Grass => 11,
        Growth.Reeds => 26,
        Growth.Crystals => 70,
        Growth.Pines => 110,
        Growth.Leaves => 120,
        Growth.Ferns => 150,
        Growth.Rocks => 170,
        Growth.Bushes => 200,
        _ => 130,
    };
}
