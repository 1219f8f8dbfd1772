using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>The light in which things are seen: it dims their colours by one colour and veils them with another, as strong as that one is opaque.</summary>
public readonly record struct Lighting(Color Glass, Color Haze)
{
    /// <summary>Shows the colours as they are.</summary>
    public static readonly Lighting Plain = new(Color.White, Color.Clear);

    /// <summary>Lights all that is on a canvas, or in the layer that is being drawn.</summary>
    internal void FallOn(SKCanvas canvas)
    {
        if (Glass != Color.White)
            canvas.DrawColor(Glass.ToBytes(), SKBlendMode.Modulate);
        if (Haze.A > 0)
            canvas.DrawColor(Haze.ToBytes(), SKBlendMode.SrcATop);
    }
}
