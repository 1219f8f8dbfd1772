using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// Shows a level's background, or a thumbnail of it, in its node's rectangle. When the size has changed, the old painting is
/// stretched over it until the new one is there.
/// </summary>
public sealed class LevelBackgroundView : Visual
{
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private LevelBackground? _background;
    private Vector2 _asked;
    private bool _isWaiting;

    /// <summary>None shows nothing.</summary>
    public LevelBackground? Background
    {
        get => _background;
        set
        {
            if (_background == value)
                return;
            value?.Hold();
            _background?.LetGo();
            _background = value;
            _asked = default;
            Changed();
        }
    }

    protected override bool FadesItself => true;

    protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_background == null || size.X < 1 || size.Y < 1)
            return;
        var pixels = size * App.Screen.PixelsPerUnit;
        Ask(pixels);
        _paint.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        var place = new SKRect(0, 0, size.X, size.Y);
        if (_background.Find(pixels.X, pixels.Y) is not { } painting)
        {
            DrawSky(canvas, place);
            return;
        }
        // The middle of the painting in the rectangle's shape.
        var scale = Math.Max(size.X / painting.Width, size.Y / painting.Height);
        var (width, height) = (size.X / scale, size.Y / scale);
        var part = SKRect.Create((painting.Width - width) / 2, (painting.Height - height) / 2, width, height);
        var sampling = (scale * canvas.PixelScale()) switch
        {
            > 0.99f and < 1.01f => SKSamplingOptions.Default,
            > 0.7f => Sampling.Quick,
            _ => Sampling.Smooth,
        };
        canvas.DrawImage(painting, part, place, sampling, _paint);
    }

    protected override void OnDestroy()
    {
        Background = null;
        _paint.Dispose();
    }

    private void DrawSky(SKCanvas canvas, SKRect place)
    {
        var colors = new List<SKColor>();
        foreach (var color in _background!.Sky)
            colors.Add(color.ToBytes());
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, place.Height), [.. colors], SKShaderTileMode.Clamp);
        _paint.SetShader(shader);
        canvas.DrawRect(place, _paint);
        _paint.SetShader(null);
    }

    /// <summary>One painting at a time: a window that is being resized asks for the next size when the last one is done.</summary>
    private async void Ask(Vector2 pixels)
    {
        if (_asked == pixels || _isWaiting)
            return;
        _asked = pixels;
        _isWaiting = true;
        try
        {
            await _background!.Prepare(pixels.X, pixels.Y);
        }
        catch (Exception error)
        {
            App.Log.Exception(error, this);
        }
        _isWaiting = false;
        Changed();
    }
}
