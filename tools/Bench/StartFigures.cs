using System.Diagnostics;
using System.Runtime;

namespace Fernhollow.Bench;

/// <summary>From the start of the program to the first screen that takes a click, in a real window: where the time goes.</summary>
internal static class StartFigures
{
    private const double MostSeconds = 60;

    /// <summary>Launches the game as a new player sees it, and then as one who comes back. Each launch is a program of its own.</summary>
    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        using var data = new TemporaryFolder();
        foreach (var launch in new[] { "the first launch", "a later one", "once more" })
        {
            Console.WriteLine($"{launch}: at second, milliseconds, part");
            PublishedProgram.Run("start-once", data.FullPath);
        }
    }

    public static void Launch(string data)
    {
        var program = new BootTimeline();
        program.Mark("The program runs");
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = data });
        game.App.Log.Written += entry =>
        {
            if (entry.Kind != LogKind.Message)
                Console.WriteLine($"  {entry.Kind}: {entry.Text}");
        };
        game.Start();
        program.Mark("The game is made");
        string[] splash = ["Logo", "Woodland"];
        var seen = 0;
        game.App.Arranging += () =>
        {
            if (game.App.Clock.Frame == 1)
                program.Mark("The window is open");
            if (seen < splash.Length && game.App.Scenes.Kept.Root.FindDeep(splash[seen]) != null)
            {
                var part = splash[seen++];
                game.App.Post(() => program.Mark($"The {part} is seen"));
            }
            if (!game.App.Own<BootTimeline>().IsComplete)
                return;
            if (GameStore.Instance.IsGameRunning)
                program.Mark("The first level is in play");
            if (FirstScreen.IsHome || GameStore.Instance.IsGameRunning)
                game.App.Quit();
        };
        DesktopHost.Run(game.App, new WindowOptions { Title = "Fernhollow", Size = (540, 960), Seconds = MostSeconds });
        var start = BootTimeline.Now - (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        var parts = (List<BootTimeline.Part>)[.. program.Parts, .. game.App.Own<BootTimeline>().Parts];
        parts.Sort(static (one, other) => one.End.CompareTo(other.End));
        foreach (var part in parts)
            Console.WriteLine(FormattableString.Invariant($"  {part.End - start:0.000} {(part.End - part.Begin) * 1000,6:0}  {part.Name}"));
        var (work, compiling) = (Environment.CpuUsage.TotalTime.TotalSeconds, JitInfo.GetCompilationTime().TotalSeconds);
        Console.WriteLine(FormattableString.Invariant(
            $"  {work:0.000} seconds of processor time, {compiling:0.000} of them for compiling {JitInfo.GetCompiledMethodCount()} methods"));
    }
}
