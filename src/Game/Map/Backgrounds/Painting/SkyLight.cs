/*
 * Paints the glow and the disc of a sun or moon, and records the light's place and strength on the
 * easel. Rays reads both and Ridge the strength, so this part's order puts it behind the land.
 * Each kind of body gets the two wide glows, and the kind then decides what is drawn over them.
 */
using System.Numerics;
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum SkyBody
{
    Sun,
    Moon,
    Crescent,

    /// <summary>Light from behind the clouds, with nothing to be seen of where it comes from.</summary>
    Hidden,
}

/// <summary>The sun or the moon, and the light that it sheds on everything painted after it.</summary>
internal sealed class SkyLight(RecipeLine line, SkyBody body) : ScenePart
{
    private readonly float _x = line.Number("x", 70);
    private readonly float _y = line.Number("y", 16);
    private readonly float _size = line.Number("size", body == SkyBody.Sun ? 92 : 74);
    private readonly float _power = line.Number("power", body == SkyBody.Sun ? 0.75f : 0.5f);

    public override float Order => Sky + 2;

    public override void Paint(Easel easel)
    {
        var place = new Vector2(easel.X(_x), easel.Y(_y));
        // Set ahead of the return for a hidden body, which has to light the land as well.
        easel.Light = place;
        easel.LightPower = _power;
        var glow = easel.Colors.Glow;
        easel.Shine(place.X, place.Y, 900, glow.WithAlpha(0.5f * _power));
        easel.Shine(place.X, place.Y, 420, glow.WithAlpha(0.62f * _power));
        if (body == SkyBody.Hidden)
            return;
        var disc = Color.Lerp(glow, Color.White, 0.55f);
        if (body == SkyBody.Crescent)
        {
            // Both arcs join the same two points on the rim, 90 degrees apart, the long way round.
            // The inner radius of 0.86 puts its centre about 0.22 sizes to the right, which leaves
            // a sickle about 0.36 sizes thick at the left.
            using var shape = new SKPathBuilder();
            shape.MoveTo(place.X + _size * 0.5f, place.Y - _size * 0.866f);
            shape.ArcTo(_size, _size, 0, SKPathArcSize.Large, SKPathDirection.CounterClockwise, place.X + _size * 0.866f, place.Y + _size * 0.5f);
            shape.ArcTo(_size * 0.86f, _size * 0.86f, 0, SKPathArcSize.Large, SKPathDirection.Clockwise, place.X + _size * 0.5f, place.Y - _size * 0.866f);
            shape.Close();
            using var path = shape.Detach();
            easel.Fill(path, disc);
            return;
        }
        easel.Dot(place.X, place.Y, _size * 1.16f, disc.WithAlpha(0.25f));
        easel.Dot(place.X, place.Y, _size, disc.WithAlpha(0.94f));
        if (body == SkyBody.Moon)
        {
            var shade = Color.Lerp(disc, easel.Colors.Sky[0], 0.3f).WithAlpha(0.42f);
            // Offsets and sizes are shares of the radius; the farthest spot reaches 0.68 + 0.1 =
            // 0.78, so none crosses the rim.
            ReadOnlySpan<(float X, float Y, float Size)> seas =
                [(-0.32f, -0.28f, 0.26f), (0.3f, -0.42f, 0.14f), (0.2f, 0.16f, 0.3f), (-0.4f, 0.36f, 0.17f), (0.6f, -0.05f, 0.1f), (-0.05f, 0.68f, 0.1f)];
            foreach (var (x, y, size) in seas)
                easel.Dot(place.X + x * _size, place.Y + y * _size, size * _size, shade);
        }
    }
}
