namespace Tallowmere;

/// <summary>What a wallet holds. Saved wallets hold the names.</summary>
public enum WALLET_TYPE
{
    COINS = 0,
    /// <summary>Search board: shows the first letter of a word.</summary>
    HINT = 1,
    /// <summary>Search board: blows away letters that belong to no word.</summary>
    FAN = 2,
    /// <summary>Search board: finds words.</summary>
    BOMB = 3,
    /// <summary>Blocks board.</summary>
    SHUFFLE = 4,
    /// <summary>Blocks board.</summary>
    LETTER = 5,
    /// <summary>Blocks board.</summary>
    TILE = 6,
    /// <summary>Letter wheel.</summary>
    CONNECT_LETTER = 7,
    /// <summary>Drag the words: shows a letter.</summary>
    SHUFFLE_LETTER = 8,
    /// <summary>Drag the words: takes wrong words away.</summary>
    SHUFFLE_DISTRACTOR = 9,
    /// <summary>Letter wheel.</summary>
    CONNECT_SHUFFLE = 10,
    /// <summary>Minutes in which coins count twice.</summary>
    DOUBLE_COINS = 11,
    /// <summary>The number of kinds above.</summary>
    COUNT = 12,
}
