namespace Tallowmere.ZozeVezari;

/// <summary>A level that is a saying. Any other level has no quote, and all its words are to be found.</summary>
public interface ISaying
{
    string? Quote { get; }

    /// <summary>The clue to the saying.</summary>
    string? QuoteTeaser { get; }

    string? QuoteAuthor { get; }

    /// <summary>The words to find.</summary>
    List<string> Words { get; }

    /// <summary>Every word of the saying, those included that are shown from the start.</summary>
    List<string> AllWords { get; }

    /// <summary>Words that were cut to be searched for: as written, and as they lie on the board.</summary>
    List<(string Word, string SearchableForm)> SpecialWords { get; }
}
