namespace Tallowmere;

/// <summary>A manager whose level is a saying.</summary>
public interface IQuoteManager
{
    string GetFullSentence();

    string GetAuthor();

    /// <summary>The clue to the saying.</summary>
    string GetTeaser();

    /// <summary>The teaser with its author, smaller and paler, below it.</summary>
    string GetFormatterQuoteTeaser();

    /// <summary>A word that is shown from the start and not to be found.</summary>
    bool IsProposition(string word);

    /// <summary>A word that was cut for the board.</summary>
    bool IsSpecialWord(string word);

    /// <summary>Such a word as it is written and as it lies on the board.</summary>
    (string Word, string SearchableForm) GetSpecialWord(string word);
}
