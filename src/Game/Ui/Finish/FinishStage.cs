using System.Numerics;

namespace Tallowmere;

/// <summary>Gives the mascot the room between the title and the panel, whatever the window's shape and the panel's height.</summary>
internal sealed class FinishStage : Component
{
    private const float LargestSide = 640;

    // The light behind a won level comes from a third of the way down.
    private const float Light = 0.19f;

    public Node Mascot { get; init; } = null!;

    public Node Panel { get; init; } = null!;

    /// <summary>Where the room begins, from the top.</summary>
    public float Top { get; init; }

    /// <summary>Kept free above the panel.</summary>
    public float AbovePanel { get; init; }

    protected override void OnLateUpdate()
    {
        var highest = Node.Height / 2 - Top;
        var lowest = Panel.Position.Y + Panel.Height + AbovePanel - Node.Height / 2;
        var side = MathF.Round(Math.Clamp(highest - lowest, 1, LargestSide));
        var middle = MathF.Round(Math.Clamp(Node.Height * Light, lowest + side / 2, highest - side / 2));
        if (Mascot.Width == side && Mascot.Position.Y == middle)
            return;
        (Mascot.Size, Mascot.Position) = (new Vector2(side), new Vector2(0, middle));
    }
}
