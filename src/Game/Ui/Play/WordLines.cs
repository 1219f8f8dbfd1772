namespace Tallowmere;

/// <summary>Shares the words to find out among the lines above the board.</summary>
public static class WordLines
{
    /// <summary>Lines that are always there for words.</summary>
    public const int Usual = 3;

    /// <summary>Lines for levels whose words need them.</summary>
    public const int Most = 6;

    /// <summary>Lines where the list has a side of the window for itself.</summary>
    public const int MostBesideBoard = 14;

    /// <summary>No word is left out as long as there are lines.</summary>
    /// <param name="wordsPerLine">So many words stand in a line at most.</param>
    /// <param name="lengthOf">The room that a word takes, in letters.</param>
    /// <param name="room">The letters that fit in a line.</param>
    public static List<List<string>> Fill(IReadOnlyList<string> words, int wordsPerLine, Func<string, int> lengthOf, int room, int most = Most)
    {
        var lines = new List<List<string>>();
        var length = 0;
        foreach (var word in words)
        {
            if (lines.Count == 0 || lines[^1].Count >= wordsPerLine || length + lengthOf(word) > room)
            {
                if (lines.Count == most)
                    break;
                lines.Add([]);
                length = 0;
            }
            lines[^1].Add(word);
            length += lengthOf(word);
        }
        return lines;
    }

    /// <summary>A word that is left alone on the last line gets company from the line before.</summary>
    public static void KeepCompany(List<List<string>> lines, Func<string, int> lengthOf, int room)
    {
        if (lines.Count < 2 || lines[^1].Count > 1 || lines[^2].Count < 3 || lengthOf(lines[^2][^1]) + lengthOf(lines[^1][0]) > room)
            return;
        lines[^1].Insert(0, lines[^2][^1]);
        lines[^2].RemoveAt(lines[^2].Count - 1);
    }

    /// <summary>
    /// The lines of a blocks level. Where there aren't enough, a line is only full with the word that doesn't fit any more, so that none has to be
    /// left out.
    /// </summary>
    /// <param name="levelWords">Of these, words that fill a line come first.</param>
    public static List<List<string>> FillBlocks(WordDistribution list, List<string> levelWords, int most)
    {
        var words = list.Words;
        var roomy = Fill(words, list.WordsPerLine, static word => word.Length, list.Size, most);
        var placed = 0;
        roomy.ForEach(line => placed += line.Count);
        if (placed == words.Count)
            return roomy;
        if (levelWords.FindAll(word => word.Length >= list.Size) is { Count: > 0 } longWords)
            words = [.. longWords, .. Utilities.EvenlyDistributeWords(levelWords.FindAll(word => word.Length < list.Size), 0, -1)];
        var lines = new List<List<string>>();
        var length = 0;
        foreach (var word in words)
        {
            if (lines.Count == 0 || ((lines[^1].Count >= list.WordsPerLine || length >= list.Size) && lines.Count < most))
            {
                lines.Add([]);
                length = 0;
            }
            lines[^1].Add(word);
            length += word.Length;
        }
        return lines;
    }
}
