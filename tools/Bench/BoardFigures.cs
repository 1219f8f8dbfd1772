/*
 * Times the making of word boards in two ways. Print pairs each grid size with each number of
 * words and leaves each pair to PrintSize, which makes a thousand boards from words drawn with
 * numbered seeds. PrintCampaign goes through the shipped content in order and has PrintAll list,
 * by index, what got no board, a taller one or one that lacks words. Both create an App before
 * they read any content.
 */
using System.Diagnostics;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Bench;

/// <summary>Making boards: how long it takes, and whether every level of the campaign gets one.</summary>
internal static class BoardFigures
{
    private const int Seeds = 1000;
    private static readonly (int Columns, int Rows)[] Sizes = [(6, 7), (9, 10), (12, 13)];
    private static readonly int[] WordCounts = [6, 9, 12];

    /// <summary>Boards of three sizes, each with three numbers of words. Twelve words don't fit on the smallest one.</summary>
    public static void Print()
    {
        using var app = new App();
        var words = new List<string>();
        foreach (var category in LevelContent.Current.SearchData.GetCategories())
            words.AddRange(category.GetWords());
        foreach (var (columns, rows) in Sizes)
        {
            // Words longer than the grid is wide are left out beforehand: with 6 columns, a word
            // of 7 letters is never drawn.
            foreach (var count in WordCounts)
                PrintSize(new GridSize(columns, rows), words.FindAll(word => word.Length <= columns), count);
        }
    }

    /// <summary>Makes the board of every level, saying and phrase that the game ships.</summary>
    public static void PrintCampaign()
    {
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        app.Log.Written += entry => Console.WriteLine(entry.Text);
        Vor.Initialize(autoRemoteFetch: false);
        var content = LevelContent.Current;
        PrintAll("campaign levels", content.SearchData.GetLastLevel(), index => content.SearchData.GetLevel(index));
        PrintAll("sayings", content.Quotes.GetLastQuotesLevel(), content.Quotes.GetQuotesLevel);
        var phrases = content.Phrases.GetEntries("en");
        // PrintAll counts from 1 and the list from 0, so index 1 takes phrases[0].
        PrintAll("phrases of the day", phrases.Count, index => HiddenPhraseHandler.BuildLevelFromEntry(phrases[index - 1]));
    }

    private static void PrintAll(string what, int count, Func<int, WSLevel?> getLevel)
    {
        var (missing, larger, incomplete, unbalanced) = (new List<int>(), new List<int>(), new List<int>(), 0);
        var times = new Figures();
        for (var index = 1; index <= count; index++)
        {
            // The measured span covers fetching the level and processing it as well as making the
            // board. An index without a board adds its time too.
            var start = Stopwatch.GetTimestamp();
            var level = getLevel(index);
            level?.ProcessInfo();
            // A null level passes through the conditional calls and leaves the board null, so it
            // is listed as missing just like a board that could not be made.
            var board = level?.Board!.GenerateBoardNow(index, forceRandom: level.IsQuoteLevel());
            times.Add(Stopwatch.GetElapsedTime(start));
            if (board == null)
            {
                missing.Add(index);
                continue;
            }
            // Growth is judged by the rows alone. The checks from here on are independent, so one
            // board can appear in several of the lists.
            if (board.rows > level!.Board!.GridSize.y)
                larger.Add(index);
            if (board.words.Count < level.Words.Count)
                incomplete.Add(index);
            if (!WSBoard.IsAGoodBoard(board))
                unbalanced++;
        }
        Console.WriteLine($"{count} {what}: {times}");
        Console.WriteLine($"  no board: {missing.Count} {string.Join(' ', missing)}");
        Console.WriteLine($"  needed a larger grid: {larger.Count} {string.Join(' ', larger)}");
        Console.WriteLine($"  without all their words: {incomplete.Count} {string.Join(' ', incomplete)}");
        Console.WriteLine($"  with few words in one of the directions: {unbalanced}");
    }

    private static void PrintSize(GridSize size, List<string> words, int count)
    {
        var (larger, missing, memory) = (0, 0, 0L);
        var times = new Figures();
        for (var seed = 1; seed <= Seeds; seed++)
        {
            var random = new DeterministicRandom(seed);
            var chosen = new HashSet<string>();
            // The set ignores a word drawn twice, so the loop goes on until there are enough
            // different ones. The list must hold at least that many, as nothing else ends the
            // loop.
            while (chosen.Count < count)
                chosen.Add(words[random.NextInt(words.Count)]);
            var board = new WSBoard { GridSize = size, Words = [.. chosen] };
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            var made = board.GenerateBoardNow(seed);
            times.Add(Stopwatch.GetElapsedTime(start));
            // Counts the bytes this thread allocated during the call, whether or not they were
            // collected since. The largest amount of all seeds is kept, not the average.
            memory = Math.Max(memory, GC.GetAllocatedBytesForCurrentThread() - before);
            larger += made!.rows > size.y ? 1 : 0;
            missing += made.words.Count < count ? 1 : 0;
        }
        Console.WriteLine($"{size.x,2} × {size.y,-2} {count,2} words: {times}; {memory / 1024} KB at most; {larger} grew, {missing} lack a word");
    }
}
