namespace Tallowmere.ZozeVezari;

/// <summary>How the words of a level stand above its board.</summary>
/// <param name="Words">In the order in which they fill the lines.</param>
/// <param name="Longest">Letters of the longest one, its marker included.</param>
/// <param name="Size">On search boards the largest size of the letters; in the blocks modes the letters that a line holds.</param>
public sealed record WordDistribution(List<string> Words, float Longest, int WordsPerLine, int Size)
{
    public static WordDistribution Empty => new([], 0, 0, 0);
}

/// <summary>Spreads words over a few lines so that no line is left with one word alone, and crowded lists get smaller letters.</summary>
public static class WordListLayout
{
    /// <summary>The room that the marker of a word for the next avatar takes.</summary>
    public const int XPRewardMarkerLayoutCharacters = 3;

    private const int FewWords = 2;
    private const int ShortWord = 6;
    private const int LongWord = 10;
    private const int ManyLetters = 50;
    private const int LargeLetters = 55;
    private const int SmallLetters = 50;

    /// <summary>How much room a word takes, in letters.</summary>
    public static int GetTopWordLayoutLength(string? word, List<string>? xpWords) =>
        string.IsNullOrEmpty(word) ? 0 : word.Length + (xpWords?.Contains(word) == true ? XPRewardMarkerLayoutCharacters : 0);

    /// <summary>For the words of a search board.</summary>
    /// <param name="lineLength">Letters that a line should hold.</param>
    public static WordDistribution Distribute(List<string> words, int maxLines, int lineLength, List<string>? xpWords = null)
    {
        if (words.Count == 0 || maxLines < 1)
            return WordDistribution.Empty;
        var lengths = words.ConvertAll(word => GetTopWordLayoutLength(word, xpWords));
        var (longest, average) = Measure(lengths);
        var perLine = Round(lineLength / average);
        if (perLine <= FewWords && longest <= ShortWord)
            perLine = lineLength / longest;
        var grown = Grow(perLine, words.Count, maxLines);
        return new WordDistribution(words, longest, grown, grown > perLine ? SmallLetters : LargeLetters);
    }

    /// <summary>For the words of a blocks level.</summary>
    /// <param name="lineLength">Letters that a line can hold.</param>
    public static WordDistribution DistributeBlocks(List<string> words, int maxLines, int lineLength)
    {
        if (words.Count == 0 || maxLines < 1)
            return WordDistribution.Empty;
        var (longest, average) = Measure(words.ConvertAll(static word => word.Length));
        var perLine = Round(lineLength / average);
        if (perLine <= FewWords && longest <= ShortWord)
            perLine = Round((float)lineLength / longest);
        var grown = Grow(perLine, words.Count, maxLines);
        return new WordDistribution(words, longest, grown, lineLength - (grown - perLine));
    }

    /// <summary>Puts words on lines one after the other.</summary>
    /// <param name="place">Gets each word with its line, and whether the whole list fits comfortably.</param>
    /// <returns>Whether it does.</returns>
    public static bool FillLines(WordDistribution list, int lines, int maxCharacters, int wordsPerLine, Action<string, int, bool> place)
    {
        var total = 0;
        foreach (var word in list.Words)
            total += word.Length;
        var fits = LinesOf(list.Words, wordsPerLine, lines, maxCharacters).Count == list.Words.Count;
        var isComfortable = fits && total < ManyLetters && list.Longest <= LongWord;
        var limit = total >= ManyLetters ? maxCharacters + 3 : fits ? maxCharacters : maxCharacters + 1;
        var placed = LinesOf(list.Words, wordsPerLine, lines, limit);
        for (var i = 0; i < placed.Count; i++)
            place(list.Words[i], placed[i], isComfortable);
        return isComfortable;
    }

    /// <summary>The line of each word; words that find none are left out.</summary>
    private static List<int> LinesOf(List<string> words, int wordsPerLine, int lines, int maxCharacters)
    {
        var found = new List<int>();
        var (line, count, length) = (0, 0, 0);
        foreach (var word in words)
        {
            if (count == wordsPerLine || length + word.Length > maxCharacters)
                (line, count, length) = (line + 1, 0, 0);
            if (line >= lines)
                break;
            found.Add(line);
            count++;
            length += word.Length;
        }
        return found;
    }

    private static (int Longest, float Average) Measure(List<int> lengths)
    {
        var (longest, total) = (0, 0);
        foreach (var length in lengths)
            (longest, total) = (Math.Max(longest, length), total + length);
        return (longest, (float)total / lengths.Count);
    }

    private static int Round(float number) => Math.Max(1, (int)Math.Round((double)number));

    /// <summary>As many words a line as it takes for all to have a place, and for none to stand alone on the last line.</summary>
    private static int Grow(int perLine, int words, int maxLines)
    {
        while (words > 1 && (perLine * maxLines < words || words % perLine == 1))
            perLine++;
        return perLine;
    }
}
