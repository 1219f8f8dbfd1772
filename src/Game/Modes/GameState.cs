namespace Tallowmere;

/// <summary>Where the level in play stands.</summary>
public enum GameState
{
    /// <summary>No level is played.</summary>
    None = 0,

    /// <summary>A level begins: its board is loaded or made.</summary>
    GeneratingBoard = 1,

    /// <summary>The board is ready and its screen opens.</summary>
    BoardActive = 2,

    /// <summary>Letters can be dragged over.</summary>
    Playing = 3,

    /// <summary>Another screen covers the game.</summary>
    Paused = 4,

    /// <summary>The last word was found and the board celebrates.</summary>
    Finishing = 5,

    /// <summary>The level has ended.</summary>
    Finished = 6,

    /// <summary>The letters come in.</summary>
    Initializing = 7,

    /// <summary>Only the clock stands still; the board can be played.</summary>
    PausedTime = 8,
}
