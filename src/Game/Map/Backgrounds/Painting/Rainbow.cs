/*
 * Strokes six concentric circles around one centre taken from the recipe, from the outermost band
 * inwards, each with its own short-lived path.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A pale bow across the sky.</summary>
internal sealed class Rainbow(RecipeLine line) : ScenePart
{
    private static readonly Color[] Bands = ["#FF8F8F", "#FFB97A", "#FFE68A", "#9FE6A0", "#8FC8FF", "#B9A2F5"];

    private readonly float _x = line.Number("x", 40);
    private readonly float _at = line.Number("at", 32);
    private readonly float _size = line.Number("size", 520);
    private readonly float _thick = line.Number("thick", 0.4f);

    public override float Order => Sky + 5;

    public override void Paint(Easel easel)
    {
        const float band = 15;
        for (var i = 0; i < Bands.Length; i++)
        {
            using var builder = new SKPathBuilder();
            builder.AddCircle(easel.X(_x), easel.Y(_at), _size - i * band);
            using var path = builder.Detach();
            // Radii shrink by 15 while the strokes are 22.5 wide, so neighbouring bands overlap
            // and blend; with size 520 they run from 520 to 445.
            easel.Line(path, Bands[i].WithAlpha(_thick * 0.6f), band * 1.5f);
        }
    }
}
