namespace Tallowmere;

/// <summary>About 3, 6 or 10 levels of play. A mission without one only comes when it has priority.</summary>
public enum DailyMissionDifficulty
{
    None = -1,
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
