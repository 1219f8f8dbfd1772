using System.Numerics;

namespace Tallowmere;

/// <summary>The room that the screen of a level leaves for its board, between what stands around it. One for the running game.</summary>
public sealed class BoardRoom
{
    public event Action? Changed;

    /// <summary>So far the board stays away from the upper edge of the play area.</summary>
    public float Top { get; private set; } = 480;

    public float Bottom { get; private set; } = 270;

    /// <summary>From the middle of the play area, as is <see cref="Right"/>.</summary>
    public float Left { get; private set; } = -BoardLayout.LargestPage / 2;

    public float Right { get; private set; } = BoardLayout.LargestPage / 2;

    /// <summary>Above it stands what is said over the board. A list of words beside the board may move both.</summary>
    public float Middle { get; set; }

    /// <summary>Below the board are the hints, which something else may cover for a moment.</summary>
    public bool IsAboveHints { get; set; } = true;

    /// <summary>Where the middle of the upper edge of the board's page is in the world.</summary>
    public Vector2 PageTop { get; set; }

    public void Leave(float top, float bottom, float left, float right)
    {
        if ((top, bottom, left, right) == (Top, Bottom, Left, Right))
            return;
        (Top, Bottom, Left, Right) = (top, bottom, left, right);
        Changed?.Invoke();
    }
}
