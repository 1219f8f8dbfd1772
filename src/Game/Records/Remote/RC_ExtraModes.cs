namespace Tallowmere.ZozeVezari;

/// <summary>What the timed, blocks and drag levels of the campaign map have in common.</summary>
public sealed class RC_ExtraModes
{
    public bool is_enabled;
    /// <summary>Levels can be played without being unlocked on the map.</summary>
    public bool always_available;
    public int coins_on_win;
    /// <summary>Of each kind that the mode has.</summary>
    public int hints_on_win;
    public string comment_hints = "";
    public int unlock_level_every_x_levels;
    public string comment_available = "";
    public RC_PointsOnWin points_on_win = new();
}

public sealed class RC_PointsOnWin
{
    public int competitive;
    public int blocks;
    public int drag;
}

/// <summary>How a new mode introduces itself: on the map (0), with a message after the level (1) or in its first level (2).</summary>
public sealed class RC_ExtraModesOnBoarding
{
    public bool is_enabled;
    public int mode;
    public string comment_mode = "";
}
