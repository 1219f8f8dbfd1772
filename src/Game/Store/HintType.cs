namespace Tallowmere.ZozeVezari;

/// <summary>The hints of the search board.</summary>
public enum HintType
{
    None = -1,

    /// <summary>Shows the first letter of a word.</summary>
    Letter = 0,

    /// <summary>Blows away letters that belong to no word.</summary>
    Fan = 1,

    /// <summary>Finds words.</summary>
    Bomb = 2,

    /// <summary>Turns the board upside down.</summary>
    Rotate = 3,
}
