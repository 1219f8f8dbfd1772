namespace Tallowmere.ZozeVezari.DataV2;

// Levels that nobody wrote. The numbers drawn here, and their order, are the campaign: another order gives other levels.
public sealed partial class WSData
{
    private const int NoOffset = -1;
    private const int DrawsPerWord = 20;
    private const int DefaultWordCount = 5;
    private static readonly MinMaxInt DefaultWordSize = new(3, 12);

    /// <summary>
    /// The hand-made level of a number, else the random one. The offset gives other random levels for the same numbers;
    /// the first one asked for is kept.
    /// </summary>
    public WSLevel? GetLevel(int levelIndex, int randomOffset = NoOffset)
    {
        if (!_IsInit)
            Initialize();
        return _ManualLevels.Find(level => level.Index == levelIndex) ?? GenerateRandomLevel(levelIndex, randomOffset);
    }

    public WSLevel? GenerateRandomLevel(int levelIndex, int randomOffset = NoOffset)
    {
        if (!_IsInit)
            Initialize();
        if (_CreatedLevels.TryGetValue(levelIndex, out var known))
            return known;
        if (_Categories.Count == 0)
            return Fallback("[WSData] No categories found. Returning fallback.");

        var seed = randomOffset == NoOffset ? levelIndex : unchecked(levelIndex + randomOffset);
        var random = LevelDraws.ForLevel(seed);
        if (_CategoryOrder?.Get(seed) is not { } category)
            return Fallback($"[WSData] Could not find valid category for level {levelIndex}");

        var tuning = GetChapterForLevel(levelIndex) is { } chapter ? DataProgression.GetChapterProgression(chapter.Index) : null;
        var level = new WSLevel(levelIndex, DataProgression) { Category = category, WordCount = DefaultWordCount };
        if (tuning != null)
            level.WordCount = Math.Min(DataProgression.MaxWordCount, random.Between(tuning.WordCount.Min, tuning.WordCount.Max));
        DrawWords(level, category.GetWords(), tuning?.WordSize ?? DefaultWordSize, random);
        if (level.Words.Count == 0)
            return Fallback($"[WSData] Could not generate words for level {levelIndex}");

        level.SizeBoard(tuning?.GridOffset ?? 0);
        _CreatedLevels[levelIndex] = level;
        return level;
    }

    /// <summary>Random words of the right size. The last one of the category is never drawn.</summary>
    private static void DrawWords(WSLevel level, List<string> words, MinMaxInt size, DeterministicRandom random)
    {
        var chosen = new HashSet<string>();
        for (var draws = Math.Min(level.WordCount * DrawsPerWord, 2 * words.Count); draws > 0 && chosen.Count < level.WordCount; draws--)
        {
            var word = words[random.Between(0, words.Count - 1)];
            if (word.Length >= size.Min && word.Length <= size.Max && chosen.Add(word))
                level.AddWord(word);
        }
    }

    /// <summary>The first hand-made level, so that there is something to play.</summary>
    private WSLevel? Fallback(string problem)
    {
        App.Current.Log.Exception(new InvalidOperationException(problem));
        return _ManualLevels.Count > 0 ? _ManualLevels[0] : null;
    }
}
