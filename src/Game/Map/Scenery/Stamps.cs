using System.Collections.Concurrent;
using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>Drawings in the sizes in which they stand on the land, ready to be put down again and again, by several painters at once.</summary>
internal sealed class Stamps(Pieces pieces) : IDisposable
{
    /// <summary>Things of nearly the same size share a stamp.</summary>
    private const float SizeStep = 0.12f;

    private const int Most = 90;

    private readonly ConcurrentDictionary<(string Name, int Size, float Scale), Lazy<SKImage>> _known = [];
    private readonly SKPaint _paint = new();

    /// <summary>Time to <see cref="Clear"/> them: many are of a size that nobody needs any more.</summary>
    public bool AreTooMany => _known.Count > Most;

    /// <summary>Puts a drawing on a canvas, whose units are as large as <paramref name="scale"/> says, with its foot at a point.</summary>
    public void Put(SKCanvas canvas, float scale, in LandThing thing, float y)
    {
        var step = Math.Max(1, (int)MathF.Round(thing.Size / SizeStep));
        var piece = pieces.Get(thing.Name);
        var frame = piece.Frame;
        var stamp = _known.GetOrAdd((thing.Name, step, scale), key => new Lazy<SKImage>(() => Make(piece, key.Size * SizeStep * key.Scale))).Value;
        var size = step * SizeStep;
        canvas.Save();
        canvas.Translate(thing.X, y);
        if (thing.Flips)
            canvas.Scale(-1, 1);
        canvas.DrawImage(stamp, SKRect.Create(frame.Left * size, frame.Top * size, stamp.Width / scale, stamp.Height / scale), Sampling.Quick, _paint);
        canvas.Restore();
    }

    /// <summary>Not while somebody paints.</summary>
    public void Clear()
    {
        foreach (var stamp in _known.Values)
            stamp.Value.Dispose();
        _known.Clear();
    }

    public void Dispose()
    {
        Clear();
        _paint.Dispose();
    }

    private static SKImage Make(Piece piece, float scale)
    {
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(piece.Frame.Width * scale)), Math.Max(1, (int)MathF.Ceiling(piece.Frame.Height * scale)));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(piece.Drawing, -piece.Frame.Left, -piece.Frame.Top);
        return surface.Snapshot();
    }
}
