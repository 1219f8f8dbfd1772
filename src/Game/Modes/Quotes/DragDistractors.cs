namespace Tallowmere;

/// <summary>Chooses the words that lie among those of a saying and belong nowhere.</summary>
public static class DragDistractors
{
    private const int MostWords = 12;
    private const float Share = 0.4f;

    /// <summary>Two for every five words to find, as long as not too many words lie there.</summary>
    public static int GetAmount(int wordsToFind, int allWords) =>
        Math.Clamp(MostWords - allWords, 0, (int)MathF.Ceiling(wordsToFind * Share));

    /// <summary>Up to so many kind words that are as long as words of the saying. They are always the same for a seed.</summary>
    public static List<string> Choose(List<string> sayingWords, IReadOnlyList<string> source, UnkindWords unkind, int amount, int seed)
    {
        var lengths = new HashSet<int>(sayingWords.ConvertAll(static word => word.Length));
        var known = new HashSet<string>(sayingWords, StringComparer.OrdinalIgnoreCase);
        var candidates = new List<string>();
        foreach (var word in source)
        {
            if (lengths.Contains(word.Length) && !unkind.Has(word) && !known.Contains(word))
                candidates.Add(word);
        }
        candidates.Shuffle(seed);
        return candidates.GetRange(0, Math.Min(amount, candidates.Count)).ConvertAll(static word => word.ToLowerInvariant());
    }
}
