using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Lays a path through points.</summary>
internal static class LinePath
{
    public static SKPath Through(ReadOnlySpan<Vector2> points, bool smooth)
    {
        using var builder = new SKPathBuilder();
        if (points.Length == 0)
            return builder.Detach();
        builder.MoveTo(points[0].X, points[0].Y);
        // A single point is a dot: a line without length, but with round ends.
        if (points.Length == 1)
            builder.LineTo(points[0].X, points[0].Y);
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (!smooth)
            {
                builder.LineTo(to.X, to.Y);
                continue;
            }
            // The way through a point runs like the line between its neighbours.
            var leave = from + (to - points[Math.Max(i - 2, 0)]) / 6;
            var arrive = to - (points[Math.Min(i + 1, points.Length - 1)] - from) / 6;
            builder.CubicTo(leave.X, leave.Y, arrive.X, arrive.Y, to.X, to.Y);
        }
        return builder.Detach();
    }
}
