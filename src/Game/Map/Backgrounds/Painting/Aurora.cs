/*
 * Two curtains are painted as strips 9 units wide, each with its own upright gradient screened
 * onto what is there. Foot, height and strength of a strip come from Chance waves read at its x,
 * slow ones for the sweep and quick ones for the ripple.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>Curtains of light in a northern night.</summary>
internal sealed class Aurora(RecipeLine line) : ScenePart
{
    private readonly float _at = line.Number("at", 17);
    private readonly float _tall = line.Number("tall", 420);
    private readonly Color _low = line.Tone("low") ?? "#8FFFD0";
    private readonly Color _high = line.Tone("high") ?? "#B58CFF";

    public override float Order => Sky + 1;

    public override void Paint(Easel easel)
    {
        const float step = 9;
        for (var curtain = 0; curtain < 2; curtain++)
        {
            var folds = Chance.Other(curtain);
            var low = easel.Y(_at) + curtain * 90;
            for (var x = easel.Left; x < easel.Right; x += step)
            {
                var foot = low + 110 * folds.Wave(x / 330) + 26 * folds.Wave(x / 90 + 5);
                var tall = _tall * (0.7f + 0.35f * folds.Wave(x / 47 + 9));
                // The sum runs from -0.25 to 1.35, so the clamp leaves gaps where the curtain
                // vanishes; without it the alpha could fall below zero.
                var strength = 0.34f * Math.Clamp(0.55f + 0.6f * folds.Wave(x / 210 + 40) + 0.2f * folds.Wave(x / 26), 0, 1);
                using var shader = Easel.Fade(foot - tall, foot + 14, _high.WithAlpha(0), _high.WithAlpha(strength * 0.5f), _low.WithAlpha(strength), _low.WithAlpha(0));
                easel.Fill(new SKRect(x, foot - tall, x + step + 0.5f, foot + 14), shader, 1, SKBlendMode.Screen);
            }
        }
    }
}
