namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>
/// Mixes sayings and proverbs. The numbers drawn here, and their order, decide which saying a level has. Those that were written later are mixed on
/// their own, behind the others: whoever is on the way through these meets each of them once.
/// </summary>
internal sealed class QuoteMixer(Predicate<WSLevel> isProverb, DeterministicRandom random)
{
    private const int LevelsToKeepOrder = 10;
    private const int MostOfAKindInARow = 2;
    private const int ChanceOfChange = 60;

    private bool _lastWasQuote;
    private int _inARow;

    public List<WSLevel> Levels { get; } = [];

    /// <summary>The very first levels stay where they are. After them never three of a kind follow each other while there are both.</summary>
    public void Add(List<WSLevel> levels)
    {
        var kept = Levels.Count == 0 ? Math.Min(LevelsToKeepOrder, levels.Count) : 0;
        if (kept > 0)
        {
            Levels.AddRange(levels.GetRange(0, kept));
            // The first choice is the other way round: it leans towards the kind of the last level kept.
            _lastWasQuote = isProverb(Levels[^1]);
        }
        var rest = levels.GetRange(kept, levels.Count - kept);
        var quotes = new Queue<WSLevel>(Shuffle(rest.FindAll(level => !isProverb(level))));
        var proverbs = new Queue<WSLevel>(Shuffle(rest.FindAll(isProverb)));
        while (quotes.Count + proverbs.Count > 0)
        {
            bool takeQuote;
            if (quotes.Count == 0 || proverbs.Count == 0)
                takeQuote = quotes.Count > 0;
            else if (_inARow >= MostOfAKindInARow)
                takeQuote = !_lastWasQuote;
            else
                takeQuote = random.Next(100) < ChanceOfChange ? !_lastWasQuote : _lastWasQuote;
            _inARow = takeQuote == _lastWasQuote ? _inARow + 1 : 1;
            _lastWasQuote = takeQuote;
            Levels.Add((takeQuote ? quotes : proverbs).Dequeue());
        }
    }

    private List<WSLevel> Shuffle(List<WSLevel> levels)
    {
        for (var count = levels.Count; count > 1; count--)
        {
            var chosen = (int)random.Next(count);
            (levels[chosen], levels[count - 1]) = (levels[count - 1], levels[chosen]);
        }
        return levels;
    }
}
