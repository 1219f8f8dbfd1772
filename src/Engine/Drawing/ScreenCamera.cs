using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Takes pictures of all that is drawn behind its node: what stands in front of it is not on them. They are made in passing, out
/// of the frame that is being drawn anyway, and stay with whatever draws the frames.
/// </summary>
public sealed class ScreenCamera : Visual
{
    private static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    private string _name = "";
    private Action? _taken;

    /// <summary>How blurred the pictures are: each step makes things run into each other twice as far.</summary>
    public int Blur { get; set; }

    /// <summary>Fingers reach through.</summary>
    public override bool IsHit(Vector2 local) => false;

    protected internal override float Reach => float.PositiveInfinity;

    protected internal override void MarkPlaces(List<Rect> places) { }

    /// <summary>Takes a picture of the next frame. In the one after it, it can be shown under its name until it is forgotten.</summary>
    public void Take(string name, Action taken)
    {
        (_name, _taken) = (name, taken);
        App.Renderer.IsFrameWanted = true;
        Changed();
    }

    /// <summary>A picture that was asked for and isn't there yet is no longer wanted.</summary>
    public void Cancel() => _taken = null;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_taken == null || canvas.Surface is not { } screen)
            return;
        App.Renderer.IsFrameWanted = false;
        var (name, taken, picture) = (_name, _taken, Develop(screen, canvas.Context));
        App.Post(() =>
        {
            if (_taken != taken)
            {
                picture.Dispose();
                return;
            }
            _taken = null;
            App.Pictures.Keep(name, picture);
            taken();
        });
    }

    /// <summary>Halving a picture again and again blurs it at next to no cost. What is left of it is small enough to be smoothed.</summary>
    private SKImage Develop(SKSurface screen, GRRecordingContext? context)
    {
        var picture = screen.Snapshot();
        for (var step = 0; step < Blur; step++)
            picture = Scale(picture, 0.5f, null, context);
        if (Blur == 0)
            return picture;
        using var smooth = SKImageFilter.CreateBlur(2, 2, SKShaderTileMode.Clamp, null, new SKRect(0, 0, 2 * picture.Width, 2 * picture.Height));
        return Scale(picture, 2, smooth, context);
    }

    private static SKImage Scale(SKImage picture, float factor, SKImageFilter? filter, GRRecordingContext? context)
    {
        using var _ = picture;
        var info = new SKImageInfo(
            Math.Max(1, (int)(picture.Width * factor)), Math.Max(1, (int)(picture.Height * factor)), SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = context != null ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        using var brush = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(picture, new SKRect(0, 0, info.Width, info.Height), Linear, brush);
        return surface.Snapshot();
    }
}
