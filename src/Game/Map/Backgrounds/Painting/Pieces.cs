using System.Collections.Concurrent;
using System.IO;
using SkiaSharp;
using Svg.Skia;

namespace Tallowmere.Backgrounds;

/// <summary>A drawing that stands in pictures, with its foot at 0, 0.</summary>
internal sealed record Piece(SKPicture Drawing, SKRect Frame, bool IsOutline);

/// <summary>
/// The drawings for pictures, read once. Those of <c>art/nature</c> have their own colours; those of
/// <c>backgrounds/outlines</c> are black and take the colour of the land, and what is white in them is lit from within.
/// </summary>
internal sealed class Pieces(Content content)
{
    private const string Nature = "art/nature", Outlines = "backgrounds/outlines";

    private readonly ConcurrentDictionary<string, Lazy<Piece>> _known = new(StringComparer.Ordinal);

    /// <summary>The name, if there is such a drawing.</summary>
    public string Check(string name) =>
        content.Has($"{Nature}/{name}.svg") || content.Has($"{Outlines}/{name}.svg") ? name : throw new FormatException($"there is no drawing '{name}'");

    public Piece Get(string name) => _known.GetOrAdd(name, key => new Lazy<Piece>(() => Read(key))).Value;

    private Piece Read(string name)
    {
        var isOutline = content.Has($"{Outlines}/{name}.svg");
        using var svg = new SKSvg();
        using var file = File.OpenRead(content.PathOf($"{(isOutline ? Outlines : Nature)}/{name}.svg"));
        if (svg.Load(file) is not { CullRect: { Width: > 0, Height: > 0 } frame })
            throw new InvalidDataException($"The drawing '{name}' is empty.");
        // The drawing outlives its reader, so it gets a recording of its own.
        var placed = new SKRect(-frame.Width / 2, -frame.Height, frame.Width / 2, 0);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(placed);
        canvas.Translate(placed.Left - frame.Left, placed.Top - frame.Top);
        svg.Draw(canvas);
        return new Piece(recorder.EndRecording(), placed, isOutline);
    }
}
