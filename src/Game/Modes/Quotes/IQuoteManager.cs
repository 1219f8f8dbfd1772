namespace Tallowmere;

/// <summary>A manager whose level is a saying.</summary>
public interface IQuoteManager
{
    /// <summary>The saying in play, or the one that was played last; null before the first.</summary>
    ISaying? Saying { get; }

    string GetFullSentence() => Saying?.Quote ?? "";

    string GetAuthor() => Saying?.QuoteAuthor ?? "";

    /// <summary>The clue to the saying.</summary>
    string GetTeaser() => Saying?.QuoteTeaser ?? "";

    /// <summary>The teaser with its author, smaller and paler, below it.</summary>
    string GetFormatterQuoteTeaser() =>
        GetAuthor() is { Length: > 0 } author ? $"{GetTeaser()}\n<size=80%><alpha=#cc>{author}<alpha=#ff></size>" : GetTeaser();

    /// <summary>A word that is shown from the start and not to be found.</summary>
    bool IsProposition(string word) => WordChecks.IsPrefilledWord(Saying?.AllWords, Saying?.Words, word);

    /// <summary>A word that was cut for the board.</summary>
    bool IsSpecialWord(string word) => WordChecks.IsSpecialWord(Saying?.SpecialWords, word);

    /// <summary>Such a word as it is written and as it lies on the board.</summary>
    (string Word, string SearchableForm) GetSpecialWord(string word) => WordChecks.GetSpecialWord(Saying?.SpecialWords, word);

    /// <summary>A word with the accents that it has in the saying and not on the board.</summary>
    string GetWrittenWord(string word) => PlainLetters.Read(App.Current.Content, ConfigData.LanguageOfPlay).FindWritten(word, GetFullSentence());
}
