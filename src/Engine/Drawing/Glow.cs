using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A soft light that fades out towards the ends of its node: suns, halos, mist.</summary>
public sealed class Glow : Visual
{
    private SKShader? _light;
    private Color _lit;

    protected internal override bool FadesItself => true;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var tint = Color with { A = 1 };
        if (_light == null || _lit != tint)
        {
            _light?.Dispose();
            _lit = tint;
            _light = SKShader.CreateRadialGradient(new SKPoint(0, 0), 1, [tint.ToBytes(), tint.WithAlpha(0.4f).ToBytes(), tint.WithAlpha(0).ToBytes()],
                [0, 0.4f, 1], SKShaderTileMode.Clamp);
        }
        var paint = App.Renderer.Brush;
        paint.Shader = _light;
        paint.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.Scale(size.X / 2, size.Y / 2);
        canvas.DrawCircle(0, 0, 1, paint);
        paint.Shader = null;
    }

    protected override void OnDestroy() => _light?.Dispose();
}
