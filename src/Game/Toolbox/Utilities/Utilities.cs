using System.Numerics;

namespace Tallowmere.Essentials;

/// <summary>Small helpers for everyone.</summary>
public static partial class Utilities
{
    /// <summary>Whether the device keeps a part of the screen for itself at the top or at the bottom.</summary>
    public static bool HasNotch() => App.Current.Screen.UnsafeMargins is { Top: > 0 } or { Bottom: > 0 };

    /// <summary>Moves a number from one range to another; what lies outside stays outside.</summary>
    public static float Remap(float value, float oldFrom, float oldTo, float newFrom, float newTo) =>
        (value - oldFrom) / (oldTo - oldFrom) * (newTo - newFrom) + newFrom;

    /// <summary>A curve's value at a share of the longest time.</summary>
    public static float GetNormalizedCurveValue(Curve curve, float time, float maxTime) =>
        curve.At(maxTime == 0 ? 0 : Math.Clamp(time / maxTime, 0, 1));

    /// <summary>An element by chance; the type's default value from an empty list.</summary>
    public static T? GetRandomElement<T>(IReadOnlyList<T>? list) =>
        list is { Count: > 0 } ? list[App.Current.Random.Range(0, list.Count)] : default;

    /// <summary>A random order in which an element may stay in its place.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = App.Current.Random.Range(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>The way from a node to a place in the world: what its <see cref="Node.Position"/> has to change by to be there.</summary>
    public static Vector2 ConvertWorldToLocalPosition(Node transform, Vector2 to) =>
        (transform.Parent?.ToLocal(to) ?? to) - transform.PositionInParent;

    /// <summary>Destroys all children at the end of the frame.</summary>
    public static void DestroyAllChildren(Node? parent)
    {
        for (var i = (parent?.Children.Count ?? 0) - 1; i >= 0; i--)
            parent!.Children[i].Destroy();
    }
}
