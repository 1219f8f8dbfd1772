namespace Tallowmere;

/// <summary>What a gift can hold. Saved missions hold the numbers.</summary>
public enum RewardType
{
    BackgroundUnlock = 0,
    Coins = 1,
    Hint = 2,
    Fan = 3,
    Bomb = 4,
    Shuffle = 5,
    Letter = 6,
    Tile = 7,
    Connect_Letter = 8,
    Shuffle_Letter = 9,
    Shuffle_Distractor = 10,
    /// <summary>Minutes in which coins count twice.</summary>
    Coins2X = 11,
}
