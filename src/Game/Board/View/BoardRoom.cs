using System.Numerics;

namespace Tallowmere;

/// <summary>The room that the screen of a level leaves for its board, between what stands above and below it. One for the running game.</summary>
public sealed class BoardRoom
{
    public event Action? Changed;

    /// <summary>So far the board stays away from the upper edge of the play area.</summary>
    public float Top { get; private set; } = 480;

    public float Bottom { get; private set; } = 270;

    /// <summary>Where the upper edge of the board's page is in the world.</summary>
    public float PageTop { get; set; }

    /// <summary>A board is seen.</summary>
    public bool HasBoard { get; set; }

    public void Leave(float top, float bottom)
    {
        if ((top, bottom) == (Top, Bottom))
            return;
        (Top, Bottom) = (top, bottom);
        Changed?.Invoke();
    }

    /// <summary>Moves something up that would hide letters.</summary>
    public void KeepClear(Node node)
    {
        const float distance = 10;
        Layout.Rebuild(node);
        if (HasBoard && PageTop + distance - node.WorldRect.Min.Y is > 0 and var overlap)
            node.WorldPosition += new Vector2(0, overlap);
    }
}
