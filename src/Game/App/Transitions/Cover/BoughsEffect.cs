using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>
/// The cover between two screens: leafy boughs close in from both sides until, at a progress of 0.5, nothing else is seen, and
/// part again until, at 1, they are gone. <see cref="BoughGrower"/> grows them.
/// </summary>
public sealed class BoughsEffect : MaterialEffect
{
    public const string Progress = "_Progress";

    /// <summary>Height of what a bough covers for sure.</summary>
    internal const float Band = 360;

    public static readonly BoughsEffect Instance = new();

    /// <summary>The boughs among the app's pictures, from the top of the screen, where it is light, to the bottom.</summary>
    internal static readonly string[] Boughs = ["bough-1", "bough-2", "bough-3", "bough-4"];

    // The last bough sets out when this share of the time has passed.
    private const float Stagger = 0.4f;

    // Those of the two sides reach so far beyond the middle.
    private const float Overlap = 30;

    // Degrees by which a bough is turned when it sets out, and the last share of its way, on which it only glides.
    private const float Swing = 16;
    private const float Glide = 0.12f;

    /// <summary>How long the boughs must be for a window, without their fringe.</summary>
    internal static float LengthFor(float width) => width / 2 + Overlap;

    internal static bool HasGrown(App app) => app.Pictures.IsReady(Boughs[^1]);

    protected override void Prepare(Material material) => material.Set(Progress, 0);

    protected override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var progress = material.Number(Progress);
        if (progress is <= 0 or >= 1)
            return;
        if (!HasGrown(app))
        {
            MistEffect.Draw(canvas, size, progress, brush);
            return;
        }
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        brush.ColorF = new SKColorF(1, 1, 1, brush.ColorF.Alpha);
        var time = 1 - MathF.Abs(1 - 2 * progress);
        var rows = (int)MathF.Ceiling(size.Y / Band);
        for (var row = rows; row >= 0; row--)
        {
            for (var side = 0; side < 2; side++)
            {
                // Neighbours never set out together.
                var start = Stagger * ((row * 2 + side) * 3 % 7) / 6;
                var left = 1 - Math.Clamp((time - start) / (1 - Stagger), 0, 1);
                if (left >= 1)
                    continue;
                var shade = (row + side * 0.5f + (row % 2 - 0.5f) * 0.6f) / rows;
                var bough = Boughs[Math.Clamp((int)(shade * Boughs.Length), 0, Boughs.Length - 1)];
                DrawBough(canvas, size.X, app.Pictures.Get(bough).ImageFor(0), row, side == 1, left * left * left, brush);
            }
        }
    }

    private static void DrawBough(SKCanvas canvas, float width, SKImage bough, int row, bool fromRight, float away, SKPaint brush)
    {
        var length = LengthFor(width) + BoughPainter.Fringe;
        var (x, y) = (-away * length, row * Band - (fromRight ? Band / 2 : 0));
        canvas.Save();
        if (fromRight)
            canvas.Concat(SKMatrix.CreateScaleTranslation(-1, 1, width, 0));
        var isPaintedFor = IsPaintedFor(canvas, bough, length);
        if (away <= Glide && isPaintedFor)
        {
            // Pixel by pixel costs half.
            var view = canvas.TotalMatrix;
            view.TransX = MathF.Round(view.TransX + x * view.ScaleX);
            view.TransY = MathF.Round(view.TransY + (y - BoughPainter.Fringe) * view.ScaleY);
            (view.ScaleX, view.ScaleY) = (MathF.Sign(view.ScaleX), 1);
            canvas.SetMatrix(view);
            canvas.DrawImage(bough, 0, 0, SKSamplingOptions.Default, brush);
        }
        else
        {
            // What turns is so fast that nobody sees its pixels.
            var turn = Swing * Math.Max(0, away - Glide);
            canvas.Translate(x, y);
            canvas.RotateDegrees(row % 2 == 0 ? turn : -turn);
            canvas.DrawImage(bough, SKRect.Create(0, -BoughPainter.Fringe, length, Band + 2 * BoughPainter.Fringe),
                new SKSamplingOptions(isPaintedFor ? SKFilterMode.Nearest : SKFilterMode.Linear), brush);
        }
        canvas.Restore();
    }

    /// <summary>False while a window is being resized, and where the whole drawing is scaled.</summary>
    private static bool IsPaintedFor(SKCanvas canvas, SKImage bough, float length) => MathF.Abs(bough.Width - length * canvas.PixelScale()) < 1.5f;
}
