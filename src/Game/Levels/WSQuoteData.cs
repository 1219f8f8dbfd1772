/*
 * Supplies the base class with the sayings of a single database, with a mixing seed of its own,
 * and strips punctuation from the authors as rows are loaded.
 */
using Tallowmere.GameModes;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The first form of the quote levels: the sayings of one file.</summary>
public sealed class WSQuoteData(Content content, WSData_Progression progression) : BaseQuoteData(progression, mixingSeed: 2025)
{
    private readonly NewDataDatabase _QuotesDatabase = new(content);

    public override bool HasQuoteContentForLanguage(string language) => _QuotesDatabase.HasQuoteContentForLanguage(language);

    /// <summary>
    /// A null row stays null in its place, so later rows keep their positions.
    /// </summary>
    protected override List<QuoteRow?> LoadRows(string language) =>
        ReadRows(_QuotesDatabase.GetLocalizedContent(language))
            .ConvertAll(row => row == null ? null : row with { Author = GameModes.Utilities.RemovePunctuation(row.Author) });
}
