namespace Tallowmere;

/// <summary>Why a level stands still. It goes on when no reason is left.</summary>
[Flags]
public enum PauseReason
{
    None = 0,

    /// <summary>Another screen is on top.</summary>
    Screen = 1,

    /// <summary>A hint shows its effect.</summary>
    Hint = 2,

    /// <summary>The player looks elsewhere: the game's window has lost the focus.</summary>
    Focus = 4,

    /// <summary>The level is decided: its last word is found, or its time is up.</summary>
    Ended = 8,
}
