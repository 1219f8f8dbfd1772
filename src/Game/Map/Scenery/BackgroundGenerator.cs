using System.Numerics;
using System.Threading.Tasks;
using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>
/// Shows the land beside the path. It is painted in strips beside the frame loop, those in view first, and then what lies just above and
/// below. What is far away is painted again when the player comes back.
/// </summary>
public sealed class BackgroundGenerator : Visual
{
    /// <summary>In a window of fewer pixels there is no land to be seen, but endlessly much of it would fit in.</summary>
    private const int LeastPixels = 16;

    private readonly Dictionary<int, SKImage> _strips = [];
    private readonly SKPaint _ground = new();
    private SceneryPainter? _painter;
    private double _viewHeight;
    private bool _isPainting;
    private bool _isExpected;

    /// <summary>What the strips were painted for.</summary>
    private (int Width, float Scale, Theme Theme) _look;

    /// <summary>All that is in view is painted.</summary>
    public bool IsReady => _painter != null && _look == Look && FindMissing(ahead: 0).Count == 0;

    private (int Width, float Scale, Theme Theme) Look => (App.Screen.Pixels.Width, App.Screen.PixelsPerUnit, Vor.ConfigData.CurrentTheme);

    public void Generate(PathLayout path, int seed)
    {
        Forget();
        _painter?.Dispose();
        _painter = new SceneryPainter(path, seed, App.Own<Studio>().Pieces);
    }

    /// <summary>Paints what will be in view at first, though the map is still asleep.</summary>
    public void PaintAhead(double viewHeight)
    {
        (_viewHeight, _isExpected) = (viewHeight, true);
        AskForMissing();
    }

    /// <param name="viewHeight">The height in the middle of the view, in logical units: a whole number of pixels.</param>
    public void UpdatePathOnScroll(double viewHeight)
    {
        _viewHeight = viewHeight;
        Changed();
        AskForMissing();
    }

    /// <summary>Frees the memory of all strips.</summary>
    public void Forget()
    {
        foreach (var strip in _strips.Values)
            strip.Dispose();
        _strips.Clear();
    }

    protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_painter == null)
            return;
        if (_look != Look)
            AskForMissing();
        var (width, scale, _) = _look;
        if (scale <= 0)
            return;
        canvas.Scale(size.X / width);
        var middle = (int)Math.Round(_viewHeight * scale) + App.Screen.Pixels.Height / 2;
        var (first, last) = Visible(0);
        for (var strip = first; strip <= last; strip++)
        {
            var (bottom, top) = (SceneryPainter.RowOf(strip, scale), SceneryPainter.RowOf(strip + 1, scale));
            if (_strips.TryGetValue(strip, out var image))
            {
                canvas.DrawImage(image, 0, middle - top, SKSamplingOptions.Default);
                continue;
            }
            var height = strip * SceneryPainter.StripHeight;
            using var light = SceneryLight.FilterAt(height, _look.Theme);
            (_ground.ColorF, _ground.ColorFilter) = (Season.ColorsAt(height).Ground.ToSkia(), light);
            canvas.DrawRect(0, middle - top, width, top - bottom, _ground);
        }
    }

    protected override void OnCreate() => App.Screen.Changed += Changed;

    protected override void OnDestroy()
    {
        App.Screen.Changed -= Changed;
        Forget();
        _painter?.Dispose();
        _ground.Dispose();
    }

    /// <summary>The strips in view, and so many beyond it.</summary>
    private (int First, int Last) Visible(int ahead)
    {
        var half = App.Screen.WindowSize.Y / 2;
        const float Height = SceneryPainter.StripHeight * PathTemplate.Unit;
        return ((int)Math.Floor((_viewHeight - half) / Height) - ahead, (int)Math.Floor((_viewHeight + half) / Height) + ahead);
    }

    /// <summary>The strips that are needed, those in the middle of the view first.</summary>
    private List<int> FindMissing(int ahead)
    {
        if (Math.Min(App.Screen.Pixels.Width, App.Screen.Pixels.Height) < LeastPixels)
            return [];
        var (first, last) = Visible(ahead);
        var missing = new List<int>();
        for (var strip = first; strip <= last; strip++)
        {
            if (!_strips.ContainsKey(strip))
                missing.Add(strip);
        }
        var middle = (first + last) / 2;
        missing.Sort((one, other) => Math.Abs(one - middle).CompareTo(Math.Abs(other - middle)));
        return missing;
    }

    /// <summary>The painting goes on from frame to frame, whoever asks for it.</summary>
    private void AskForMissing()
    {
        if (_isPainting || _painter == null)
            return;
        _isPainting = true;
        App.Post(() => _ = PaintMissing());
    }

    private async Task PaintMissing()
    {
        try
        {
            while ((IsAwake || _isExpected) && _painter != null)
            {
                if (_look != Look)
                {
                    Forget();
                    _look = Look;
                }
                // All cores paint what is in view. What lies beyond it leaves them to the frames, and to whatever is needed sooner.
                var wanted = FindMissing(ahead: 0);
                if (wanted.Count == 0 && IsAwake)
                {
                    await Frames.Next();
                    if (App.Background.IsBusy)
                        continue;
                    wanted = FindMissing(ahead: 3) is [var next, ..] ? [next] : [];
                }
                if (wanted.Count == 0)
                    break;
                await Paint(wanted, _painter, _look);
                DropFar();
            }
        }
        catch (ObjectDisposedException)
        {
        }
        catch (Exception error)
        {
            App.Log.Exception(error, this);
        }
        _isPainting = _isExpected = false;
    }

    private async Task Paint(List<int> strips, SceneryPainter painter, (int Width, float Scale, Theme Theme) look)
    {
        var images = strips.ConvertAll(strip => App.Background.Run(() => painter.Paint(strip, look.Width, look.Scale, look.Theme)));
        for (var i = 0; i < strips.Count; i++)
        {
            var image = await images[i];
            // Another land has taken its place meanwhile, or the map was put away.
            if (look != Look || painter != _painter || !_strips.TryAdd(strips[i], image))
                image.Dispose();
            var (first, last) = Visible(ahead: 0);
            if (strips[i] >= first && strips[i] <= last)
                Changed();
        }
    }

    private void DropFar()
    {
        var (first, last) = Visible(ahead: 4);
        foreach (var (strip, image) in _strips)
        {
            if (strip >= first && strip <= last)
                continue;
            image.Dispose();
            _strips.Remove(strip);
        }
    }
}
