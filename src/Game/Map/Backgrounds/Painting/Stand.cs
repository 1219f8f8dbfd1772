using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A drawing that stands at a place: a cabin, a mill, a boat.</summary>
internal sealed class Stand : ScenePart
{
    /// <summary>How near the things in the air are, wherever they fly.</summary>
    private const float Aloft = 0.42f;

    private readonly string _piece;
    private readonly float _x, _off, _at, _size, _lift;
    private readonly bool _flip, _lit, _afloat, _flying;

    public Stand(RecipeLine line, Pieces pieces)
    {
        _piece = pieces.Check(line.Word());
        _x = line.Number("x", 50);
        _at = line.Number("at", 50);
        _off = line.Number("off", 0);
        _lift = line.Number("lift", 0);
        _flip = line.Has("flip");
        _lit = line.Has("lit");
        _afloat = line.Has("afloat");
        _flying = line.Has("flying");
        _size = line.Number("size", 1) * (_flying ? NaturalSize(Aloft) : NaturalSize(Nearness));
    }

    /// <summary>What flies is seen before the land far behind it.</summary>
    public override float Order => _flying ? 45 : _at;

    private float Nearness => _flying ? Aloft : Easel.Nearness(_at);

    public override void Paint(Easel easel)
    {
        var x = easel.X(_x) + _off;
        var y = easel.Y(_at);
        var isOnLand = !_flying && !_afloat;
        if (isOnLand && easel.Ground is { } ground)
            y = Math.Max(y, ground.At(x) + 6);
        Place(easel, _piece, x, y - _lift, _size, Nearness, _flip, _lit, isOnLand && _lift == 0);
    }

    /// <summary>What is near looks larger.</summary>
    public static float NaturalSize(float nearness) => 0.35f + 1.1f * nearness;

    /// <summary>Paints a drawing with its foot at a point.</summary>
    public static void Place(Easel easel, string name, float x, float y, float size, float nearness, bool flip, bool lit, bool shaded)
    {
        var piece = easel.Pieces.Get(name);
        var canvas = easel.Canvas;
        var colors = easel.Colors;
        if (shaded && !piece.IsOutline)
            easel.Shine(x, y, piece.Frame.Width * size * 0.62f, Color.Lerp(colors.Front, Color.Black, 0.3f).WithAlpha(0.34f), 0.17f);
        // A little darker than the land on which it stands.
        var shape = Color.Lerp(colors.LandAt(nearness + 0.14f), colors.Front, 0.12f + 0.6f * nearness);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(flip ? -size : size, size);
        using (var paint = new SKPaint())
        {
            using var filter = piece.IsOutline
                ? Weathering.Outline(shape, Color.Lerp(shape, colors.Lamp, 0.94f))
                : Weathering.InWeather(colors, nearness);
            paint.ColorFilter = filter;
            canvas.DrawPicture(piece.Drawing, paint);
        }
        canvas.Restore();
        if (!lit)
            return;
        // Towers and lamp posts shine at their top.
        var isTall = piece.Frame.Height > piece.Frame.Width * 2;
        var reach = isTall ? 190 + piece.Frame.Width * 0.5f : piece.Frame.Height * 1.25f;
        easel.Shine(x, y - piece.Frame.Height * size * (isTall ? 0.78f : 0.34f), reach * size, colors.Lamp.WithAlpha(0.5f), 0.9f);
    }
}
