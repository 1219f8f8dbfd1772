namespace Tallowmere.ZozeVezari;

/// <summary>
/// Decides whether what the player has traced, forwards or also backwards, is a word of the level or a bonus word. The answer is the word as the
/// level spells it, and whether it had been found before; an empty word means no match.
/// </summary>
public sealed class WordChecks(IWordRecorder recorder, bool readsBackwards = true)
{
    private const int ShortestExtraWord = 3;

    /// <summary>Checks against the words to find. The direction of a new word is asked of the caller's board.</summary>
    public (string word, bool alreadyFound) OnWordSelected(
        string selectedWord, List<string> words, List<string> foundWords, Func<string, int> getDirection, Action<string>? onWordFound = null)
    {
        if (string.IsNullOrEmpty(selectedWord))
            return ("", false);
        var result = LoopFoundWords(words, foundWords, selectedWord);
        if (result is ({ Length: > 0 } word, false))
        {
            recorder.AddWordToRecord(word, getDirection(word));
            onWordFound?.Invoke(word);
            recorder.SaveGame();
        }
        return result;
    }

    /// <summary>Checks against the level's bonus words, then against those of the language. While time stands still none counts.</summary>
    public (string word, bool alreadyFound) OnExtraWordSelected(
        string selectedWord, List<string> extraWords, List<string> foundExtraWords, Action<string>? onExtraWordFound = null)
    {
        if (string.IsNullOrEmpty(selectedWord) || !recorder.IsTimeRunning)
            return ("", false);
        var reversed = readsBackwards ? GetReversedWord(selectedWord) : selectedWord;
        // The letters of a saying are large and small, and so a word can be traced in more than one spelling.
        if (foundExtraWords.Find(found => IsSame(found, selectedWord) || IsSame(found, reversed)) is { } known)
            return (known, true);

        var (word, alreadyFound) = LoopFoundWords(extraWords, foundExtraWords, selectedWord);
        if (word.Length == 0 && selectedWord.Length >= ShortestExtraWord)
            word = recorder.IsExtraWord(selectedWord) ? selectedWord : recorder.IsExtraWord(reversed) ? reversed : "";
        if (word.Length > 0 && !alreadyFound)
        {
            recorder.AddExtraWordToRecord(word);
            onExtraWordFound?.Invoke(word);
            recorder.SaveGame();
        }
        return (word, alreadyFound);
    }

    public static string GetReversedWord(string word)
    {
        var letters = word.ToCharArray();
        Array.Reverse(letters);
        return new string(letters);
    }

    /// <summary>Whether letters are a word when they are read forwards or backwards.</summary>
    public static bool Reads(string letters, string word) =>
        IsSame(letters, word) || IsSame(GetReversedWord(letters), word);

    /// <summary>A word of the level that is shown from the start and not to be found.</summary>
    public static bool IsPrefilledWord(List<string>? allWords, List<string>? levelWords, string word) =>
        allWords != null && levelWords != null && allWords.Exists(known => IsSame(known, word)) && !levelWords.Exists(known => IsSame(known, word));

    /// <summary>The entry of a word that is written otherwise than it lies on the board; empty when there is none.</summary>
    public static (string Word, string SearchableForm) GetSpecialWord(List<(string Word, string SearchableForm)>? specialWords, string word) =>
        specialWords?.Find(special => IsSame(special.Word, word)) ?? default;

    public static bool IsSpecialWord(List<(string Word, string SearchableForm)>? specialWords, string word) =>
        specialWords?.Exists(special => IsSame(special.Word, word)) == true;

    /// <summary>Finds the first match that is new and marks it found, as often as the list has it.</summary>
    private (string word, bool alreadyFound) LoopFoundWords(List<string> words, List<string> foundWords, string selectedWord)
    {
        var reversed = readsBackwards ? GetReversedWord(selectedWord) : selectedWord;
        var known = "";
        foreach (var word in words)
        {
            if (!IsSame(word, selectedWord) && !IsSame(word, reversed))
                continue;
            if (!foundWords.Contains(word))
            {
                foundWords.AddRange(words.FindAll(other => IsSame(other, word)).ConvertAll(_ => word));
                return (word, false);
            }
            known = word;
        }
        if (known.Length == 0)
            recorder.AddInvalidWordToRecord(selectedWord);
        return (known, known.Length > 0);
    }

    private static bool IsSame(string one, string other) => one.Trim().IsSameWord(other.Trim());
}
