using System.IO;
using System.Numerics;
using System.Threading;
using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Runs an app without a window: the clock is moved by hand, fingers are made up, pictures are drawn into memory.
/// Tests and scripts play the game through it.
/// </summary>
public sealed class HeadlessHost
{
    public const double FrameSeconds = 1 / 60.0;

    private static readonly TimeSpan LongestWork = TimeSpan.FromSeconds(20);

    private readonly FramePainter _painter = new();
    private SKBitmap? _pixels;
    private SKSurface? _window;

    public HeadlessHost(App app, int width = 540, int height = 960)
    {
        App = app;
        Resize(width, height);
    }

    public App App { get; }

    public void Resize(int width, int height) => App.Screen.Resize(width, height);

    /// <summary>Moves the app on, frame by frame. Work on other threads is waited for, so that a run can be repeated.</summary>
    public void Advance(double seconds)
    {
        var frames = Math.Max(1, (int)Math.Round(seconds / FrameSeconds));
        for (var i = 0; i < frames && !App.IsQuitting; i++)
        {
            SpinWait.SpinUntil(() => !App.Background.IsBusy, LongestWork);
            App.Advance(FrameSeconds);
            App.EndFrame();
        }
    }

    /// <summary>Moves the app on until a condition holds. False when it did not within the time.</summary>
    public bool AdvanceUntil(Func<bool> condition, double mostSeconds = 30)
    {
        for (var time = 0.0; time < mostSeconds; time += FrameSeconds)
        {
            if (condition())
                return true;
            Advance(FrameSeconds);
        }
        return condition();
    }

    /// <summary>Runs asynchronous code within the frame loop and moves the app on until it has ended.</summary>
    public void Run(Func<Task> work, double mostSeconds = 30)
    {
        Task? task = null;
        App.Post(() => task = work());
        if (!AdvanceUntil(() => task is { IsCompleted: true }, mostSeconds))
            throw new TimeoutException($"The work has not ended within {mostSeconds} seconds of game time.");
        task!.GetAwaiter().GetResult();
    }

    public void Tap(Vector2 world)
    {
        App.Input.Press(Pointer.Mouse, world);
        Advance(0.05);
        App.Input.Release(Pointer.Mouse, world);
        Advance(FrameSeconds);
    }

    /// <summary>Taps a node, after scrolling to it if need be. False when something else covers it.</summary>
    public bool Tap(Node node)
    {
        Reveal(node);
        var place = node.WorldRect.Center;
        var met = App.Input.NearestUnder(place);
        if (met != node && met?.IsBelow(node) != true && (met == null || !node.IsBelow(met)))
            return false;
        Tap(place);
        return true;
    }

    /// <summary>Scrolls whatever holds the node until it can be seen.</summary>
    public void Reveal(Node node)
    {
        while (ScrollView.HidingFrom(node) is { } view)
        {
            view.ScrollToCenter(node, 0.01f);
            Advance(0.05);
            if (ScrollView.HidingFrom(node) == view)
                return;
        }
    }

    /// <summary>Drags a finger through some points, a tenth of a second for each stretch.</summary>
    public void Drag(params Vector2[] points)
    {
        DragAndHold(points);
        Release();
    }

    /// <summary>The same, but the finger stays down until <see cref="Release"/>: to look at what is seen meanwhile.</summary>
    public void DragAndHold(params Vector2[] points)
    {
        App.Input.Press(Pointer.Mouse, points[0]);
        Advance(FrameSeconds);
        for (var i = 1; i < points.Length; i++)
        {
            for (var step = 1; step <= 6; step++)
            {
                App.Input.Move(Pointer.Mouse, Vector2.Lerp(points[i - 1], points[i], step / 6f));
                Advance(FrameSeconds);
            }
        }
    }

    public void Release()
    {
        App.Input.Release(Pointer.Mouse, App.Input.Find(Pointer.Mouse)?.Position ?? Vector2.Zero);
        Advance(FrameSeconds);
    }

    public void PressKey(KeyPress key)
    {
        App.Input.PressKey(key);
        Advance(FrameSeconds);
    }

    /// <summary>The active node with this name, or the one that a path of names ends at ("HomeScreen/PlayButton").</summary>
    public Node? Find(string path)
    {
        var names = path.Split('/');
        foreach (var scene in App.Scenes.All)
        {
            if (Find(scene.Root, names, 0) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The screen as a picture of the window's size. What is only read or painted once it is seen is waited for.</summary>
    public SKImage Picture()
    {
        var (width, height) = App.Screen.Pixels;
        var picture = App.Renderer.Capture(width, height);
        for (var tries = 0; (App.Background.IsBusy || App.HasPosts) && tries < 10; tries++)
        {
            picture.Dispose();
            Advance(FrameSeconds);
            picture = App.Renderer.Capture(width, height);
        }
        return picture;
    }

    /// <summary>
    /// What stands in a window of a machine without a graphics processor: each call paints what has changed since the last one, if
    /// anything has asked for that. The picture is good until the next call.
    /// </summary>
    public SKPixmap Window()
    {
        var (width, height) = App.Screen.Pixels;
        var isNew = _window == null || _window.Canvas.DeviceClipBounds.Size != new SKSizeI(width, height);
        if (isNew)
        {
            _window?.Dispose();
            _pixels = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            _window = SKSurface.Create(_pixels.Info, _pixels.GetPixels(), _pixels.RowBytes);
        }
        if (isNew || App.NeedsRedraw)
            _painter.Paint(App, _window!, isNew);
        return _pixels!.PeekPixels();
    }

    public void SavePicture(string file)
    {
        using var picture = Picture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    private static Node? Find(Node node, string[] names, int depth)
    {
        if (!node.ActiveInTree)
            return null;
        if (node.Name == names[depth] && ++depth == names.Length)
            return node;
        foreach (var child in node.Children)
        {
            if (Find(child, names, depth) is { } found)
                return found;
        }
        return null;
    }
}
