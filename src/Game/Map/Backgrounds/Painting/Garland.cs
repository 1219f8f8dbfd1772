/*
 * A rope is drawn across the whole width as a chain of equal curves, and then lanterns or flags
 * are hung on it. The things are not measured off the drawn path: their places come from the same
 * curve formula, so the rope and the formula must be changed together. The rope is painted first
 * so that what hangs covers it.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum GarlandKind
{
    Lanterns,
    Bunting,
}

/// <summary>A rope from side to side with lanterns or little flags.</summary>
internal sealed class Garland(RecipeLine line) : ScenePart
{
    private const int ThingsInABow = 7;

    /// <summary>
    /// Colours run on from bow to bow: with seven flags in each, the second bow starts with the
    /// third colour.
    /// </summary>
    private static readonly Color[] Flags = ["#FF9E86", "#FFD86B", "#8FD7C0", "#9FC8F5", "#DCB8F5"];

    private readonly GarlandKind _kind = line.Kind<GarlandKind>(GarlandKind.Lanterns);
    private readonly float _tall = line.Number("tall", 186);

    public override float Order => Edge + 10;

    public override void Paint(Easel easel)
    {
        // An even number of bows, so that the rope is at its highest over the title.
        var bows = 2 * Math.Max(1, (int)MathF.Round(easel.Width / Screen.Width));
        // At least two bows, so this never divides by zero. A window 1.4 screens wide gets two,
        // one of 1.6 gets four.
        var span = easel.Width / bows;
        // The low value is the curve's control point, not the depth of the rope, which sinks only
        // halfway to it: with 186 the ends are at about 48, the control at 175 and the lowest
        // point at 112.
        float high = _tall * 0.26f, low = _tall * 0.94f;
        using var rope = new SKPathBuilder();
        rope.MoveTo(easel.Left, high);
        for (var bow = 0; bow < bows; bow++)
            rope.QuadTo(easel.Left + (bow + 0.5f) * span, low, easel.Left + (bow + 1) * span, high);
        using (var path = rope.Detach())
            easel.Line(path, Color.Lerp(easel.Colors.Front, easel.Colors.LandAt(0.8f), 0.35f), 3.5f);
        for (var i = 0; i < bows * ThingsInABow; i++)
        {
            // The half keeps things off the ends of a bow: they hang from 1/14 to 13/14 of its
            // span.
            var along = (i % ThingsInABow + 0.5f) / ThingsInABow;
            var x = easel.Left + (i / ThingsInABow + along) * span;
            // The height of a quadratic curve whose ends are both at the high value. Because the
            // control point lies midway across, x grows evenly with the share along.
            var y = high + (low - high) * 2 * along * (1 - along);
            if (_kind == GarlandKind.Lanterns)
                Lantern(easel, x, y + 20);
            else
                Flag(easel, x, y, Flags[i % Flags.Length]);
        }
    }

    /// <summary>By day its paper is seen, by night the light in it.</summary>
    private static void Lantern(Easel easel, float x, float y)
    {
        var paper = Color.Lerp(easel.Colors.Lamp, "#FF9A4A", easel.Colors.IsDark ? 0.35f : 0.75f);
        // The glow comes first, so that the paper and its brighter core lie on top of it.
        easel.Shine(x, y, 96, easel.Colors.Lamp.WithAlpha(0.5f));
        easel.Dot(x, y, 16, paper);
        easel.Dot(x, y, 10, Color.Lerp(paper, Color.White, 0.55f));
    }

    private static void Flag(Easel easel, float x, float y, Color color)
    {
        using var flag = new SKPathBuilder();
        // The upper edge lies 4 units above the rope's line, so the flag overlaps the rope.
        flag.MoveTo(x - 26, y - 4);
        flag.LineTo(x + 26, y - 4);
        flag.LineTo(x, y + 50);
        flag.Close();
        using var path = flag.Detach();
        easel.Fill(path, color.Tint(easel.Colors.Paper));
    }
}
