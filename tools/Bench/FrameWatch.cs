using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>Writes down how long the work for each frame takes, up to the moment in which it is shown.</summary>
internal class FrameWatch : Component
{
    private long _start;

    /// <summary>Where the frames are written down now; nowhere when it is null.</summary>
    public Figures? Counted { get; set; }

    /// <summary>Plays the game in a real window, with an eye on its frames, until the task has it quit.</summary>
    public static FrameWatch Play(string folder, WindowOptions window, Func<App, FrameWatch, IEnumerator<Wait>> task)
    {
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = folder });
        game.Start();
        var watch = new Node("Watch").Add<FrameWatch>();
        game.App.Scenes.Keep(watch.Node);
        watch.Run(task(game.App, watch));
        DesktopHost.Run(game.App, window);
        return watch;
    }

    protected override void OnStart() => Run(Watch());

    protected override void OnUpdate() => _start = Stopwatch.GetTimestamp();

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Counted?.Add(Stopwatch.GetElapsedTime(_start));
        }
    }
}
