using System.Numerics;

namespace Tallowmere;

/// <summary>A speech balloon whose pointer can sit anywhere on its edges.</summary>
public sealed class Balloon : Component
{
    internal const float PointerSize = 64;

    // From the corner to the nearest place of the pointer.
    private const float Corner = 90;

    private const float Narrowest = 370;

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

    /// <summary>Stands above or below something that reaches out beside the letters, and there covers as few of them as it can.</summary>
    public void LeaveFree(Rect letters, Rect target, float margin = 30)
    {
        var screen = App.Screen.WindowRect.Grow(-margin);
        var left = target.Min.X < letters.Min.X ? letters.Min.X - screen.Min.X : 0;
        var right = target.Max.X > letters.Max.X ? screen.Max.X - letters.Max.X : 0;
        if (left == 0 && right == 0)
            return;
        Node.Size = Node.Size with { X = Math.Clamp(Math.Max(left, right), Narrowest, Node.Width) };
        var x = right > left ? Math.Max(target.Center.X, letters.Max.X + Corner) : Math.Min(target.Center.X, letters.Min.X - Corner);
        var isBelow = target.Center.Y > letters.Center.Y;
        PointAt(new(x, isBelow ? target.Min.Y : target.Max.Y), right > left ? 0 : 1, isBelow ? 1 : 0, margin);
    }

    /// <summary>Stands beside something, where there is more room, and is no wider than that. Where it couldn't be read there, it stays.</summary>
    /// <param name="others">Aren't to be covered either.</param>
    /// <returns>Whether there was room.</returns>
    public bool StandBeside(Rect target, IReadOnlyList<Rect> others, float margin = 20)
    {
        var screen = App.Screen.WindowRect.Grow(-margin);
        var (left, right) = (target.Min.X - screen.Min.X, screen.Max.X - target.Max.X);
        foreach (var other in others)
        {
            if (other.Max.Y <= target.Min.Y || other.Min.Y >= target.Max.Y)
                continue;
            if (other.Center.X < target.Center.X)
                left = Math.Min(left, target.Min.X - other.Max.X);
            else
                right = Math.Min(right, other.Min.X - target.Max.X);
        }
        var side = right >= left ? 1 : -1;
        var width = Math.Min(Node.Width, Math.Max(left, right) - Reach);
        if (width < Narrowest)
            return false;
        Node.Size = Node.Size with { X = width };
        Layout.Rebuild(Node);
        var room = Math.Max(0, (screen.Height - Node.Height) / 2);
        var y = Math.Clamp(target.Center.Y, -room, room);
        Pointer.Active = true;
        Pointer.Anchor = new Vector2(side > 0 ? 0 : 1, 0.5f);
        Pointer.Position = new Vector2(-side * (Reach - PointerSize * MathF.Sqrt(0.5f)), target.Center.Y - y);
        Node.Pivot = new Vector2(0.5f);
        Node.WorldPosition = new Vector2(target.Center.X + side * (target.Width / 2 + Reach + Node.Width / 2), y);
        return true;
    }
}
