using System.Threading.Tasks;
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

    public static void Paint(SKPixmap pixels, SKPicture drawing)
    {
        var count = Math.Clamp(pixels.Height / LeastHeight, 1, Most);
        Parallel.For(0, count, band =>
        {
            var (top, bottom) = (pixels.Height * band / count, pixels.Height * (band + 1) / count);
            using var surface = SKSurface.Create(pixels.Info.WithSize(pixels.Width, bottom - top), pixels.GetPixels(0, top), pixels.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
    }
}
