using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// How far the player is, and where levels lie: in chapters, and in their parts, which the player knows as categories.
// The timed levels go through the same chapters with a progress of their own.
public sealed partial class GameStore : ICampaignPlaces, IPlayProgress
{
    int? IPlayProgress.LastCompletedLevel => GetCurrentManagerLastCompletedLevel();

    int? IPlayProgress.LastCompletedCampaignLevel => SearchCampaignGameManager.LastCompletedLevelNumber;

    int? IPlayProgress.LastCompletedCompetitiveLevel => SearchCompetitiveGameManager.LastCompletedLevelNumber;

    bool IPlayProgress.IsExtraModeAvailable(UserData.ExtraGameModes mode) =>
        ExtraModesStore.HasInstance && ExtraModesStore.Instance.IsModeAvailable(mode);

    /// <summary>In whatever language.</summary>
    public bool HasWonCampaignLevel
    {
        get
        {
            foreach (var (_, level) in SearchCampaignGameManager.GetProgress())
            {
                if (level > 0)
                    return true;
            }
            return false;
        }
    }

    /// <summary>The next level of the campaign, from 1.</summary>
    public int GetNextCampaignLevel() => SearchCampaignGameManager.LastCompletedLevelNumber + 1;

    public int GetNextCompetitiveCampaignLevel() => SearchCompetitiveGameManager.LastCompletedLevelNumber + 1;

    /// <summary>The level after the one that the campaign played last.</summary>
    public int GetNextCampaignLevelIndex() => SearchCampaignGameManager.GetLevelIndex() + 1;

    public int GetNextQuotesLevelIndex() => SearchQuotesGameManager.GetLevelIndex() + 1;

    /// <summary>The level that a mode plays, or played last.</summary>
    public int GetModeLevel(GameMode mode) => ManagerOf(mode).GetLevelIndex();

    public int GetModeLastCompletedLevel(GameMode mode) => ManagerOf(mode).LastCompletedLevelNumber;

    /// <summary>Of the mode in play; 0 for the daily challenge, which begins anew each day.</summary>
    public int GetCurrentManagerLastCompletedLevel() => (CurrentGameManager as BaseGameManager)?.LastCompletedLevelNumber ?? 0;

    public bool IsLevelCompleted(GameMode mode, int level) => GetModeLastCompletedLevel(mode) >= level;

    /// <summary>Whether the player has come so far and started the game so often.</summary>
    /// <param name="nextLevel">The level after the last completed one counts already.</param>
    public bool ShouldBeAvailable(int levels, int sessions, bool nextLevel) =>
        new Availability { levels = levels, session = sessions }.ShouldBeAvailableViaCampaign(nextLevel ? 1 : 0);

    /// <summary>The part of the campaign in which a level lies; null when it lies in none.</summary>
    public WSSubChapter? GetSubChapterForLevel(int levelIndex)
    {
        if (levelIndex == 0)
            return null;
        foreach (var chapter in LevelContent.Current.SearchData.GetChapters())
        {
            if (!chapter.Contains(levelIndex))
                continue;
            foreach (var part in chapter.SubChapters)
            {
                if (part.Contains(levelIndex))
                    return part;
            }
        }
        return null;
    }

    public WSChapter? GetChapterForLevel(int level) => LevelContent.Current.SearchData.GetChapterForLevel(level);

    public WSChapter? GetCurrentChapter() => GetChapterForLevel(SearchCampaignGameManager.GetLevelIndex());

    public WSSubChapter? GetModeSubChapter(GameMode mode) => ManagerOf(mode).CurrentSubChapter;

    /// <summary>The part of the campaign that is being played; null when the mode in play has none. Timed levels are played where the path goes on.</summary>
    public WSSubChapter? GetCurrentSubChapter() =>
        InSearchCampaignMode ? GetSubChapterForLevel(SearchCampaignGameManager.GetLevelIndex())
        : InSearchCompetitiveMode ? GetSubChapterForLevel(Math.Min(GetNextCampaignLevel(), CampaignFloors))
        : null;

    /// <summary>Where the next level lies, seen from the one in play.</summary>
    public WSSubChapter? GetSubChapterForCurrentLevel() =>
        GetSubChapterForLevel(CurrentGameManager == null ? GetNextCampaignLevel() : GetNextLevelIndex());

    /// <summary>What comes after the part in which the next level lies.</summary>
    public WSSubChapter? GetNextSubChapter() =>
        CurrentGameManager != null && GetSubChapterForCurrentLevel() is { } current ? GetSubChapterForLevel(current.EndLevel + 1) : null;

    /// <summary>Whether a level lies where the next level of the campaign does.</summary>
    public bool IsCurrentSubChapter(int level) =>
        level > 0 && GetSubChapterForLevel(level) is { } part && ReferenceEquals(part, GetSubChapterForLevel(GetNextCampaignLevel()));

    public string GetCurrentCategoryID() => GetSubChapterForCurrentLevel()?.ID ?? "";

    public string GetCurrentCategoryTitle() => TitleOf(GetSubChapterForCurrentLevel());

    public string GetCurrentSearchCampaignCategoryTitle() => TitleOf(GetSubChapterForLevel(GetNextCampaignLevel()));

    public string GetCampaignCategoryName(GameMode mode) => TitleOf(GetSubChapterForLevel(GetModeLevel(mode)));

    private static string TitleOf(WSSubChapter? part) => part?.Title.GetTitle() ?? "";

    /// <summary>Only the timed levels have a progress of their own; everything else follows the campaign.</summary>
    private SearchGameManager ManagerOf(GameMode mode) =>
        mode == GameMode.SearchCompetitive ? SearchCompetitiveGameManager : SearchCampaignGameManager;
}
