namespace Tallowmere;

/// <summary>What a word is that was formed on the letter wheel.</summary>
public enum WheelFind
{
    Nothing = 0,

    /// <summary>A new bonus word that brings nothing but joy.</summary>
    BonusWord = 1,

    /// <summary>A new bonus word that brings coins.</summary>
    PaidBonusWord = 2,

    /// <summary>The hidden word of the saying.</summary>
    Answer = 3,
}
