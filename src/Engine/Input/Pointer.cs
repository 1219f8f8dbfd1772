using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>The mouse, a finger, or a made-up finger of a demonstration.</summary>
public sealed class Pointer(int id)
{
    public const int None = -1;
    public const int Mouse = 0;

    /// <summary>Id of drags that the game makes up itself.</summary>
    public const int Simulated = 100;

    public int Id { get; } = id;

    /// <summary>Where it is, in world units.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where it was pressed last.</summary>
    public Vector2 PressedAt { get; internal set; }

    /// <summary>The way since the event before this one.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>Real time of the last press.</summary>
    public double PressedTime { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>The nearest node under the pointer now.</summary>
    public Node? Over { get; internal set; }

    /// <summary>The nearest node under the pointer when it was pressed.</summary>
    public Node? PressedOn { get; internal set; }

    /// <summary>What is being dragged. While there is something, the release will not be a click.</summary>
    internal IDraggable? Dragged { get; set; }
    internal List<IPressable> Pressed { get; set; } = [];
    internal bool DragWasOffered { get; set; }
    internal List<IHoverable> Hovered { get; set; } = [];
}
