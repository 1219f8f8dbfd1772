namespace Tallowmere;

/// <summary>What a message over the board tells.</summary>
public enum GameSpacerType
{
    /// <summary>A new category of the campaign.</summary>
    Category = 0,
    Hint = 1,
    Fan = 2,
    Bomb = 3,
    MotivationString = 4,
}
