using System.Threading.Tasks;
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
    private const int ThumbnailPixels = 300_000;

    private readonly App _app;
    private readonly Recipe _recipe;
    private readonly List<Painting> _paintings = [];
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
        var size = Fit(width, height);
        foreach (var painting in _paintings)
        {
            if (painting.Size == size)
                return painting.Work;
        }
        var painter = _app.Own<Studio>().Painter;
        var next = new Painting(size, _app.Background.Run(() => painter.Paint(_recipe, size.Width, size.Height)));
        // A window may get many sizes before anybody looks here.
        if (_paintings.FindLast(painting => painting.IsThumbnail == next.IsThumbnail && painting.Work.IsCompletedSuccessfully) is { } last)
            ForgetBefore(last);
        _paintings.Add(next);
        return next.Work;
    }

    /// <summary>The painting of a size if it is finished, else the last one of any size.</summary>
    internal SKImage? Find(float width, float height)
    {
        var size = Fit(width, height);
        for (var i = _paintings.Count - 1; i >= 0; i--)
        {
            if (_paintings[i].Size != size || !_paintings[i].Work.IsCompletedSuccessfully)
                continue;
            var found = _paintings[i];
            ForgetBefore(found);
            return found.Work.Result;
        }
        return _paintings.FindLast(painting => painting.Work.IsCompletedSuccessfully)?.Work.Result;
    }

    /// <summary>Someone needs the painting from now on.</summary>
    internal void Hold() => _holders++;

    /// <summary>Someone needs it no more. When nobody does, its memory is freed; it can be painted again at any time.</summary>
    internal void LetGo()
    {
        if (--_holders > 0)
            return;
        foreach (var painting in _paintings)
            painting.Drop();
        _paintings.Clear();
    }

    /// <summary>A thumbnail and a large painting can be seen at the same time, but only the last size of each.</summary>
    private void ForgetBefore(Painting current)
    {
        for (var i = _paintings.IndexOf(current) - 1; i >= 0; i--)
        {
            if (_paintings[i].IsThumbnail != current.IsThumbnail)
                continue;
            _paintings[i].Drop();
            _paintings.RemoveAt(i);
        }
    }

    private static (int Width, int Height) Fit(float width, float height)
    {
        var shrink = Math.Min(1, MathF.Sqrt(MostPixels / Math.Max(1, width * height)));
        return (Math.Max(1, (int)MathF.Round(width * shrink)), Math.Max(1, (int)MathF.Round(height * shrink)));
    }

    private sealed record Painting((int Width, int Height) Size, Task<SKImage> Work)
    {
        public bool IsThumbnail => Size.Width * Size.Height < ThumbnailPixels;

        /// <summary>Frees the memory, also when it is still being painted.</summary>
        public void Drop() => Work.ContinueWith(
            static done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously);
    }
}
