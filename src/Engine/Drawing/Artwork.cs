using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// A drawing or a photo, ready to be shown in any size. Drawings are turned into pixels once for each size in which they
/// are seen, so that they stay sharp and cost no more than photos.
/// </summary>
public sealed class Artwork : IDisposable
{
    // An icon is seen in a few sizes. More than these come from movements, where the next larger one does.
    private const int MostSizes = 5;

    // In smaller ones, the empty part saves nothing.
    private const int LeastMeasured = 64;

    private readonly SKPicture? _drawing;
    private readonly SKImage? _photo;
    private readonly List<PreparedPixels> _sizes = [];
    private SKRect? _filled;
    private bool _isMeasured;

    internal Artwork(string name, SKPicture drawing)
    {
        Name = name;
        _drawing = drawing;
        Size = new Vector2(drawing.CullRect.Width, drawing.CullRect.Height);
    }

    internal Artwork(string name, SKImage image)
    {
        Name = name;
        _photo = image;
        Size = new Vector2(image.Width, image.Height);
    }

    public string Name { get; }

    /// <summary>The size that it was made in.</summary>
    public Vector2 Size { get; }

    /// <summary>Width for a height of 1.</summary>
    public float Aspect => Size.X / Size.Y;

    /// <summary>It stands in for one that is missing or broken.</summary>
    public bool IsPlaceholder { get; internal init; }

    /// <summary>Pixels to be drawn that many pixels wide.</summary>
    public SKImage ImageFor(float width)
    {
        if (_photo != null)
            return _photo;
        var wanted = Math.Clamp((int)MathF.Round(width), 1, 4096);
        lock (_sizes)
            return SizeFor(wanted);
    }

    private SKImage SizeFor(int wanted)
    {
        PreparedPixels? nextLarger = null;
        foreach (var size in _sizes)
        {
            if (size.Width == wanted)
                return size.Use()!;
            if (size.Width > wanted && (nextLarger == null || size.Width < nextLarger.Width))
                nextLarger = size;
        }
        if (_sizes.Count >= MostSizes)
        {
            if (nextLarger != null)
                return nextLarger.Use()!;
            // Another thread may be about to draw with it, so it isn't freed by hand.
            _sizes.RemoveAt(0);
        }
        var made = Draw(wanted);
        _sizes.Add(new PreparedPixels(made));
        return made;
    }

    /// <summary>Lets go of the sizes in which nobody has seen it since a time.</summary>
    internal void DropUnusedSince(long time)
    {
        lock (_sizes)
            _sizes.RemoveAll(size => TryDrop(size, time));

        static bool TryDrop(PreparedPixels size, long time)
        {
            if (!size.IsUnusedSince(time))
                return false;
            size.Drop();
            return true;
        }
    }

    /// <summary>What is left of the picture when only its outline counts: soft and dark.</summary>
    internal Artwork Shadow(string name)
    {
        var frame = new SKRect(0, 0, Size.X, Size.Y);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(frame);
        using var paint = new SKPaint();
        using var dark = SKColorFilter.CreateBlendMode(new SKColor(11, 43, 42, 110), SKBlendMode.SrcIn);
        using var outline = SKImageFilter.CreateColorFilter(dark);
        paint.ImageFilter = SKImageFilter.CreateBlur(Size.X / 40, Size.X / 40, outline);
        canvas.SaveLayer(paint);
        if (_drawing != null)
            canvas.DrawPicture(_drawing, -_drawing.CullRect.Left, -_drawing.CullRect.Top);
        else
            canvas.DrawImage(_photo, frame, Sampling.Smooth);
        canvas.Restore();
        return new Artwork(name, recorder.EndRecording()) { IsPlaceholder = IsPlaceholder };
    }

    /// <summary>The drawing in the middle of a clear square, as icons are.</summary>
    public SKBitmap InSquare(int size)
    {
        var bitmap = new SKBitmap(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        var (width, height) = (size * Math.Min(1, Aspect), size / Math.Max(1, Aspect));
        var place = SKRect.Create((size - width) / 2, (size - height) / 2, width, height);
        canvas.DrawImage(ImageFor(width), place, new SKSamplingOptions(SKCubicResampler.Mitchell));
        return bitmap;
    }

    /// <summary>Frees its memory at once. What is being drawn with it is drawn to the end.</summary>
    public void Dispose()
    {
        DropUnusedSince(long.MaxValue);
        _photo?.Dispose();
        _drawing?.Dispose();
    }

    /// <summary>Draws the whole picture into a rectangle, with the paint's opacity and filters.</summary>
    internal void Draw(SKCanvas canvas, SKRect rect, Renderer renderer, SKPaint paint)
    {
        var width = renderer.PixelsFor(canvas, rect.Width);
        SKImage image;
        SKRect? measured;
        // Another thread may be making a size, and measuring it, at this moment.
        lock (_sizes)
            (image, measured) = (ImageFor(width), _filled);
        var place = canvas.SnapToPixels(rect, image.Width);
        if (measured is not { } filled)
        {
            canvas.DrawImage(image, place, Sampling.Quick, paint);
            return;
        }
        // Only what isn't empty: a mouth is a small part of its face.
        var source = new SKRect(
            MathF.Floor(filled.Left * image.Width), MathF.Floor(filled.Top * image.Height),
            MathF.Ceiling(filled.Right * image.Width), MathF.Ceiling(filled.Bottom * image.Height));
        var (x, y) = (place.Width / image.Width, place.Height / image.Height);
        var part = new SKRect(place.Left + source.Left * x, place.Top + source.Top * y, place.Left + source.Right * x, place.Top + source.Bottom * y);
        canvas.DrawImage(image, source, part, Sampling.Quick, paint);
    }

    private SKImage Draw(int width)
    {
        var scale = width / Size.X;
        var info = new SKImageInfo(width, Math.Max(1, (int)MathF.Round(Size.Y * scale)));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale, info.Height / Size.Y);
        surface.Canvas.DrawPicture(_drawing!, -_drawing!.CullRect.Left, -_drawing.CullRect.Top);
        if (!_isMeasured && width >= LeastMeasured)
            Measure(surface);
        return surface.Snapshot();
    }

    /// <summary>Finds the part outside of which there is nothing, with room for soft edges.</summary>
    private void Measure(SKSurface surface)
    {
        _isMeasured = true;
        using var pixels = surface.PeekPixels();
        var (width, height) = (pixels.Width, pixels.Height);
        var (left, top, right, bottom) = (width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            var row = pixels.GetPixelSpan<uint>().Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            (left, top) = (Math.Min(left, first), Math.Min(top, y));
            (right, bottom) = (Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1), y + 1);
        }
        const int room = 2;
        if ((right - left + 2 * room) * (bottom - top + 2 * room) < width * height * 3 / 4)
            _filled = new SKRect(Share(left - room, width), Share(top - room, height), Share(right + room, width), Share(bottom + room, height));

        static float Share(int place, int whole) => Math.Clamp(place / (float)whole, 0, 1);
    }
}
