using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A pointed leaf, one half of it in the light.</summary>
internal static class Leaf
{
    /// <summary>Adds a leaf of a length and, in shares of it, a width, whose stalk is at a point and whose tip lies in a direction.</summary>
    public static void Add(SKPathBuilder shapes, SKPathBuilder lights, float x, float y, float length, float angle, float width)
    {
        var (sin, cos) = MathF.SinCos(angle);
        float tipX = x + cos * length, tipY = y - sin * length;
        float acrossX = -sin * length * width, acrossY = -cos * length * width;
        float midX = x + cos * length * 0.42f, midY = y - sin * length * 0.42f;
        shapes.MoveTo(x, y);
        shapes.QuadTo(midX + acrossX * 1.6f, midY + acrossY * 1.6f, tipX, tipY);
        shapes.QuadTo(midX - acrossX * 1.6f, midY - acrossY * 1.6f, x, y);
        shapes.Close();
        lights.MoveTo(x, y);
        lights.LineTo(tipX, tipY);
        lights.QuadTo(midX - acrossX * 1.5f, midY - acrossY * 1.5f, x, y);
        lights.Close();
    }
}
