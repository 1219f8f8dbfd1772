using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Takes pictures of all that is drawn behind its node's place. They stay with whatever draws the frames.</summary>
public sealed class ScreenCamera : Component
{
    private Action? _taken;

    /// <summary>How blurred the pictures are: each step makes things run into each other twice as far.</summary>
    public int Blur { get; set; }

    /// <summary>Takes a picture as soon as all stands where it belongs. Then it can be shown under its name until it is forgotten.</summary>
    public void Take(string name, Action taken)
    {
        _taken = taken;
        App.Post(() =>
        {
            if (_taken != taken || !IsAlive)
                return;
            _taken = null;
            App.Pictures.Keep(name, Develop(App.Renderer.FreezeBehind(Node)));
            taken();
        });
    }

    /// <summary>A picture that was asked for and isn't there yet is no longer wanted.</summary>
    public void Cancel() => _taken = null;

    /// <summary>Halving a picture again and again blurs it at next to no cost. What is left of it is small enough to be smoothed.</summary>
    private SKImage Develop(SKImage picture)
    {
        for (var step = 0; step < Blur; step++)
            picture = Scale(picture, 0.5f, null);
        if (Blur == 0)
            return picture;
        using var smooth = SKImageFilter.CreateBlur(2, 2, SKShaderTileMode.Clamp, null, new SKRect(0, 0, 2 * picture.Width, 2 * picture.Height));
        return Scale(picture, 2, smooth);
    }

    private SKImage Scale(SKImage picture, float factor, SKImageFilter? filter)
    {
        using var _ = picture;
        var (width, height) = (Math.Max(1, (int)(picture.Width * factor)), Math.Max(1, (int)(picture.Height * factor)));
        using var brush = new SKPaint { ImageFilter = filter };
        return App.Renderer.MakePicture(width, height, canvas => canvas.DrawImage(picture, new SKRect(0, 0, width, height), Sampling.Quick, brush));
    }
}
