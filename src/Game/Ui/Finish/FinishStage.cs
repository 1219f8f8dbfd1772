using System.Numerics;

namespace Tallowmere;

/// <summary>Gives the mascot the room between the title and the panel, whatever the window's shape and the panel's height.</summary>
internal sealed class FinishStage : Component
{
    private const float LargestSide = 640;

    // The light behind a won level comes from a third of the way down.
    private const float Light = 0.19f;

    // What a lesson says and its button, and how near the mascot comes to the edge when the title has gone.
    private const float LessonHeight = 324;
    private const float Edge = 48;

    // Whoever would be smaller stays away.
    private const float LeastSide = 110;

    public Node Mascot { get; init; } = null!;

    public Node Panel { get; init; } = null!;

    /// <summary>Where the room begins, from the top.</summary>
    public float Top { get; set; }

    /// <summary>Kept free above the panel.</summary>
    public float AbovePanel { get; init; }

    /// <summary>From 0 to 1: praise that takes a while to read stands in the title's place, and the mascot waits under it.</summary>
    public float Praise { get; set; }

    /// <summary>Where the room begins meanwhile.</summary>
    public float PraiseEnd { get; set; }

    /// <summary>From 0 to 1: a lesson about the panel stands on it, and the mascot looks on from where the title was.</summary>
    public float Lesson { get; set; }

    protected override void OnLateUpdate()
    {
        var highest = Node.Height / 2 - float.Lerp(float.Lerp(Top, PraiseEnd, Praise), Edge, Lesson);
        var lowest = Panel.Position.Y + Panel.Height + AbovePanel + Lesson * LessonHeight - Node.Height / 2;
        Mascot.Opacity = highest - lowest < LeastSide ? 0 : 1;
        var side = MathF.Floor(Math.Clamp(highest - lowest, LeastSide, LargestSide));
        var middle = MathF.Round(Math.Max(lowest + side / 2, Math.Min(Node.Height * Light, highest - side / 2)));
        if (Mascot.Width == side && Mascot.Position.Y == middle)
            return;
        (Mascot.Size, Mascot.Position) = (new Vector2(side), new Vector2(0, middle));
    }
}
