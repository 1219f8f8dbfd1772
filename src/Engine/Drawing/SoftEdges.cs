using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Lets a layer fade away towards its sides.</summary>
internal sealed class SoftEdges
{
    // Full at the side itself, and gone at the other end of the unit square.
    private readonly SKPaint _paint = new()
    {
        BlendMode = SKBlendMode.DstOut,
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 1), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp),
    };

    public void Draw(SKCanvas canvas, SKRect rect, Padding fade)
    {
        Draw(canvas, rect.Left, rect.Top, 0, rect.Width, fade.Top);
        Draw(canvas, rect.Right, rect.Top, 90, rect.Height, fade.Right);
        Draw(canvas, rect.Right, rect.Bottom, 180, rect.Width, fade.Bottom);
        Draw(canvas, rect.Left, rect.Bottom, 270, rect.Height, fade.Left);
    }

    /// <summary>A side begins in one corner and runs clockwise to the next.</summary>
    private void Draw(SKCanvas canvas, float x, float y, float degrees, float length, float depth)
    {
        if (depth <= 0)
            return;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(length, depth);
        // Beyond the side, too: a side that ends within a pixel would keep a bright line.
        canvas.DrawRect(-0.1f, -1, 1.2f, 2, _paint);
        canvas.Restore();
    }
}
