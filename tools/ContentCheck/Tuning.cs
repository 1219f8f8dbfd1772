namespace Fernhollow.ContentCheck;

// The shapes of the files that all languages share.

public sealed record Progression(int MaxGridSize, int MaxWordCount, List<ChapterTuning> ChaptersProgression,
    Dictionary<int, HandLaidBoard> FullManualLevels);

public sealed record ChapterTuning(string Label, Bounds WordCount, Bounds WordSize, int GridOffset);

public sealed record Bounds(int Min, int Max);

public sealed record HandLaidBoard(List<Placement> WordsPlacement);

public sealed record Placement(Cell startingPosition, int verticalDirection, int horizontalDirection);

public sealed record Cell(int row, int col);

public sealed record SolveTimes(List<SolveTime> Entries)
{
    /// <summary>The seconds for a number of words, in between two entries too.</summary>
    public float For(float words)
    {
        var above = Entries.FindIndex(entry => entry.WordCount >= words);
        if (above <= 0)
            return Entries[above < 0 ? ^1 : 0].FallbackMedianSeconds;
        var (low, high) = (Entries[above - 1], Entries[above]);
        var share = (words - low.WordCount) / (high.WordCount - low.WordCount);
        return low.FallbackMedianSeconds + share * (high.FallbackMedianSeconds - low.FallbackMedianSeconds);
    }
}

public sealed record SolveTime(int WordCount, float FallbackMedianSeconds, Dictionary<string, float> Medians);

public sealed record TimedLevelTable(float DefaultTime, string DefaultLanguageCode, List<int> FixedLevels, List<int> SkipLevels,
    List<int> LevelsOrderedByTime, SortedDictionary<int, Dictionary<string, float>> TimesByLevelAndLanguage);
