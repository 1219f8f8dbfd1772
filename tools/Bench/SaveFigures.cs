/*
 * Times what a save costs and counts what interrupted saves lose. Print first fills the user data
 * with boards, so that the file has weight, and then takes two figures from the same app: a frame
 * that changes the coins, saves and steps, and a save whose result is read within the timed part.
 * PrintKills leaves the work to SaveKiller and prints the losses that it returns.
 */
using System.IO;
using Kestrelkit.Essentials;

namespace Fernhollow.Bench;

/// <summary>Saving a player who has played for long: every coin that is spent does this. No frame may wait for the disk.</summary>
internal static class SaveFigures
{
    private const int UnfinishedBoards = 10;

    public static void Print()
    {
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        app.Log.Written += entry => Console.WriteLine(entry.Text);
        Vor.Initialize(autoRemoteFetch: false);
        Fill();
        var coins = 0;
        var frame = Figures.Of(300, () =>
        {
            // Both measurements raise the same counter, so each save holds a number of coins that
            // the one before it didn't have.
            Vor.UserData.Wallet["COINS"] = ++coins;
            Vor.Save();
            app.Step();
        }, warmUp: 500);
        var disk = Figures.Of(100, () =>
        {
            Vor.UserData.Wallet["COINS"] = ++coins;
            Vor.Save();
            // A failed save ends the run, so no figure is printed for writes that didn't succeed.
            if (!Vor.LastSaveSucceeded)
                throw new IOException("A save has failed.");
        });
        var size = new FileInfo(Path.Combine(folder.FullPath, "dodere.dat")).Length;
        Console.WriteLine($"a frame in which a coin is spent ({size / 1024} KB): {frame}");
        Console.WriteLine($"until it is on the disk: {disk}");
    }

    public static void PrintKills()
    {
        const int kills = 30;
        var lost = SaveKiller.Run(kills);
        // With 32 savers at work in each kill, 30 kills make 30 × 32 = 960 interrupted saves.
        Console.WriteLine($"{kills * SaveKiller.Savers} interrupted saves, {lost.Count} losses");
        lost.ForEach(Console.WriteLine);
    }

    private static void Fill()
    {
        for (var level = 0; level < UnfinishedBoards; level++)
        {
            var board = new Board { rows = 10, cols = 10 };
            for (var word = 0; word < 10; word++)
            {
                board.words.Add($"LAPWING{word}");
                board.foundWords.Add($"LAPWING{word}");
                board.extraWords.Add($"WING{word}");
                board.wordPlacements.Add(new Board.WordPlacement { word = $"LAPWING{word}" });
            }
            // Fills the board row by row: cell 37 gets row 3 and column 7.
            for (var cell = 0; cell < 100; cell++)
                board.boardCharacters.Add(new Board.BoardCharacters { row = cell / 10, col = cell % 10, character = 'A' });
            board.ProcessBoard();
            Vor.UserData.SavedBoards[$"level {level}"] = new UDictionary<string, Board> { ["en"] = board };
        }
    }
}
