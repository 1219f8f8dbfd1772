using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>Searching for the words of a saying.</summary>
public sealed class SearchQuotesGameManager(GameStore store) : SearchGameManager(store, "search_quotes_data"), IQuoteManager
{
    protected override string StatisticsCategory => "Search Quotes";

    public ISaying? Saying => _CurrentLevel;

    public bool UsingIdioms() => false;

    /// <summary>A saying must not take the place of the campaign's level of the same number among the saved boards.</summary>
    protected override void InitializeLevelVariables(WSLevel level)
    {
        base.InitializeLevelVariables(level);
        CurrentBoard!.ID = $"QUOTES_{CurrentBoard.ID}";
    }

    protected override WSLevel? FindLevel(int levelIndex) => _Store.GetQuotesLevel(levelIndex);
}
