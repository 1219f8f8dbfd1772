namespace Tallowmere;

/// <summary>How far a step of several is: a gift of the week, or a level of the day.</summary>
public enum DailyChallengeStepType
{
    Completed = 0,

    /// <summary>It is its turn.</summary>
    Active = 1,

    Inactive = 2,
}
