/*
 * Pushes the settings screen again and again on a headless host and times two things apart: the
 * push with its first step, and the longest of the steps that follow until the UI manager is
 * ready. Measure runs once for a screen that isn't kept and once for one that is, on the same
 * player.
 */
using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>What a push costs: the call with the frame that it happens in, and the dearest frame until the screen has arrived.</summary>
internal static class ScreenFigures
{
    private const int Times = 30;

    public static void Print()
    {
        using var player = new NewPlayer();
        var host = player.Host;
        host.Advance(2);
        Measure("a screen that is made anew", host, fromCache: false);
        Measure("a screen from the cache   ", host, fromCache: true);
    }

    private static void Measure(string what, HeadlessHost host, bool fromCache)
    {
        var (push, dearest) = (new Figures(), new Figures());
        // The rounds -3 to -1 run in full but aren't counted. They also put the first screen into
        // the cache, so that the 30 counted rounds with fromCache find it there.
        for (var i = -3; i < Times; i++)
        {
            var start = Stopwatch.GetTimestamp();
            UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
            host.App.Step();
            var pushed = Stopwatch.GetElapsedTime(start);
            var longest = TimeSpan.Zero;
            while (!UIManager.Instance.IsManagerReady)
            {
                start = Stopwatch.GetTimestamp();
                host.App.Step();
                host.Picture().Dispose();
                longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
            }
            if (i >= 0)
            {
                push.Add(pushed);
                dearest.Add(longest);
            }
            // Must be set before the pop, as it decides what the next round's push finds.
            UIManager.Instance.GetTopScreen()!.KeepCached = fromCache;
            UIManager.Instance.QueuePop(instant: true);
            host.Advance(0.1);
        }
        Console.WriteLine($"{what}: push {push}");
        Console.WriteLine($"{what}: dearest frame of the entry, drawn in memory, {dearest}");
    }
}
