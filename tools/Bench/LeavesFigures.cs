/*
 * Times how long the transition cover stays fully closed, and how long it takes from a press until
 * the letters show, for two window sizes. For each size, Print runs the published program three
 * times on one data folder. Launch 0 only stores a level at the end of a place, and launches 1 and
 * 2 measure. A measuring launch clicks through two levels and then stores the starting point for
 * the next one, so the launches depend on their order.
 */
namespace Fernhollow.Bench;

/// <summary>How long a player sees nothing but leaves, in a real window: at the first level after a start, and where the path comes to a new place.</summary>
internal static class LeavesFigures
{
    public const string Verb = "leaves-once";

    private const float LookAtHome = 4;
    private const float LookAtEnd = 4;
    private const float Closed = 0.5f;

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        foreach (var size in new[] { "540", "1080" })
        {
            using var data = new TemporaryFolder();
            // The first launch only makes a player who has come some way.
            for (var launch = 0; launch < 3; launch++)
                PublishedProgram.Run(Verb, data.FullPath, size, $"{launch}");
        }
    }

    /// <summary>The program that <see cref="Print"/> starts for each launch.</summary>
    public static void Measure(string data, int width, int launch)
    {
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = data });
        game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        game.Start();
        game.App.Routines.Start(launch == 0 ? Prepare(game.App) : Play(game.App, $"{width} × {width * 16 / 9}"));
        // The height follows from the width in whole numbers: 540 gives 960, and 1080 gives 1920.
        DesktopHost.Run(game.App, new WindowOptions { Title = "Bench", Size = (width, width * 16 / 9) });
    }

    private static IEnumerator<Wait> Prepare(App app)
    {
        yield return Wait.For(FirstScreen.GoHome(app));
        // The stored level is one below the level to be played next. If the place ended at level
        // 30, 29 would be stored, so the next launch plays 30 first and enters a new place after
        // it.
        GameStore.Instance.SetCampaignLevel(LastLevelOfPlace(21) - 1);
        app.Quit();
    }

    private static int LastLevelOfPlace(int level) => GameStore.Instance.GetSubChapterForLevel(level)!.EndLevel;

    private static IEnumerator<Wait> Play(App app, string size)
    {
        yield return Wait.For(FirstScreen.GoHome(app));
        yield return Wait.Seconds(LookAtHome);
        var store = GameStore.Instance;
        var cover = app.Scenes.FindFirst<TransitionController>()!._DynamicTransitionImage;
        var (start, closed) = (app.Clock.Time, 0f);
        UIManager.Instance.Canvas.FindDeep("PlayButton")!.Get<Button>()!.Click();
        yield return Wait.For(WatchLeaves());
        Print("the first level after a start");

        Dispatcher.Dispatch(new DebugFinishLevelEvent());
        yield return Wait.Until(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN));
        var next = UIManager.Instance.GetTopScreen()!.Node.FindDeep("NextGameButton")!;
        yield return Wait.Until(() => next.Opacity > 0.5f);
        yield return Wait.Seconds(LookAtEnd);
        (start, closed) = (app.Clock.Time, 0);
        next.Get<Button>()!.Click();
        // The finished level may still count as running. Without this wait, WatchLeaves could end
        // at once, before the leaves have begun to close.
        yield return Wait.While(() => store.IsGameRunning);
        yield return Wait.For(WatchLeaves());
        Print("the first level of a new place");
        store.SetCampaignLevel(LastLevelOfPlace(store.GetNextCampaignLevel() + 1) - 1);
        app.Quit();

        IEnumerator<Wait> WatchLeaves()
        {
            // Ends when the game runs and the cover is gone. Only frames whose progress is exactly
            // 0.5 add to the closed time, so the way in and the way out count only in the total.
            while (!store.IsGameRunning || cover.Node.Active)
            {
                yield return Wait.Frame;
                if (cover.Node.Active && cover.Material?.Number("_Progress") == Closed)
                    closed += app.Clock.RealDelta;
            }
        }

        void Print(string when) =>
            Console.WriteLine(FormattableString.Invariant(
                $"{size}, {when}: {closed:0.00} s behind closed leaves, {app.Clock.Time - start:0.00} s from the press to the letters"));
    }
}
