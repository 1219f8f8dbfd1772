using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The screen as it was a moment ago. It fades away over whatever has changed, so that even the greatest change is soft.</summary>
public sealed class Afterimage : Visual
{
    // Above this, what lies behind is not seen yet.
    private const float Opaque = 0.98f;

    // Seconds. On a weak machine the rest gets ready while it fades.
    private const double LongestStay = 0.25;

    private SKImage? _image;

    protected internal override bool FadesItself => true;

    /// <summary>Keeps what is seen now before the eyes for a while. For the moment before everything changes.</summary>
    public static void Leave(App app, float seconds)
    {
        var image = app.Renderer.Freeze();
        // Whatever is left of an earlier one is in the new picture.
        app.Scenes.FindFirst<Afterimage>()?.Node.DestroyNow();
        var node = new Node("Afterimage", app.Scenes.Kept.Root)
        {
            Size = app.Screen.WindowSize,
            Sorting = new Sorting(app.SortingLayers.Names[^1], int.MaxValue),
            CatchesPointer = false,
        };
        var afterimage = node.Add(new Afterimage { _image = image });
        afterimage.Run(afterimage.GoAway(seconds));
    }

    /// <summary>So the frame in which everything changes has only the old look to draw, and a later one the new look.</summary>
    protected internal override bool IsOpaque(float opacity) => opacity > Opaque;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Fade > Opaque ? 1 : Fade);
        canvas.DrawImage(_image, new SKRect(0, 0, size.X, size.Y), Sampling.Quick, brush);
    }

    /// <summary>Scenery is painted anew by all cores. They are done sooner, and no frame is late, when nothing else moves until then.</summary>
    private IEnumerator<Wait> GoAway(float seconds)
    {
        var latest = App.Clock.RealTime + LongestStay;
        yield return Wait.Frame;
        yield return Wait.Until(() => !App.Background.IsCrowded || App.Clock.RealTime >= latest);
        Node.FadeTo(0, seconds).Ease(Eases.InOutSine).InRealTime().Then(Node.Destroy);
    }

    protected override void OnDestroy() => _image?.Dispose();
}
