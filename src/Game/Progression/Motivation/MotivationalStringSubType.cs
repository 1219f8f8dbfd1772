namespace Tallowmere;

/// <summary>Which side of its subject a cheering message takes.</summary>
public enum MotivationalStringSubType
{
    None = -1,

    /// <summary>Everything so far.</summary>
    Global = 0,

    /// <summary>The level that was just played.</summary>
    Level = 1,
    Blocks = 2,
    Competitive = 3,
    Drag = 4,
    Rank = 5,
    Mood = 6,
}
