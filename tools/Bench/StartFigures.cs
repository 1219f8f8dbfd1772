/*
 * Launches the game in a window, notes when each part of the start ends, and prints the parts in
 * order of time. Print has this done three times over one data folder, so the later launches find
 * what the first one left. Launch hooks into the app's Arranging event, which looks for the
 * splash, the first screen and the first level. Once the first screen is there, a FrameWatch
 * counts the frames until a timer quits, and the report follows when the window has closed.
 */
using System.Diagnostics;
using System.Runtime;

namespace Fernhollow.Bench;

/// <summary>
/// From the start of the program to the first screen that takes a click, in a real window: where the time goes. And how smoothly the
/// seconds after that pass, while much is still got ready.
/// </summary>
internal static class StartFigures
{
    private const double MostSeconds = 60;
    private const float SecondsAfter = 10;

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
        var watch = new Node("Watch").Add<FrameWatch>();
        game.App.Scenes.Keep(watch.Node);
        string[] splash = ["Logo", "Woodland"];
        var (seen, work) = (0, "");
        game.App.Arranging += () =>
        {
            if (game.App.Clock.Frame == 1)
                program.Mark("The window is open");
            // Looks for the splash nodes in the order of the array, one at most in each call:
            // Woodland is looked for only after Logo was found.
            if (seen < splash.Length && game.App.Scenes.Kept.Root.FindDeep(splash[seen]) != null)
            {
                // Kept in a local, because seen has moved on when the posted action runs.
                var part = splash[seen++];
                game.App.Post(() => program.Mark($"The {part} is seen"));
            }
            var isThere = game.App.Own<BootTimeline>().IsComplete && (FirstScreen.IsHome || GameStore.Instance.IsGameRunning);
            // Counted doubles as the flag that this was done: it is null until the first screen is
            // there, so the marks, the processor figures and the timer happen once.
            if (!isThere || watch.Counted != null)
                return;
            if (GameStore.Instance.IsGameRunning)
                program.Mark("The first level is in play");
            (work, watch.Counted) = (Work(), new Figures());
            game.App.Timers.After(SecondsAfter, game.App.Quit);
        };
        DesktopHost.Run(game.App, new WindowOptions { Title = "Fernhollow", Size = (540, 960), Seconds = MostSeconds });
        // The process's start on the timeline's clock. If the clock shows 12 s and the process is
        // 5 s old, start is 7, and a part that ended at 9 prints as 2.000.
        var start = BootTimeline.Now - (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        // The game keeps a timeline of its own. Both are joined and then sorted by their ends, so
        // parts that overlap stand in the order in which they finished.
        var parts = (List<BootTimeline.Part>)[.. program.Parts, .. game.App.Own<BootTimeline>().Parts];
        parts.Sort(static (one, other) => one.End.CompareTo(other.End));
        foreach (var part in parts)
            Console.WriteLine(FormattableString.Invariant($"  {part.End - start:0.000} {(part.End - part.Begin) * 1000,6:0}  {part.Name}"));
        Console.WriteLine(work);
        Console.WriteLine($"  a frame of the next ten seconds: {watch.Counted?.OfFrames()}");
    }

    private static string Work()
    {
        var (all, compiling) = (Environment.CpuUsage.TotalTime.TotalSeconds, JitInfo.GetCompilationTime().TotalSeconds);
        return FormattableString.Invariant(
            $"  {all:0.000} seconds of processor time, {compiling:0.000} of them for compiling {JitInfo.GetCompiledMethodCount()} methods");
    }
}
