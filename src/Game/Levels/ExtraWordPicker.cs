using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>Chooses the bonus words that a level hides beside its own.</summary>
public static class ExtraWordPicker
{
    private const int MostDraws = 20;

    /// <summary>
    /// The bonus words of a level, always the same for a seed; none while the settings or the player's progress don't allow any.
    /// A board size of -1 stands for a mode without them. With <paramref name="forceAdd"/> it is every word of the language, whatever the level.
    /// </summary>
    public static List<string> InitializeExtraWords(
        WSData data, int index, List<string> levelWords, int maxWordLength, int boardSize, WSCategory? category, int seed, bool forceAdd = false)
    {
        var settings = Vor.extra_words;
        if (forceAdd)
            return settings.is_available ? [.. data.GetExtraWords()] : [];
        var isTheirTurn = settings.interval < 2 || index % settings.interval == 0;
        if (!settings.is_available || boardSize == -1 || boardSize < settings.min_board_size || !isTheirTurn
            || !settings.availability_conditions.ShouldBeAvailableViaCampaign(0))
            return [];
        return Choose(data, levelWords, maxWordLength, category, seed);
    }

    /// <summary>The bonus words of a level that has some.</summary>
    public static List<string> Choose(WSData data, List<string> levelWords, int maxWordLength, WSCategory? category, int seed)
    {
        var settings = Vor.extra_words;
        var amount = new DeterministicRandom((uint)seed).Between(settings.min_extra_words, settings.max_extra_words);
        var source = settings.choose_from_category_only && category != null ? category.GetWords() : data.GetExtraWords();
        return Pick(source, levelWords, maxWordLength, amount, seed);
    }

    /// <summary>Up to so many words that are shorter than the board and not among the level's.</summary>
    public static List<string> Pick(IReadOnlyList<string> source, List<string> levelWords, int maxWordLength, int amount, int seed)
    {
        var picked = new List<string>();
        if (levelWords.Count == 0 || source.Count == 0)
            return picked;
        var random = new DeterministicRandom((uint)seed);
        for (var draws = 0; draws < MostDraws && picked.Count < amount; draws++)
        {
            var word = source[random.Between(0, source.Count - 1)];
            if (word.Length < maxWordLength - 1 && !levelWords.Contains(word) && !picked.Contains(word))
                picked.Add(word);
        }
        return picked;
    }
}
