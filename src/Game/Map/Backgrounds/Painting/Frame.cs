using Fernhollow.Engine;
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum FramePlant
{
    Ferns,
    Grass,
    Reeds,
    Leaves,
    Mushrooms,
    Rocks,
    Crystals,
    Pines,
    Bushes,
    Drifts,
}

/// <summary>What grows along the lower edge: high in the corners, low in the middle, in two rows of which the front one is darker.</summary>
internal sealed class Frame(RecipeLine line) : Part
{
    private readonly FramePlant _plant = line.Kind<FramePlant>(FramePlant.Ferns);
    private readonly float _tall = line.Number("tall", 420);
    private readonly float _base = line.Number("base", 60);
    private readonly Color? _color = line.Tone("color");

    public override float Order => Edge;

    public override void Paint(Easel easel)
    {
        var front = _color ?? easel.Colors.Front;
        Row(easel, Color.Lerp(front, easel.Colors.LandAt(0.9f), 0.5f), 1.12f, _base * 1.7f, Chance);
        Row(easel, front, 0.86f, _base, Chance.Other(9));
    }

    private void Row(Easel easel, Color color, float scale, float floor, Chance chance)
    {
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        var ground = new Ground(chance, easel.Height - floor, floor * 0.35f, 300);
        Soil(shapes, easel, ground);
        var step = Step(_plant) * scale;
        // Counted from each side, so that the corners look the same in every window.
        for (var side = -1; side <= 1; side += 2)
        {
            for (var i = 0; i * step < easel.Width / 2 + step / 2; i++)
            {
                var inwards = (i + chance.Between(-0.4f, 0.4f, i * side, 1)) * step;
                var x = side * (easel.Width / 2 - inwards);
                var height = _tall * scale * (0.3f + 0.7f * MathF.Exp(-inwards / 210)) * chance.Between(0.78f, 1.12f, i * side, 2);
                Plant(shapes, lights, x, ground.At(x) + 10, height, side, inwards, chance.Other(i * side + 1000));
            }
        }
        using var shape = shapes.Detach();
        using var lit = lights.Detach();
        using (var shader = Easel.Fade(easel.Height - _tall, easel.Height, Color.Lerp(color, easel.Colors.LandAt(0.8f), 0.22f), color))
            easel.Fill(shape, shader);
        easel.Fill(lit, _plant == FramePlant.Crystals ? easel.Colors.Lamp.WithAlpha(0.2f) : easel.Colors.Glow.WithAlpha(0.07f * easel.LightPower));
    }

    private void Plant(SKPathBuilder shapes, SKPathBuilder lights, float x, float y, float height, int side, float inwards, Chance chance)
    {
        switch (_plant)
        {
            case FramePlant.Ferns:
                var fronds = inwards < 300 ? 4 : 3;
                for (var i = 0; i < fronds; i++)
                {
                    // Leaning into the picture, and bending down at the tip.
                    var lean = (i + 0.5f) / fronds * 2 - 1 + chance.Between(-0.2f, 0.2f, i);
                    var angle = MathF.PI / 2 + side * 0.28f * MathF.Exp(-inwards / 200) - lean * 0.75f;
                    Fern.Add(shapes, x, y, height * chance.Between(0.8f, 1.1f, i, 1), angle, -lean * 0.9f);
                }
                break;
            case FramePlant.Leaves:
                for (var i = 0; i < 5; i++)
                    Leaf(shapes, lights, x, y, height * chance.Between(0.6f, 0.95f, i), MathF.PI / 2 + (i - 2) * 0.42f + chance.Between(-0.15f, 0.15f, i, 1), 0.2f);
                break;
            case FramePlant.Drifts: break;
            default:
                Trees.Add(Enum.Parse<Growth>(_plant.ToString()), shapes, lights, x, y, height, chance);
                break;
        }
    }

    /// <summary>A pointed leaf in a direction.</summary>
    public static void Leaf(SKPathBuilder shapes, SKPathBuilder lights, float x, float y, float length, float angle, float width)
    {
        var (sin, cos) = MathF.SinCos(angle);
        float tipX = x + cos * length, tipY = y - sin * length;
        float acrossX = -sin * length * width, acrossY = -cos * length * width;
        float midX = x + cos * length * 0.42f, midY = y - sin * length * 0.42f;
        shapes.MoveTo(x, y);
        shapes.QuadTo(midX + acrossX * 1.6f, midY + acrossY * 1.6f, tipX, tipY);
        shapes.QuadTo(midX - acrossX * 1.6f, midY - acrossY * 1.6f, x, y);
        shapes.Close();
        lights.MoveTo(x, y);
        lights.LineTo(tipX, tipY);
        lights.QuadTo(midX - acrossX * 1.5f, midY - acrossY * 1.5f, x, y);
        lights.Close();
    }

    private static void Soil(SKPathBuilder shapes, Easel easel, Ground ground)
    {
        shapes.MoveTo(easel.Left - 20, easel.Height + 10);
        for (var x = easel.Left - 20; x <= easel.Right + 20; x += 20)
            shapes.LineTo(x, ground.At(x));
        shapes.LineTo(easel.Right + 20, easel.Height + 10);
        shapes.Close();
    }

    private static float Step(FramePlant plant) => plant switch
    {
        FramePlant.Ferns => 150,
        FramePlant.Grass => 11,
        FramePlant.Reeds => 26,
        FramePlant.Leaves => 120,
        FramePlant.Pines => 110,
        FramePlant.Rocks => 170,
        FramePlant.Crystals => 70,
        FramePlant.Bushes => 200,
        _ => 130,
    };
}
