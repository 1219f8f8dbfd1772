using System.Numerics;
using System.Threading;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Draws the loaded scenes. What is seen in front of what is decided by layer, then by order number, then by the place in
/// the tree; a node without a <see cref="Node.Sorting"/> of its own goes with its parent.
/// </summary>
public sealed class Renderer
{
    // Milliseconds without another size, and without being drawn, after which prepared pixels go.
    private const int CalmTime = 1_000;
    private const int LongTime = 30_000;

    private readonly App _app;
    private readonly Stack<TreePainter> _painters = new();
    private readonly Dictionary<float, SKMaskFilter> _blurs = [];

    // What draws the frames; null where they are drawn in memory.
    private GRRecordingContext? _context;

    private long _resized;
    private long _tidyTime = Environment.TickCount64 + LongTime;

    // Pixels for a unit in the drawing that is being made.
    private float _scale = 1;

    internal Renderer(App app)
    {
        _app = app;
        app.Screen.Changed += () => (LastFrame, _resized, _tidyTime) = (null, Environment.TickCount64, Environment.TickCount64 + CalmTime);
        Shapes = new ShapePictures(this);
        Heap.Prepare();
        CleanBrush();
    }

    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background { get; set; } = "#1E4B43";

    /// <summary>Weak machines show only a share of the particles that an effect asks for.</summary>
    public float ParticleShare { get; set; } = 1;

    /// <summary>
    /// What moves for ever and is drawn behind this place stands still: nobody looks at it while a window lies over it.
    /// </summary>
    public Sorting? StillBehind { get; set; }

    /// <summary>Frames are drawn as time goes on, for somebody who looks.</summary>
    public bool IsWatched { get; internal set; }

    /// <summary>What the player sees, where frames are drawn in memory and stay there.</summary>
    internal SKSurface? LastFrame { get; set; }

    /// <summary>One brush for all drawings, which run one after the other. Whoever changes more than its colour puts that back.</summary>
    internal SKPaint Brush { get; } = new();

    internal ShapePictures Shapes { get; }

    internal bool TrustsStills { get; private set; } = true;

    /// <summary>Draws everything onto a canvas of the given size in pixels.</summary>
    public void Draw(SKCanvas canvas, int width, int height)
    {
        _context = canvas.Context;
        canvas.Clear(Background.ToSkia());
        Paint(RentForAll(), canvas, ViewOf(width, height, out var scale), new Vector2(width, height), scale);
    }

    /// <summary>
    /// Draws only what looks different from the frame that the finder saw last, with all that is behind and in front of it there.
    /// </summary>
    /// <param name="changed">Gets what has changed. What is in it already is drawn anew, too.</param>
    /// <param name="open">Gives the canvas, which still shows the last frame, once the changes are known. Not called without any.</param>
    internal void DrawChanges(ChangeFinder finder, ChangedAreas changed, Func<SKCanvas> open)
    {
        var (width, height) = changed.Size;
        var view = ViewOf(width, height, out var scale);
        var painter = RentForAll();
        painter.FindChanges(finder, view, changed);
        if (finder.IsRestless)
            _app.RedrawSome();
        if (changed.IsEmpty)
        {
            painter.Clear();
            _painters.Push(painter);
            return;
        }
        changed.Finish();
        Prepare(finder.NewPictures, scale);
        var canvas = open();
        _context = null;
        var saved = canvas.Save();
        changed.Confine(canvas);
        canvas.Clear(Background.ToSkia());
        Paint(painter, canvas, view, new Vector2(width, height), scale);
        canvas.RestoreToCount(saved);
    }

    /// <summary>Reading drawings and turning them into pixels is most of the work for what is seen for the first time, so all cores share it.</summary>
    private static void Prepare(IReadOnlyList<(Picture Picture, Matrix3x2 ToPixels)> pictures, float scale) =>
        SharedWork.Run(pictures.Count, i => pictures[i].Picture.Prepare(ScaleOf(pictures[i].ToPixels), scale));

    /// <summary>
    /// Gets ready what a hidden subtree will need for its first frame. It takes some frames, none of them much longer for it. Only worth
    /// it where <see cref="IsWatched"/>.
    /// </summary>
    public IEnumerator<Wait> Prepare(Node node) => new Preparation(_app).Prepare(node);

