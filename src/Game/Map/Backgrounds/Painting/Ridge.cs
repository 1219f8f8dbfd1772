using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A stretch of land from one edge to the other, with what grows along its crest and mist at its foot.</summary>
internal sealed class Ridge(RecipeLine line) : ScenePart
{
    /// <summary>How far down a ridge goes from its own colour to that of the haze.</summary>
    private const float Depth = 330;

    private readonly Growth _growth = line.Kind<Growth>(Growth.Nothing);
    private readonly float _at = line.Number("at", 40);
    private readonly float _rise = line.Number("rise", 46);
    private readonly float _roll = line.Number("roll", 430);
    private readonly float _tall = line.Number("tall", 0);
    private readonly float _dense = line.Number("dense", 0.75f);
    private readonly float _haze = line.Number("haze", -1);
    private readonly Color? _color = line.Tone("color");
    private readonly Color? _flowers = line.Tone("flowers");

    public override float Order => _at;

    public override float Covers(Easel easel) => easel.Y(_at) + _rise + 4;

    public override void Paint(Easel easel)
    {
        var near = Easel.Nearness(_at);
        var ground = new Ground(Chance, easel.Y(_at), _rise, _roll);
        var tall = _tall > 0 ? _tall : 50 + 190 * near;
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        ground.AddTo(shapes, easel);
        if (_growth != Growth.Nothing)
            Plant(shapes, lights, ground, easel, tall);
        // It stays with the easel, for the water that mirrors it.
        var shape = shapes.Detach();
        using var lit = lights.Detach();

        var color = ColorAt(easel.Colors, near);
        var foot = Foot(easel.Colors, color, near);
        Fill(easel, shape, lit, color, foot, ground.Top - _rise - tall * 0.6f, ground.Top);
        using (var shader = easel.Sunlight(1050, 0.5f * easel.LightPower * (1 - near * 0.75f)))
            easel.Fill(shape, shader);
        if (_growth is Growth.Nothing or Growth.Bushes or Growth.Grass)
            Meadow.Paint(easel, ground, near, Color.Lerp(color, foot, 0.5f), Chance.Other(2));
        if (_flowers is { } flowers)
            Meadow.Flowers(easel, ground, near, flowers.Tint(easel.Colors.Paper), Chance.Other(3));
        easel.Ground = ground;
        var silhouette = new Silhouette(shape, color, _at);
        easel.Silhouettes.Add(silhouette);
        foreach (var covering in easel.Coverings)
            covering.Lay(easel, silhouette);
    }

    /// <summary>Clouds shine at their rims, crystals from within, and everything else on the side on which the light falls.</summary>
    private void Fill(Easel easel, SKPath shape, SKPath lit, Color color, Color foot, float top, float ground)
    {
        var colors = easel.Colors;
        var crest = _growth == Growth.Puffs ? Color.Lerp(color, Color.Lerp(colors.Glow, Color.White, 0.3f), 0.55f) : color;
        var inner = _growth switch
        {
            Growth.Puffs => color.WithAlpha(0.8f),
            Growth.Crystals => colors.Lamp.WithAlpha(0.55f),
            _ => colors.Glow.WithAlpha(0.2f * easel.LightPower),
        };
        using var land = Easel.Fade(top, ground + Depth, crest, Color.Lerp(color, foot, 0.35f), foot);
        easel.Fill(shape, land);
        using var light = Easel.Fade(top, ground + 30, inner, inner.WithAlpha(0));
        easel.Fill(lit, light);
    }

    /// <summary>Land takes the colour of its distance; clouds are as white as the air and as blue as the sky.</summary>
    private Color ColorAt(SceneColors colors, float near)
    {
        var color = _growth == Growth.Puffs
            ? Color.Lerp(colors.Haze, Color.Lerp(colors.Sky[0], Color.Parse("#5F97D6").Tint(colors.Paper), 0.4f), near)
            : colors.LandAt(near);
        return _color is { } own ? Color.Lerp(color, own, 0.4f + 0.4f * near) : color;
    }

    /// <summary>Far land fades into mist at its foot; near land has its light on the crest and grows darker below.</summary>
    private Color Foot(SceneColors colors, Color color, float near)
    {
        if (_haze >= 0)
            return Color.Lerp(color, colors.Haze, _haze);
        const float turn = 0.6f;
        return near < turn
            ? Color.Lerp(color, colors.Haze, 0.62f * (1 - near / turn))
            : Color.Lerp(color, colors.Front, 0.22f * (near - turn) / (1 - turn));
    }

    private static bool IsOnTrail(Easel easel, float x, float y, float room)
    {
        foreach (var covering in easel.Coverings)
        {
            if (covering is Trail trail && trail.Passes(easel, x, y, room))
                return true;
        }
        return false;
    }

    /// <summary>In groves with gaps between them, and none on a way or in a stream.</summary>
    private void Plant(SKPathBuilder shapes, SKPathBuilder lights, Ground ground, Easel easel, float tall)
    {
        var step = tall * Outlines.Spacing(_growth);
        var groves = Chance.Other(1);
        var last = (int)MathF.Ceiling((easel.Right + tall) / step);
        for (var i = (int)MathF.Floor((easel.Left - tall) / step); i <= last; i++)
        {
            var grove = 0.5f + 0.5f * groves.Wave(i * step / 340);
            if (0.25f + 0.75f * grove < 1 - _dense)
                continue;
            var x = (i + Chance.Between(-0.35f, 0.35f, i, 1)) * step;
            if (IsOnTrail(easel, x, ground.At(x), step * 0.7f))
                continue;
            var height = tall * Chance.Between(0.7f, 1.1f, i, 2) * (0.72f + 0.4f * grove);
            Outlines.Add(_growth, shapes, lights, x, ground.At(x) + 4, height, Chance.Other(i));
        }
    }
}
