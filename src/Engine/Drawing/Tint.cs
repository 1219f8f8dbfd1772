using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Colours white things, and leaves out that step where the colour is white.</summary>
internal sealed class Tint : IDisposable
{
    private Color _color = Color.White;
    private SKColorFilter? _filter;

    public SKColorFilter? For(Color color)
    {
        color = color with { A = 1 };
        if (color == _color)
            return _filter;
        Dispose();
        _color = color;
        if (color != Color.White)
            _filter = SKColorFilter.CreateBlendMode(color.ToBytes(), SKBlendMode.Modulate);
        return _filter;
    }

    public void Dispose()
    {
        _filter?.Dispose();
        (_filter, _color) = (null, Color.White);
    }
}
