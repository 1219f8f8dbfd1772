/*
 * Measures the map in a headless game at levels 1, 1950 and 3900, one after the other in the same
 * process. For each level the map is shown, the path takes its last step, the map is dragged, and
 * then it is hidden again before the next level is set. Show has to come first, because GoOn and
 * Drag work on the map it leaves open. Those two collect their frame times through Frame, which
 * also keeps the game at its real pace.
 */
using System.Diagnostics;
using System.Numerics;
using System.Threading;

namespace Fernhollow.Bench;

/// <summary>
/// What it costs to show the map, to let the path go on and to drag it, where no graphics processor helps, at the foot of the path, in its middle
/// and at its end.
/// </summary>
internal static class MapFigures
{
    private const int Drags = 15;

    public static void Print()
    {
        using var folder = new TemporaryFolder();
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = folder.FullPath });
        // Registered before the start, so that the home screen the game opens is already the empty
        // one and the map is not prepared early.
        game.App.Templates.AddScreen(ScreenIDs.HOME_SCREEN, node => node.Add<NoHome>());
        var host = new HeadlessHost(game.App);
        game.Start();
        host.Advance(6);
        Dispatcher.Dispatch(new GameCancelEvent());
        host.Advance(1);
        foreach (var level in (ReadOnlySpan<int>)[1, 1950, 3900])
        {
            GameStore.Instance.SetCampaignLevel(level - 1);
            Show(host, level);
            GoOn(host, level);
            Drag(host, level);
            MapController.Instance.Hide();
            // Gives the map time to go away, so that the next Show starts from a hidden one.
            host.Advance(5);
        }
    }

    private static void Show(HeadlessHost host, int level)
    {
        var process = Process.GetCurrentProcess();
        var (start, before) = (Stopwatch.GetTimestamp(), process.TotalProcessorTime);
        var called = TimeSpan.Zero;
        host.App.Post(() =>
        {
            MapController.Instance.Show(jumpToPrevButton: false);
            MapController.Instance.RunEntryAnimation();
            // Covers the wait for the posted action and the two calls in it, but not the rest of
            // that frame.
            called = Stopwatch.GetElapsedTime(start);
        });
        // At least one step runs before IsReady is asked, which gives the posted calls their turn.
        // The short sleep leaves time to work on other threads.
        do
        {
            host.App.Step();
            Thread.Sleep(1);
        }
        while (!MapController.Instance.IsReady);
        host.Window();
        process.Refresh();
        // The work adds up the processor time of all threads, so it can be more than the time that
        // has passed.
        var (time, work) = (Stopwatch.GetElapsedTime(start), process.TotalProcessorTime - before);
        Console.WriteLine(FormattableString.Invariant(
            $"level {level,4}: shown after {time.TotalMilliseconds:0} ms, {work.TotalMilliseconds:0} ms of work, the longest frame {called.TotalMilliseconds:0} ms"));
    }

    private static void GoOn(HeadlessHost host, int level)
    {
        if (level == 1)
            return;
        var frames = new Figures();
        host.App.Post(MapController.Instance._MapGenerator.ShowLastStep);
        for (var i = 0; i < 110; i++)
            Frame(host, frames);
        Console.WriteLine($"level {level,4}: a frame while the path goes on {frames}");
    }

    private static void Drag(HeadlessHost host, int level)
    {
        var (frames, input) = (new Figures(), host.App.Input);
        // At level 1 the pointer goes from y 300 down to -260 and is released at -300; elsewhere
        // it goes from -300 to 260 and is released at 300. At the foot of the path the map can
        // only follow in one direction.
        var way = level == 1 ? -1 : 1;
        for (var i = 0; i < Drags; i++)
        {
            input.Press(Pointer.Mouse, new Vector2(300, -way * 300));
            for (var step = 0; step < 15; step++)
            {
                input.Move(Pointer.Mouse, new Vector2(300, way * (-300 + step * 40)));
                Frame(host, frames);
            }
            input.Release(Pointer.Mouse, new Vector2(300, way * 300));
            for (var glide = 0; glide < 15; glide++)
                Frame(host, frames);
        }
        // No collection is forced, so the managed figure includes garbage that is still waiting. A
        // megabyte is a million bytes here.
        var (managed, all) = (GC.GetTotalMemory(false) / 1_000_000, Environment.WorkingSet / 1_000_000);
        Console.WriteLine($"level {level,4}: a frame of dragging {frames}; memory {managed} MB managed, {all} MB in all");
    }

    private static void Frame(HeadlessHost host, Figures frames)
    {
        var start = Stopwatch.GetTimestamp();
        host.App.Step();
        host.Window();
        var time = Stopwatch.GetElapsedTime(start);
        frames.Add(time);
        // The time is taken before the sleep, so the pause is not part of the figure. A frame that
        // took longer than its share gets no pause, and the lost time is not made up later.
        var rest = (int)(HeadlessHost.FrameSeconds * 1000 - time.TotalMilliseconds);
        if (rest > 0)
            Thread.Sleep(rest);
    }

    /// <summary>Leaves the map to be shown for the first time by whoever measures it.</summary>
    private sealed class NoHome : UIScreen
    {
        /// <summary>
        /// There is nothing to animate, so both ways report their end at once.
        /// </summary>
        public override void OnPush(Data? data) => PushFinished();

        public override void OnPop() => PopFinished();

        public override void OnBackButton() { }

        protected override void OnSetup() { }
    }
}
