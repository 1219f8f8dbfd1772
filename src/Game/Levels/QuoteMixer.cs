namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>Mixes sayings and proverbs. The numbers drawn here, and their order, decide which saying a level has.</summary>
internal static class QuoteMixer
{
    private const int LevelsToKeepOrder = 10;
    private const int MostOfAKindInARow = 2;
    private const int ChanceOfChange = 60;

    /// <summary>The first levels stay where they are. After them never three of a kind follow each other while there are both.</summary>
    public static List<WSLevel> Mix(List<WSLevel> levels, Predicate<WSLevel> isProverb, DeterministicRandom random)
    {
        var kept = Math.Min(LevelsToKeepOrder, levels.Count);
        var mixed = levels.GetRange(0, kept);
        var rest = levels.GetRange(kept, levels.Count - kept);
        var quotes = new Queue<WSLevel>(Shuffle(rest.FindAll(level => !isProverb(level)), random));
        var proverbs = new Queue<WSLevel>(Shuffle(rest.FindAll(isProverb), random));

        // The first choice is the other way round: it leans towards the kind of the last level kept.
        var lastWasQuote = kept > 0 && isProverb(mixed[^1]);
        var inARow = 0;
        while (quotes.Count + proverbs.Count > 0)
        {
            bool takeQuote;
            if (quotes.Count == 0 || proverbs.Count == 0)
                takeQuote = quotes.Count > 0;
            else if (inARow >= MostOfAKindInARow)
                takeQuote = !lastWasQuote;
            else
                takeQuote = random.Next(100) < ChanceOfChange ? !lastWasQuote : lastWasQuote;
            inARow = takeQuote == lastWasQuote ? inARow + 1 : 1;
            lastWasQuote = takeQuote;
            mixed.Add((takeQuote ? quotes : proverbs).Dequeue());
        }
        return mixed;
    }

    private static List<WSLevel> Shuffle(List<WSLevel> levels, DeterministicRandom random)
    {
        for (var count = levels.Count; count > 1; count--)
        {
            var chosen = (int)random.Next(count);
            (levels[chosen], levels[count - 1]) = (levels[count - 1], levels[chosen]);
        }
        return levels;
    }
}
