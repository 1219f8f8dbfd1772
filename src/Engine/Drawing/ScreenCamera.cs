using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Takes pictures of all that is drawn behind its node: what stands in front of it is not on them. They are made in passing, out
/// of the frame that is being drawn anyway.
/// </summary>
public sealed class ScreenCamera : Visual
{
    private Action<SKImage>? _taken;

    /// <summary>Width of the pictures as a share of the window's.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>How far things run into each other, in units.</summary>
    public float Blur { get; set; }

    /// <summary>Fingers reach through.</summary>
    public override bool IsHit(Vector2 local) => false;

    protected internal override float Reach => float.PositiveInfinity;

    /// <summary>Takes a picture of the next frame and hands it over, for good, at the start of the one after it.</summary>
    public void Take(Action<SKImage> taken)
    {
        _taken = taken;
        App.Renderer.IsFrameWanted = true;
        Changed();
    }

    /// <summary>Forgets a picture that was asked for and not yet handed over.</summary>
    public void Cancel() => _taken = null;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_taken == null || canvas.Surface is not { } screen)
            return;
        App.Renderer.IsFrameWanted = false;
        var picture = Develop(screen, canvas);
        App.Post(() =>
        {
            var taken = _taken;
            _taken = null;
            if (taken != null)
                taken(picture);
            else
                picture.Dispose();
        });
    }

    private SKImage Develop(SKSurface screen, SKCanvas canvas)
    {
        using var whole = screen.Snapshot();
        var info = new SKImageInfo(Math.Max(1, (int)(whole.Width * Scale)), Math.Max(1, (int)(whole.Height * Scale)), SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        using var small = canvas.Context is { } context ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        using var paint = new SKPaint();
        if (Blur > 0)
        {
            var reach = Blur * App.Screen.PixelsPerUnit * Scale;
            paint.ImageFilter = SKImageFilter.CreateBlur(reach, reach, SKShaderTileMode.Clamp);
        }
        small.Canvas.DrawImage(whole, new SKRect(0, 0, info.Width, info.Height), SkiaExtensions.Smooth, paint);
        var picture = small.Snapshot();
        if (!picture.IsTextureBacked)
            return picture;
        using (picture)
            return picture.ToRasterImage(true);
    }
}
