using System.Numerics;
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>
/// A picture in the making: its canvas, its colours, and what the next brush has to know of the ones before. Across, the
/// middle is 0; down, the top is 0.
/// </summary>
internal sealed class Easel(SKCanvas canvas, float width, float height, float playWidth, SceneColors colors, Pieces pieces) : IDisposable
{
    /// <summary>Where far land begins and near land ends, in hundredths of the height.</summary>
    private const float Farthest = 20, Nearest = 88;

    private readonly SKPaint _paint = new() { IsAntialias = true, IsDither = true };

    public SKCanvas Canvas => canvas;
    public float Width => width;
    public float Height => height;
    public float Left => -width / 2;
    public float Right => width / 2;
    public SceneColors Colors => colors;
    public Pieces Pieces => pieces;

    /// <summary>Where the light comes from.</summary>
    public Vector2 Light { get; set; } = new(width * 0.2f, height * 0.1f);

    /// <summary>How strongly that light shines on things.</summary>
    public float LightPower { get; set; } = 0.6f;

    /// <summary>The land painted last.</summary>
    public Ground? Ground { get; set; }

    /// <summary>The outlines painted so far, for the water that mirrors them.</summary>
    public List<Silhouette> Silhouettes { get; } = [];

    /// <summary>What goes on over the land still to come.</summary>
    public List<Covering> Coverings { get; } = [];

    /// <summary>From how far down on everything will be covered by what comes later.</summary>
    public float End { get; set; }

    /// <summary>
    /// From hundredths of the picture's width to its units. In a wide window the board hides only the middle, so everything
    /// moves outwards from there.
    /// </summary>
    public float X(float hundredths)
    {
        var outwards = hundredths / 50 - 1;
        var room = Math.Clamp(width / playWidth - 1, 0, 1);
        return MathF.CopySign(MathF.Pow(MathF.Abs(outwards), 1 - 0.45f * room), outwards) * width / 2;
    }

    /// <summary>From hundredths of the picture's height to its units.</summary>
    public float Y(float hundredths) => hundredths / 100 * height;

    /// <summary>From 0 for what is far to 1 for what is near, by how far down it stands.</summary>
    public static float Nearness(float at) => Math.Clamp((at - Farthest) / (Nearest - Farthest), 0, 1);

    public void Fill(SKPath path, Color color) => canvas.DrawPath(path, Use(color));

    public void Fill(SKPath path, SKShader shader, float strength = 1, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        canvas.DrawPath(path, Use(shader, strength, mode));
        Clean();
    }

    public void Fill(SKRect rect, SKShader shader, float strength = 1, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        canvas.DrawRect(rect, Use(shader, strength, mode));
        Clean();
    }

    public void Dot(float x, float y, float radius, Color color) => canvas.DrawCircle(x, y, radius, Use(color));

    /// <summary>A level bar with round ends.</summary>
    public void Bar(float left, float y, float right, float thick, Color color) =>
        canvas.DrawRoundRect(new SKRect(left, y - thick / 2, right, y + thick / 2), thick / 2, thick / 2, Use(color));

    public void Line(SKPath path, Color color, float thickness)
    {
        var paint = Use(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = thickness;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>A soft round light, or an oval one.</summary>
    public void Shine(float x, float y, float radius, Color color, float flatness = 1, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), radius,
            [color.ToBytes(), color.WithAlpha(color.A * 0.42f).ToBytes(), color.WithAlpha(color.A * 0.12f).ToBytes(), color.WithAlpha(0).ToBytes()],
            [0, 0.3f, 0.62f, 1], SKShaderTileMode.Clamp);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, flatness);
        canvas.DrawRect(new SKRect(-radius, -radius, radius, radius), Use(shader, 1, mode));
        canvas.Restore();
        Clean();
    }

    /// <summary>Colours that change from one height to another.</summary>
    public static SKShader Fade(float from, float to, params Color[] colors) =>
        SKShader.CreateLinearGradient(new SKPoint(0, from), new SKPoint(0, to), Array.ConvertAll(colors, color => color.ToBytes()), SKShaderTileMode.Clamp);

    /// <summary>The light's shine on everything near it.</summary>
    public SKShader Sunlight(float reach, float strength) =>
        SKShader.CreateRadialGradient(new SKPoint(Light.X, Light.Y), reach,
            [colors.Glow.WithAlpha(strength).ToBytes(), colors.Glow.WithAlpha(strength * 0.45f).ToBytes(), colors.Glow.WithAlpha(0).ToBytes()],
            [0, 0.4f, 1], SKShaderTileMode.Clamp);

    public void Dispose()
    {
        _paint.Dispose();
        foreach (var silhouette in Silhouettes)
            silhouette.Path.Dispose();
    }

    private SKPaint Use(Color color)
    {
        _paint.ColorF = color.ToSkia();
        return _paint;
    }

    private SKPaint Use(SKShader shader, float strength, SKBlendMode mode)
    {
        _paint.Shader = shader;
        _paint.BlendMode = mode;
        _paint.ColorF = new SKColorF(1, 1, 1, strength);
        return _paint;
    }

    private void Clean()
    {
        _paint.Shader = null;
        _paint.BlendMode = SKBlendMode.SrcOver;
    }
}

/// <summary>An outline against the sky and its colour, by how far down it stands.</summary>
internal sealed record Silhouette(SKPath Path, Color Color, float At);
