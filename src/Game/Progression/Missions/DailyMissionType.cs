namespace Tallowmere;

/// <summary>What a daily mission asks for. Saved missions hold the numbers.</summary>
public enum DailyMissionType
{
    None = -1,
    PlayGames = 0,
    FindWords = 1,
    FindExtraWords = 2,
    PlayGamesNoHints = 3,
    PlayCompetitive = 4,
    PlayBlocks = 5,
    PlayDrag = 6,
    CompleteCategory = 7,
    FindWordStart = 8,
    FindWordLength = 9,
    FirstAvatar = 10,
    Avatar = 11,
}
