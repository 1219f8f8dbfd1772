namespace Tallowmere;

/// <summary>Decides which names a player may take.</summary>
public sealed class NameFilterData(IReadOnlyList<string> profanityWords, string invalidCharacters)
{
    /// <summary>What labels would read as markup or as a line break.</summary>
    public const string MarkupCharacters = "<>\\";

    /// <param name="runCharacterValidation">Refuses names with a forbidden character.</param>
    /// <param name="runDifferenceValidation">Refuses names that are one letter away from a forbidden word.</param>
    public bool IsNameValid(string? name, bool runCharacterValidation, bool runDifferenceValidation)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        // Blanks within a word don't hide it.
        var letters = name.Replace(" ", "");
        foreach (var word in profanityWords)
        {
            if (letters.Contains(word, StringComparison.InvariantCultureIgnoreCase)
                || runDifferenceValidation && DiffersInOneLetter(letters, word))
                return false;
        }
        return !runCharacterValidation || name.AsSpan().IndexOfAny(invalidCharacters) < 0;
    }

    private static bool DiffersInOneLetter(string name, string word)
    {
        if (name.Length != word.Length)
            return false;
        var differences = 0;
        for (var i = 0; i < name.Length; i++)
        {
            if (name[i] != word[i])
                differences++;
        }
        return differences == 1;
    }
}
