using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A saying in play: the level that it makes, and what the player has done with it.</summary>
public sealed class WSQuoteLevel(WSLevel level, string language, GenericGameData.SavedLevelData? saved = null) : ISaying
{
    /// <summary>Stands for a letter that isn't shown yet.</summary>
    public const char HiddenLetter = '_';

    public int Index => level.Index;

    public string Language => language;

    public string Quote => level.Quote ?? "";

    public string QuoteTeaser => level.QuoteTeaser ?? "";

    public string QuoteAuthor => level.QuoteAuthor ?? "";

    /// <summary>The words to find as the saying writes them, which boards may do more plainly.</summary>
    public List<string> Words { get; } = GetWords(level);

    /// <summary>Every word of the saying, those included that are shown from the start.</summary>
    public List<string> AllWords => GameModes.Utilities.GetAllQuoteWords(Quote);

    /// <summary>Words that were cut to be searched for.</summary>
    public List<(string Word, string SearchableForm)> SpecialWords => level.SpecialWords;

    /// <summary>It counts only for the words that it was saved with.</summary>
    public GenericGameData.SavedLevelData State { get; } = saved?.FoundWords.TrueForAll(GetWords(level).Contains) == true ? saved : new();

    public List<string> FoundWords => State.FoundWords;

    public List<string> FoundExtraWords => State.FoundExtraWords;

    /// <summary>A word to find as the level spells it; null when it is none.</summary>
    public string? FindWord(string word) => Words.Find(known => known.IsSameWord(word));

    /// <summary>Notes a word to find, as the level spells it. Null when it was found before or is none.</summary>
    public string? AddFoundWord(string word)
    {
        if (FindWord(word) is not { } known || FoundWords.Contains(known))
            return null;
        FoundWords.Add(known);
        return known;
    }

    /// <summary>The letters of a word that hints have shown, each in its place.</summary>
    public string GetPartialRevealState(string word) =>
        State.PartiallyRevealedWords.GetValueOrDefault(word) is { } shown && shown.Length == word.Length ? shown : new string(HiddenLetter, word.Length);

    public void SavePartialRevealState(string word, string shown) => State.PartiallyRevealedWords[word] = shown;

    /// <summary>Whether boards write a word to find as the saying does.</summary>
    public bool IsPlain(string word) => level.HasWord(word);

    private static List<string> GetWords(WSLevel level) =>
        [.. new HashSet<string>(GameModes.Utilities.GetQuoteWords(level.Quote ?? "").ConvertAll(WSLevel.GetSearchableForm))];
}
