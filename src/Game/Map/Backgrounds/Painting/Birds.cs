/*
 * The strokes of the whole flock go into one path, which is drawn once in a see-through land
 * colour. Each bird's scatter, wing and lift come from Chance by its index, with a trait number
 * for each, so the same seed gives the same flock.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A flock far away: a few strokes of a pen.</summary>
internal sealed class Birds(RecipeLine line) : ScenePart
{
    private readonly float _x = line.Number("x", 30);
    private readonly float _at = line.Number("at", 14);
    private readonly float _count = line.Number("count", 7);
    private readonly float _size = line.Number("size", 22);

    public override float Order => Sky + 6;

    public override void Paint(Easel easel)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < _count; i++)
        {
            // Strung out behind the first one, on both sides.
            var behind = (i + 1) / 2;
            var x = easel.X(_x) + behind * _size * 1.9f + Chance.Between(-12, 12, i);
            // Index 0 leads, 1 and 2 are one place behind, 3 and 4 two; odd ones go up and even
            // ones down.
            var y = easel.Y(_at) + behind * _size * 0.8f * (i % 2 == 0 ? 1 : -1) + Chance.Between(-9, 9, i, 1);
            var wing = _size * Chance.Between(0.7f, 1, i, 2);
            var lift = wing * Chance.Between(0.25f, 0.6f, i, 3);
            builder.MoveTo(x - wing, y - lift * 0.5f);
            builder.QuadTo(x - wing * 0.5f, y - lift, x, y);
            builder.QuadTo(x + wing * 0.5f, y - lift, x + wing, y - lift * 0.5f);
        }
        using var path = builder.Detach();
        easel.Line(path, easel.Colors.LandAt(0.7f).WithAlpha(0.7f), 3.2f);
    }
}
