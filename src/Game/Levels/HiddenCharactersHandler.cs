using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>Which letters of a word the list of words doesn't show. The first one is always shown.</summary>
public sealed record HiddenCharacters(string Word, int[] Characters);

/// <summary>
/// On some levels the list hides letters of a few words. Nothing of it is saved: the same level, language and words always hide the same.
/// </summary>
public static class HiddenCharactersHandler
{
    private const int EveryLevel = -1;
    private const int PicksForEachCount = 101;

    public static bool DoesLevelHaveHiddenCharacters(int level)
    {
        var settings = Vor.search_hidden_characters;
        var first = settings.availability_conditions.levels;
        if (!settings.is_available || level < first)
            return false;
        return level == first || settings.frequency == EveryLevel || (settings.frequency != 0 && (level - first) % settings.frequency == 0);
    }

    /// <summary>The words with hidden letters. No two of them look the same.</summary>
    public static List<HiddenCharacters> GetHiddenCharactersForSearchLevel(int level, WSBoard searchLevel)
    {
        var hidden = new List<HiddenCharacters>();
        if (searchLevel.Words.Count == 0 || !DoesLevelHaveHiddenCharacters(level))
            return hidden;
        var random = new DeterministicRandom((uint)CustomSeedsData.GetHiddenCharactersSeed(ConfigData.LanguageOfPlay, level, level).seed);
        var shown = new HashSet<string>();
        foreach (var word in ChooseWords(level, searchLevel.Words, random))
        {
            if (HideLetters(word, shown, random) is { } letters)
                hidden.Add(new HiddenCharacters(word, letters));
        }
        return hidden;
    }

    public static string GetDisplayForm(string word, int[] hiddenIndices)
    {
        var letters = (word ?? "").ToCharArray();
        foreach (var index in hiddenIndices)
        {
            if (index >= 0 && index < letters.Length)
                letters[index] = '*';
        }
        return new string(letters);
    }

    private static List<string> ChooseWords(int level, List<string> words, DeterministicRandom random)
    {
        var settings = Vor.search_hidden_characters;
        var least = Math.Max(0, settings.min_words_with_hidden_characters);
        var end = Share(words.Count, settings.max_words_with_hidden_characters_percentage) + 1;
        var count = random.Between(least, Math.Max(least, end));
        if (settings.easier_on_unlock_level && level == settings.availability_conditions.levels)
            count = least;

        // Sorted by their codes, so that neither the board's order nor the machine's language decides.
        var sorted = new List<string>(words);
        sorted.Sort(StringComparer.Ordinal);
        return Shuffle(sorted, random).GetRange(0, Math.Min(count, words.Count));
    }

    /// <summary>The positions to hide, in order; null when the word would look like another one however it is hidden.</summary>
    private static int[]? HideLetters(string word, HashSet<string> shown, DeterministicRandom random)
    {
        var settings = Vor.search_hidden_characters;
        var least = settings.min_hidden_characters;
        var count = random.Between(least, Math.Max(least, Share(word.Length, settings.max_hidden_characters_percentage) + 1));
        var positions = new List<int>();
        for (var i = 1; i < word.Length; i++)
            positions.Add(i);
        for (count = Math.Min(count, positions.Count); count >= Math.Min(least, positions.Count); count--)
        {
            for (var pick = 0; pick < PicksForEachCount; pick++)
            {
                var picked = Shuffle(positions, random).GetRange(0, count).ToArray();
                Array.Sort(picked);
                if (shown.Add(GetDisplayForm(word, picked)))
                    return picked;
            }
        }
        return null;
    }

    private static int Share(int count, int percentage) => (int)MathF.Floor(count * percentage / 100f);

    private static List<T> Shuffle<T>(List<T> items, DeterministicRandom random)
    {
        var keyed = items.ConvertAll(item => (Key: random.Next(), Item: item));
        keyed.Sort((a, b) => a.Key.CompareTo(b.Key));
        return keyed.ConvertAll(pair => pair.Item);
    }
}
