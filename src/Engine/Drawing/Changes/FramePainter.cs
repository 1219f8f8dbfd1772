using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Paints frames in memory, one over the other: only what has changed since the last one. Large changes are written down first and
/// then painted by several cores, each a band of the picture.
/// </summary>
internal sealed class FramePainter : IDisposable
{
    // Below this, sharing the work costs more than it saves.
    private const int FewPixels = 150_000;

    private const int LeastBand = 64;

    private static readonly int MostBands = Math.Min(Environment.ProcessorCount, 8);

    private readonly ChangeFinder _finder = new();
    private readonly ChangedAreas _changed = new();

    /// <summary>Where the last frame differs from the one before.</summary>
    public ReadOnlySpan<SKRectI> Changed => _changed.IsEmpty ? [] : _changed.Rects;

    /// <param name="surface">Still shows the last frame, unless it is new.</param>
    public void Paint(App app, SKSurface surface, bool isNew)
    {
        var pixels = surface.PeekPixels();
        _changed.Begin(pixels.Width, pixels.Height);
        if (isNew || app.NeedsWholeRedraw || app.Renderer.IsFrameWanted)
            _changed.AddAll();
        app.RedrawDone();
        // Whoever takes a picture of the frame needs the pixels themselves.
        var recorder = app.Renderer.IsFrameWanted ? null : new SKPictureRecorder();
        var isRecording = false;
        app.Renderer.DrawChanges(_finder, _changed, () =>
        {
            isRecording = recorder != null && MostBands > 1 && _changed.Pixels > FewPixels;
            return isRecording ? recorder!.BeginRecording(pixels.Rect) : surface.Canvas;
        });
        if (isRecording)
        {
            using var frame = recorder!.EndRecording();
            PaintInBands(frame, pixels);
        }
        recorder?.Dispose();
    }

    public void Dispose() => _changed.Dispose();

    private static void PaintInBands(SKPicture frame, SKPixmap pixels)
    {
        var count = Math.Clamp(pixels.Height / LeastBand, 1, MostBands);
        Parallel.For(0, count, band =>
        {
            var (top, bottom) = (pixels.Height * band / count, pixels.Height * (band + 1) / count);
            using var surface = SKSurface.Create(pixels.Info.WithSize(pixels.Width, bottom - top), pixels.GetPixels(0, top), pixels.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(frame);
        });
    }
}
