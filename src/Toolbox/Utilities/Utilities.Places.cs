using System.Numerics;

namespace Tallowmere.Essentials;

// Ways from one place to another, and what meets or is in sight.
public static partial class Utilities
{
    /// <summary>The way from a node to a place in the world: what its <see cref="Node.Position"/> has to change by to be there.</summary>
    public static Vector2 ConvertWorldToLocalPosition(Node transform, Vector2 to) =>
        (transform.Parent?.ToLocal(to) ?? to) - transform.PositionInParent;

    /// <summary>Puts a node at a place in the world, and answers how far it went and how far it is from there to another place.</summary>
    public static (Vector2 Moved, Vector2 Way) ConvertWorldToLocalPosition(Node transform, Vector2 from, Vector2 to)
    {
        var moved = ConvertWorldToLocalPosition(transform, from);
        transform.Position += moved;
        return (moved, ConvertWorldToLocalPosition(transform, to));
    }

    /// <summary>The same with the places of two nodes.</summary>
    public static (Vector2 Moved, Vector2 Way) ConvertWorldToLocalPosition(Node transform, Node from, Node to) =>
        ConvertWorldToLocalPosition(transform, from.WorldPosition, to.WorldPosition);

    /// <summary>Whether a place in the world lies within the window.</summary>
    public static bool WorldPosVisibleByCamera(Vector2 worldPos) => App.Current.Screen.WindowRect.Contains(worldPos);

    /// <summary>Whether two nodes cover each other on the screen. Edges may touch.</summary>
    public static bool WorldSpaceOverlaps(Node overlaping, Node overlaped) => overlaping.WorldRect.Overlaps(overlaped.WorldRect);

    /// <summary>Whether no part of two vectors differs by as much as a tolerance.</summary>
    public static bool Vector3Equals(Vector3 v1, Vector3 v2, float decimalPoints) =>
        Vector3.Abs(v1 - v2) is var difference && Math.Max(difference.X, Math.Max(difference.Y, difference.Z)) < decimalPoints;

    public static void SetRectNodeAnchorX(Node? rect, float min, float max)
    {
        rect?.AnchorMin = rect.AnchorMin with { X = min };
        rect?.AnchorMax = rect.AnchorMax with { X = max };
    }

    /// <summary>Which share of a scroll view's whole way a distance is. Nothing, where there is no way.</summary>
    /// <param name="axis">0 sideways, 1 up and down.</param>
    public static float NormalizeScrollDistance(ScrollView scrollView, int axis, float distance) =>
        scrollView.Range[axis] is > 0 and var way ? distance / way : 0;
}
