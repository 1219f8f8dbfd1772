namespace Tallowmere;

/// <summary>What a cheering message speaks of. Saved games hold the numbers.</summary>
public enum MotivationalStringMainType
{
    None = -1,
    Facts = 0,
    Benefits = 1,
    Speed = 2,
    Words = 3,
    ExtraWords = 4,

    /// <summary>The mascot's mood, or the player's rank.</summary>
    BrainPoints = 5,

    /// <summary>The next level unlocks one of another mode.</summary>
    ExtraModesMilestone = 6,

    /// <summary>Levels of other modes wait.</summary>
    ExtraModes = 7,
    Avatar = 8,
}
