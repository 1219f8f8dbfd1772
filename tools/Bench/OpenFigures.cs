namespace Fernhollow.Bench;

/// <summary>The frames in which each moment is reached for the first time after the start, when nothing of it has been prepared.</summary>
internal static class OpenFigures
{
    public const string Verb = "open-once";

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        foreach (var moment in Moments.All.Keys)
            PublishedProgram.Run(Verb, moment);
    }

    /// <summary>The program that <see cref="Print"/> starts for each line.</summary>
    public static void Measure(string moment)
    {
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder });
        game.Start();
        var watch = new Node("Watch").Add<FrameWatch>();
        game.App.Scenes.Keep(watch.Node);
        watch.Run(Open(game.App, watch, moment));
        DesktopHost.Run(game.App, new WindowOptions { Title = "Bench", Size = (540, 960) });
        Console.WriteLine($"{moment,-12} the first time: {watch.Counted!.OfFrames()}");
    }

    private static IEnumerator<Wait> Open(App app, FrameWatch watch, string moment)
    {
        yield return Wait.For(Moments.Reach(app, "home"));
        yield return Wait.Seconds(2);
        watch.Counted = new Figures();
        yield return Wait.For(Moments.All[moment](app));
        yield return Wait.Seconds(0.5f);
        app.Quit();
    }
}
