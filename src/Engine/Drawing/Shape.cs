using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A rectangle with round corners, a pill or a circle: the body of buttons, panels, bars and badges.</summary>
public sealed class Shape : Visual
{
    /// <summary>Radius of a pill, and of a circle in a square node.</summary>
    public const float Round = float.PositiveInfinity;

    private readonly Tint _tint = new();
    private ShapeStyle _style = new(Color.White);
    private float _radius = Round;
    private float _sink;
    private ShapePictures.Key _key;
    private PreparedPixels? _picture;

    public Shape() { }

    public Shape(ShapeStyle style, float radius = Round) => (_style, _radius) = (style, radius);

    public ShapeStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    /// <summary>How far the surface is pressed down into its edge, from 0 to 1.</summary>
    public float Sink
    {
        get => _sink;
        set => Set(ref _sink, value);
    }

    protected internal override float Reach => _style.Reach;

    protected internal override bool FadesItself => true;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var radius = Math.Min(_radius, Math.Min(size.X, size.Y) / 2);
        if (radius <= 0 && _radius > 0)
            return;
        // Made first: its making needs the brush without this shape's tint.
        var picture = _style.IsPlain ? null : FindPicture(canvas, size, radius);
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        brush.ColorFilter = _tint.For(Color);
        if (picture != null)
            App.Renderer.Shapes.Draw(canvas, _key, picture, size, brush);
        else
            ShapePainter.Paint(canvas, _style, size, radius, _sink, App.Renderer);
        brush.ColorFilter = null;
    }

    protected override void OnDestroy() => _tint.Dispose();

    /// <summary>A shape gets a picture when it is seen a second time in the same size: one that is growing would need a new one each frame.</summary>
    private SKImage? FindPicture(SKCanvas canvas, Vector2 size, float radius)
    {
        var pictures = App.Renderer.Shapes;
        var key = pictures.KeyFor(canvas, _style, size, radius, _sink);
        var isOnlyRestyled = key with { Style = _key.Style } == _key;
        if (key != _key)
            (_key, _picture) = (key, isOnlyRestyled ? pictures.Make(key) : pictures.Find(key));
        else if (_picture is not { Image: not null })
            _picture = pictures.Make(key);
        return _picture?.Use();
    }
}
