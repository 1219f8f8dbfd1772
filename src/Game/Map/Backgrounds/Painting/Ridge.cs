using Fernhollow.Engine;
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A stretch of land from one edge to the other, with what grows along its crest and mist at its foot.</summary>
internal sealed class Ridge(RecipeLine line) : Part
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
        // Clouds are as white as the air and as blue as the sky.
        var color = _growth == Growth.Puffs
            ? Color.Lerp(easel.Colors.Haze, Color.Lerp(easel.Colors.Sky[0], Color.Parse("#5F97D6").Tint(easel.Colors.Paper), 0.4f), near)
            : easel.Colors.LandAt(near);
        if (_color is { } own)
            color = Color.Lerp(color, own, 0.4f + 0.4f * near);
        var tall = _tall > 0 ? _tall : 50 + 190 * near;

        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        AddLand(shapes, ground, easel);
        if (_growth != Growth.Nothing)
            Plant(shapes, lights, ground, easel, tall);
        var shape = shapes.Detach();
        using var lit = lights.Detach();

        var top = ground.Top - _rise - tall * 0.6f;
        var foot = Foot(easel.Colors, color, near);
        // Clouds shine at their rims, crystals from within, and everything else on the side that the light falls on.
        var crest = _growth == Growth.Puffs ? Color.Lerp(color, Color.Lerp(easel.Colors.Glow, Color.White, 0.3f), 0.55f) : color;
        var inner = _growth switch
        {
            Growth.Puffs => color.WithAlpha(0.8f),
            Growth.Crystals => easel.Colors.Lamp.WithAlpha(0.55f),
            _ => easel.Colors.Glow.WithAlpha(0.2f * easel.LightPower),
        };
        using (var shader = Easel.Fade(top, ground.Top + Depth, crest, Color.Lerp(color, foot, 0.35f), foot))
            easel.Fill(shape, shader);
        using (var shader = Easel.Fade(top, ground.Top + tall * 0.2f, inner, inner.WithAlpha(0)))
            easel.Fill(lit, shader);
        using (var shader = easel.Sunlight(1050, 0.5f * easel.LightPower * (1 - near * 0.75f)))
            easel.Fill(shape, shader);
        if (_growth is Growth.Nothing or Growth.Bushes or Growth.Grass)
            Meadow.Paint(easel, ground, near, Color.Lerp(color, foot, 0.5f), Chance.Other(2));
        if (_flowers is { } flowers)
            Meadow.Flowers(easel, ground, near, flowers.Tint(easel.Colors.Paper), Chance.Other(3));
        easel.Ground = ground;
        easel.Silhouettes.Add(new Silhouette(shape, color, _at));
        foreach (var trail in easel.Trails)
            trail.Lay(easel, shape);
    }

    /// <summary>Far land fades into mist at its foot; near land has its light on the crest and grows darker below.</summary>
    private Color Foot(Palette colors, Color color, float near)
    {
        if (_haze >= 0)
            return Color.Lerp(color, colors.Haze, _haze);
        const float turn = 0.6f;
        return near < turn
            ? Color.Lerp(color, colors.Haze, 0.62f * (1 - near / turn))
            : Color.Lerp(color, colors.Front, 0.22f * (near - turn) / (1 - turn));
    }

    private static void AddLand(SKPathBuilder shapes, Ground ground, Easel easel)
    {
        const float step = 16;
        shapes.MoveTo(easel.Left - step, easel.Height + 10);
        for (var x = easel.Left - step; x <= easel.Right + step; x += step)
            shapes.LineTo(x, ground.At(x));
        shapes.LineTo(easel.Right + step, easel.Height + 10);
        shapes.Close();
    }

    /// <summary>In groves with gaps between them.</summary>
    private void Plant(SKPathBuilder shapes, SKPathBuilder lights, Ground ground, Easel easel, float tall)
    {
        var step = tall * Trees.Spacing(_growth);
        var groves = Chance.Other(1);
        var last = (int)MathF.Ceiling((easel.Right + tall) / step);
        for (var i = (int)MathF.Floor((easel.Left - tall) / step); i <= last; i++)
        {
            var grove = 0.5f + 0.5f * groves.Wave(i * step / 340);
            if (0.25f + 0.75f * grove < 1 - _dense)
                continue;
            var x = (i + Chance.Between(-0.35f, 0.35f, i, 1)) * step;
            var height = tall * Chance.Between(0.7f, 1.1f, i, 2) * (0.72f + 0.4f * grove);
            Trees.Add(_growth, shapes, lights, x, ground.At(x) + 4, height, Chance.Other(i));
        }
    }
}
