using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// Boards that were left unfinished. The player's record keeps one for each level.
public sealed partial class GameStore
{
    /// <summary>The unfinished board of a level, if it can be taken up again: in the same language, and with the level's own words.</summary>
    public Board? GetSavedBoard(WSBoard levelBoard)
    {
        if (!Vor.UserData.SavedBoards.TryGetValue(levelBoard.ID, out var languages) || !languages.TryGetValue(ConfigData.CurrentLanguage, out var saved)
            || saved == null || saved.foundWords.Count == saved.words.Count)
            return null;
        // Such a space on the board comes from an old save: it can't be traced.
        if (saved.words.Exists(static word => word.Contains(BoardWords.ZeroWidthSpace)) || !levelBoard.Fits(saved))
            return null;
        if (saved.IsValidBoard())
            return saved;
        AnalyticsManager.LogInvalidBoardLoaded(levelBoard.ID, ConfigData.CurrentLanguage);
        DeleteSavedBoardProgress(levelBoard);
        return null;
    }

    public void DeleteSavedBoardProgress(WSBoard levelBoard)
    {
        Vor.UserData.DeleteBoard(levelBoard.ID);
        Vor.Save();
    }

    /// <summary>Whether the next level of the campaign was begun, and how many of its words are found.</summary>
    public (bool IsInProgress, int WordsFound) IsGameInProgress()
    {
        if (GetLevel(GetNextCampaignLevel()) is not { } level)
            return (false, 1);
        level.ProcessInfo();
        return GetSavedBoard(level.Board!) is { } saved ? (true, saved.foundWords.Count) : (false, 0);
    }
}
