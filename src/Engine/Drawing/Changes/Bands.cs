using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Paints large pictures in memory by several cores: what is drawn is written down first, and each core then paints a band of it.</summary>
internal static class Bands
{
    // Below this, sharing the work costs more than it saves.
    private const int FewPixels = 150_000;

    private const int LeastHeight = 64;

    private static readonly int Most = Math.Min(Environment.ProcessorCount, 8);

    public static bool AreWorthwhile(int pixels) => Most > 1 && pixels > FewPixels;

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
