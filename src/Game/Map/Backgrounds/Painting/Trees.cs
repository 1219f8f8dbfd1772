/*
 * Builds trees out of overlapping closed contours, added to builders that the caller owns and
 * later detaches. One builder takes the silhouette; where a method has a second, it takes the
 * parts that catch the light, shifted to the right or upwards. The point given is the foot of the
 * tree, y grows downwards, and nearly all measures are shares of the height. All contours run
 * clockwise on screen, so that under the usual winding fill overlapping pieces unite instead of
 * cutting holes into each other; new ones have to keep that direction.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>The outlines of trees.</summary>
internal static class Trees
{
    /// <summary>A heap of leaves on a trunk.</summary>
    public static void Crown(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, float width, float trunk, Chance chance)
    {
        // The trunk goes a quarter of the height past the foot of the crown, so that no gap shows
        // between the puffs.
        Trunk(shape, x, y, height * 0.05f, height * (trunk + 0.25f));
        // Index 50 keeps this draw apart from those of the puffs, which use 0 to 7.
        var half = height * width * chance.Between(0.86f, 1.12f, 50);
        var low = y - height * trunk;
        var tall = height * (1 - trunk);
        // From the broad foot of the crown up to its top.
        ReadOnlySpan<(float X, float Y, float Size)> puffs =
        [
            (-0.62f, 0.3f, 0.42f), (0.6f, 0.28f, 0.43f), (0, 0.25f, 0.46f), (-0.42f, 0.56f, 0.44f), (0.44f, 0.58f, 0.42f), (0.02f, 0.55f, 0.5f),
            (-0.12f, 0.78f, 0.38f), (0.2f, 0.74f, 0.34f),
        ];
        for (var i = 0; i < puffs.Length; i++)
        {
            var px = x + half * (puffs[i].X + chance.Between(-0.09f, 0.09f, i));
            var py = low - tall * (puffs[i].Y + chance.Between(-0.04f, 0.04f, i, 1));
            var radius = half * puffs[i].Size * chance.Between(0.88f, 1.12f, i, 2);
            shape.AddCircle(px, py, radius);
            // The three lowest puffs stay dark. A lit circle reaches 0.18 + 0.72 = 0.9 of its
            // puff's radius, so it never spills over the silhouette.
            if (i > 2)
                lit.AddCircle(px + radius * 0.14f, py - radius * 0.12f, radius * 0.72f);
        }
    }

    /// <summary>Tiers of hanging twigs, each a little wider than the one above it.</summary>
    public static void Pine(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var half = height * chance.Between(0.2f, 0.26f, 0);
        var foot = height * 0.09f;
        Trunk(shape, x, y, height * 0.035f, foot * 2.5f);
        const int tiers = 5;
        for (var i = 0; i < tiers; i++)
        {
            // A tier begins above the end of the one before it, so the trunk doesn't show between
            // them. At height 100 the first ends about 80 above the foot, and the second begins at
            // about 88.
            var top = y - height + (height - foot) * (i == 0 ? 0 : (i - 0.35f) / tiers);
            var bottom = y - height + (height - foot) * MathF.Pow((i + 1f) / tiers, 0.95f);
            // The steps in width outweigh the chance: at most 0.848 * 1.08 = 0.916 for the fourth
            // tier against at least 0.92 for the last. A wider range could turn the order round.
            var wide = half * (0.24f + 0.76f * (i + 1) / tiers) * chance.Between(0.92f, 1.08f, i, 1);
            var sag = (bottom - top) * 0.13f;
            shape.MoveTo(x, top);
            shape.QuadTo(x + wide * 0.34f, bottom - sag * 2.6f, x + wide, bottom);
            shape.QuadTo(x + wide * 0.5f, bottom + sag * 0.4f, x, bottom - sag * 0.4f);
            shape.QuadTo(x - wide * 0.5f, bottom + sag * 0.4f, x - wide, bottom);
            shape.QuadTo(x - wide * 0.34f, bottom - sag * 2.6f, x, top);
            shape.Close();
            lit.MoveTo(x, top);
            lit.QuadTo(x + wide * 0.34f, bottom - sag * 2.6f, x + wide, bottom);
            lit.QuadTo(x + wide * 0.4f, bottom - sag, x + wide * 0.1f, bottom - sag * 1.6f);
            lit.Close();
        }
    }

    /// <summary>A slender crown like a candle flame.</summary>
    public static void Leafy(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, float width, float trunk)
    {
        Trunk(shape, x, y, height * 0.035f, height * (trunk + 0.2f));
        Flame(shape, x, y - height * trunk, height * (1 - trunk), height * width);
        // The lit flame starts a tenth of the height further up and is 0.8 as tall, so with a
        // trunk of 0.2 it ends at 0.94 of the height, below the tip.
        Flame(lit, x + height * width * 0.3f, y - height * (trunk + 0.1f), height * (1 - trunk) * 0.8f, height * width * 0.5f);
    }

    /// <summary>
    /// Runs from the tip down the right side and up the left one as its mirror image. The control
    /// points at 1.25 lie outside the ends at 0.8, which makes the belly.
    /// </summary>
    private static void Flame(SKPathBuilder shape, float x, float y, float height, float half)
    {
        shape.MoveTo(x, y - height);
        shape.CubicTo(x + half * 0.7f, y - height * 0.82f, x + half * 1.25f, y - height * 0.42f, x + half * 0.8f, y - height * 0.12f);
        shape.QuadTo(x + half * 0.5f, y, x, y);
        shape.QuadTo(x - half * 0.5f, y, x - half * 0.8f, y - height * 0.12f);
        shape.CubicTo(x - half * 1.25f, y - height * 0.42f, x - half * 0.7f, y - height * 0.82f, x, y - height);
        shape.Close();
    }

    public static void Willow(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        Trunk(shape, x, y, height * 0.09f, height * 0.6f);
        var half = height * 0.56f;
        shape.AddOval(new SKRect(x - half * 0.93f, y - height, x + half * 0.93f, y - height * 0.4f));
        const int strands = 13;
        for (var i = 0; i < strands; i++)
        {
            // Middles of 13 equal slots between -1 and 1, so from -0.92 to 0.92; the square root
            // below never gets a negative number.
            var place = (i + 0.5f) / strands * 2 - 1;
            // Strands start along the dome of the oval, at 0.88 of the height in the middle and
            // 0.72 at the sides, so their upper ends are hidden in it.
            var top = y - height * (0.62f + 0.26f * MathF.Sqrt(1 - place * place));
            // Outer strands hang longer, yet even the longest ends about 0.07 of the height above
            // the foot.
            var length = height * chance.Between(0.42f, 0.66f, i) * (0.82f + 0.18f * MathF.Abs(place));
            var wide = half * 0.13f;
            var px = x + place * half * 0.9f;
            Strand(shape, px, top, length, wide);
            if (i % 2 == 1)
                Strand(lit, px + wide * 0.3f, top + height * 0.02f, length * 0.82f, wide * 0.45f);
        }
    }

    /// <summary>A hanging tongue of leaves.</summary>
    public static void Strand(SKPathBuilder shape, float x, float y, float length, float half)
    {
        // The point given is the upper end. The curve comes to only three quarters of its control
        // points' distance, so the tongue is 0.9 of half wide on each side.
        shape.MoveTo(x, y);
        shape.CubicTo(x + half * 1.2f, y + length * 0.1f, x + half * 1.2f, y + length * 0.7f, x, y + length);
        shape.CubicTo(x - half * 1.2f, y + length * 0.7f, x - half * 1.2f, y + length * 0.1f, x, y);
        shape.Close();
    }

    /// <summary>A leafless branch with its own branches.</summary>
    public static void Twig(SKPathBuilder shape, float x, float y, float length, float thickness, float angle, int depth, Chance chance, int number)
    {
        // Angle 0 points right and a quarter turn points up, hence the minus before the sine.
        var (sin, cos) = MathF.SinCos(angle);
        float endX = x + cos * length, endY = y - sin * length, end = thickness * 0.62f;
        shape.MoveTo(x - sin * thickness / 2, y - cos * thickness / 2);
        shape.LineTo(endX - sin * end / 2, endY - cos * end / 2);
        shape.LineTo(endX + sin * end / 2, endY + cos * end / 2);
        shape.LineTo(x + sin * thickness / 2, y + cos * thickness / 2);
        shape.Close();
        // A round joint fills the wedges that open between branches leaving at different angles.
        shape.AddCircle(endX, endY, end / 2);
        // Only zero ends the recursion and each level passes one less, so depth must start at zero
        // or more.
        if (depth == 0)
            return;
        var branches = depth > 3 || chance.At(number, 5) > 0.6f ? 3 : 2;
        for (var i = 0; i < branches; i++)
        {
            // Spreads the branches evenly around the parent's direction before chance moves them:
            // -0.62, 0 and 0.62 for three, -0.31 and 0.31 for two.
            var bend = (i - (branches - 1) / 2f) * 0.62f + chance.Between(-0.2f, 0.2f, number, i);
            // Numbers pick the draws of chance. With at most three branches, number * 3 + i gives
            // each twig of a level its own: 1 leads to 3, 4 and 5, and 2 to 6, 7 and 8. More
            // branches would need a larger factor.
            Twig(shape, endX, endY, length * chance.Between(0.62f, 0.84f, number, i + 8), end, angle + bend, depth - 1, chance, number * 3 + i);
        }
    }

    public static void TallTrunk(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var half = height * chance.Between(0.014f, 0.027f, 0);
        var lean = height * chance.Between(-0.025f, 0.025f, 1);
        // The trunk rises to 1.3 of the height, past the highest bough at 1.15, so it goes on
        // above all of them.
        shape.MoveTo(x + lean - half * 0.7f, y - height * 1.3f);
        shape.LineTo(x + lean + half * 0.7f, y - height * 1.3f);
        shape.LineTo(x + half, y - half * 4);
        // From four half widths above the point the trunk flares into roots 2.4 half widths to
        // each side, sunk 6 below it.
        shape.QuadTo(x + half * 1.2f, y - half, x + half * 2.4f, y + 6);
        shape.LineTo(x - half * 2.4f, y + 6);
        shape.QuadTo(x - half * 1.2f, y - half, x - half, y - half * 4);
        shape.Close();
        lit.MoveTo(x + lean + half * 0.35f, y - height * 1.3f);
        lit.LineTo(x + lean + half * 0.7f, y - height * 1.3f);
        lit.LineTo(x + half, y - half * 4);
        lit.LineTo(x + half * 0.5f, y - half * 4);
        lit.Close();
        // Some boughs, thick at the trunk and pointing upwards.
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var from = y - height * chance.Between(0.4f, 1.15f, i, 3);
            var reach = half * chance.Between(4, 9, i, 4);
            var climb = reach * chance.Between(0.5f, 0.9f, i, 5);
            var thick = half * 0.5f;
            // The left bough isn't a plain mirror image: its points come in reverse, from the
            // lower edge to the upper, to keep it clockwise like the trunk that it overlaps.
            if (side > 0)
            {
                shape.MoveTo(x, from - thick);
                shape.QuadTo(x + reach * 0.5f, from - thick - climb * 0.2f, x + reach, from - climb);
                shape.QuadTo(x + reach * 0.5f, from + thick - climb * 0.1f, x, from + thick * 2);
            }
            else
            {
                shape.MoveTo(x, from + thick * 2);
                shape.QuadTo(x - reach * 0.5f, from + thick - climb * 0.1f, x - reach, from - climb);
                shape.QuadTo(x - reach * 0.5f, from - thick - climb * 0.2f, x, from - thick);
            }
            shape.Close();
        }
    }

    /// <summary>
    /// Tapers to 0.7 of its width at the top and sinks by half its width below the point, so that
    /// its flat end is buried.
    /// </summary>
    private static void Trunk(SKPathBuilder shape, float x, float y, float half, float height)
    {
        shape.MoveTo(x - half * 0.7f, y - height);
        shape.LineTo(x + half * 0.7f, y - height);
        shape.LineTo(x + half, y + half);
        shape.LineTo(x - half, y + half);
        shape.Close();
    }
}
