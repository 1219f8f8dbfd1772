using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// The picture that stands for a subtree in which nothing changes. It is made by whatever draws the frame (with OpenGL it stays
/// there), and only after the subtree has been quiet for some frames, so that a movement doesn't pay for pictures it never uses.
/// </summary>
internal sealed class StillPicture(Node node) : IDisposable
{
    private const int QuietFrames = 3;

    private SKImage? _image;
    private (int Changes, int Texts, Vector2 Size) _state;
    private int _quiet;

    /// <summary>Draws the picture onto a canvas whose origin is the rectangle's upper left corner. False when there is none yet.</summary>
    public bool TryDraw(SKCanvas canvas, (int Layer, int Order) place, float opacity)
    {
        var app = node.App;
        var state = (node.Changes, app.Typography.Version, node.Size);
        if (state != _state)
        {
            _state = state;
            _quiet = 0;
            Dispose();
        }
        if (_quiet < QuietFrames)
        {
            _quiet++;
            return false;
        }
        var width = (int)MathF.Round(app.Renderer.PixelsFor(canvas, node.Width));
        var height = (int)MathF.Round(app.Renderer.PixelsFor(canvas, node.Height));
        if (width < 1 || height < 1)
            return false;
        if (_image == null || _image.Width != width || _image.Height != height || !BelongsTo(canvas))
        {
            Dispose();
            _image = Make(canvas, place, width, height);
        }
        if (_image == null)
            return false;
        var brush = app.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, opacity);
        using var light = node.Lighting.NewFilter();
        brush.ColorFilter = light;
        canvas.DrawImage(_image, canvas.SnapToPixels(new SKRect(0, 0, node.Width, node.Height), width), new SKSamplingOptions(SKFilterMode.Linear), brush);
        brush.ColorFilter = null;
        return true;
    }

    public void Dispose()
    {
        _image?.Dispose();
        _image = null;
    }

    private bool BelongsTo(SKCanvas canvas) => !_image!.IsTextureBacked || (canvas.Context is { } context && _image.IsValid(context));

    private SKImage? Make(SKCanvas canvas, (int Layer, int Order) place, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = canvas.Context is { } context ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        if (surface == null)
            return null;
        node.App.Renderer.DrawContent(node, place, surface.Canvas, width, height);
        return surface.Snapshot();
    }
}
