using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using SkiaSharp;
using Svg.Skia;

namespace Fernhollow.Engine;

/// <summary>
/// The app's drawings and photos by the name of their content file ("art/coin.svg"; the ending may be left out). Each is read
/// once. A missing or broken one is logged once and shown as a friendly placeholder.
/// </summary>
public sealed class Pictures
{
    /// <summary>Behind the name of a picture: the soft shadow that it throws, in a rectangle of the same size.</summary>
    public const string ShadowEnding = "~shadow";

    private static readonly string[] Endings = ["", ".svg", ".png", ".jpg", ".webp"];

    private readonly App _app;
    private readonly ConcurrentDictionary<string, Lazy<Artwork>> _known = new(StringComparer.Ordinal);

    private KeptFiles? _kept;

    internal Pictures(App app) => _app = app;

    /// <summary>From now on drawings that have been read are kept in a folder, for a quicker start the next time.</summary>
    public void KeepIn(string folder) =>
        _kept = new KeptFiles(folder, typeof(SKPicture).Assembly.GetName().Version?.ToString() ?? "", text => _app.Log.Warning(text));

    /// <summary>The picture, read now if need be.</summary>
    public Artwork Get(string name) => _known.GetOrAdd(name, NewEntry).Value;

    /// <summary>Reads a picture in the background, so that a large one doesn't hold up a frame.</summary>
    public Task<Artwork> Load(string name) =>
        IsReady(name) ? Task.FromResult(Get(name)) : _app.Background.Run(() => Get(name));

    public bool IsReady(string name) => _known.TryGetValue(name, out var entry) && entry.IsValueCreated;

    /// <summary>Whether there is such a picture, as a file or under a name given at run time.</summary>
    public bool Has(string name) => (IsReady(name) && !Get(name).IsPlaceholder) || FileOf(name) != null;

    /// <summary>Gives a name to a picture that was made or fetched while the game runs, and keeps it until it is forgotten.</summary>
    public void Add(string name, SKImage image)
    {
        var artwork = new Artwork(name, image.ToRasterImage(true));
        _known[name] = new Lazy<Artwork>(artwork);
    }

    /// <summary>The same for a picture that lives where the frames are drawn, and isn't needed elsewhere.</summary>
    internal void Keep(string name, SKImage image)
    {
        var artwork = new Artwork(name, image);
        _known[name] = new Lazy<Artwork>(artwork);
    }

    /// <summary>Gives a name to the contents of a picture file. False when they are no picture.</summary>
    public bool TryAdd(string name, byte[] file)
    {
        if (Decode(file) is not { } image)
            return false;
        _known[name] = new Lazy<Artwork>(new Artwork(name, image));
        return true;
    }

    /// <summary>Lets go of a picture that won't be needed for a while, and frees its memory.</summary>
    public void Forget(string name)
    {
        if (_known.TryRemove(name, out var entry) && entry.IsValueCreated)
            entry.Value.Dispose();
    }

    internal void DropUnusedSince(long time)
    {
        foreach (var entry in _known.Values)
        {
            if (entry.IsValueCreated)
                entry.Value.DropUnusedSince(time);
        }
    }

    private Lazy<Artwork> NewEntry(string name) => new(() => Read(name));

    private Artwork Read(string name)
    {
        if (name.EndsWith(ShadowEnding, StringComparison.Ordinal))
            return Get(name[..^ShadowEnding.Length]).Shadow(name);
        var reason = "there is no such file";
        try
        {
            if (FileOf(name) is { } file)
            {
                if (ReadFile(name, _app.Content.PathOf(file)) is { } artwork)
                    return artwork;
                reason = "the file holds no picture";
            }
        }
        catch (Exception error)
        {
            reason = error.Message;
        }
        _app.Log.Error($"The picture '{name}' can't be shown: {reason}.");
        return Placeholder(name);
    }

    private string? FileOf(string name)
    {
        if (name.EndsWith(ShadowEnding, StringComparison.Ordinal))
            name = name[..^ShadowEnding.Length];
        foreach (var ending in Endings)
        {
            if (_app.Content.Has(name + ending))
                return name + ending;
        }
        return null;
    }

    private Artwork? ReadFile(string name, string path)
    {
        var file = File.ReadAllBytes(path);
        if (!path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
            return Decode(file) is { } image ? new Artwork(name, image) : null;
        SKPicture? drawing = null;
        if (_kept?.TryRead(name, file, kept => (drawing = SKPicture.Deserialize(kept)) != null) != true)
        {
            drawing = ReadDrawing(file);
            // Work in the background can outlive the game, whose folder may be gone by then.
            if (drawing != null && !_app.IsDisposed)
                _kept?.Write(name, file, kept => Write(drawing, kept));
        }
        return drawing == null ? null : new Artwork(name, drawing);

        static void Write(SKPicture drawing, FileStream kept)
        {
            using var data = drawing.Serialize();
            data.SaveTo(kept);
        }
    }

    private static SKPicture? ReadDrawing(byte[] file)
    {
        using var svg = new SKSvg();
        using var stream = new MemoryStream(file);
        if (svg.Load(stream) is not { CullRect: { Width: > 0, Height: > 0 } frame })
            return null;
        // The drawing outlives its reader, so it gets a recording of its own.
        using var recorder = new SKPictureRecorder();
        svg.Draw(recorder.BeginRecording(frame));
        return recorder.EndRecording();
    }

    private static SKImage? Decode(byte[] file)
    {
        using var bitmap = SKBitmap.Decode(file);
        if (bitmap == null)
            return null;
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>A little pot without a plant.</summary>
    private static Artwork Placeholder(string name)
    {
        var frame = new SKRect(0, 0, 100, 100);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(frame);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xE6, 0xF3, 0xEA, 0xE0) };
        canvas.DrawRoundRect(4, 4, 92, 92, 26, 26, paint);
        paint.Color = new SKColor(0x9F, 0xC4, 0xB2);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        paint.PathEffect = SKPathEffect.CreateDash([9, 8], 0);
        canvas.DrawRoundRect(10, 10, 80, 80, 21, 21, paint);
        paint.PathEffect = null;
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawRoundRect(30, 48, 40, 10, 4, 4, paint);
        canvas.DrawRoundRect(35, 54, 30, 24, 8, 8, paint);
        paint.Color = new SKColor(0x2F, 0x6F, 0x5F);
        canvas.DrawCircle(44, 65, 2.5f, paint);
        canvas.DrawCircle(56, 65, 2.5f, paint);
        return new Artwork(name, recorder.EndRecording()) { IsPlaceholder = true };
    }
}
