using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>Ferns: bending stems with leaflets that grow shorter towards the tip.</summary>
internal static class Fern
{
    /// <summary>Some fronds that spread from one root, bending down at their tips. The clump can lean to the left.</summary>
    public static void AddClump(SKPathBuilder shape, float x, float y, float height, float lean, Chance chance)
    {
        const int fronds = 4;
        for (var i = 0; i < fronds; i++)
        {
            var spread = (i + 0.5f) / fronds * 2 - 1 + chance.Between(-0.2f, 0.2f, i);
            Add(shape, x, y, height * chance.Between(0.8f, 1.1f, i, 1), MathF.PI / 2 + lean - spread * 0.75f, -spread * 0.9f);
        }
    }

    /// <summary>Adds a frond that starts at a point in a direction (0 is right, a quarter turn is up) and bends on its way.</summary>
    private static void Add(SKPathBuilder shape, float x, float y, float length, float angle, float bend)
    {
        const int leaflets = 20;
        var step = length / leaflets;
        var thick = length * 0.011f;
        for (var i = 0; i < leaflets; i++)
        {
            angle += bend / leaflets * (1 + i / (float)leaflets);
            var (sin, cos) = MathF.SinCos(angle);
            float nextX = x + cos * step, nextY = y - sin * step;
            var stem = thick * (1 - 0.75f * i / leaflets);
            shape.MoveTo(x - sin * stem, y - cos * stem);
            shape.LineTo(nextX - sin * stem, nextY - cos * stem);
            shape.LineTo(nextX + sin * stem, nextY + cos * stem);
            shape.LineTo(x + sin * stem, y + cos * stem);
            shape.Close();
            (x, y) = (nextX, nextY);
            // They grow quickly from the foot on, and shorter again all the way to the tip.
            var along = (i + 1f) / leaflets;
            var size = length * 0.3f * MathF.Pow(Math.Min(1, along / 0.24f), 0.7f) * (1.04f - 0.94f * along);
            Leaflet(shape, x, y, size, angle + 1.05f, 1);
            Leaflet(shape, x, y, size, angle - 1.05f, -1);
        }
    }

    private static void Leaflet(SKPathBuilder shape, float x, float y, float size, float angle, int side)
    {
        var (tipX, tipY) = (x + MathF.Cos(angle) * size, y - MathF.Sin(angle) * size);
        var (backX, backY) = (x + MathF.Cos(angle - side * 0.62f) * size * 0.6f, y - MathF.Sin(angle - side * 0.62f) * size * 0.6f);
        var (frontX, frontY) = (x + MathF.Cos(angle + side * 0.52f) * size * 0.5f, y - MathF.Sin(angle + side * 0.52f) * size * 0.5f);
        // Clockwise on both sides of the stem.
        if (side > 0)
            (backX, backY, frontX, frontY) = (frontX, frontY, backX, backY);
        shape.MoveTo(x, y);
        shape.QuadTo(backX, backY, tipX, tipY);
        shape.QuadTo(frontX, frontY, x, y);
        shape.Close();
    }
}
