using System.Diagnostics;
using System.Globalization;
using System.IO;
using Kestrelkit.Essentials;

namespace Fernhollow.Bench;

/// <summary>
/// Kills a process that saves without pause, at moments by chance, and looks at what it left: each file must load with its last
/// finished save, or with the one that was on its way.
/// </summary>
public static class SaveKiller
{
    /// <summary>The process saves this many files at once, so that each kill meets as many different moments of a save.</summary>
    public const int Savers = 32;

    private const int LongestLife = 25;

    /// <summary>Returns what was lost, one line each; nothing if all is well.</summary>
    public static List<string> Run(int kills)
    {
        var lost = new List<string>();
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        app.Log.Written += entry => lost.Add(entry.Text);
        for (var i = 0; i < kills; i++)
        {
            var finished = LiveAndDie(folder.FullPath, Random.Shared.Next(LongestLife));
            for (var saver = 0; saver < Savers; saver++)
            {
                var left = Savings.Load(Savings.FileOf(saver)).Number;
                if (left < finished[saver] || left > finished[saver] + 1)
                    lost.Add($"file {saver} holds state {left} after {finished[saver]} was saved");
            }
        }
        return lost;
    }

    /// <summary>The life of the process that is killed. It says which states are safe.</summary>
    public static void SaveForever(string folder)
    {
        var threads = new System.Threading.Thread[Savers];
        for (var i = 0; i < Savers; i++)
        {
            var saver = i;
            threads[i] = new System.Threading.Thread(() =>
            {
                // One that saves doesn't wait for the others.
                using var app = new App(new AppOptions { DataFolder = folder });
                var savings = Savings.Load(Savings.FileOf(saver));
                while (true)
                {
                    savings.Number++;
                    savings.Save(false);
                    if (!savings.LastSaveSucceeded)
                        throw new IOException("A save has failed.");
                    Console.WriteLine(FormattableString.Invariant($"{saver} {savings.Number}"));
                }
            });
        }
        Array.ForEach(threads, thread => thread.Start());
        Array.ForEach(threads, thread => thread.Join());
    }

    /// <summary>Starts the process, kills it some milliseconds after its first save, and answers the last finished state of each file.</summary>
    private static int[] LiveAndDie(string folder, int milliseconds)
    {
        var finished = Array.ConvertAll(new int[Savers], _ => 0);
        for (var saver = 0; saver < Savers; saver++)
            finished[saver] = Savings.Load(Savings.FileOf(saver)).Number;
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(SaveKiller).Assembly.Location, "save-forever", folder]) { RedirectStandardOutput = true };
        // Killed programs can't take the files away through which debuggers find them, so they get none.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        using var process = Process.Start(start)!;
        var line = process.StandardOutput.ReadLine();
        System.Threading.Thread.Sleep(milliseconds);
        process.Kill();
        for (; line != null; line = process.StandardOutput.ReadLine())
        {
            // The last line may be cut.
            if (line.Split(' ') is [var saver, var number] && int.TryParse(number, CultureInfo.InvariantCulture, out var state))
                finished[int.Parse(saver, CultureInfo.InvariantCulture)] = Math.Max(finished[int.Parse(saver, CultureInfo.InvariantCulture)], state);
        }
        process.WaitForExit();
        return finished;
    }

    private sealed class Savings : PersistentDataHelper<Savings>
    {
        public int Number;

        /// <summary>Enough to make a write last.</summary>
        public string Ballast = new('x', 30_000);

        public static string FileOf(int saver) => $"savings{saver}";
    }
}
