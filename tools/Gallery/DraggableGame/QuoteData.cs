using System.Text;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.DraggableGame;

/// <summary>A saying of the scene. Nobody in particular says a proverb.</summary>
public sealed record QuoteData(string Quote, string Author, string Teaser)
{
    /// <summary>Reads a table with a header and a saying a line: what is said, who says it unless it is a proverb, and the clue.</summary>
    public static List<QuoteData> ReadTable(string text, ContentType type)
    {
        var quotes = new List<QuoteData>();
        foreach (var line in text.Split('\n')[1..])
        {
            var quote = (type, ParseCSVLine(line)) switch
            {
                (ContentType.FamousQuotes, [var said, var author, var teaser, ..]) =>
                    new QuoteData(said, author == BaseQuoteData.ProverbAuthorMarker ? "" : author, teaser),
                (ContentType.Idioms, [var said, var teaser, ..]) => new QuoteData(said, "", teaser),
                _ => null,
            };
            // A word with a hyphen would be two.
            if (quote != null && !string.IsNullOrWhiteSpace(quote.Quote) && !quote.Quote.Contains('-'))
                quotes.Add(quote);
        }
        return quotes;
    }

    /// <summary>The fields of a line. Double quotes stand around one that has a semicolon of its own.</summary>
    public static List<string> ParseCSVLine(string line)
    {
        var fields = new List<string>();
        var field = new StringBuilder();
        var isQuoted = false;
        foreach (var letter in line)
        {
            if (letter == '"')
            {
                isQuoted = !isQuoted;
            }
            else if (letter == ';' && !isQuoted)
            {
                fields.Add(field.ToString());
                field.Clear();
            }
            else
            {
                field.Append(letter);
            }
        }
        fields.Add(field.ToString());
        return fields;
    }
}
