/*
 * Hanging things are gathered as outlines in three builders, for shapes, lights and blossoms, and
 * filled in that order, so that lights lie on shapes and flowers on both. Boughs and Blossom grow
 * from the sides through Bough; the other kinds go through Hang, which picks Tress, Spike or Vine
 * for each place along the top. These helpers only add to the builders, which Paint owns, detaches
 * and fills.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum CanopyKind
{
    Boughs,
    Blossom,
    Willow,
    Ivy,
    Icicles,
    Stalactites,
    Roots,
}

/// <summary>What hangs into the picture from above: much at the sides, little in the middle, where the title stands.</summary>
internal sealed class Canopy(RecipeLine line) : ScenePart
{
    private readonly CanopyKind _kind = line.Kind<CanopyKind>(CanopyKind.Boughs);
    private readonly float _tall = line.Number("tall", 300);
    private readonly Color? _color = line.Tone("color");

    public override float Order => Edge + 10;

    public override void Paint(Easel easel)
    {
        // A colour from the recipe is used as it stands; only the fallback for icicles is tinted
        // by the paper.
        var color = _color ?? (_kind == CanopyKind.Icicles
            ? Color.Lerp("#CFE6F5", Color.White, 0.3f).Tint(easel.Colors.Paper)
            : Color.Lerp(easel.Colors.Front, easel.Colors.LandAt(0.8f), 0.35f));
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        using var blossoms = new SKPathBuilder();
        if (_kind is CanopyKind.Boughs or CanopyKind.Blossom)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                // Lower boughs are shorter: with a tall of 300 they start at -30, 90 and 210 and
                // are 450, 342 and 234 long.
                for (var i = 0; i < 3; i++)
                    Bough(shapes, lights, blossoms, side * (easel.Width / 2 + 30), -30 + i * _tall * 0.4f, side, _tall * (1.5f - 0.36f * i), Chance.Other(i * side + 5));
            }
        }
        else
        {
            Hang(easel, shapes, lights);
        }
        using var shape = shapes.Detach();
        using var lit = lights.Detach();
        using var blossom = blossoms.Detach();
        using (var shader = Easel.Fade(0, _tall * 1.1f, color, Color.Lerp(color, easel.Colors.LandAt(0.6f), 0.4f)))
            easel.Fill(shape, shader);
        easel.Fill(lit, easel.Colors.Glow.WithAlpha(0.1f * easel.LightPower + 0.03f));
        easel.Fill(blossom, Color.Lerp("#FFC9DA", easel.Colors.Glow, 0.25f).Tint(easel.Colors.Paper));
    }

    /// <summary>A branch that reaches in from a side, with leaves on both sides of it.</summary>
    private void Bough(SKPathBuilder shapes, SKPathBuilder lights, SKPathBuilder blossoms, float x, float y, int side, float length, Chance chance)
    {
        const int steps = 11;
        var step = length / steps;
        // Angles turn upwards from the right, since y grows downwards and the sine is subtracted.
        // Side 1 starts near PI and so points left, side -1 near 0 and points right; the signed
        // chance tips both downwards, and the steps below mostly bend them further.
        var angle = (side > 0 ? MathF.PI : 0) + side * chance.Between(0.1f, 0.35f, 0);
        for (var i = 0; i < steps; i++)
        {
            angle += side * chance.Between(-0.02f, 0.11f, i, 1);
            var (sin, cos) = MathF.SinCos(angle);
            float nextX = x + cos * step, nextY = y - sin * step;
            // Half the branch's width, from 8.5 at the root to about 2.1 at the last step, set off
            // at right angles to the direction.
            var thick = 7f * (1 - i / (float)steps) + 1.5f;
            shapes.MoveTo(x - sin * thick, y - cos * thick);
            shapes.LineTo(nextX - sin * thick, nextY - cos * thick);
            shapes.LineTo(nextX + sin * thick, nextY + cos * thick);
            shapes.LineTo(x + sin * thick, y + cos * thick);
            shapes.Close();
            (x, y) = (nextX, nextY);
            for (var leaf = -1; leaf <= 1; leaf++)
            {
                var size = _tall * 0.3f * chance.Between(0.65f, 1, i, leaf + 3) * (1 - 0.35f * i / steps);
                Leaf.Add(shapes, lights, x, y, size, angle + leaf * 0.95f + chance.Between(-0.25f, 0.25f, i, leaf + 7), 0.21f);
            }
            if (_kind != CanopyKind.Blossom)
                continue;
            for (var flower = 0; flower < 3; flower++)
            {
                var fx = x + chance.Between(-38, 38, i, flower + 20);
                var fy = y + chance.Between(-34, 34, i, flower + 30);
                var radius = chance.Between(5, 10, i, flower + 40);
                // The petals' centres sit one radius out and their circles have 0.72 of it, so
                // neighbours overlap while the very middle stays open.
                for (var petal = 0; petal < 5; petal++)
                    blossoms.AddCircle(fx + radius * MathF.Cos(petal * MathF.Tau / 5), fy + radius * MathF.Sin(petal * MathF.Tau / 5), radius * 0.72f);
            }
        }
    }

    /// <summary>Things that hang straight down, side by side.</summary>
    private void Hang(Easel easel, SKPathBuilder shapes, SKPathBuilder lights)
    {
        var step = _kind switch { CanopyKind.Willow => 30f, CanopyKind.Icicles => 24, CanopyKind.Stalactites => 64, CanopyKind.Roots => 92, _ => 52 };
        for (var side = -1; side <= 1; side += 2)
        {
            for (var i = 0; i * step <= easel.Width / 2; i++)
            {
                var inwards = i * step;
                var x = side * (easel.Width / 2 - inwards);
                // The bell curve gives the full tall at the edge and sinks towards 0.16 of it: 210
                // units inwards, a tall of 300 gives about 201 before chance varies it.
                var length = _tall * (0.16f + 0.84f * MathF.Exp(-inwards * inwards / (2 * 210 * 210))) * Chance.Between(0.6f, 1.15f, i * side, 1);
                switch (_kind)
                {
                    case CanopyKind.Willow:
                        Tress(shapes, lights, x, length * 1.9f, Chance.Other(i * side + 77));
                        break;
                    case CanopyKind.Icicles or CanopyKind.Stalactites:
                        // Half the spike's width is at least half the step, so the roots of
                        // neighbours meet and leave no gaps at the top.
                        Spike(shapes, lights, x, length, step * Chance.Between(0.5f, 0.85f, i * side, 2));
                        break;
                    default:
                        Vine(shapes, lights, x, length * 1.5f, Chance.Other(i * side + 77));
                        break;
                }
            }
        }
        // A bar along the top joins the spikes, which begin at -4, into one mass.
        if (_kind is CanopyKind.Icicles or CanopyKind.Stalactites)
            shapes.AddRect(new SKRect(easel.Left - 10, -20, easel.Right + 10, _kind == CanopyKind.Icicles ? 8 : 22));
    }

    private static void Spike(SKPathBuilder shapes, SKPathBuilder lights, float x, float length, float half)
    {
        shapes.MoveTo(x - half, -4);
        shapes.LineTo(x + half, -4);
        shapes.QuadTo(x + half * 0.22f, length * 0.45f, x, length);
        shapes.QuadTo(x - half * 0.3f, length * 0.4f, x - half, -4);
        shapes.Close();
        // The lit part takes only the right of the spike and stays within its outline, with
        // narrower curves and a tip at 0.92 of the length.
        lights.MoveTo(x, -4);
        lights.LineTo(x + half * 0.7f, -4);
        lights.QuadTo(x + half * 0.16f, length * 0.4f, x, length * 0.92f);
        lights.Close();
    }

    /// <summary>A willow's hanging twig with its narrow leaves.</summary>
    private static void Tress(SKPathBuilder shapes, SKPathBuilder lights, float x, float length, Chance chance)
    {
        var swing = chance.Between(-30, 30, 0);
        var leaves = Math.Max(3, (int)(length / 17));
        for (var i = 0; i < leaves; i++)
        {
            var down = i / (float)leaves;
            // The square keeps the twig almost straight near its root and puts most of the swing
            // at its tip.
            var px = x + swing * down * down;
            var y = -10 + down * length;
            Trees.Strand(shapes, px, y, length / leaves + 3, 1.6f);
            Leaf.Add(shapes, lights, px, y, 34 * (1 - 0.45f * down), -MathF.PI / 2 + (i % 2 == 0 ? 1 : -1) * chance.Between(0.3f, 0.65f, i, 1), 0.13f);
        }
    }

    private void Vine(SKPathBuilder shapes, SKPathBuilder lights, float x, float length, Chance chance)
    {
        var swing = chance.Between(-26, 26, 0);
        var leaves = Math.Max(2, (int)(length / 26));
        for (var i = 0; i < leaves; i++)
        {
            var down = i / (float)leaves;
            var y = -10 + down * length;
            // The sine starts at 0, is widest about halfway and is nearly back at the end, so the
            // vine bows to one side.
            var px = x + swing * MathF.Sin(down * 3);
            var thick = _kind == CanopyKind.Roots ? 13 * (1 - down) + 1.5f : 2;
            shapes.MoveTo(px - thick, y);
            shapes.LineTo(px + thick, y);
            // The foot of each piece is worked out with the next index, where the next piece
            // begins, and runs 1 unit past it so that no seam shows.
            var nextX = x + swing * MathF.Sin((i + 1f) / leaves * 3);
            shapes.LineTo(nextX + thick * 0.86f, y + length / leaves + 1);
            shapes.LineTo(nextX - thick * 0.86f, y + length / leaves + 1);
            shapes.Close();
            var side = i % 2 == 0 ? 1 : -1;
            if (_kind == CanopyKind.Roots)
                Leaf.Add(shapes, lights, px, y, 110 * (1 - down), -MathF.PI / 2 + side * chance.Between(0.4f, 0.9f, i, 1), 0.035f);
            else
                Leaf.Add(shapes, lights, px, y, 36 * (1 - 0.4f * down), -MathF.PI / 2 + side * chance.Between(0.7f, 1.2f, i, 1), 0.34f);
        }
    }
}
