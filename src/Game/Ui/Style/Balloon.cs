using System.Numerics;

namespace Tallowmere;

/// <summary>A speech balloon whose pointer can sit anywhere on its upper or lower edge.</summary>
public sealed class Balloon : Component
{
    internal const float PointerSize = 64;

    // From the corner to the nearest place of the pointer.
    private const float Corner = 90;

    /// <summary>Holds what is said.</summary>
    public Node Body { get; set; } = null!;

    public Node Pointer { get; set; } = null!;

    /// <summary>How far the pointer sticks out.</summary>
    public static float Reach => PointerSize * 0.6f;

    /// <summary>Puts the pointer on an edge: from 0 on the left to 1 on the right, 1 above, 0 below. Halfway up there is none.</summary>
    public void Point(float leftRight, float topBottom)
    {
        var sticksOut = topBottom > 0.5f ? 1 : -1;
        Pointer.Active = topBottom != 0.5f;
        Pointer.Anchor = new Vector2(leftRight, topBottom);
        Pointer.Position = new Vector2(Corner * (1 - 2 * leftRight), sticksOut * (Reach - PointerSize * MathF.Sqrt(0.5f)));
    }

    /// <summary>Stands so that the pointer's tip touches a place of the screen, and slides aside where the screen ends.</summary>
    public void PointAt(Vector2 place, float leftRight, float topBottom, float margin = 30)
    {
        Layout.Rebuild(Node);
        var size = Node.Size;
        var room = App.Screen.WindowSize.X / 2 - margin - size.X / 2;
        var tip = (leftRight - 0.5f) * (size.X - 2 * Corner);
        var x = Math.Clamp(place.X - tip, -room, room);
        var share = Math.Clamp((place.X - x) / (size.X - 2 * Corner) + 0.5f, 0, 1);
        Point(share, topBottom);
        var away = topBottom == 0.5f ? 0 : (size.Y / 2 + Reach) * (topBottom > 0.5f ? -1 : 1);
        Node.Pivot = new Vector2(0.5f);
        Node.WorldPosition = new Vector2(x, place.Y + away);
    }
}
