namespace Tallowmere;

/// <summary>What a button below a board is for.</summary>
public enum CommandButtonType
{
    Ad = 0,
    Bomb = 1,
    Fan = 2,
    Hint = 3,
    DeleteDistractors = 4,
    Shuffle = 5,
    Rotate = 6,
}
