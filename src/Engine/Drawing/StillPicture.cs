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
    private SKImage? _litImage;
    private Lighting _lighting;
    private (int Changes, int Texts, Vector2 Size) _state;
    private int _quiet;

    /// <summary>The picture is there, and shows what is in the node now.</summary>
    public bool IsReady => _image != null && _state == CurrentState;

    private (int, int, Vector2) CurrentState => (node.Changes, node.App.Typography.Version, node.Size);

    /// <summary>Draws the picture onto a canvas whose origin is the rectangle's upper left corner. False when there is none yet.</summary>
    public bool TryDraw(SKCanvas canvas, (int Layer, int Order) place, float opacity)
    {
        var app = node.App;
        if (_state != CurrentState)
        {
            _state = CurrentState;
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
            _image = DrawContent(canvas, place, width, height);
        }
        if (_image == null)
            return false;
        var brush = app.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, opacity);
        canvas.DrawImage(InLight(canvas, _image), canvas.SnapToPixels(new SKRect(0, 0, node.Width, node.Height), width), Sampling.Quick, brush);
        return true;
    }

    /// <summary>The same with a picture that is made for this drawing alone: it shows what the kept one should.</summary>
    public bool TryDrawAnew(SKCanvas canvas, (int Layer, int Order) place, float opacity)
    {
        using var anew = new StillPicture(node) { _state = _state, _quiet = QuietFrames };
        return IsReady && anew.TryDraw(canvas, place, opacity);
    }

    public void Dispose()
    {
        _image?.Dispose();
        _litImage?.Dispose();
        (_image, _litImage) = (null, null);
    }

    /// <summary>The picture as the node's light shows it. A new light falls on the picture, not on all the things in it.</summary>
    private SKImage InLight(SKCanvas canvas, SKImage image)
    {
        if (_lighting != node.Lighting)
        {
            _lighting = node.Lighting;
            _litImage?.Dispose();
            _litImage = null;
        }
        if (_lighting == Lighting.Plain)
            return image;
        return (_litImage ??= Light(canvas, image, _lighting)) ?? image;
    }

    private SKImage? DrawContent(SKCanvas canvas, (int Layer, int Order) place, int width, int height) =>
        Bands.Make(canvas.Context, width, height, content => node.App.Renderer.DrawContent(node, place, content, width, height));

    private static SKImage? Light(SKCanvas canvas, SKImage image, Lighting lighting)
    {
        using var filter = lighting.CreateFilter();
        using var paint = new SKPaint { ColorFilter = filter };
        return Bands.Make(canvas.Context, image.Width, image.Height, lit => lit.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint));
    }

    private bool BelongsTo(SKCanvas canvas) => !_image!.IsTextureBacked || (canvas.Context is { } context && _image.IsValid(context));
}
