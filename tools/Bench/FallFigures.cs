/*
 * Plays eight floors in a row without a window, dragging over the first selectable word until a
 * single word is left to find or none can be selected. After each drag, Watch draws frame after
 * frame while the game reports that a word is animating. It keeps two kinds of time: the real time
 * spent on a frame, and the game time from the find to the end of the animation.
 */
using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>High walls of blocks, drawn as in a window of a machine without a graphics processor: how long a frame takes while blocks burst and fall.</summary>
internal static class FallFigures
{
    private const int FirstFloor = 1610;
    private const int Floors = 8;

    public static void Print()
    {
        using var player = new NewPlayer();
        var host = player.Host;
        var (frames, falls) = (new Figures(), new Figures());
        for (var floor = FirstFloor; floor < FirstFloor + Floors; floor++)
        {
            Dispatcher.Dispatch(new StartBlocksCampaignGameEvent(floor, StartGameMode.Default));
            // The floor before is left with a word unfound, so a running game alone doesn't show
            // that the new floor has arrived; the index has to match as well.
            PlayFigures.Arrive(host, "the wall", () => GameStore.Instance.IsGameRunning && GameStore.Instance.GetCurrentLevelIndex() == floor);
            host.Advance(2);
            host.Window();
            // The last word would end the floor.
            while (GameStore.Instance.BlocksCampaignGameManager is { SelectableWords: [var word, ..], Wall.Level: var level } && level.GetWordsToFind().Count > 1)
            {
                var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
                host.Drag(Place(first), Place(last));
                // The first floor still makes what the others use.
                Watch(host, floor == FirstFloor ? new Figures() : frames, falls);
            }
        }
        Console.WriteLine($"at rest: {PlayFigures.Rest(host)} frames of ten seconds ask for a picture");
        Console.WriteLine($"a frame while blocks burst and fall: {frames}");
        Console.WriteLine(FormattableString.Invariant(
            $"from a find until the wall is at rest: median {falls.Median / 1000:0.00} s, worst {falls.Worst / 1000:0.00} s of {falls.Count}"));

        // The node's name puts the column first, unlike the tuple: row 2, column 5 is found as
        // “Blocks/5,2”.
        System.Numerics.Vector2 Place((int Row, int Col) cell) => host.Find($"Blocks/{cell.Col},{cell.Row}")!.WorldRect.Center;
    }

    private static void Watch(HeadlessHost host, Figures frames, Figures falls)
    {
        var start = host.App.Clock.Time;
        while (GameStore.Instance.IsWordAnimating)
        {
            var began = Stopwatch.GetTimestamp();
            host.App.Advance(HeadlessHost.FrameSeconds);
            host.Window();
            host.App.EndFrame();
            frames.Add(Stopwatch.GetElapsedTime(began));
        }
        falls.Add(TimeSpan.FromSeconds(host.App.Clock.Time - start));
        // The fall is already recorded, so this wait and the half second after it count in neither
        // of the figures.
        host.AdvanceUntil(() => !GameStore.Instance.BlocksCampaignGameManager.IsShuffling);
        host.Advance(0.5);
    }
}
