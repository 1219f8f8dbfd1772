using System.Diagnostics.CodeAnalysis;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// The levels themselves: which one a number stands for, and what it is called.
public sealed partial class GameStore
{
    /// <summary>Gives timed levels that nobody wrote other words than the campaign's.</summary>
    private const int CompetitiveOffset = 5000;

    /// <summary>The hand-made level of a number, else a random one that is always the same.</summary>
    /// <param name="randomOffset">Gives other random levels for the same numbers; -1 for none.</param>
    public WSLevel? GetLevel(int index, int randomOffset = -1) => LevelContent.Current.SearchData.GetLevel(index, randomOffset);

    /// <summary>The timed levels are the campaign's, from the quickest to the slowest.</summary>
    /// <param name="index">From 1.</param>
    public WSLevel? GetCompetitiveLevel(int index) =>
        LevelContent.Current.CompetitiveData.GetLevelAtIndex(index - 1) is not -1 and var level ? GetLevel(level) : GetLevel(index, CompetitiveOffset);

    public WSLevel? GetQuotesLevel(int index) => LevelContent.Current.Quotes.GetQuotesLevel(index);

    public bool HasQuoteContentForCurrentLanguage() => LevelContent.Current.Quotes.HasQuoteContentForLanguage(ConfigData.LanguageOfPlay);

    public List<string> GetWordsForLevel(int index) => GetLevel(index)?.GetWords() ?? [];

    public string GetLevelName(int index) => GetLevel(index)?.GetCategoryName() ?? "";

    public GridSize GetLevelBoardSize(int index) => GetLevel(index)?.GetBoardSizeV2() ?? default;

    /// <summary>What stands above the board in play: its theme, or the clue to a saying.</summary>
    public string GetCurrentLevelName() => CurrentGameManager switch
    {
        _ when Quote is { } quote => quote.GetFormatterQuoteTeaser(),
        BlocksGameManager blocks => blocks.ActiveLevelData?.Hint ?? "",
        { CurrentBoard.Category: { } category } => category.GetTile(),
        _ => "",
    };

    /// <summary>The picture of the place in which the next campaign level lies.</summary>
    public LevelBackground? GetCurrentSubCategoryBackground() => GetBackgroundInfoForLevel(GetNextCampaignLevel()).Background;

    /// <summary>Picture and name of the place in which a level lies.</summary>
    public (LevelBackground? Background, string Title) GetBackgroundInfoForLevel(int level) =>
        GetSubChapterForLevel(level) is { } part ? (ImagesProvider.Instance.GetThumbnail(part.BackgroundFilename), part.Title.GetTitle()) : (null, "");

    /// <summary>A developer's jump: everything up to this level is completed, nothing behind it.</summary>
    public void SetCampaignLevel(int level) => SearchCampaignGameManager.SetLastCampaignLevel(level);
}
