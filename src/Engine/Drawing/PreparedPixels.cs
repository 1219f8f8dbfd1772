using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Pixels that can be made again at any time. They go when nobody has drawn with them for a while.</summary>
internal sealed class PreparedPixels(SKImage image)
{
    private long _lastUse = Environment.TickCount64;

    /// <summary>Null when they are gone. What has been drawn with them is drawn to the end.</summary>
    public SKImage? Image { get; private set; } = image;

    public int Width { get; } = image.Width;

    public int Count { get; } = image.Width * image.Height;

    public SKImage? Use()
    {
        _lastUse = Environment.TickCount64;
        return Image;
    }

    public bool IsUnusedSince(long time) => _lastUse < time;

    public void Drop()
    {
        Image?.Dispose();
        Image = null;
    }
}
