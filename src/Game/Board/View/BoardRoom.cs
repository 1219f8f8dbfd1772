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

    public void Leave(float top, float bottom)
    {
        if ((top, bottom) == (Top, Bottom))
            return;
        (Top, Bottom) = (top, bottom);
        Changed?.Invoke();
    }
}
