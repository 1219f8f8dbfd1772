using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// The white shapes that particles are coloured copies of, all in one picture so that a whole effect is one drawing. There are several
/// sizes: a shape that is made about as large as it is seen costs a third.
/// </summary>
internal sealed class ParticleAtlas
{
    /// <summary>A slip of paper is drawn as it is seen from the front to almost from its edge.</summary>
    public const int ConfettiViews = 8;

    // The shapes are described in this size.
    private const int Cell = 64;

    private static readonly Lazy<ParticleAtlas>[] Sizes = [Sized(Cell / 4), Sized(Cell / 2), Sized(Cell)];

    private readonly int _cell;

    private ParticleAtlas(int cell)
    {
        _cell = cell;
        using var surface = SKSurface.Create(new SKImageInfo(cell * 5, cell * 3));
        var canvas = surface.Canvas;
        canvas.Scale(cell / (float)Cell);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(32, 32, 28, paint);
        DrawGlow(canvas, new Vector2(Cell + 32, 32));
        DrawStar(canvas, paint, new Vector2(2 * Cell + 32, 32));
        DrawLeaf(canvas, paint, new Vector2(4 * Cell + 32, 32));
        for (var view = 0; view < ConfettiViews; view++)
        {
            var place = CellOf(view, Cell);
            var height = 30 * MathF.Cos(view * MathF.PI / 2 / ConfettiViews);
            canvas.DrawRoundRect(place.MidX - 22, place.MidY - height / 2, 44, height, 5, 5, paint);
        }
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 7;
        canvas.DrawCircle(3 * Cell + 32, 32, 24, paint);
        Image = surface.Snapshot();
    }

    public SKImage Image { get; }

    /// <summary>The one for particles that are so many pixels wide.</summary>
    public static ParticleAtlas For(float pixels) => (Array.Find(Sizes, size => size.Value._cell >= pixels) ?? Sizes[^1]).Value;

    public SKRect RectOf(ParticleShape shape, int view) =>
        shape == ParticleShape.Confetti ? CellOf(view, _cell) : SKRect.Create((int)shape * _cell, 0, _cell, _cell);

    private static SKRect CellOf(int view, int size) => SKRect.Create(view % 5 * size, (1 + view / 5) * size, size, size);

    private static Lazy<ParticleAtlas> Sized(int cell) => new(() => new ParticleAtlas(cell));

    private static void DrawGlow(SKCanvas canvas, Vector2 center)
    {
        var middle = new SKPoint(center.X, center.Y);
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateRadialGradient(middle, 30,
            [SKColors.White, SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(30), SKColors.White.WithAlpha(0)], [0, 0.2f, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(middle, 30, paint);
    }

    private static void DrawStar(SKCanvas canvas, SKPaint paint, Vector2 center)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            var tip = center + new Vector2(cos, sin) * (i % 2 == 0 ? 30 : 10);
            if (i == 0)
                builder.MoveTo(tip.X, tip.Y);
            else
                builder.LineTo(tip.X, tip.Y);
        }
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }

    private static void DrawLeaf(SKCanvas canvas, SKPaint paint, Vector2 center)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(center.X - 26, center.Y + 10);
        builder.CubicTo(center.X - 16, center.Y - 22, center.X + 12, center.Y - 22, center.X + 28, center.Y - 12);
        builder.CubicTo(center.X + 22, center.Y + 14, center.X - 2, center.Y + 26, center.X - 26, center.Y + 10);
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
