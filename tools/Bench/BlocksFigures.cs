/*
 * Builds the wall of each floor from 1 to the last and times nothing but the creator's call. Each
 * wall is then opened as a playable board, outside the timed span, to count its tiles and the
 * words selectable at the start. Sums run over all floors and are divided once, at the end.
 */
using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>Walls of blocks: how long it takes to build one, and how large they get.</summary>
internal static class BlocksFigures
{
    public static void Print()
    {
        using var app = new App();
        var floors = LevelContent.Current.Blocks;
        var times = new Figures();
        var (grown, cells, blocks, readable) = (0, 0, 0, 0);
        for (var floor = 1; floor <= floors.GetLastLevel(); floor++)
        {
            var level = floors.GetLevel(floor)!;
            var (cols, rows) = level.BoardLayout;
            var start = Stopwatch.GetTimestamp();
            var board = BlocksBoardCreator.Create(level.Words, rows, cols, floor)!;
            times.Add(Stopwatch.GetElapsedTime(start));
            // A wall counts once, whether it exceeds its plan in rows, in columns or in both.
            grown += board.rows > rows || board.cols > cols ? 1 : 0;
            cells += board.rows * board.cols;
            var play = new BlocksBoard(new LevelSaveData { wordsInLevel = level.Words, boardData = board });
            blocks += play.Tiles.Count;
            readable += play.SelectableWords.Count;
        }
        // A float, so that the averages keep their fractions: 7 words on 2 floors give 3.5.
        var count = (float)floors.GetLastLevel();
        Console.WriteLine($"{count} floors: {times}");
        Console.WriteLine($"  larger than planned: {grown}; {blocks / count:0} blocks on {cells / count:0} places; {readable / count:0.0} words can be traced at first");
    }
}
