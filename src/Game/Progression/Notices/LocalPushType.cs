namespace Tallowmere;

/// <summary>What the game's own notices are about. The names are what a notice carries.</summary>
public enum LocalPushType
{
    CompleteLevel = 0,
    DailyChallenge = 1,
    DailyReward = 2,
    CompleteLevel_WithClue = 3,
    ReturnBrainPoints = 4,
    DailyQuests = 5,
    ReturnApp = 6,
}
