/*
 * Draws one crowded page in a window and prints frames a second, processor use and garbage, first
 * on OpenGL and then drawn in memory, each time moving and still. Measure builds the page in a
 * fresh app and sets two timers before it hands control to the window: the first notes the
 * starting values, the second prints the differences and quits. The display check and the kept
 * data folder also serve the other measurements that open a window.
 */
using System.Diagnostics;
using System.Numerics;

namespace Fernhollow.Bench;

/// <summary>
/// A page like a level in its busiest moment: 100 letters, 12 found words, 40 labels and 200 particles, all moving. And the
/// same page standing still.
/// </summary>
internal static class PageFigures
{
    private const double Seconds = 5;

    /// <summary>For measurements in a window. A player who comes back has all sounds ready, and nothing is made beside the frames.</summary>
    public static string KeptFolder => System.IO.Path.Combine(System.IO.Path.GetTempPath(), "fernhollow-bench");

    public static void Print()
    {
        if (!HasDisplay())
            return;
        foreach (var raster in new[] { false, true })
        {
            Measure("all moving", raster, isMoving: true);
            Measure("all still ", raster, isMoving: false);
        }
    }

    /// <summary>Says so when there is none.</summary>
    public static bool HasDisplay()
    {
        // Only Linux is checked, where a window needs an X11 or a Wayland display. Other systems
        // count as having one.
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") != null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != null)
            return true;
        Console.WriteLine("There is no display to open a window on.");
        return false;
    }

    private static void Measure(string name, bool raster, bool isMoving)
    {
        using var app = new App(new AppOptions { DataFolder = KeptFolder });
        Build(app.Scenes.Current.Root, isMoving);
        var process = Process.GetCurrentProcess();
        // The two timers share these. They hold the starting values first and the differences in
        // the end.
        var (frames, garbage, used, watch) = (0, 0L, TimeSpan.Zero, new Stopwatch());
        // The first second is left out, so that starting up does not blur the figures.
        app.Timers.After(1, () =>
        {
            frames = app.Clock.Frame;
            garbage = GC.GetAllocatedBytesForCurrentThread();
            used = process.TotalProcessorTime;
            watch.Start();
        });
        app.Timers.After(1 + (float)Seconds, () =>
        {
            process.Refresh();
            var time = watch.Elapsed.TotalSeconds;
            frames = app.Clock.Frame - frames;
            used = process.TotalProcessorTime - used;
            garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
            var place = raster ? "in memory" : "on OpenGL";
            // Processor time covers all threads, so it can pass 100% of a core. Garbage is counted
            // only for the thread that runs this timer, and divided in whole numbers.
            Console.WriteLine(FormattableString.Invariant(
                $"{name} {place}: {frames / time:0} frames a second, {used.TotalSeconds / time:0.0%} of a core, {garbage / frames} bytes of garbage a frame"));
            app.Quit();
        });
        DesktopHost.Run(app, new WindowOptions { Title = "Bench", Raster = raster, Size = (540, 960) });
    }

    public static void Build(Node root, bool isMoving)
    {
        new Node("Sky", root).Add(new Backdrop("#FFE9B8", "#A9DCC0", "#1D5A50"));
        var board = Kit.Slab(root, "Board").Sized(1000, 1110);
        for (var i = 0; i < 12; i++)
        {
            // There are ten rows, so words 10 and 11 lie over words 0 and 1. Word 3 stands at y
            // -320.
            var word = new Node("Word", board).At(0, 1, 20, -100 * (i % 10) - 20).Sized(600, 92);
            word.Add(new Shape(new ShapeStyle(i % 2 == 0 ? "#8FD69480" : "#9FD0F580")));
            Sway(word, i);
        }
        for (var i = 0; i < 100; i++)
        {
            // Ten columns by ten rows: cell 37 stands at x 700, y -330 and shows an L.
            var cell = new Node("Cell", board).At(0, 1, 100 * (i % 10), -110 * (i / 10)).Sized(100, 110);
            cell.Add(new Label($"{(char)('A' + i % 26)}", 76, FontWeight.ExtraBold)).Color = Palette.DarkInk;
            Sway(cell, i);
        }
        for (var i = 0; i < 40; i++)
        {
            // Four labels to a row: label 5 stands at x -130, y 870. Rows are 30 apart and labels
            // 40 high, so neighbouring rows overlap.
            var label = new Node("Label", root).At(0.5f, 0.5f, -400 + 270 * (i % 4), 900 - 30 * (i / 4)).Sized(260, 40);
            label.Add(new Label($"LAPWING {i}", 30, FontWeight.Bold));
            Sway(label, i);
        }
        // 100 new particles a second that live two seconds each make the 200 in the air.
        var fireflies = new ParticleStyle { Life = (2, 2), Size = (10, 20), Rate = 100, Speed = (40, 120), FromWholeNode = true };
        new Node("Fireflies", root).Sized(1000, 1000).Add(new Particles(fireflies, playsAtOnce: isMoving));

        void Sway(Node node, int index)
        {
            // Seven different durations, from 0.6 to 1.2 seconds, keep the nodes from moving in
            // step. The movement has no end, so a frame without motion does not occur.
            if (isMoving)
                node.MoveBy(new Vector2(10, 14), 0.6f + index % 7 * 0.1f).Ease(Eases.InOutSine).Loop(-1, yoyo: true);
        }
    }
}
