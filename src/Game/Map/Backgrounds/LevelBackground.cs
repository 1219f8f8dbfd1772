using System.Threading.Tasks;
using Fernhollow.Engine;
using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>
/// The picture behind a level, painted anew for each size in which it is seen. <see cref="LevelBackgroundView"/> shows it.
/// </summary>
public sealed class LevelBackground
{
    // More pixels than these are not seen in soft hills, but cost memory: 12 MB for a picture.
    private const float MostPixels = 3_000_000;

    private readonly App _app;
    private readonly Recipe _recipe;
    private readonly List<(int Width, int Height, Task<SKImage> Work)> _paintings = [];
    private int _holders;

    internal LevelBackground(App app, Recipe recipe) => (_app, _recipe) = (app, recipe);

    /// <summary>The name by which levels ask for it.</summary>
    public string Name => _recipe.Name;

    /// <summary>What it shows, for people.</summary>
    public string Title => _recipe.Title;

    /// <summary>Whether letters on its sky have to be pale.</summary>
    public bool IsDark => _recipe.Colors.IsDark;

    /// <summary>The colours of its sky, for a glimpse before it is painted.</summary>
    internal IReadOnlyList<Color> Sky => _recipe.Colors.Sky;

    /// <summary>Paints it in a size in pixels, beside the frame loop. What has been painted is answered at once.</summary>
    public Task<SKImage> Prepare(float width, float height)
    {
        var shrink = Math.Min(1, MathF.Sqrt(MostPixels / Math.Max(1, width * height)));
        var (pixelWidth, pixelHeight) = (Math.Max(1, (int)MathF.Round(width * shrink)), Math.Max(1, (int)MathF.Round(height * shrink)));
        foreach (var painting in _paintings)
        {
            if (painting.Width == pixelWidth && painting.Height == pixelHeight)
                return painting.Work;
        }
        var painter = _app.Own<Studio>().Painter;
        var work = _app.Background.Run(() => painter.Paint(_recipe, pixelWidth, pixelHeight));
        _paintings.Add((pixelWidth, pixelHeight, work));
        return work;
    }

    /// <summary>The painting made last, if any is finished. The ones before it are let go of.</summary>
    internal SKImage? Latest()
    {
        for (var i = _paintings.Count - 1; i >= 0; i--)
        {
            if (!_paintings[i].Work.IsCompletedSuccessfully)
                continue;
            for (; i > 0; i--)
            {
                Drop(_paintings[0].Work);
                _paintings.RemoveAt(0);
            }
            return _paintings[0].Work.Result;
        }
        return null;
    }

    /// <summary>Someone needs the painting from now on.</summary>
    internal void Hold() => _holders++;

    /// <summary>Someone needs it no more. When nobody does, its memory is freed; it can be painted again at any time.</summary>
    internal void LetGo()
    {
        if (--_holders > 0)
            return;
        foreach (var painting in _paintings)
            Drop(painting.Work);
        _paintings.Clear();
    }

    private static void Drop(Task<SKImage> work) =>
        work.ContinueWith(static done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously);
}
