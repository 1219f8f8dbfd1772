using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Shapes as pictures, shared by all that look the same. Copying pixels costs a fraction of what gradients and blurs cost. A
/// picture is as narrow as can be: its middle is pulled to the width that is needed.
/// </summary>
internal sealed class ShapePictures(Renderer renderer)
{
    private readonly Dictionary<Key, PreparedPixels> _known = [];

    public Key KeyFor(SKCanvas canvas, ShapeStyle style, Vector2 size, float radius, float sink)
    {
        var scale = renderer.PixelsFor(canvas, 1);
        var side = (int)MathF.Ceiling(ShapePainter.SideOf(style, size, radius) * scale);
        return new Key(style, radius, MathF.Round(sink * style.Depth * scale), scale,
            Math.Min((int)MathF.Round(size.X * scale), 2 * side + 2), (int)MathF.Round(size.Y * scale));
    }

    public PreparedPixels? Find(in Key key) => _known.GetValueOrDefault(key);

    public PreparedPixels? Make(in Key key)
    {
        if (_known.TryGetValue(key, out var known))
            return known;
        var margin = key.Margin;
        var info = new SKImageInfo(key.Width + 2 * margin, key.Height + 2 * margin);
        using var surface = SKSurface.Create(info);
        if (surface == null)
            return null;
        // New memory that is read before anything was written there takes the system twice as long to provide.
        surface.Canvas.Clear();
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(key.Scale);
        renderer.Brush.ColorF = new SKColorF(1, 1, 1, 1);
        var sink = key.Style.Depth > 0 ? key.SinkPixels / key.Scale / key.Style.Depth : 0;
        ShapePainter.Paint(surface.Canvas, key.Style, new Vector2(key.Width, key.Height) / key.Scale, key.Radius, sink, renderer);
        return _known[key] = new PreparedPixels(surface.Snapshot());
    }

    public void DropUnusedSince(long time)
    {
        foreach (var (key, pixels) in _known)
        {
            if (!pixels.IsUnusedSince(time))
                continue;
            pixels.Drop();
            _known.Remove(key);
        }
    }

    /// <summary>Draws a shape's picture where its rectangle is.</summary>
    public void Draw(SKCanvas canvas, in Key key, SKImage picture, Vector2 size, SKPaint brush)
    {
        var margin = key.Margin;
        var width = (int)MathF.Round(size.X * key.Scale);
        var place = canvas.SnapToPixels(new SKRect(0, 0, width / key.Scale, size.Y), width);
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(1 / key.Scale);
        var rect = new SKRect(-margin, -margin, width + margin, picture.Height - margin);
        if (width == key.Width)
        {
            canvas.DrawImage(picture, rect, Sampling.Quick, brush);
            return;
        }
        var middle = picture.Width / 2;
        // Mixing neighbours takes four times as long, and pixel by pixel there is nothing to mix.
        var filter = canvas.IsPixelByPixel() ? SKFilterMode.Nearest : SKFilterMode.Linear;
        canvas.DrawImageNinePatch(picture, new SKRectI(middle - 1, 0, middle + 1, picture.Height), rect, filter, brush);
    }

    /// <summary>All that makes one shape's picture another one than the next.</summary>
    public readonly record struct Key(ShapeStyle Style, float Radius, float SinkPixels, float Scale, int Width, int Height)
    {
        public int Margin => (int)MathF.Ceiling(Style.Reach * Scale);
    }
}
