using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>
/// A path that winds from the lower edge into the distance, trodden or with steps, and may part on its way; or a stream that does the same.
/// </summary>
internal sealed class Trail(RecipeLine line, bool isStream) : Covering
{
    private const int Steps = 56;

    /// <summary>The eye sees equal lengths of a path ever shorter towards the horizon.</summary>
    private const float Foreshortening = 1.7f;

    /// <summary>How far down the two arms of a fork become one.</summary>
    private const float Meeting = 0.86f;

    private readonly float _at = line.Number("at", 55);
    private readonly float _to = line.Number("to", 100);
    private readonly float _x = line.Number("x", 55);
    private readonly float _from = line.Number("from", 30);
    private readonly float _wide = line.Number("wide", 230);
    private readonly float _bend = line.Number("bend", 150);
    private readonly float[] _arms = !isStream && line.Number("fork", 0) is not 0 and var apart ? [0, apart] : [0];
    private readonly bool _steps = line.Has("steps");
    private readonly Color? _color = line.Tone("color");

    public override float Order => _at;

    public override void Lay(Easel easel, Silhouette? land)
    {
        if (land == null)
            return;
        // A little over the crest, where it joins the stretch behind without a seam.
        const float overlap = 2.5f;
        easel.Canvas.Save();
        easel.Canvas.Translate(0, -overlap);
        // Not over the trees on the crest: they stand before the stretch behind.
        using (var ground = easel.Ground?.Shape(easel))
            easel.Canvas.ClipPath(ground ?? land.Path, SKClipOperation.Intersect, true);
        easel.Canvas.Translate(0, overlap);
        Lay(easel);
        easel.Canvas.Restore();
    }

    private void Lay(Easel easel)
    {
        var (top, bottom) = Reach(easel);
        var color = _color ?? (isStream
            ? Color.Lerp(easel.Colors.Haze, Color.Parse("#6FBCD8").Tint(easel.Colors.Paper), 0.5f)
            : Color.Lerp(easel.Colors.Glow, "#E9D7A3", 0.6f).Tint(easel.Colors.Paper));
        var far = Color.Lerp(color, easel.Colors.LandAt(Easel.Nearness(_at)), isStream ? 0.1f : 0.5f);
        var near = Color.Lerp(color, easel.Colors.LandAt(0.8f), isStream ? 0.45f : 0.6f);
        Span<SKPoint> left = stackalloc SKPoint[Steps + 1], right = stackalloc SKPoint[Steps + 1];
        using var builder = new SKPathBuilder();
        foreach (var arm in _arms)
        {
            Wind(easel, arm, left, right);
            builder.MoveTo(left[0]);
            for (var i = 0; i <= Steps; i++)
                builder.LineTo(right[i]);
            for (var i = Steps; i > 0; i--)
                builder.LineTo(left[i]);
            builder.Close();
        }
        using var path = builder.Detach();
        if (isStream)
            easel.Line(path, Color.Lerp(easel.Colors.LandAt(0.9f), easel.Colors.Front, 0.3f).WithAlpha(0.35f), 9);
        using (var shader = Easel.Fade(top, bottom, far, near))
            easel.Fill(path, shader);
        if (isStream)
            Glints(easel, left, right);
        if (!_steps)
            return;
        foreach (var arm in _arms)
        {
            Wind(easel, arm, left, right);
            for (var i = 6; i < Steps; i += 3)
            {
                var thick = (right[i].X - left[i].X) * 0.075f;
                easel.Bar(left[i].X, left[i].Y + thick * 0.7f, right[i].X, thick, Color.Lerp(near, easel.Colors.Front, 0.6f));
                easel.Bar(left[i].X, left[i].Y, right[i].X, thick, Color.Lerp(far, color, 0.35f));
            }
        }
    }

    /// <summary>Whether it runs by so close to a place on the land that nothing can grow there.</summary>
    public bool Passes(Easel easel, float x, float y, float room)
    {
        var (top, bottom) = Reach(easel);
        if (y < top || y > bottom)
            return false;
        var down = MathF.Pow((y - top) / (bottom - top), 1 / Foreshortening);
        return Array.Exists(_arms, arm => At(easel, arm, down) is var (middle, half) && MathF.Abs(x - middle) < half + room);
    }

    private (float Top, float Bottom) Reach(Easel easel) => (easel.Y(_at), easel.Y(_to) + 30);

    /// <summary>Its middle and half its width, from 0 in the distance to 1 at its near end.</summary>
    private (float Middle, float Half) At(Easel easel, float arm, float down)
    {
        var far = easel.X(_x);
        var near = far + (_from - _x) / 100 * Screen.Width;
        var apart = arm * MathF.Pow(Math.Max(0, 1 - down / Meeting), 1.25f);
        var sway = _bend * (0.2f + down) * (1 - down * 0.3f) * MathF.Sin(down * 8.4f + 0.6f);
        return (far + (near - far) * MathF.Pow(down, 1.4f) + sway + apart, (5 + (_wide - 5) * MathF.Pow(down, 1.5f)) / 2);
    }

    /// <summary>The two edges of one arm, from its far end to the near one.</summary>
    private void Wind(Easel easel, float arm, Span<SKPoint> left, Span<SKPoint> right)
    {
        var (top, bottom) = Reach(easel);
        for (var i = 0; i <= Steps; i++)
        {
            var down = i / (float)Steps;
            var y = top + (bottom - top) * MathF.Pow(down, Foreshortening);
            var (middle, half) = At(easel, arm, down);
            left[i] = new SKPoint(middle - half, y);
            right[i] = new SKPoint(middle + half, y);
        }
    }

    /// <summary>Short bright waves that follow the stream.</summary>
    private void Glints(Easel easel, Span<SKPoint> left, Span<SKPoint> right)
    {
        using var waves = new SKPathBuilder();
        for (var i = 3; i < left.Length - 2; i++)
        {
            for (var wave = 0; wave < 2; wave++)
            {
                var wide = right[i].X - left[i].X;
                var x = left[i].X + wide * Chance.Between(0.2f, 0.8f, i, wave);
                var y = left[i].Y + (left[i + 1].Y - left[i].Y) * Chance.At(i, wave + 2);
                Water.Wavelet(waves, x, y, wide * Chance.Between(0.05f, 0.17f, i, wave + 4), 0.8f + wide * 0.008f);
            }
        }
        using var path = waves.Detach();
        easel.Fill(path, Color.White.Tint(easel.Colors.Paper).WithAlpha(0.5f));
    }
}
