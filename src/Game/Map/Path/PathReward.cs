namespace Tallowmere;

/// <summary>What hangs on a button of the map.</summary>
public enum PathReward
{
    None = -1,

    /// <summary>A part of a chapter ends here.</summary>
    Hint = 0,

    /// <summary>A chapter ends here.</summary>
    GenericMedal = 4,

    Coins = 5,
}
