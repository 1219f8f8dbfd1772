using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The light in which things are seen: it dims their colours by one colour and veils them with another, as strong as that one is opaque.</summary>
public readonly record struct Lighting(Color Glass, Color Haze)
{
    /// <summary>Shows the colours as they are.</summary>
    public static readonly Lighting Plain = new(Color.White, Color.Clear);

    /// <summary>What black leans to, as strongly as it is opaque, while white leans to <see cref="Pale"/> and all others to what lies between.</summary>
    public Color Deep { get; init; }

    public Color Pale { get; init; }

    /// <summary>Turns colours into those that are seen in this light.</summary>
    public SKColorFilter CreateFilter()
    {
        var matrix = new float[20];
        FillRow(matrix, 0, Deep.R, Pale.R, Glass.R, Haze.R);
        FillRow(matrix, 1, Deep.G, Pale.G, Glass.G, Haze.G);
        FillRow(matrix, 2, Deep.B, Pale.B, Glass.B, Haze.B);
        matrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(matrix);
    }

    private void FillRow(float[] matrix, int row, float deep, float pale, float glass, float haze)
    {
        ReadOnlySpan<float> brightness = [0.3f, 0.59f, 0.11f];
        var kept = glass * (1 - Haze.A);
        for (var from = 0; from < 3; from++)
            matrix[row * 5 + from] = kept * ((from == row ? 1 - Deep.A : 0) + Deep.A * (pale - deep) * brightness[from]);
        matrix[row * 5 + 4] = kept * Deep.A * deep + haze * Haze.A;
    }
}
