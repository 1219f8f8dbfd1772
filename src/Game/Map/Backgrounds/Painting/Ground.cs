using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>The line in which a stretch of land meets what lies behind it.</summary>
internal sealed class Ground(Chance chance, float top, float rise, float roll)
{
    public float Top => top;

    /// <summary>How deep the land begins at a place across the picture.</summary>
    public float At(float x) => top - rise * (0.78f * chance.Wave(x / roll + 31.7f) + 0.22f * chance.Wave(x / roll * 2.7f + 7.3f));

    /// <summary>The land alone, without what grows on it.</summary>
    public SKPath Shape(Easel easel)
    {
        using var shape = new SKPathBuilder();
        AddTo(shape, easel);
        return shape.Detach();
    }

    /// <summary>Adds the land from this line down to the end of the picture.</summary>
    public void AddTo(SKPathBuilder shape, Easel easel)
    {
        const float step = 16;
        shape.MoveTo(easel.Left - step, easel.Height + 10);
        for (var x = easel.Left - step; x <= easel.Right + step; x += step)
            shape.LineTo(x, At(x));
        shape.LineTo(easel.Right + step, easel.Height + 10);
        shape.Close();
    }
}
