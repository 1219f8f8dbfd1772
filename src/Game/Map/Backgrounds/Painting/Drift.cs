/*
 * Each floating thing gets its place and size from Chance by its index, with a trait number for
 * each, and is drawn by kind: Fireflies and Sparks as a glow with a dot, Snow as a dot, Leaves,
 * Petals and Seeds by Flutter. Rain leaves Paint early, since it has its own count and puts its
 * drops into one path for a single stroke.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

internal enum DriftKind
{
    Fireflies,
    Snow,
    Rain,
    Leaves,
    Petals,
    Seeds,
    Sparks,
}

/// <summary>What floats through the air before everything else.</summary>
internal sealed class Drift(RecipeLine line) : ScenePart
{
    private readonly DriftKind _kind = line.Kind<DriftKind>(DriftKind.Fireflies);
    private readonly float _count = line.Number("count", 28);
    private readonly float _from = line.Number("from", 12);
    private readonly float _to = line.Number("to", 96);
    private readonly Color? _color = line.Tone("color");

    public override float Order => Air;

    public override void Paint(Easel easel)
    {
        if (_kind == DriftKind.Rain)
        {
            Rain(easel);
            return;
        }
        // The number grows with the width so that the air is as full in a wide window: 28 becomes
        // 42 at one and a half times Screen.Width.
        var count = (int)(_count * easel.Width / Screen.Width);
        for (var i = 0; i < count; i++)
        {
            var x = easel.Left + Chance.At(i, 1) * easel.Width;
            var y = easel.Y(_from + (_to - _from) * Chance.At(i, 2));
            var size = Chance.At(i, 3);
            switch (_kind)
            {
                case DriftKind.Fireflies or DriftKind.Sparks:
                    // Squaring keeps large fireflies rare: a size of 0.5 gives a radius of 2.85,
                    // where 5.4 is the limit.
                    var radius = _kind == DriftKind.Sparks ? 1.5f + 2.5f * size : 2 + 3.4f * size * size;
                    var lamp = _color ?? easel.Colors.Lamp;
                    easel.Shine(x, y, radius * 6.5f, lamp.WithAlpha(0.7f));
                    easel.Dot(x, y, radius, Color.Lerp(lamp, Color.White, 0.6f).WithAlpha(0.95f));
                    break;
                case DriftKind.Snow:
                    // Larger flakes are fainter: alpha falls from 0.85 at a radius of 2.2 to 0.4
                    // at 8.2.
                    easel.Dot(x, y, 2.2f + 6 * size * size, Color.Lerp(easel.Colors.Haze, Color.White, 0.7f).WithAlpha(0.85f - 0.45f * size));
                    break;
                default:
                    Flutter(easel, x, y, size, i);
                    break;
            }
        }
    }

    private void Flutter(Easel easel, float x, float y, float size, int number)
    {
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        var angle = Chance.At(number, 4) * MathF.Tau;
        var (length, width) = _kind switch { DriftKind.Leaves => (20 + 20 * size, 0.26f), DriftKind.Petals => (12 + 10 * size, 0.42f), _ => (9 + 9 * size, 0.1f) };
        Leaf.Add(shapes, lights, x, y, length, angle, width);
        using var shape = shapes.Detach();
        using var lit = lights.Detach();
        // A recipe colour replaces this choice but is still tinted below; without one, a leaf
        // takes one of two tones by trait 5.
        var color = _color ?? (_kind == DriftKind.Leaves ? Chance.At(number, 5) > 0.5f ? "#F0A24E" : "#E2793F" : _kind == DriftKind.Petals ? "#FFC9DA" : Color.White);
        color = color.Tint(easel.Colors.Paper);
        easel.Fill(shape, color.WithAlpha(0.88f));
        easel.Fill(lit, Color.Lerp(color, Color.White, 0.4f).WithAlpha(0.6f));
        if (_kind == DriftKind.Seeds)
        {
            for (var hair = -2; hair <= 2; hair++)
            {
                using var line = new SKPathBuilder();
                line.MoveTo(x, y);
                // The signs point the hairs away from the seed's angle, in a fan of 0.8 radians to
                // each side.
                line.LineTo(x - MathF.Cos(angle + hair * 0.4f) * length, y + MathF.Sin(angle + hair * 0.4f) * length);
                using var path = line.Detach();
                easel.Line(path, color.WithAlpha(0.7f), 1.2f);
            }
        }
    }

    private void Rain(Easel easel)
    {
        using var drops = new SKPathBuilder();
        // Rain has three times the count, and its drops start anywhere in the full height,
        // whatever from and to say.
        var count = (int)(_count * 3 * easel.Width / Screen.Width);
        for (var i = 0; i < count; i++)
        {
            var x = easel.Left + Chance.At(i, 1) * easel.Width;
            var y = Chance.At(i, 2) * easel.Height;
            var length = 26 + 50 * Chance.At(i, 3);
            drops.MoveTo(x, y);
            drops.LineTo(x - length * 0.2f, y + length);
        }
        using var path = drops.Detach();
        easel.Line(path, (_color ?? Color.Lerp(easel.Colors.Haze, Color.White, 0.5f)).WithAlpha(0.3f), 1.8f);
    }
}
