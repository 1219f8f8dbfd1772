/*
 * Measures processor use, frames and memory of an untouched game, with a new process for each line
 * of the result. Print goes through all moments in two sizes, then two themes, and at last a game
 * hidden behind another window. Run writes the start of a line, and the process it starts
 * completes it, so only one may measure at a time. In that process, Measure opens the window while
 * its routine leads to the moment, lets it settle, measures and quits.
 */
using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>What the game costs while nobody touches it: each moment in a real window and a program of its own.</summary>
internal static class RestFigures
{
    public const string Verb = "rest-once";

    private const string Covered = "covered";
    private const float Settling = 16;
    private const float Seconds = 6;

    private static readonly (int Width, int Height)[] Sizes = [(540, 960), (1080, 1920)];

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        foreach (var moment in Moments.All.Keys)
        {
            foreach (var size in Sizes)
                Run(moment, size);
        }
        foreach (var theme in new[] { Theme.Light, Theme.Dark })
        {
            foreach (var moment in new[] { "home", "night" })
                Run(moment, Sizes[0], theme);
        }
        Run("home", Sizes[0], isCovered: true);
    }

    /// <summary>The program that <see cref="Print"/> starts for each line.</summary>
    public static void Measure(string[] arguments)
    {
        // The order is set in Start: moment, width, height, theme.
        var (moment, size) = (arguments[0], (int.Parse(arguments[1]), int.Parse(arguments[2])));
        var window = new WindowOptions { Title = "Bench", Size = size };
        if (moment == Covered)
        {
            // An app with nothing in it, only there to lie over the game. Nothing in it quits, so
            // Run has to kill it.
            using var empty = new App(new AppOptions { DataFolder = PageFigures.KeptFolder });
            DesktopHost.Run(empty, window);
            return;
        }
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder });
        // While a lesson speaks, what lies behind it rests.
        game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        game.Start();
        game.App.Routines.Start(Measure(game.App, moment, Enum.Parse<Theme>(arguments[3])));
        DesktopHost.Run(game.App, window);
    }

    private static IEnumerator<Wait> Measure(App app, string moment, Theme theme)
    {
        yield return Wait.For(Moments.Reach(app, moment));
        // Sent after the moment is reached and before the settling time, so that the change of
        // colours is over when counting begins.
        Dispatcher.Dispatch(new ChangedThemeEvent(theme));
        yield return Wait.RealSeconds(Settling);
        // From here on only differences count, so the start of the game and the way to the moment
        // are left out.
        var (frames, used, watch) = (app.Clock.Frame, Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        yield return Wait.RealSeconds(Seconds);
        var time = watch.Elapsed.TotalSeconds;
        // Covers all threads of the process, so the share can be more than 100% of one core.
        used = Environment.CpuUsage.TotalTime - used;
        using var process = Process.GetCurrentProcess();
        Console.WriteLine(FormattableString.Invariant(
            $"{used.TotalSeconds / time,6:0.0%} of a core, {(app.Clock.Frame - frames) / time:0} frames a second, {process.WorkingSet64 >> 20} MB"));
        app.Quit();
    }

    private static void Run(string moment, (int Width, int Height) size, Theme theme = Theme.Nature, bool isCovered = false)
    {
        var name = moment + (theme == Theme.Nature ? "" : $", {theme}") + (isCovered ? " behind another window" : "");
        // No line break here: the process started next writes the rest. The theme Nature is the
        // usual one and is not named.
        Console.Write($"{name,-28} {size.Width,4} × {size.Height,-4} ");
        using var process = Start(moment, size, theme);
        if (isCovered)
        {
            // It has to open after the game.
            process.WaitForExit(TimeSpan.FromSeconds(3));
            // Larger than the 540 × 960 of the game, so that it can hide the whole window.
            using var cover = Start(Covered, (1200, 1990), theme);
            process.WaitForExit();
            cover.Kill();
        }
        // Returns at once after the covered case, as the game has already ended there.
        process.WaitForExit();
    }

    private static Process Start(string moment, (int Width, int Height) size, Theme theme) =>
        Process.Start("dotnet", ["exec", typeof(RestFigures).Assembly.Location, Verb, moment, $"{size.Width}", $"{size.Height}", $"{theme}"]);
}
