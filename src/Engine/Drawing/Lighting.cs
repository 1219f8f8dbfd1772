using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The light in which things are seen: it dims their colours by one colour and veils them with another, as strong as that one is opaque.</summary>
public readonly record struct Lighting(Color Glass, Color Haze)
{
    /// <summary>Shows the colours as they are.</summary>
    public static readonly Lighting Plain = new(Color.White, Color.Clear);

    internal SKColorFilter? NewFilter()
    {
        if (Glass == Color.White && Haze.A <= 0)
            return null;
        var clear = 1 - Haze.A;
        return SKColorFilter.CreateColorMatrix(
        [
            Glass.R * clear, 0, 0, 0, Haze.R * Haze.A,
            0, Glass.G * clear, 0, 0, Haze.G * Haze.A,
            0, 0, Glass.B * clear, 0, Haze.B * Haze.A,
            0, 0, 0, 1, 0,
        ]);
    }
}
