/*
 * Supplies buttons with stock clips through an AnimationHelper; coming, going and hiding set
 * opacity and scale together.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>How buttons come, go and shake their heads, unless a template gives them clips of their own.</summary>
internal static class ButtonMotion
{
    /// <summary>
    /// These are positions in Clips, so both orders must change together; InstantOutro picks the
    /// clip named Hidden.
    /// </summary>
    public const int Intro = 0;
    public const int Outro = 1;
    public const int Shake = 2;
    public const int InstantOutro = 3;

    /// <summary>
    /// Outro ends at opacity 0 and scale 0.8, where Intro begins and Hidden stays. Intro is opaque
    /// halfway, at 0.14 s, while its scale still moves.
    /// </summary>
    private static readonly Clip[] Clips =
    [
        new("Intro", 0.28f, (node, t) => Pose(node, Math.Min(1, t * 2), 0.8f + 0.2f * Eases.OutBack(t))),
        new("Outro", 0.14f, (node, t) => Pose(node, 1 - t, 1 - 0.2f * t)),
        new("Shake", 0.4f) { Events = [(0, node => node.Shake())] },
        new("Hidden", 0, (node, _) => Pose(node, 0, 0.8f)),
    ];

    public static AnimationHelper AddTo(Node button) => button.Add(new AnimationHelper(Clips));

    private static void Pose(Node node, float opacity, float scale)
    {
        node.Opacity = opacity;
        node.Scale = new Vector2(scale);
    }
}
