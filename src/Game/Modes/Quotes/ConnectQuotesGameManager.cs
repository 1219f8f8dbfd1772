namespace Tallowmere;

/// <summary>The letter wheel. It can't be played yet; its progress exists.</summary>
public sealed class ConnectQuotesGameManager(GameStore store) : QuoteGameManager(store, "connect_quotes_data")
{
    protected override string StatisticsCategory => "Connect Quotes";

    protected override void Prepare(WSQuoteLevel level) { }

    protected override void CompleteLevel() { }
}
