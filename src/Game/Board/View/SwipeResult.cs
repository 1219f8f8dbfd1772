namespace Tallowmere;

/// <summary>What the letters under a finger turned out to be.</summary>
public enum SwipeResult
{
    Nothing,

    /// <summary>A word of the level, found now.</summary>
    Word,
    KnownWord,

    /// <summary>A word that the level doesn't ask for, found now.</summary>
    ExtraWord,
    KnownExtraWord,
}
