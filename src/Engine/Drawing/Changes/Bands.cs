using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Paints large pictures in memory by several cores: what is drawn is written down first, and each core then paints a band of it.</summary>
internal static class Bands
{
    // Below this, sharing the work costs more than it saves.
    private const int FewPixels = 150_000;

    private const int LeastHeight = 64;

    // Two for each core: whoever has an easy one, or nothing else to do, takes another.
    private static readonly int Most = 2 * Math.Min(Environment.ProcessorCount, 8);

    public static bool AreWorthwhile(int pixels) => Environment.ProcessorCount > 1 && pixels > FewPixels;

    /// <summary>Writes down a drawing, and what stands where in it, so that each band only paints its own.</summary>
    public static SKCanvas Record(SKPictureRecorder recorder, SKRect rect) => recorder.BeginRecording(rect, true);

    /// <summary>
    /// Makes a picture with whatever draws the frames: a graphics processor has a context, without one all cores share the work. Null
    /// where there is no memory for it.
    /// </summary>
    public static SKImage? Make(GRRecordingContext? context, int width, int height, Action<SKCanvas> draw)
    {
        var info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = context != null ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        if (surface == null)
            return null;
        if (context != null || !AreWorthwhile(width * height))
        {
            draw(surface.Canvas);
            return surface.Snapshot();
        }
        using var recorder = new SKPictureRecorder();
        var recording = Record(recorder, new SKRect(0, 0, width, height));
        // New memory that is read before anything was written there takes the system twice as long to provide.
        recording.Clear();
        draw(recording);
        using var drawing = recorder.EndRecording();
        using var pixels = surface.PeekPixels();
        Paint(pixels, drawing);
        return surface.Snapshot();
    }

    public static void Paint(SKPixmap pixels, SKPicture drawing)
    {
        var count = Math.Clamp(pixels.Height / LeastHeight, 1, Most);
        SharedWork.Run(count, band =>
        {
            var (top, bottom) = (pixels.Height * band / count, pixels.Height * (band + 1) / count);
            using var surface = SKSurface.Create(pixels.Info.WithSize(pixels.Width, bottom - top), pixels.GetPixels(0, top), pixels.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
    }
}
