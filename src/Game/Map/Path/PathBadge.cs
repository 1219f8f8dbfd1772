/*
 * Builds a badge as a picture over its shadow, with an AnimationHelper that scales and fades both
 * together. PathButton plays the clips by the constants here and takes a clip's length as the
 * seconds to wait.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>What waits at a button of the map until its level is completed.</summary>
internal static class PathBadge
{
    // Clips of a badge.
    public const int Show = 0;
    public const int Hide = 1;
    public const int HideMedal = 2;
    public const int HideInstant = 3;
    public const int ShowInstant = 4;

    public static void Build(Node node, string picture, float size)
    {
        node.Sized(size, size).CatchesPointer = false;
        new Node("Shadow", node).Stretch().At(0.5f, 0.5f, -4, -8, new Vector2(0.5f)).Sized(size, size).Add(new Picture(picture + Pictures.ShadowEnding));
        new Node("Picture", node).Sized(size, size).Add(new Picture(picture));
        // The constants are positions in this list, so both must keep the same order. HideMedal
        // swells before it goes: halfway its scale is 1.5 and its opacity 0.75.
        node.Add(new AnimationHelper(
            new Clip("Show", 0.35f, (it, t) => Grow(it, Eases.OutBack(t), 1)),
            new Clip("Hide", 0.2f, (it, t) => Grow(it, 1 - t, 1 - t)),
            new Clip("HideMedal", 0.3f, (it, t) => Grow(it, 1 + 0.5f * MathF.Sin(t * MathF.PI), 1 - t * t)),
            new Clip("Hidden", 0, (it, _) => Grow(it, 0, 0)),
            new Clip("Shown", 0, (it, _) => Grow(it, 1, 1))));

        static void Grow(Node badge, float scale, float opacity) => (badge.Scale, badge.Opacity) = (new Vector2(scale), opacity);
    }
}
