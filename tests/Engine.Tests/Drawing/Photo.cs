using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine.Tests.Drawing;

/// <summary>A picture of the whole screen, asked by places of the world.</summary>
internal sealed class Photo : IDisposable
{
    private readonly App _app;
    private readonly SKBitmap _pixels;

    public Photo(App app)
    {
        _app = app;
        using var image = app.Renderer.Capture(app.Screen.Pixels.Width, app.Screen.Pixels.Height);
        _pixels = SKBitmap.FromImage(image);
    }

    public static string At(App app, float x, float y)
    {
        using var photo = new Photo(app);
        return photo.At(x, y);
    }

    public void Dispose() => _pixels.Dispose();

    public string At(float x, float y)
    {
        var pixel = _app.Screen.ToPixels(new Vector2(x, y));
        var color = _pixels.GetPixel((int)pixel.X, (int)pixel.Y);
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }
}
