using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// The curtain between two screens: hills roll up from below until, at a progress of 0.5, nothing else is seen, and roll on
/// upwards until, at 1, they are gone.
/// </summary>
public sealed class CoverEffect : MaterialEffect
{
    public const string Progress = "_Progress";

    public static readonly CoverEffect Instance = new();

    // The hills behind are a little ahead on the way in and a little late on the way out.
    private const float Lead = 0.28f;
    private const float Wave = 46;
    private const int Steps = 60;

    private static readonly string[] Tones = ["_Color_3", "_Color_2", "_Color_1"];

    protected internal override void Prepare(Material material) =>
        material.Set(Progress, 0).Set(Tones[0], "#A9DCC0").Set(Tones[1], "#5FAE96").Set(Tones[2], "#1F5F53");

    protected internal override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var progress = material.Number(Progress);
        if (progress is <= 0 or >= 1)
            return;
        var opacity = brush.ColorF.Alpha;
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        for (var hill = 0; hill < Tones.Length; hill++)
        {
            var delay = Lead * hill / (Tones.Length - 1);
            var rising = progress * 2 * (1 + Lead) - delay;
            var leaving = (progress * 2 - 1) * (1 + Lead) - (Lead - delay);
            using var path = Hill(size, Height(rising, size.Y), Height(leaving, size.Y), hill + progress * 2);
            var tone = material.Color(Tones[hill]);
            brush.ColorF = tone.WithAlpha(tone.A * opacity).ToSkia();
            canvas.DrawPath(path, brush);
        }
    }

    /// <summary>From below the rectangle to above it.</summary>
    private static float Height(float share, float height) => height + Wave - Math.Clamp(share, 0, 1) * (height + 2 * Wave);

    private static SKPath Hill(Vector2 size, float top, float bottom, float phase)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i <= Steps; i++)
        {
            var x = size.X * i / Steps;
            if (i == 0)
                builder.MoveTo(x, top + At(x));
            else
                builder.LineTo(x, top + At(x));
        }
        for (var i = Steps; i >= 0; i--)
            builder.LineTo(size.X * i / Steps, bottom + At(size.X * i / Steps));
        builder.Close();
        return builder.Detach();

        float At(float x) => Wave * (0.65f * MathF.Sin(x / 210 + phase * 2.4f) + 0.35f * MathF.Sin(x / 90 - phase * 1.7f));
    }
}
