using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>Drawings in the sizes in which they stand on the land, ready to be put down again and again. For one painter at a time.</summary>
internal sealed class Stamps(Pieces pieces) : IDisposable
{
    /// <summary>Things of nearly the same size share a stamp.</summary>
    private const float SizeStep = 0.12f;

    private const int Most = 90;

    private readonly Dictionary<(string Name, int Size), SKImage> _known = [];
    private readonly SKPaint _paint = new();
    private float _scale;

    /// <summary>Puts a drawing on a canvas, whose units are as large as <paramref name="scale"/> says, with its foot at a point.</summary>
    public void Put(SKCanvas canvas, float scale, in LandThing thing, float y)
    {
        if (_scale != scale || _known.Count > Most)
            Clear();
        _scale = scale;
        var step = Math.Max(1, (int)MathF.Round(thing.Size / SizeStep));
        var frame = pieces.Get(thing.Name).Frame;
        if (!_known.TryGetValue((thing.Name, step), out var stamp))
            _known[(thing.Name, step)] = stamp = Make(pieces.Get(thing.Name), step * SizeStep * scale);
        var size = step * SizeStep;
        canvas.Save();
        canvas.Translate(thing.X, y);
        if (thing.Flips)
            canvas.Scale(-1, 1);
        canvas.DrawImage(stamp, SKRect.Create(frame.Left * size, frame.Top * size, stamp.Width / scale, stamp.Height / scale), Fernhollow.Engine.SkiaExtensions.NearlyInSize, _paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        Clear();
        _paint.Dispose();
    }

    private static SKImage Make(Piece piece, float scale)
    {
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(piece.Frame.Width * scale)), Math.Max(1, (int)MathF.Ceiling(piece.Frame.Height * scale)),
            SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(piece.Drawing, -piece.Frame.Left, -piece.Frame.Top);
        return surface.Snapshot();
    }

    private void Clear()
    {
        foreach (var stamp in _known.Values)
            stamp.Dispose();
        _known.Clear();
    }
}
