/*
 * Two overlapping rows of mountains are painted, and their joint outline is then added to the
 * easel's silhouettes. Each mountain is built from three lines that start at one peak: the left
 * slope, the right slope and a ridge between them. The whole body is filled first, then the side
 * away from the light is darkened between its slope and the ridge, and snow goes on last. Slopes
 * are listed from the peak down, an order that the snow and the crossing search rely on.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>Mountains: one side in the light, the other in the shade, with or without snow.</summary>
internal sealed class Peaks(RecipeLine line) : ScenePart
{
    private readonly float _at = line.Number("at", 28);
    private readonly float _tall = line.Number("tall", 420);
    private readonly float _wide = line.Number("wide", 1.25f);
    private readonly float _snow = line.Number("snow", 0);
    private readonly Color? _color = line.Tone("color");

    public override float Order => _at;

    public override void Paint(Easel easel)
    {
        var foot = easel.Y(_at);
        var near = Easel.Nearness(_at - 6);
        var color = easel.Colors.LandAt(near);
        // An own colour is mixed in only by half, so the tint of distance remains.
        if (_color is { } own)
            color = Color.Lerp(color, own, 0.5f);
        // Peaks stand closer than they are wide: by default 325 apart, while a full-sized mountain
        // reaches 525 to each side.
        var step = _tall * _wide * 0.62f;
        var first = (int)MathF.Floor((easel.Left - _tall) / step);
        var last = (int)MathF.Ceiling((easel.Right + _tall) / step);
        using var all = new SKPathBuilder();
        // The higher ones first, so that the lower ones stand before them.
        for (var row = 0; row < 2; row++)
        {
            for (var i = first; i <= last; i++)
            {
                // Even columns belong to the first row, odd ones to the second. The bit test also
                // works left of the centre, where -3 % 2 would give -1 and match neither row.
                if ((i & 1) != row)
                    continue;
                // The two ranges do not touch: with 420 the first row is 315 to 420 high, the
                // second 189 to about 286.
                var tall = _tall * (row == 0 ? Chance.Between(0.75f, 1, i) : Chance.Between(0.45f, 0.68f, i));
                Mountain(easel, all, (i + Chance.Between(-0.2f, 0.2f, i, 1)) * step, foot, tall, Color.Lerp(color, easel.Colors.LandAt(near + 0.1f), row * 0.5f),
                    Chance.Other(i));
            }
        }
        // The detached path is handed over with the silhouette and so is not disposed here.
        easel.Silhouettes.Add(new Silhouette(all.Detach(), color, _at));
    }

    private void Mountain(Easel easel, SKPathBuilder all, float x, float foot, float tall, Color color, Chance chance)
    {
        const int steps = 7;
        var half = tall * _wide;
        var top = foot - tall;
        Span<SKPoint> left = stackalloc SKPoint[steps], right = stackalloc SKPoint[steps], middle = stackalloc SKPoint[steps];
        for (var i = 0; i < steps; i++)
        {
            var down = i / (steps - 1f);
            // No jag at the peak, so that all three lines begin at exactly the same point. Between
            // and Snow take only the left line's first point and count on this.
            var jag = i == 0 ? 0 : tall * 0.035f;
            // The power makes the slope steeper at the top: halfway down it has covered only 0.46
            // of the half width.
            left[i] = new SKPoint(x - half * MathF.Pow(down, 1.12f) + jag * chance.Between(-1, 1, i, 1), top + tall * down);
            right[i] = new SKPoint(x + half * MathF.Pow(down, 1.12f) + jag * chance.Between(-1, 1, i, 2), top + tall * down);
            if (i == steps - 1)
            {
                // Down behind whatever stands before them.
                left[i].Y += 260;
                right[i].Y += 260;
            }
            // The ridge drifts to the right and zigzags, right at even points and left at odd
            // ones.
            middle[i] = new SKPoint(x + half * 0.2f * down + jag * 2.4f * (i % 2 == 0 ? 1 : -1) * chance.At(i, 3), top + tall * down);
        }
        var haze = Color.Lerp(color, easel.Colors.Haze, 0.72f);
        var inLight = Color.Lerp(color, easel.Colors.Glow, 0.3f * easel.LightPower);
        using (var body = Between(left, right, steps))
        {
            using var shader = Easel.Fade(top, foot, inLight, Color.Lerp(inLight, haze, 0.45f), haze);
            easel.Fill(body, shader);
            all.AddPath(body);
        }
        // The side away from the light.
        var shaded = easel.Light.X > x ? left : right;
        // Between wants the left line first, so the ridge changes its place in the call with the
        // lit side.
        using (var shade = easel.Light.X > x ? Between(shaded, middle, steps) : Between(middle, shaded, steps))
        {
            var dark = Color.Lerp(color, easel.Colors.LandAt(0.6f), 0.28f);
            using var shader = Easel.Fade(top, foot, dark.WithAlpha(0.8f), dark.WithAlpha(0));
            easel.Fill(shade, shader);
        }
        if (_snow > 0)
            Snow(easel, left, right, top, tall, x, chance);
    }

    private void Snow(Easel easel, Span<SKPoint> left, Span<SKPoint> right, float top, float tall, float x, Chance chance)
    {
        var line = top + tall * _snow;
        using var builder = new SKPathBuilder();
        var (from, to) = (Crossing(left, line), Crossing(right, line));
        builder.MoveTo(left[0]);
        // The outline runs from the peak down the right slope to the snow line, back along the
        // teeth to the left slope, and up again.
        for (var i = 1; i < right.Length && right[i].Y < line; i++)
            builder.LineTo(right[i]);
        builder.LineTo(to, line);
        const int teeth = 6;
        // Odd teeth cut up into the snow, even ones hang down. On a mountain of 400 that is 14 to
        // 34 up and 10 to 24 down.
        for (var i = 1; i < teeth; i++)
            builder.LineTo(to + (from - to) * i / teeth, line + tall * (i % 2 == 1 ? -0.07f : 0.05f) * chance.Between(0.5f, 1.2f, i, 9));
        builder.LineTo(from, line);
        for (var i = left.Length - 1; i > 0; i--)
        {
            if (left[i].Y < line)
                builder.LineTo(left[i]);
        }
        builder.Close();
        using var path = builder.Detach();
        var white = Color.Lerp(Color.White.Tint(easel.Colors.Paper), easel.Colors.Haze, 0.25f);
        // The fade ends at 0.06 of the height below the line, just where the longest hanging tooth
        // can end.
        using var shader = Easel.Fade(top, line + tall * 0.06f, white.WithAlpha(0.92f), white.WithAlpha(0.55f));
        easel.Fill(path, shader);
    }

    /// <summary>Where a slope crosses a height.</summary>
    private static float Crossing(Span<SKPoint> slope, float y)
    {
        // Finds the first point at or below the height and interpolates from the one before:
        // between (0, 100) and (-60, 160), a height of 130 gives -30. A height below the whole
        // slope gives its last x.
        for (var i = 1; i < slope.Length; i++)
        {
            if (slope[i].Y >= y)
                return slope[i - 1].X + (slope[i].X - slope[i - 1].X) * (y - slope[i - 1].Y) / (slope[i].Y - slope[i - 1].Y);
        }
        return slope[^1].X;
    }

    /// <summary>
    /// Goes down the right line and back up the left one. The caller must dispose the path.
    /// </summary>
    private static SKPath Between(Span<SKPoint> left, Span<SKPoint> right, int steps)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(left[0]);
        for (var i = 1; i < steps; i++)
            builder.LineTo(right[i]);
        for (var i = steps - 1; i > 0; i--)
            builder.LineTo(left[i]);
        builder.Close();
        return builder.Detach();
    }
}
