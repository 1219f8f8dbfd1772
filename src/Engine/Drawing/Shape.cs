using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A rectangle with round corners, a pill or a circle: the body of buttons, panels, bars and badges.</summary>
public sealed class Shape : Visual
{
    /// <summary>Radius of a pill, and of a circle in a square node.</summary>
    public const float Round = float.PositiveInfinity;

    private readonly Tint _tint = new();
    private float _radius = Round;
    private float _sink;
    private Look _look = new(new ShapeStyle(Color.White));

    // While one style fades into another, the old one lies over the new one.
    private Look? _oldLook;
    private float _oldShare;

    public Shape() { }

    public Shape(ShapeStyle style, float radius = Round) => (_look, _radius) = (new Look(style), radius);

    public ShapeStyle Style
    {
        get => _look.Style;
        set
        {
            if (_look.Style == value)
                return;
            _look = new Look(value);
            Changed();
        }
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

    protected internal override float Reach => Math.Max(_look.Style.Reach, _oldLook?.Style.Reach ?? 0);

    protected internal override bool FadesItself => _oldLook == null;

    /// <summary>Takes on another style softly; without any seconds, at once.</summary>
    public void FadeTo(ShapeStyle style, float seconds)
    {
        if (style == Style)
            return;
        if (seconds <= 0)
        {
            App.Tweens.Stop(this, nameof(Style));
            _oldLook = null;
            Style = style;
            return;
        }
        (_oldLook, _oldShare) = (_look, 1);
        Style = style;
        App.Tweens.Value(1, 0, seconds, ShowOld).Ease(Eases.InOutSine).On(this, nameof(Style)).Then(() => _oldLook = null);

        void ShowOld(float share)
        {
            _oldShare = share;
            Changed();
        }
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        var radius = Math.Min(_radius, Math.Min(size.X, size.Y) / 2);
        if (radius <= 0 && _radius > 0)
            return;
        if (_oldLook == null)
        {
            Draw(_look, canvas, size, radius, 1);
            return;
        }
        canvas.Save();
        Draw(_look, canvas, size, radius, 1);
        canvas.Restore();
        Draw(_oldLook, canvas, size, radius, _oldShare);
    }

    protected override void OnDestroy() => _tint.Dispose();

    private void Draw(Look look, SKCanvas canvas, Vector2 size, float radius, float opacity)
    {
        // Made first: its making needs the brush without this shape's tint.
        var picture = look.Style.IsPlain ? null : FindPicture(look, canvas, size, radius);
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade * opacity);
        brush.ColorFilter = _tint.For(Color);
        if (picture != null)
            App.Renderer.Shapes.Draw(canvas, look.Key, picture, size, brush);
        else
            ShapePainter.Paint(canvas, look.Style, size, radius, _sink, App.Renderer);
        brush.ColorFilter = null;
    }

    /// <summary>A shape gets a picture when it is seen a second time in the same size: one that is growing would need a new one each frame.</summary>
    private SKImage? FindPicture(Look look, SKCanvas canvas, Vector2 size, float radius)
    {
        var pictures = App.Renderer.Shapes;
        var key = pictures.KeyFor(canvas, look.Style, size, radius, _sink);
        if (key != look.Key)
            (look.Key, look.Picture) = (key, pictures.Find(key));
        else
            look.Picture ??= pictures.Make(key);
        return look.Picture;
    }

    /// <summary>A style and the picture of it.</summary>
    private sealed class Look(ShapeStyle style)
    {
        public ShapeStyle Style { get; } = style;
        public ShapePictures.Key Key { get; set; }
        public SKImage? Picture { get; set; }
    }
}
