namespace Tallowmere;

/// <summary>How a level is started.</summary>
public enum StartGameMode
{
    /// <summary>From the map, a list or the first screen. An unfinished board is taken up again.</summary>
    Default = 0,

    /// <summary>As <see cref="Default"/>, always with a new board.</summary>
    FreshGame = 1,

    /// <summary>Straight after the level before it, without a cover in between.</summary>
    ConsecutiveGame = 2,

    /// <summary>The same level once more after its time was up, on the screen that is open.</summary>
    ReloadGame = 3,

    /// <summary>The very first level, right after the splash.</summary>
    FirstGame = 4,
}
