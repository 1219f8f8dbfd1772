using System.Diagnostics;
using System.Numerics;
using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Gets ready what a subtree needs for its first frame while it is still hidden: a little in each frame and the rest beside the frame
/// loop, so that nothing stutters when it appears.
/// </summary>
internal sealed class Preparation(App app)
{
    private const double MillisecondsInFrame = 5;

    public IEnumerator<Wait> Prepare(Node root)
    {
        // Only then has everything its size.
        yield return Wait.Frame;
        var (width, height) = app.Screen.Pixels;
        var view = app.Renderer.ViewOf(width, height, out var scale);
        var window = new Rect(0, 0, width, height);
        var visuals = root.GetAllBelow<Visual>().FindAll(visual =>
            visual is Picture or Label or Shape && visual.Node.LocalRect.Transform(visual.Node.World * view).Overlaps(window));
        var pictures = visuals.FindAll(static visual => visual is Picture).ConvertAll(visual =>
            ((Picture)visual, Renderer.ScaleOf(visual.Node.World * view)));
        var reading = app.Background.Run(() => Parallel.ForEach(pictures, picture => picture.Item1.Prepare(picture.Item2, scale)));

        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(new SKRect(0, 0, width, height));
        var watch = Stopwatch.StartNew();
        // Pictures come last: they are being read meanwhile.
        foreach (var visual in (List<Visual>)[.. visuals.FindAll(static visual => visual is not Picture), .. visuals.FindAll(static visual => visual is Picture)])
        {
            if (visual is Picture && !reading.IsCompleted)
                yield return Wait.For(reading);
            if (watch.Elapsed.TotalMilliseconds > MillisecondsInFrame)
            {
                yield return Wait.Frame;
                watch.Restart();
            }
            if (visual.IsAwake)
                app.Renderer.DrawAlone(visual, canvas, view, scale);
        }

        // The letters themselves are drawn when the pixels are first made.
        using var drawing = recorder.EndRecording();
        yield return Wait.For(app.Background.Run(() =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            surface?.Canvas.DrawPicture(drawing);
        }));
    }
}
