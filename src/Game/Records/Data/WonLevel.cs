namespace Tallowmere;

/// <summary>A level whose last word is found and whose win isn't registered yet. It is saved with the board, so that no end of the game loses it.</summary>
[Serializable]
public sealed class WonLevel
{
    public GameMode mode;

    /// <summary>Its number within its mode.</summary>
    public int level;

    /// <summary>The name under which its board is saved.</summary>
    public string boardID = "";

    public string language = "";

    /// <summary>Seconds played.</summary>
    public float time;

    /// <summary>Seconds that a timed level had taken before the player came back to it. They decide, too, whether it was won quickly.</summary>
    public float timeBefore;

    /// <summary>It had been won before, so it earns no points.</summary>
    public bool isReplay;

    /// <summary>The ticks of its day, which matters to the levels of a day.</summary>
    public long day;

    /// <summary>How many levels the statistics held before this one.</summary>
    public int gamesPlayed;
}
