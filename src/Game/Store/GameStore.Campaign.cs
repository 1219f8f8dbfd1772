using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// Where the levels of the campaign lie. None of them can be played yet.
public sealed partial class GameStore : ICampaignPlaces
{
    /// <summary>The part of the campaign that is being played; null when the level in play belongs to none.</summary>
    public WSSubChapter? GetCurrentSubChapter() => null;

    /// <summary>The part of the campaign in which a level lies; null when it lies in none.</summary>
    public WSSubChapter? GetSubChapterForLevel(int levelIndex)
    {
        if (levelIndex == 0)
            return null;
        foreach (var chapter in LevelContent.Current.SearchData.GetChapters())
        {
            if (chapter.Contains(levelIndex) && chapter.SubChapters.Find(part => part.Contains(levelIndex)) is { } found)
                return found;
        }
        return null;
    }
}
