using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Paints frames in memory, one over the other: only what has changed since the last one. Large changes are written down first and
/// then painted by several cores, each a band of the picture.
/// </summary>
internal sealed class FramePainter : IDisposable
{
    private readonly ChangeFinder _finder = new();
    private readonly ChangedAreas _changed = new();

    /// <summary>Where the last frame differs from the one before.</summary>
    public ReadOnlySpan<SKRectI> Changed => _changed.IsEmpty ? [] : _changed.Rects;

    /// <param name="surface">Still shows the last frame, unless it is new.</param>
    public void Paint(App app, SKSurface surface, bool isNew)
    {
        using var pixels = surface.PeekPixels();
        _changed.Begin(pixels.Width, pixels.Height);
        if (isNew || app.NeedsWholeRedraw)
            _changed.AddAll();
        app.RedrawDone();
        using var recorder = new SKPictureRecorder();
        var isRecording = false;
        app.Renderer.DrawChanges(_finder, _changed, () =>
        {
            isRecording = Bands.AreWorthwhile(_changed.Pixels);
            return isRecording ? Bands.Record(recorder, pixels.Rect) : surface.Canvas;
        });
        if (isRecording)
        {
            using var frame = recorder!.EndRecording();
            Bands.Paint(pixels, frame);
        }
        app.Renderer.LastFrame = surface;
    }

    public void Dispose() => _changed.Dispose();
}
