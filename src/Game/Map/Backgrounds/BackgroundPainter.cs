using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>
/// Paints a recipe in any size. A wide picture shows more of the land at both sides, a flat one brings sky and foreground nearer
/// together: nothing is cut off or stretched.
/// </summary>
internal sealed class BackgroundPainter(Pieces pieces)
{
    /// <summary>The height, in units, that everything in a recipe is meant for.</summary>
    private const float FullHeight = 2400;

    /// <summary>Callable from any thread.</summary>
    public SKImage Paint(Recipe recipe, int pixelWidth, int pixelHeight)
    {
        var info = new SKImageInfo(pixelWidth, pixelHeight, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info) ?? throw new InvalidOperationException($"No picture of {pixelWidth} × {pixelHeight} pixels can be made.");
        var seen = Math.Max(Screen.LeastHeight, Screen.Width * pixelHeight / pixelWidth);
        // In flat pictures everything is a little smaller, so that it still has room.
        var height = FullHeight * MathF.Pow(seen / FullHeight, 0.4f);
        var scale = pixelHeight / height;
        var canvas = surface.Canvas;
        canvas.Scale(scale);
        canvas.Translate(pixelWidth / scale / 2, 0);
        using var easel = new Easel(canvas, pixelWidth / scale, height, Screen.Width * height / seen, recipe.Colors, pieces);
        Paint(recipe, easel);
        return surface.Snapshot();
    }

    private static void Paint(Recipe recipe, Easel easel)
    {
        using (var sky = Easel.Fade(0, easel.Y(40), [.. recipe.Colors.Sky, recipe.Colors.Horizon]))
            easel.Fill(new SKRect(easel.Left, 0, easel.Right, easel.Height), sky);
        // What will be covered needs no painting.
        var parts = recipe.Parts;
        var ends = new float[parts.Count];
        var end = easel.Height;
        for (var i = ends.Length - 1; i >= 0; i--)
        {
            ends[i] = end;
            end = Math.Min(end, parts[i].Covers(easel));
        }
        for (var i = 0; i < ends.Length; i++)
        {
            easel.End = ends[i];
            easel.Canvas.Save();
            easel.Canvas.ClipRect(new SKRect(easel.Left, 0, easel.Right, ends[i]));
            parts[i].Paint(easel);
            easel.Canvas.Restore();
        }
    }
}
