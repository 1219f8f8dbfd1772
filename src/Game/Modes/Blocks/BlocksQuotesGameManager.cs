/*
 * Feeds the blocks game with sayings: FindLevel looks a floor up in the quotes, and what the base
 * class keeps of it as ActiveLevelData supplies the teaser.
 */
namespace Tallowmere;

/// <summary>Sayings as blocks.</summary>
public sealed class BlocksQuotesGameManager(GameStore store) : BlocksGameManager(store, "blocks_quotes_data"), IQuoteManager
{
    protected override string StatisticsCategory => "Blocks Quotes";

    public ISaying? Saying => ActiveLevelData;

    /// <summary>
    /// Without a level the tags enclose nothing.
    /// </summary>
    public string GetFormatterQuoteTeaser() =>
        $"{Saying?.QuoteTeaser}\n<size=80%><alpha=#cc><align=right><i>{Saying?.QuoteAuthor}</i></align><alpha=#ff></size>";

    public bool UsingIdioms() => false;

    protected override LevelData? FindLevel(int levelIndex) =>
        LevelContent.Current.Quotes.GetQuotesBlocksLevel(levelIndex, out var level) ? level : null;
}
