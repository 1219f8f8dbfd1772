using System.Numerics;

namespace Tallowmere;

/// <summary>How the parts around a board come and go: each from its own edge of the screen.</summary>
internal static class GamePartMotion
{
    public const int In = 0;
    public const int Out = 1;
    public const int Hidden = 2;

    /// <param name="from">Units above its place; below it when negative.</param>
    public static AnimationHelper AddTo(Node part, float from) => part.Add(new AnimationHelper(
        new Clip("In", 0.36f, (_, t) => Pose(part, Math.Min(1, t * 2.5f), from * (1 - Eases.OutBack(t)))),
        new Clip("Out", 0.2f, (_, t) => Pose(part, 1 - t, from * Eases.InQuad(t))),
        new Clip("Hidden", 0, (_, _) => Pose(part, 0, from))));

    private static void Pose(Node part, float opacity, float above) => (part.Opacity, part.Sway) = (opacity, new Vector2(0, above));
}
