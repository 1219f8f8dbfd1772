/*
 * Outlines of low plants are appended to paths that the caller owns and fills later; nothing is
 * painted here. The given point is the foot, plants grow towards smaller y, and their measures are
 * shares of the height, so they scale as a whole. Each outline is closed and runs clockwise, which
 * new shapes must keep, since many plants overlap in one path.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>The outlines of what grows near the ground.</summary>
internal static class Plants
{
    public static void Bush(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        for (var i = 0; i < 5; i++)
        {
            // The middle circle is the largest and the outer two are 0.72 of their draw: at a
            // height of 100 the radii are 30 to 46 in the middle and about 22 to 33 outside.
            var radius = height * chance.Between(0.3f, 0.46f, i) * (1 - 0.14f * MathF.Abs(i - 2));
            var px = x + (i - 2) * height * 0.34f;
            // The centre is less than a radius above the foot, so the bush sinks a little into the
            // ground.
            shape.AddCircle(px, y - radius * 0.72f, radius);
            // Small enough, at 0.7 of the radius, to stay inside its circle despite the shift up
            // and to the right.
            lit.AddCircle(px + radius * 0.14f, y - radius * 0.84f, radius * 0.7f);
        }
    }

    /// <summary>A fan of large leaves.</summary>
    public static void Hosta(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        // Leaves are 0.42 radians apart around upright, so the outer ones lean 0.84 before the
        // random turn.
        for (var i = 0; i < 5; i++)
            Leaf.Add(shape, lit, x, y, height * chance.Between(0.6f, 0.95f, i), MathF.PI / 2 + (i - 2) * 0.42f + chance.Between(-0.15f, 0.15f, i, 1), 0.2f);
    }

    public static void Blade(SKPathBuilder shape, float x, float y, float height, Chance chance) =>
        Blade(shape, x, y, height, height * chance.Between(-0.45f, 0.45f, 0));

    /// <summary>A blade of grass whose tip leans that far to a side.</summary>
    public static void Blade(SKPathBuilder shape, float x, float y, float height, float lean)
    {
        var half = height * 0.045f;
        shape.MoveTo(x - half, y);
        // Both edges end in one point at the tip. The control points take only a fifth of the
        // lean, so the blade rises first and bends later.
        shape.QuadTo(x - half + lean * 0.2f, y - height * 0.6f, x + lean, y - height);
        shape.QuadTo(x + half * 1.4f + lean * 0.2f, y - height * 0.5f, x + half, y);
        shape.Close();
    }

    public static void Reed(SKPathBuilder shape, float x, float y, float height, Chance chance)
    {
        // Draws above 0.4 give a plain, slightly shorter blade; the others give a stalk with a
        // head.
        if (chance.At(3) > 0.4f)
        {
            Blade(shape, x, y, height * 0.85f, chance);
            return;
        }
        var lean = height * chance.Between(-0.08f, 0.08f, 1);
        var half = height * 0.011f;
        shape.MoveTo(x - half, y);
        shape.LineTo(x + lean - half, y - height);
        shape.LineTo(x + lean + half, y - height);
        shape.LineTo(x + half, y);
        shape.Close();
        var thick = height * 0.032f;
        // The head is centred on the stalk's tip, not on its slanting line. The lean is at most
        // 0.08 of the height, so the stalk still runs within the head's width.
        shape.AddRoundRect(new SKRect(x + lean - thick, y - height * 0.92f, x + lean + thick, y - height * 0.68f), thick, thick);
    }

    public static void Mushroom(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var half = height * chance.Between(0.3f, 0.46f, 0);
        var lean = height * chance.Between(-0.06f, 0.06f, 1);
        // The brim at 0.62 and a cap of 0.38 add up to the full height.
        var brim = y - height * 0.62f;
        shape.MoveTo(x + lean - half * 0.18f, brim);
        shape.LineTo(x + lean + half * 0.18f, brim);
        // The control point is narrower than both ends, which gives the stalk a waist.
        shape.QuadTo(x + half * 0.14f, y - height * 0.2f, x + half * 0.3f, y);
        shape.LineTo(x - half * 0.3f, y);
        shape.QuadTo(x - half * 0.14f, y - height * 0.2f, x + lean - half * 0.18f, brim);
        shape.Close();
        Cap(shape, x + lean, brim, half, height * 0.38f);
        // The lit cap is smaller and sits higher and to the right; its top, at 0.94 of the height,
        // stays below the cap's own.
        Cap(lit, x + lean + half * 0.16f, brim - height * 0.07f, half * 0.66f, height * 0.25f);
    }

    private static void Cap(SKPathBuilder shape, float x, float y, float half, float height)
    {
        shape.MoveTo(x - half, y);
        shape.CubicTo(x - half * 0.96f, y - height * 0.8f, x - half * 0.45f, y - height, x, y - height);
        shape.CubicTo(x + half * 0.45f, y - height, x + half * 0.96f, y - height * 0.8f, x + half, y);
        // The underside sags by half of the control point's offset, 0.13 of the cap's height, and
        // covers the top of the stalk.
        shape.QuadTo(x, y + height * 0.26f, x - half, y);
        shape.Close();
    }
}
