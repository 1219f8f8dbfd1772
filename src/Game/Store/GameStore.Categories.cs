using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// How much of the campaign's parts is done, and which are still locked.
public sealed partial class GameStore
{
    public bool IsSubChapterCompleted(GameMode mode, WSSubChapter? part) => part != null && IsLevelCompleted(mode, part.EndLevel);

    public bool IsSubChapterCompleted(int level) => IsSubChapterCompleted(GameMode.SearchCampaign, GetSubChapterForLevel(level));

    /// <param name="firstLevel">The first level of the part in question.</param>
    public bool IsSubChapterLocked(GameMode mode, int firstLevel) =>
        !SearchCampaignGameManager.UnlockAllLevels && GetModeLastCompletedLevel(mode) + 1 < firstLevel;

    public bool IsSubChapterLocked(WSSubChapter part) => SearchCampaignGameManager.IsSubChapterLocked(part);

    public int GetSubChaptersLocked(WSChapter chapter) => chapter.SubChapters.FindAll(IsSubChapterLocked).Count;

    public int GetSubCategoriesCompletedInChapter(GameMode mode, WSChapter chapter) =>
        chapter.SubChapters.FindAll(part => IsSubChapterCompleted(mode, part)).Count;

    /// <summary>How many levels of a part are completed.</summary>
    public int GetLevelsAvailableInSubChapter(GameMode mode, WSSubChapter? part) =>
        part == null ? 0 : Math.Clamp(GetModeLastCompletedLevel(mode) - part.StartLevel + 1, 0, part.GetLevelsInSubCategory());

    /// <summary>Completed levels and all levels of the part in which the next campaign level lies.</summary>
    public (float Completed, float All) GetCurrentSubChapterProgress(GameMode mode) =>
        GetSubChapterForLevel(GetNextCampaignLevel()) is { } part
            ? (GetLevelsAvailableInSubChapter(mode, part), part.GetLevelsInSubCategory())
            : (0, 0);

    /// <summary>The place of the level in play within its part, and how many levels that has.</summary>
    public (int Level, int All) GetLevelCompletedAndTotalLevelsInCurrentChapter(GameMode mode)
    {
        var part = GetModeSubChapter(mode) ?? GetSubChapterForLevel(LevelContent.Current.SearchData.GetLastLevel());
        return part == null ? (0, 0) : (Math.Abs(GetModeLevel(mode) - part.StartLevel) + 1, part.GetLevelsInSubCategory());
    }

    /// <summary>The level that was just won ends its part of the campaign, or lies behind its end.</summary>
    public bool IsCategoryCompleted() =>
        !InDailyMode && SearchCampaignGameManager.CurrentSubChapter is { } part && SearchCampaignGameManager.GetLevelIndex() >= part.EndLevel;

    public bool IsCategoryCompletedNow() =>
        !InDailyMode && SearchCampaignGameManager.CurrentSubChapter is { } part && SearchCampaignGameManager.GetLevelIndex() == part.EndLevel;

    /// <summary>The level that was just won lies in a part that the player had left behind before.</summary>
    public bool IsCategoryAlreadyCompleted(GameMode mode) =>
        !InDailyMode && GetSubChapterForLevel(GetModeLastCompletedLevel(mode)) is { } furthest && GetModeLevel(mode) < furthest.StartLevel;

    public bool IsCategoryCompletedForTheFirstTime(GameMode mode) => IsCategoryCompleted() && !IsCategoryAlreadyCompleted(mode) && IsFirstWin(mode);

    /// <summary>The level that was won last is one of a mode, and was won for the first time.</summary>
    public bool IsFirstWin(GameMode mode) => LastWin is { isReplay: false } won && won.mode == mode;

    public int GetCurrentCategoryCoinsReward() => Vor.game_setup_v2.coins_per_category_win;

    /// <summary>On the first day, the first levels end with the button for the next one alone.</summary>
    public bool ShouldFocusPlayButtonOnFinish()
    {
        var focus = Vor.game_setup_v2.end_screen.focus_play_button;
        var level = GetCurrentLevelIndex();
        return InSearchCampaignMode && focus.is_available && focus.start_level <= level && level <= focus.end_level && IsFirstSession();
    }
}
