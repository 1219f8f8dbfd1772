using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>
/// Water from a shore down to whatever is painted before it: it mirrors the land behind it and the light above it, and
/// lies still in the distance and in small waves near by.
/// </summary>
internal sealed class Water(RecipeLine line) : ScenePart
{
    private readonly float _at = line.Number("at", 46);
    private readonly float _waves = line.Number("waves", 70);
    private readonly float _mirror = line.Number("mirror", 0.5f);
    private readonly Color? _color = line.Tone("color");

    public override float Order => _at;

    public override float Covers(Easel easel) => easel.Y(_at) + 2;

    public override void Paint(Easel easel)
    {
        var shore = easel.Y(_at);
        var rect = new SKRect(easel.Left, shore, easel.Right, easel.Height);
        var colors = easel.Colors;
        var far = Color.Lerp(colors.Horizon, colors.Haze, 0.25f);
        var near = Color.Lerp(colors.LandAt(0.62f), colors.Sky[0], 0.22f);
        if (_color is { } own)
        {
            far = Color.Lerp(far, own, 0.45f);
            near = Color.Lerp(near, own, 0.7f);
        }
        using (var shader = Easel.Fade(shore, shore + 1000, far, Color.Lerp(far, near, 0.62f), near))
            easel.Fill(rect, shader);
        Mirror(easel, shore, rect);
        using (var shader = Easel.Fade(shore, shore + 70, colors.Haze.WithAlpha(0.55f), colors.Haze.WithAlpha(0)))
            easel.Fill(rect, shader);
        Glitter(easel, shore);
        Ripples(easel, shore);
        easel.Ground = null;
    }

    private void Mirror(Easel easel, float shore, SKRect rect)
    {
        var canvas = easel.Canvas;
        canvas.Save();
        canvas.ClipRect(rect);
        canvas.Translate(0, shore * 1.62f);
        canvas.Scale(1, -0.62f);
        foreach (var silhouette in easel.Silhouettes)
        {
            var strength = _mirror * Math.Clamp(1 - (_at - silhouette.At) / 26, 0, 1);
            if (strength <= 0)
                continue;
            var color = Color.Lerp(silhouette.Color, easel.Colors.Haze, 0.2f);
            using var shader = Easel.Fade(shore, shore - 560, color.WithAlpha(strength), color.WithAlpha(strength * 0.4f));
            easel.Fill(silhouette.Path, shader);
        }
        canvas.Restore();
    }

    /// <summary>The light's own road over the water, wider the nearer it comes.</summary>
    private void Glitter(Easel easel, float shore)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < 46; i++)
        {
            var down = MathF.Pow(i / 46f, 1.5f);
            var half = (14 + 120 * down) * Chance.Between(0.25f, 1, i, 1);
            var x = easel.Light.X + (20 + 90 * down) * Chance.Between(-1, 1, i, 2);
            var y = shore + 8 + down * 760;
            Wavelet(builder, x, y, half, 1.6f + 3.4f * down);
        }
        using var path = builder.Detach();
        using var shader = Easel.Fade(shore, shore + 800, easel.Colors.Glow.WithAlpha(0.85f * easel.LightPower), easel.Colors.Glow.WithAlpha(0.1f * easel.LightPower));
        easel.Fill(path, shader);
    }

    private void Ripples(Easel easel, float shore)
    {
        using var pale = new SKPathBuilder();
        using var deep = new SKPathBuilder();
        var count = (int)(_waves * easel.Width / Screen.Width);
        for (var i = 0; i < count; i++)
        {
            var down = MathF.Pow(Chance.At(i, 11), 1.35f);
            var x = easel.Left + Chance.At(i, 12) * easel.Width;
            Wavelet(i % 3 == 0 ? deep : pale, x, shore + 14 + down * (easel.Height - shore), (18 + 110 * down) * Chance.Between(0.4f, 1, i, 13), 1 + 2.4f * down);
        }
        using var palePath = pale.Detach();
        using var deepPath = deep.Detach();
        easel.Fill(palePath, Color.Lerp(easel.Colors.Haze, Color.White, 0.4f).WithAlpha(0.2f));
        easel.Fill(deepPath, easel.Colors.LandAt(0.8f).WithAlpha(0.13f));
    }

    /// <summary>One wave, flat and pointed at both ends.</summary>
    public static void Wavelet(SKPathBuilder shape, float x, float y, float half, float thick)
    {
        shape.MoveTo(x - half, y);
        shape.QuadTo(x, y - thick * 2, x + half, y);
        shape.QuadTo(x, y + thick * 2, x - half, y);
        shape.Close();
    }
}
