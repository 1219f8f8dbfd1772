namespace Tallowmere.Backgrounds;

/// <summary>The line in which a stretch of land meets what lies behind it.</summary>
internal sealed class Ground(Chance chance, float top, float rise, float roll)
{
    public float Top => top;

    public float Rise => rise;

    /// <summary>How deep the land begins at a place across the picture.</summary>
    public float At(float x) => top - rise * (0.78f * chance.Wave(x / roll + 31.7f) + 0.22f * chance.Wave(x / roll * 2.7f + 7.3f));
}
