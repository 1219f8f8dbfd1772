using System.Numerics;

namespace Tallowmere;

/// <summary>Small gestures of widgets, which end where they began. A gesture that is still on its way is not begun anew.</summary>
public static class NodeGestures
{
    private static readonly Ease ThereAndBack = new Curve((0, 0), (0.5f, 1), (1, 0));

    /// <summary>From side to side: no, not now.</summary>
    public static void Shake(this Node node, float distance = 14, int times = 3, float seconds = 0.4f) =>
        Start(node, nameof(Shake), seconds, t => node.Sway = new Vector2(Swing(t, times) * distance, 0));

    /// <summary>Grows and shrinks: look here.</summary>
    public static void Pulse(this Node node, float scale = 1.1f, float seconds = 0.3f) =>
        Start(node, nameof(Pulse), seconds, t => node.Scale = new Vector2(1 + (scale - 1) * ThereAndBack(t)));

    /// <summary>Rocks to the left and to the right.</summary>
    public static void Twist(this Node node, float degrees = 8, int times = 2, float seconds = 0.5f) =>
        Start(node, nameof(Twist), seconds, t => node.Rotation = Swing(t, times) * degrees);

    private static float Swing(float t, int times) => MathF.Sin(t * times * MathF.Tau) * (1 - t);

    private static void Start(Node node, string gesture, float seconds, Action<float> pose)
    {
        if (!node.App.Tweens.IsMoving(node, gesture))
            node.App.Tweens.Value(0, 1, seconds, pose).Ease(Eases.Linear).On(node, gesture);
    }
}
