/*
 * Five folds a side and a row of oval swags are gathered in one builder, their highlights in a
 * second; the cloth is filled first and the lights over it. Fold shapes cloth and highlight alike,
 * only with shifted middles and a smaller half for the highlight.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A stage's curtain: held back at both sides, with a row of swags above.</summary>
internal sealed class Curtain(RecipeLine line) : ScenePart
{
    private readonly float _tall = line.Number("tall", 220);
    private readonly Color _color = line.Tone("color") ?? "#8E3346";

    public override float Order => Edge + 10;

    public override void Paint(Easel easel)
    {
        using var shapes = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        for (var side = -1; side <= 1; side += 2)
        {
            const int folds = 5;
            for (var i = 0; i < folds; i++)
            {
                // Each fold runs from the rail to the cord that holds them all, and falls straight from there.
                var edge = side * (easel.Width / 2 + 16);
                // Folds lie 0.17 of the tall apart at the rail but 0.06 at the cord, so they
                // gather towards the side: 37.4 and 13.2 units for a tall of 220.
                var rail = edge - side * i * _tall * 0.17f;
                var held = edge - side * i * _tall * 0.06f;
                var cord = _tall * (2.6f - 0.1f * i);
                var half = _tall * 0.11f;
                Fold(shapes, rail, held, cord, half);
                Fold(lights, rail + half * 0.3f, held + half * 0.2f, cord, half * 0.32f);
            }
        }
        // Rounding the number of swags makes whole ones fill the width: 1920 gives 9 of about 213.
        var swag = easel.Width / MathF.Round(easel.Width / 216);
        // The 1 taken off keeps rounding errors in x from adding a swag beyond the right edge.
        for (var x = easel.Left; x < easel.Right - 1; x += swag)
        {
            // The ovals are centred on the top edge, so only their lower halves show.
            shapes.AddOval(new SKRect(x - 5, -_tall * 0.42f, x + swag + 5, _tall * 0.42f));
            lights.AddOval(new SKRect(x + swag * 0.14f, -_tall * 0.3f, x + swag * 0.86f, _tall * 0.3f));
        }
        using var shape = shapes.Detach();
        using var lit = lights.Detach();
        using (var shader = Easel.Fade(0, _tall * 4, _color, Color.Lerp(_color, easel.Colors.LandAt(0.6f), 0.3f)))
            easel.Fill(shape, shader);
        easel.Fill(lit, easel.Colors.Glow.WithAlpha(0.1f * easel.LightPower + 0.03f));
    }

    private static void Fold(SKPathBuilder shape, float rail, float held, float cord, float half)
    {
        shape.MoveTo(rail - half, -10);
        shape.LineTo(rail + half, -10);
        shape.CubicTo(rail + half, cord * 0.55f, held + half, cord * 0.6f, held + half * 0.5f, cord);
        shape.CubicTo(held + half * 1.4f, cord * 1.2f, held + half * 1.2f, cord * 1.5f, held + half * 1.2f, cord * 2);
        shape.LineTo(held - half * 1.2f, cord * 2);
        shape.CubicTo(held - half * 1.2f, cord * 1.5f, held - half * 1.4f, cord * 1.2f, held - half * 0.5f, cord);
        shape.CubicTo(held - half, cord * 0.6f, rail - half, cord * 0.55f, rail - half, -10);
        shape.Close();
    }
}
