using Tallowmere.GameModes;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The second form of the quote levels: <c>quotes.txt</c>, and what <c>more-quotes.txt</c> adds to it that isn't there yet.</summary>
public sealed class WSQuoteDataV2(Content content, WSData_Progression progression) : BaseQuoteData(progression, mixingSeed: 2026)
{
    private readonly NewDataDatabase _LegacyQuotesDatabase = new(content);
    private readonly NewDataDatabase _NewQuotesDatabase = new(content, "more-quotes.txt");

    public override bool HasQuoteContentForLanguage(string language) =>
        _LegacyQuotesDatabase.HasQuoteContentForLanguage(language) || _NewQuotesDatabase.HasQuoteContentForLanguage(language);

    /// <summary>The sayings of both files, those of the first one as they are.</summary>
    public static List<QuoteRow> MergeAndDeduplicate(List<QuoteRow> legacyRows, List<QuoteRow> newRows)
    {
        var known = new KnownQuotes();
        legacyRows.ForEach(row => known.Add(row.Quote));
        return [.. legacyRows, .. newRows.FindAll(row => known.TryAdd(row.Quote))];
    }

    protected override List<QuoteRow?> LoadRows(string language)
    {
        var mayFallBack = !HasQuoteContentForLanguage(language);
        return [.. MergeAndDeduplicate(Load(_LegacyQuotesDatabase), Load(_NewQuotesDatabase))];

        List<QuoteRow> Load(NewDataDatabase database)
        {
            var file = mayFallBack || database.HasQuoteContentForLanguage(language) ? database.GetLocalizedContent(language) : null;
            return ReadRows(file).FindAll(row => row != null)!;
        }
    }
}
