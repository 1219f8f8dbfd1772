/*
 * A soft horizontal band is filled first, and a row of irregular glows is laid over it to break up
 * its evenness. Its depth in the scene is also its height in the picture, as both come from the
 * same number.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A bank of mist that drifts between what stands behind it and what stands before it.</summary>
internal sealed class Mist(RecipeLine line) : ScenePart
{
    private readonly float _at = line.Number("at", 44);
    private readonly float _tall = line.Number("tall", 120);
    private readonly float _thick = line.Number("thick", 0.4f);

    public override float Order => _at;

    public override void Paint(Easel easel)
    {
        const float step = 330;
        var haze = easel.Colors.Haze;
        var y = easel.Y(_at);
        // Clear at both edges and strongest at the middle, so the band has no visible border.
        using (var shader = Easel.Fade(y - _tall, y + _tall, haze.WithAlpha(0), haze.WithAlpha(_thick * 0.55f), haze.WithAlpha(0)))
            easel.Fill(new SKRect(easel.Left, y - _tall, easel.Right, y + _tall), shader);
        for (var i = (int)(easel.Left / step) - 1; i <= easel.Right / step + 1; i++)
        {
            var size = Chance.Between(300, 560, i);
            // The last ratio shrinks as the size grows: their product stays at 0.8 of the tall
            // value, 96 by default.
            easel.Shine((i + Chance.Between(-0.4f, 0.4f, i, 1)) * step, y + _tall * Chance.Between(-0.45f, 0.45f, i, 2), size, haze.WithAlpha(_thick * 0.8f),
                _tall / size * 0.8f);
        }
    }
}
