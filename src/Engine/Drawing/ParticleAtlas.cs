using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The white shapes that particles are coloured copies of, all in one picture so that a whole effect is one drawing.</summary>
internal sealed class ParticleAtlas
{
    /// <summary>A slip of paper is drawn as it is seen from the front to almost from its edge.</summary>
    public const int ConfettiViews = 8;

    private const int Cell = 64;

    private static readonly Lazy<ParticleAtlas> Shapes = new(() => new ParticleAtlas());

    private ParticleAtlas()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Cell * 5, Cell * 3, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(32, 32, 28, paint);
        DrawGlow(canvas, new Vector2(Cell + 32, 32));
        DrawStar(canvas, paint, new Vector2(2 * Cell + 32, 32));
        DrawLeaf(canvas, paint, new Vector2(4 * Cell + 32, 32));
        for (var view = 0; view < ConfettiViews; view++)
        {
            var cell = CellOf(view);
            var height = 30 * MathF.Cos(view * MathF.PI / 2 / ConfettiViews);
            canvas.DrawRoundRect(cell.MidX - 22, cell.MidY - height / 2, 44, height, 5, 5, paint);
        }
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 7;
        canvas.DrawCircle(3 * Cell + 32, 32, 24, paint);
        Image = surface.Snapshot();
    }

    public static ParticleAtlas Instance => Shapes.Value;

    public SKImage Image { get; }

    public static SKRect RectOf(ParticleShape shape, int view) =>
        shape == ParticleShape.Confetti ? CellOf(view) : SKRect.Create((int)shape * Cell, 0, Cell, Cell);

    private static SKRect CellOf(int view) => SKRect.Create(view % 5 * Cell, (1 + view / 5) * Cell, Cell, Cell);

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