    /// <summary>Pixels for a unit.</summary>
    internal static float ScaleOf(in Matrix3x2 toPixels) => MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));

    internal void DrawAlone(Visual visual, SKCanvas canvas, in Matrix3x2 view, float scale)
    {
        var painter = Rent();
        var scaleBefore = _scale;
        _scale = scale;
        painter.PaintAlone(visual, canvas, view);
        _scale = scaleBefore;
        _painters.Push(painter);
    }

    internal Matrix3x2 ViewOf(int width, int height, out float scale)
    {
        var window = _app.Screen.WindowSize;
        scale = Math.Min(width / window.X, height / window.Y);
        return Matrix3x2.CreateScale(scale, -scale) * Matrix3x2.CreateTranslation(width / 2f, height / 2f);
    }

    private TreePainter RentForAll()
    {
        var painter = Rent();
        for (var i = 0; i < _app.Scenes.All.Count; i++)
            painter.Add(_app.Scenes.All[i].Root);
        return painter;
    }

    /// <summary>The screen as the player sees it, in a picture that stays where the frames are drawn: both making and showing it cost little.</summary>
    public SKImage Freeze()
    {
        if (LastFrame != null)
        {
            // The surface would give its last snapshot again: it doesn't know what several cores have painted since.
            using var pixels = LastFrame.PeekPixels();
            return SKImage.FromPixelCopy(pixels);
        }
        var (width, height) = _app.Screen.Pixels;
        return MakePicture(width, height, canvas => Draw(canvas, width, height));
    }

    /// <summary>All that is drawn behind a node's place.</summary>
    internal SKImage FreezeBehind(Node node)
    {
        var (width, height) = _app.Screen.Pixels;
        return MakePicture(width, height, canvas =>
        {
            var painter = RentForAll();
            painter.KeepBehind(node);
            canvas.Clear(Background.ToSkia());
            Paint(painter, canvas, ViewOf(width, height, out var scale), new Vector2(width, height), scale);
        });
    }

    /// <summary>Makes a picture that stays where the frames are drawn.</summary>
    internal SKImage MakePicture(int width, int height, Action<SKCanvas> draw) => Bands.Make(_context, width, height, draw) ?? throw NoRoom(width, height);

    /// <summary>The whole screen as a picture.</summary>
    /// <param name="trustsStills">False to draw anew also what is drawn from a <see cref="StillPicture"/> otherwise.</param>
    public SKImage Capture(int width, int height, bool trustsStills = true)
    {
        using var surface = NewSurface(width, height);
        TrustsStills = trustsStills;
        Draw(surface.Canvas, width, height);
        TrustsStills = true;
        return surface.Snapshot();
    }

    /// <summary>A node's rectangle with all that is in it as a picture, on a transparent ground.</summary>
    public SKImage Snapshot(Node node, int width, int height)
    {
        using var surface = NewSurface(width, height);
        DrawSubtree(node, surface.Canvas, width, height);
        return surface.Snapshot();
    }

    /// <summary>Draws a subtree alone, its node's rectangle filling the canvas.</summary>
    public void DrawSubtree(Node node, SKCanvas canvas, int width, int height)
    {
        if (!TryFindView(node, width, height, out var view))
            return;
        var painter = Rent();
        painter.Add(node);
        Paint(painter, canvas, view, new Vector2(width, height), width / Math.Max(node.Width, 0.01f));
    }

    /// <summary>Draws what stands in a subtree as it is drawn within the whole, without what is lifted out of it.</summary>
    internal void DrawContent(Node node, (int Layer, int Order) place, SKCanvas canvas, int width, int height)
    {
        if (!TryFindView(node, width, height, out var view))
            return;
        var painter = Rent();
        painter.PaintContent(node, place, canvas, view, new Vector2(width, height));
        _painters.Push(painter);
    }

    /// <summary>
    /// How many pixels to prepare for something so many units wide. What grows or shrinks a little on its way gets the pixels of
    /// its size at rest, and larger changes go in steps, so that a movement doesn't ask for new pixels in each frame.
    /// </summary>
    internal float PixelsFor(SKCanvas canvas, float units) => PixelsFor(canvas.PixelScale(), units);

    internal float PixelsFor(float pixelScale, float units) => PixelsFor(pixelScale, units, _scale);

    internal static float PixelsFor(float pixelScale, float units, float windowScale)
    {
        var zoom = pixelScale / windowScale;
        if (zoom is < 0.5f or > 1.2f)
            zoom = MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Max(zoom, 0.01f)) * 2) / 2);
        else
            zoom = 1;
        return units * windowScale * zoom;
    }

    /// <summary>Softens a shadow's rim over that many units.</summary>
    internal SKMaskFilter? Blur(float reach)
    {
        if (reach <= 0)
            return null;
        if (!_blurs.TryGetValue(reach, out var blur))
            _blurs[reach] = blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, reach / 2);
        return blur;
    }

    /// <summary>Now and then, lets go of what was prepared for another size of the window, or has not been seen for long.</summary>
    internal void Tidy()
    {
        var now = Environment.TickCount64;
        if (now < _tidyTime)
            return;
        var last = Math.Max(_resized, now - LongTime);
        _tidyTime = now + LongTime;
        _app.Pictures.DropUnusedSince(last);
        Shapes.DropUnusedSince(last);
        SKGraphics.PurgeResourceCache();
        ThreadPool.QueueUserWorkItem(static _ => Heap.GiveBack());
    }

    /// <summary>Makes the brush new after a drawing has failed and left it as it was.</summary>
    internal void CleanBrush()
    {
        Brush.Reset();
        (Brush.IsAntialias, Brush.StrokeJoin) = (true, SKStrokeJoin.Round);
    }

    /// <summary>The view in which a node's rectangle fills the canvas.</summary>
    private static bool TryFindView(Node node, int width, int height, out Matrix3x2 view)
    {
        var rect = node.LocalRect;
        if (!Matrix3x2.Invert(node.World, out view) || rect.Width <= 0 || rect.Height <= 0)
            return false;
        view *= Matrix3x2.CreateTranslation(-rect.X, -rect.Y - rect.Height);
        view *= Matrix3x2.CreateScale(width / rect.Width, -height / rect.Height);
        return true;
    }

    private void Paint(TreePainter painter, SKCanvas canvas, in Matrix3x2 view, Vector2 pixels, float scale)
    {
        // What a drawing awaits goes on in the frame loop, too.
        using var _ = _app.EnterLoop();
        var scaleBefore = _scale;
        _scale = scale;
        painter.Paint(canvas, view, pixels);
        _scale = scaleBefore;
        _painters.Push(painter);
    }

    private static SKSurface NewSurface(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul))
        ?? throw NoRoom(width, height);

    private static InvalidOperationException NoRoom(int width, int height) => new($"No picture of {width} × {height} pixels can be made.");

    // A picture may be asked for while another one is being drawn, so each drawing has its own painter.
    private TreePainter Rent() => _painters.TryPop(out var painter) ? painter : new TreePainter(_app);
}
