using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps its node as large as the whole window, also where that is wider than the play area, and paints colours from top to
/// bottom. Scenery that stretches over this node covers the window too.
/// </summary>
public sealed class Backdrop : Visual
{
    private Color[] _colors = [];
    private SKShader? _shader;
    private Color _tinted;

    public Backdrop() { }

    public Backdrop(params Color[] colors) => _colors = colors;

    /// <summary>Evenly spread from top to bottom. Without any, only the node is kept in size.</summary>
    public Color[] Colors
    {
        get => _colors;
        set
        {
            _colors = value;
            Drop();
            Changed();
        }
    }

    protected internal override bool FadesItself => true;

    protected override void OnCreate()
    {
        App.Screen.Changed += Cover;
        Cover();
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= Cover;
        Drop();
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_colors.Length == 0)
            return;
        if (_tinted != Color)
            Drop();
        _tinted = Color;
        _shader ??= SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 1),
            Array.ConvertAll(_colors.Length == 1 ? [_colors[0], _colors[0]] : _colors, color => color.Tint(Color).ToBytes()), SKShaderTileMode.Clamp);
        var paint = App.Renderer.Brush;
        paint.Shader = _shader;
        paint.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        canvas.Scale(size.X, size.Y);
        canvas.DrawRect(0, 0, 1, 1, paint);
        paint.Shader = null;
    }

    // A pixel more on each side, so that rounding leaves no gap.
    private void Cover() => Node.Size = App.Screen.WindowSize + new Vector2(4);

    private void Drop()
    {
        _shader?.Dispose();
        _shader = null;
    }
}
