/*
 * Appends the contours of one rock, crystal or mesa to two builders that stay the caller's to
 * detach and dispose: the whole outline to one, a bright facet on its right side to the other. The
 * point given is the middle of the foot, and heights are subtracted because y grows downwards.
 * Widths are shares of the height, varied by chance with a separate index for each draw.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>The outlines of rocks and crystals.</summary>
internal static class Stones
{
    public static void Rock(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var half = height * chance.Between(0.5f, 0.85f, 0);
        // The top shifts by up to 0.3 of the half width; its right corner then lies at 0.52, still
        // short of the shoulder at 0.8, so the outline doesn't fold over.
        var peak = x + half * chance.Between(-0.3f, 0.3f, 1);
        shape.MoveTo(x - half, y);
        shape.LineTo(x - half * 0.74f, y - height * 0.58f);
        shape.LineTo(peak - half * 0.16f, y - height);
        shape.LineTo(peak + half * 0.22f, y - height * 0.94f);
        shape.LineTo(x + half * 0.8f, y - height * 0.46f);
        shape.LineTo(x + half, y);
        shape.Close();
        lit.MoveTo(peak - half * 0.1f, y - height * 0.95f);
        lit.LineTo(peak + half * 0.2f, y - height * 0.9f);
        lit.LineTo(x + half * 0.76f, y - height * 0.44f);
        lit.LineTo(x + half * 0.5f, y - height * 0.3f);
        lit.Close();
    }

    public static void Crystal(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var lean = height * chance.Between(-0.3f, 0.3f, 0);
        var half = height * chance.Between(0.08f, 0.13f, 1);
        shape.MoveTo(x - half, y);
        // The shoulder takes 0.8 of the lean at 0.8 of the height, which keeps this side parallel
        // to the axis: height 100 and lean 30 put it 24 to the right of its foot.
        shape.LineTo(x - half + lean * 0.8f, y - height * 0.8f);
        shape.LineTo(x + lean, y - height);
        shape.LineTo(x + half + lean * 0.8f, y - height * 0.78f);
        shape.LineTo(x + half, y);
        shape.Close();
        lit.MoveTo(x + lean, y - height);
        lit.LineTo(x + half + lean * 0.8f, y - height * 0.78f);
        lit.LineTo(x + half, y);
        lit.LineTo(x + half * 0.2f, y);
        lit.LineTo(x + half * 0.2f + lean * 0.8f, y - height * 0.74f);
        lit.Close();
    }

    public static void Mesa(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        var half = height * chance.Between(0.2f, 0.5f, 0);
        var step = height * chance.Between(0.45f, 0.7f, 1);
        // The foot goes a fixed 20 below the point, so that a base 1.7 half widths to either side
        // stays in the ground where that falls away.
        shape.MoveTo(x - half * 1.7f, y + 20);
        shape.LineTo(x - half * 1.25f, y - step);
        shape.LineTo(x - half * 1.02f, y - step * 1.03f);
        shape.LineTo(x - half * 0.86f, y - height);
        shape.LineTo(x + half * 0.9f, y - height * 0.98f);
        shape.LineTo(x + half * 1.06f, y - step * 0.94f);
        shape.LineTo(x + half * 1.3f, y - step * 0.9f);
        shape.LineTo(x + half * 1.7f, y + 20);
        shape.Close();
        lit.MoveTo(x + half * 0.3f, y - height * 0.985f);
        lit.LineTo(x + half * 0.9f, y - height * 0.98f);
        lit.LineTo(x + half * 1.06f, y - step * 0.94f);
        lit.LineTo(x + half * 1.3f, y - step * 0.9f);
        lit.LineTo(x + half * 1.7f, y + 20);
        lit.LineTo(x + half * 0.8f, y + 20);
        lit.Close();
    }
}
