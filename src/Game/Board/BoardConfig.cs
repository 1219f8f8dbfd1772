namespace Quillfeather.ZozeVezari;

/// <summary>What a board is made from, and how long the search for it may take.</summary>
public sealed class BoardConfig
{
    /// <summary>Size of the grid. The search makes it one larger each way when the words don't fit.</summary>
    public int rows;
    public int cols;

    /// <summary>The words to hide. The search sorts and cleans this list.</summary>
    public List<string> words = [];

    /// <summary>Bonus words, hidden where there is still room.</summary>
    public List<string> extraWords = [];

    /// <summary>The letters for the cells between the words. One that is listed twice comes twice as often.</summary>
    public string randomCharacters = "abcdefghijklmnopqrstuvwxyz";

    /// <summary>How many bonus words may be placed beyond one for each, over all attempts.</summary>
    public int numTriesToPlaceExtraWords = 5;

    /// <summary>The search ends after this time with the best board so far. 0: it tries every way until all words have a place.</summary>
    public long algoTimeoutInMilliseconds = 1500;

    /// <summary>The grid grows when the words don't fit after this time. 0: never (any more).</summary>
    public long algoAdjustInMilliseconds = 200;

    /// <summary>The least number of attempts when none of them holds every word, even when the time is over.</summary>
    public int numSamplesToGenerate;

    /// <summary>Decides everything: the same numbers give the same board.</summary>
    public DeterministicRandom detRandom = new();

    /// <summary>Decides instead when a board needn't ever come again.</summary>
    public Random random = new();

    public bool useDeterministicRandom = true;

    public EffortClock clock = new();

    /// <summary>Whether a board pleases. Without a test every board does.</summary>
    public Predicate<Board>? isGood;

    /// <summary>How many more boards are made when one doesn't please. The last one is taken as it is.</summary>
    public int retries;

    /// <summary>Whether a board may be shown at all. As long as none may, many more are made than for one that pleases.</summary>
    public Predicate<Board>? isFair;

    /// <summary>How many more boards are made beyond the retries when none is fair.</summary>
    public int retriesForFairness = 100;

    internal bool IsTimed => algoTimeoutInMilliseconds > 0 || numSamplesToGenerate > 0;

    /// <summary>The next number of the chosen source.</summary>
    internal long Next() => useDeterministicRandom ? detRandom.Next() : random.Next();

    /// <summary>A number from <paramref name="least"/> up to, but not including, <paramref name="end"/>.</summary>
    internal int Range(int least, int end) => least + (int)(Next() % (end - least));
}
