/*
 * Plays on the largest board without a window, with a new player and fixed chance, so that runs
 * can be compared. Print first counts the pictures the home page asks for at rest, then starts the
 * level, drags over its letters and rests again on the board. Rest and Arrive depend only on the
 * host they are given, and drive its clock themselves.
 */
using System.Numerics;

namespace Fernhollow.Bench;

/// <summary>The largest board under a finger, drawn in memory: how long a frame takes, and what the board costs when nobody touches it.</summary>
internal static class PlayFigures
{
    private const int Drags = 60;
    private const int FramesPerDrag = 24;
    private const int RestSeconds = 10;

    public static void Print()
    {
        using var player = new NewPlayer();
        var host = player.Host;
        var home = Rest(host);
        var level = FindLargestLevel();
        var start = host.App.Clock.Time;
        Dispatcher.Dispatch(new StartCampaignGameEvent(level, StartGameMode.Default));
        Arrive(host, "a level", () => GameStore.Instance.IsGameRunning);
        var board = GameStore.Instance.GetCurrentBoard()!;
        Console.WriteLine(FormattableString.Invariant($"level {level}, {board.cols} × {board.rows}: takes a drag {host.App.Clock.Time - start:0.00} s after \"Play\""));
        host.Advance(2);
        Console.WriteLine($"dragging, with the picture: {Drag(host, board)}");
        host.Advance(2);
        Console.WriteLine(FormattableString.Invariant($"at rest: {Rest(host)} of {RestSeconds * 60} frames ask for a picture; the first screen: {home}"));
    }

    /// <summary>
    /// Tries the levels in order and takes the first whose board is 12 by 13. It throws when there
    /// is none, since a smaller board would give figures that mean something else.
    /// </summary>
    private static int FindLargestLevel()
    {
        for (var level = 1; level <= Constants.LastLevel; level++)
        {
            if (GameStore.Instance.GetLevelBoardSize(level) is { x: 12, y: 13 })
                return level;
        }
        throw new InvalidOperationException("No level has the largest board.");
    }

    private static Figures Drag(HeadlessHost host, Board board)
    {
        // The fixed seed gives the same drags in each run.
        var (figures, random) = (new Figures(), new RandomSource(5));
        for (var drag = 0; drag < Drags; drag++)
        {
            var (from, to) = (Somewhere(), Somewhere());
            host.App.Input.Press(Pointer.Mouse, from);
            // 25 moves, because both ends are included: the first lies exactly on the start and
            // the last on the goal.
            for (var frame = 0; frame <= FramesPerDrag; frame++)
            {
                host.App.Input.Move(Pointer.Mouse, Vector2.Lerp(from, to, frame / (float)FramesPerDrag));
                // Taken after the move, so the figure holds the step of the game, the drawing of
                // the picture and the end of the frame. With three drags left out, 57 drags give
                // 1425 figures.
                var start = System.Diagnostics.Stopwatch.GetTimestamp();
                host.App.Advance(HeadlessHost.FrameSeconds);
                host.App.Renderer.Capture(540, 960).Dispose();
                host.App.EndFrame();
                // The first drags still make what the others use.
                if (drag >= 3)
                    figures.Add(System.Diagnostics.Stopwatch.GetElapsedTime(start));
            }
            host.App.Input.Release(Pointer.Mouse, to);
            // Lets the game handle the release before the next drag presses again.
            host.App.Step();
        }
        return figures;

        // The centre of a random letter. Both ends of a drag may fall on the same one.
        Vector2 Somewhere() => host.Find($"Letters/{random.Range(0, board.cols)},{random.Range(0, board.rows)}")!.WorldRect.Center;
    }

    /// <summary>
    /// Returns in how many of 600 frames the game asked to be drawn again; 0 means that it stands
    /// quite still.
    /// </summary>
    internal static int Rest(HeadlessHost host)
    {
        host.Advance(2);
        var pictures = 0;
        for (var frame = 0; frame < RestSeconds * 60; frame++)
        {
            // Clears the earlier request, so that only what the next step asks for is counted.
            host.App.RedrawDone();
            host.App.Step();
            pictures += host.App.NeedsRedraw ? 1 : 0;
        }
        return pictures;
    }

    internal static void Arrive(HeadlessHost host, string where, Func<bool> condition)
    {
        if (!host.AdvanceUntil(condition))
            throw new InvalidOperationException($"The game did not arrive at {where}.");
    }
}
