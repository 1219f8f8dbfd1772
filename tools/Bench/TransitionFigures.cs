/*
 * Plays screen changes behind a cover in a real window and sorts the frames by what is seen: the
 * cover moving, the cover closed, the golden light, the opening menu. Measure sets up by hand the
 * managers that the transitions need, once for each of two quality levels. ChangeScreens is the
 * script that sends the transition events and points Counted at the figures of the current stage.
 * The window runs until the script quits the app, and only then are the four figures printed.
 */
namespace Fernhollow.Bench;

/// <summary>Screens that change behind a cover in a real window: a clearing and a board take turns, each made anew.</summary>
internal static class TransitionFigures
{
    private const int Changes = 12;

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        Measure("boughs", QualityLevel.High);
        Measure("mist  ", QualityLevel.Very_Low);
    }

    private static void Measure(string name, QualityLevel quality)
    {
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder });
        var app = game.App;
        Vor.Initialize(autoRemoteFetch: false);
        new Node("GameStore").Add<GameStore>();
        var manager = app.Templates.Make<QualityManager>("Managers/QualityManager");
        manager.Initialize();
        manager.SetQualityLevel(quality);
        app.TargetFrameRate = 60;
        app.Templates.Make("Managers/ImagesProvider");
        app.Templates.Make(nameof(TransitionController));
        app.Templates.Make(nameof(ScreenCapture));
        var watch = new Node("Watch").Add<ChangeWatch>();
        // The script has to be under way before DesktopHost.Run, which comes back only when the
        // app has ended.
        watch.Run(ChangeScreens(app, watch));
        DesktopHost.Run(app, new WindowOptions { Title = "Bench", Size = (1080, 1920) });
        Console.WriteLine($"{name}, a frame:");
        Console.WriteLine($"  while the cover moves   {watch.Moving.OfFrames()}");
        Console.WriteLine($"  while it is closed      {watch.Closed.OfFrames()}");
        Console.WriteLine($"  in golden light         {watch.Light.OfFrames()}");
        Console.WriteLine($"  behind the opening menu {watch.Menu.OfFrames()}");
    }

    private static IEnumerator<Wait> ChangeScreens(App app, ChangeWatch watch)
    {
        var page = MakePage(app, isBoard: false);
        for (var i = 0; i < Changes; i++)
        {
            yield return Wait.Seconds(0.5f);
            // The first page is a clearing, so even rounds bring a board and odd ones a clearing.
            // Each round thus changes the kind of page, and the 12 rounds make 6 of each.
            var isBoard = i % 2 == 0;
            watch.Counted = watch.Moving;
            Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
            // Show and hide take opposite values in one change: on the way to a board, show gets
            // false and hide gets true.
            Dispatcher.Dispatch(new ShowTransitionEvent(!isBoard));
            yield return Wait.Seconds(Vor.TransitionSpeed);
            watch.Counted = watch.Closed;
            // The old page goes and the new one is made while the cover is closed, so the cost of
            // both falls into Closed.
            page.DestroyNow();
            page = MakePage(app, isBoard);
            // Sent only when the new board exists, so that the board can hear it.
            if (isBoard)
                Dispatcher.Dispatch(new InitializeShuffleGameEvent());
            yield return Wait.Seconds(0.2f);
            if (isBoard)
                Dispatcher.Dispatch(new SendTransitionToBackgroundEvent());
            Dispatcher.Dispatch(new HideTransitionEvent(isBoard));
            // The first three frames after the order to open still count as closed. Without this
            // wait their cost would be put down to the moving cover.
            yield return Wait.Frames(3);
            watch.Counted = watch.Moving;
            yield return Wait.Seconds(Vor.TransitionSpeed);
            // Neither the end of the change nor the half second before the next one is counted.
            watch.Counted = null;
        }
        // The last round, i = 11, left a clearing. The golden light is measured over a board,
        // which gets a second to settle uncounted.
        page.DestroyNow();
        MakePage(app, isBoard: true);
        Dispatcher.Dispatch(new InitializeShuffleGameEvent());
        Dispatcher.Dispatch(new HideTransitionEvent(true));
        yield return Wait.Seconds(1);
        watch.Counted = watch.Light;
        Dispatcher.Dispatch(new ShowFinishTransitionEvent());
        yield return Wait.Seconds(2);
        Dispatcher.Dispatch(new HideFinishTransitionEvent());
        yield return Wait.Seconds(0.2f);
        // The light was counted up to here, its hiding included. From now on the frames belong to
        // the menu, until the app quits.
        watch.Counted = watch.Menu;
        Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.FullScreen));
        Dispatcher.Dispatch(new SendTransitionToCustomForegroundEvent(10));
        Dispatcher.Dispatch(new ShowMenuTransitionEvent());
        yield return Wait.Seconds(2);
        app.Quit();
    }

    private static Node MakePage(App app, bool isBoard)
    {
        if (!isBoard)
            return Kit.Woodland(app.Scenes.Current.Root);
        var page = new Node("Page", app.Scenes.Current.Root).Stretch();
        PageFigures.Build(page, isMoving: false);
        return page;
    }

    private sealed class ChangeWatch : FrameWatch
    {
        public Figures Moving { get; } = new();

        /// <summary>A slow frame isn't seen while the cover is closed.</summary>
        public Figures Closed { get; } = new();

        public Figures Light { get; } = new();

        public Figures Menu { get; } = new();
    }
}
