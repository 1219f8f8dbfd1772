using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Lays a path through points.</summary>
internal static class LinePath
{
    public static SKPath Through(ReadOnlySpan<Vector2> points, bool smooth, bool closed)
    {
        using var builder = new SKPathBuilder();
        if (points.Length == 0)
            return builder.Detach();
        builder.MoveTo(points[0].X, points[0].Y);
        // A single point is a dot: a line without length, but with round ends.
        if (points.Length == 1)
            builder.LineTo(points[0].X, points[0].Y);
        var pieces = closed ? points.Length : points.Length - 1;
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (points[i], At(points, i + 1, closed));
            if (!smooth)
            {
                builder.LineTo(to.X, to.Y);
                continue;
            }
            // The way through a point runs like the line between its neighbours.
            var leave = from + (to - At(points, i - 1, closed)) / 6;
            var arrive = to - (At(points, i + 2, closed) - from) / 6;
            builder.CubicTo(leave.X, leave.Y, arrive.X, arrive.Y, to.X, to.Y);
        }
        if (closed)
            builder.Close();
        return builder.Detach();
    }

    private static Vector2 At(ReadOnlySpan<Vector2> points, int index, bool closed) =>
        points[closed ? (index + points.Length) % points.Length : Math.Clamp(index, 0, points.Length - 1)];
}
