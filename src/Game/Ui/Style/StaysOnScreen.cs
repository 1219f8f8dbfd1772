using System.Numerics;

namespace Tallowmere;

/// <summary>Keeps a node in the middle of the window, wherever its parent goes.</summary>
internal sealed class StaysOnScreen : Component
{
    protected override void OnLateUpdate()
    {
        if (Vector2.DistanceSquared(Node.WorldPosition, Vector2.Zero) > 0.01f)
            Node.WorldPosition = Vector2.Zero;
    }
}
