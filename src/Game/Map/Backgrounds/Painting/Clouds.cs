/*
 * Clouds are laid out in cells across the picture, each built as one path by AddPuffs or
 * AddStreaks and filled with a fade fitted to its own bounds. Size, shift and height come from
 * Chance by cell index, so a cell keeps its cloud in a window of another width. Puff stands apart
 * from Paint: it adds a cloud top to builders that its caller hands in.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum CloudKind
{
    Puffs,
    Streaks,
    Bank,
}

/// <summary>Clouds whose tops catch the light and whose feet melt into the sky.</summary>
internal sealed class Clouds(RecipeLine line) : ScenePart
{
    private readonly CloudKind _kind = line.Kind<CloudKind>(CloudKind.Puffs);
    private readonly float _at = line.Number("at", 16);
    private readonly float _count = line.Number("count", 4);
    private readonly float _size = line.Number("size", 300);
    private readonly float _thick = line.Number("thick", 0.7f);
    private readonly Color? _color = line.Tone("color");

    /// <summary>
    /// Up to 24 the clouds belong to the sky and differ only by a hundredth of their height; lower
    /// ones take the height itself as their order.
    /// </summary>
    public override float Order => _at > 24 ? _at : Sky + 4 + _at / 100;

    public override void Paint(Easel easel)
    {
        var color = _color ?? Color.Lerp(easel.Colors.Glow, Color.White, 0.45f);
        // Cells of one cloud each, so that none covers another.
        var step = _kind == CloudKind.Bank ? _size * 0.72f : Screen.Width / _count;
        // One size more on each side brings in clouds whose middle lies outside the picture but
        // whose ends reach in.
        for (var i = (int)MathF.Floor((easel.Left - _size) / step); i <= (easel.Right + _size) / step; i++)
        {
            var size = _size * Chance.Between(0.6f, 1.15f, i, 1);
            var x = (i + 0.5f + Chance.Between(-0.28f, 0.28f, i, 2)) * step;
            var y = easel.Y(_at) + (_kind == CloudKind.Bank ? 30 : 130) * Chance.Between(-1, 1, i, 3);
            using var builder = new SKPathBuilder();
            if (_kind == CloudKind.Streaks)
                AddStreaks(builder, x, y, size, Chance.Other(i));
            else
                AddPuffs(builder, x, y, size, Chance.Other(i));
            using var path = builder.Detach();
            var bounds = path.Bounds;
            using var shader = _kind == CloudKind.Streaks
                ? Easel.Fade(bounds.Top, bounds.Bottom, color.WithAlpha(_thick * 0.75f), color.WithAlpha(_thick * 0.4f))
                : Easel.Fade(bounds.Top, bounds.Bottom, color.WithAlpha(_thick), color.WithAlpha(_thick * 0.66f),
                    color.WithAlpha(_kind == CloudKind.Bank ? _thick * 0.3f : 0));
            easel.Fill(path, shader);
        }
    }

    private static void AddPuffs(SKPathBuilder shape, float x, float y, float size, Chance chance)
    {
        const int puffs = 6;
        for (var i = 0; i < puffs; i++)
        {
            var place = (i + 0.5f) / puffs * 2 - 1;
            // Before chance, the radius is about 0.28 of the size near the middle and 0.16 at the
            // ends, which gives the heap its dome.
            var radius = size * (0.11f + 0.17f * (1 - place * place)) * chance.Between(0.78f, 1.2f, i);
            shape.AddCircle(x + place * size * 0.42f, y - radius * 0.62f, radius);
        }
        shape.AddRoundRect(new SKRect(x - size * 0.56f, y - size * 0.11f, x + size * 0.56f, y + size * 0.08f), size * 0.095f, size * 0.095f);
    }

    private static void AddStreaks(SKPathBuilder shape, float x, float y, float size, Chance chance)
    {
        for (var i = 0; i < 5; i++)
        {
            var half = size * chance.Between(0.3f, 0.75f, i);
            var thick = size * chance.Between(0.02f, 0.045f, i, 1);
            var px = x + size * chance.Between(-0.45f, 0.45f, i, 2);
            var py = y + i * size * 0.052f;
            // Swollen a little to one side, pointed at both ends.
            var belly = px + half * chance.Between(-0.4f, 0.4f, i, 3);
            shape.MoveTo(px - half, py);
            // The upper curve rises further than the lower one sinks, so a streak is fuller on
            // top.
            shape.CubicTo(belly - half * 0.4f, py - thick * 1.6f, belly + half * 0.3f, py - thick * 1.3f, px + half, py);
            shape.CubicTo(belly + half * 0.4f, py + thick * 0.7f, belly - half * 0.4f, py + thick * 0.8f, px - half, py);
            shape.Close();
        }
    }

    /// <summary>The top of a cloud, for clouds that are the land.</summary>
    public static void Puff(SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        for (var i = 0; i < 3; i++)
        {
            var radius = height * chance.Between(0.3f, 0.52f, i);
            var px = x + (i - 1) * height * 0.34f;
            var py = y - height * (i == 1 ? 0.42f : 0.12f);
            shape.AddCircle(px, py, radius);
            // The lit circle moves about 0.13 of the radius to the upper right and is 0.8 as
            // large, so it stays inside the one below it.
            lit.AddCircle(px + radius * 0.08f, py - radius * 0.1f, radius * 0.8f);
        }
    }
}
