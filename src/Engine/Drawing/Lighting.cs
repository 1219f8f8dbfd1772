using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The light in which things are seen: it dims their colours by one colour and veils them with another, as strong as that one is opaque.</summary>
public readonly record struct Lighting(Color Glass, Color Haze)
{
    /// <summary>Shows the colours as they are.</summary>
    public static readonly Lighting Plain = new(Color.White, Color.Clear);

    public static Lighting Lerp(Lighting from, Lighting to, float t)
    {
        // A veil that comes or goes keeps its colour.
        var (start, end) = (from.Haze.A > 0 ? from.Haze : to.Haze.WithAlpha(0), to.Haze.A > 0 ? to.Haze : from.Haze.WithAlpha(0));
        return new Lighting(Color.Lerp(from.Glass, to.Glass, t), Color.Lerp(start, end, t));
    }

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
