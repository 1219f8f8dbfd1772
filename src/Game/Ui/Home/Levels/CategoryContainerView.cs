/*
 * Fills a chapter row from its data and keeps its buttons for the next filling. SetData writes the
 * title, range and bar, sets up the part buttons and ends in UpdateLevelsList, which shows the
 * levels of the open part. Both button lists grow when a chapter needs more and never shrink; what
 * is left over is made inactive. A tap on a part goes back to the list through onPart, and the
 * list then fills the row again.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A chapter in the list of levels: its parts, and below them the levels of the one that is open.</summary>
public sealed partial class CategoryContainerView : Component
{
    private readonly List<SubCategoryButtonView> _SubCategoryInUseButtons = [];
    private readonly List<SubCategoryLevelButtonView> _levels = [];

    /// <summary>Whose levels the buttons show.</summary>
    private (WSSubChapter Part, GameMode Mode, int Progress)? _shown;

    public void SetData(LevelsScrollData data, GameMode mode, PlaceThumbnails thumbnails, Action<WSSubChapter> onPart)
    {
        var (store, chapter) = (GameStore.Instance, data.Chapter);
        var (completed, all) = (store.GetSubCategoriesCompletedInChapter(mode, chapter), chapter.SubChapters.Count);
        _Name.Text = Progress(chapter.Title, completed, all);
        _LevelRange.Text = $"{chapter.StartLevel:000}-{chapter.EndLevel:000}";
        Tint(data.Color);
        // At least a hundredth is filled, so the bar shows a trace at no progress.
        _Fill.Value = Math.Max(0.01f, (float)completed / all);
        while (_SubCategoryInUseButtons.Count < all)
            _SubCategoryInUseButtons.Add(PlaceTile.Build<SubCategoryButtonView>(_Parts, $"Part{_SubCategoryInUseButtons.Count + 1}", PartSize));
        for (var i = 0; i < _SubCategoryInUseButtons.Count; i++)
        {
            var button = _SubCategoryInUseButtons[i];
            button.Node.Active = i < all;
            if (i >= all)
                continue;
            // Declared inside the loop, so the click handler below captures the part of its own
            // button.
            var part = chapter.SubChapters[i];
            var isLocked = store.IsSubChapterLocked(mode, part.StartLevel);
            // A locked part gets no thumbnail, and none is asked for.
            button.SetCategoryData(
                part, isLocked ? null : thumbnails.Get(part.BackgroundFilename), isLocked, store.IsSubChapterCompleted(mode, part),
                part == data.SubChapter, () => onPart(part));
        }
        UpdateLevelsList(data, mode);
    }

    /// <summary>Levels are only looked up for a part that is open.</summary>
    private void UpdateLevelsList(LevelsScrollData data, GameMode mode)
    {
        // A closing row keeps its part until the movement ends, so its levels stay visible while
        // it shrinks.
        _SubCategoryContainer.Active = data.SubChapter != null;
        if (data.SubChapter is not { } part)
            return;
        var store = GameStore.Instance;
        // Done before the check below, so it happens even when the buttons are kept. With seven
        // parts the levels begin at 122 + 3 × 194 = 704.
        PlaceLevels(data);
        // The last completed level belongs to the key, because a win changes badges and locks
        // while part and mode stay the same.
        if (_shown == (part, mode, store.GetModeLastCompletedLevel(mode)))
            return;
        _shown = (part, mode, store.GetModeLastCompletedLevel(mode));
        _SubCategoryTitle.Text = Progress(part.Title, store.GetLevelsAvailableInSubChapter(mode, part), part.GetLevelsInSubCategory());
        while (_levels.Count < part.GetLevelsInSubCategory())
            _levels.Add(SubCategoryLevelButtonView.Build(_SubCategoryListContainer));
        for (var i = 0; i < _levels.Count; i++)
        {
            var level = part.StartLevel + i;
            // Buttons left from a longer part fall beyond EndLevel: for levels 11 to 16 the
            // seventh button would be 17 and is hidden.
            _levels[i].Node.Active = level <= part.EndLevel;
            if (_levels[i].Node.Active)
            {
                _levels[i].SetData(
                    level, store.GetLevelName(level), store.GetLevelBoardSize(level), store.IsLevelCompleted(mode, level), store.IsSubChapterLocked(mode, level));
            }
        }
    }

    private static string Progress(WSTitle title, int completed, int all) =>
        $"{title.GetTitle()} <color={MiscellaneousProvider.GetLightGreenColorHex()}>{completed}/{all}</color>";
}
