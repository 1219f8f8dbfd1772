/*
 * Plays four levels in a real window by dispatching events and clicking buttons, and times the
 * stages between the last word of one level and the next board, then the way home. PlayLevels is
 * the script: it waits for the state of the store or the top screen and then points Counted at the
 * figures of the stage that begins. Patience isn't fed by frames but by the script, once for each
 * level. Print runs the window until the script quits and then prints.
 */
namespace Fernhollow.Bench;

/// <summary>From the last word of a level to the next board, and home at last, in a real window.</summary>
internal static class WinFigures
{
    private const int FirstLevel = 15;
    private const int Levels = 4;

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        // A folder of its own, as the levels won here change the saved progress, which the other
        // benches on KeptFolder would otherwise find.
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder + "-win" });
        // Set before the game starts, so that no lesson stands in the way of the script.
        game.App.Settings.Set(OnBoardingManager.LessonsSetting, "off");
        game.Start();
        var watch = new Node("Watch").Add<WinWatch>();
        watch.Run(PlayLevels(game.App, watch));
        DesktopHost.Run(game.App, new WindowOptions { Title = "Bench", Size = (540, 960) });
        Console.WriteLine($"a frame while the board celebrates  {watch.Board.OfFrames()}");
        Console.WriteLine($"a frame of the level's end          {watch.End.OfFrames()}");
        Console.WriteLine($"a frame on the way to the next one  {watch.Next.OfFrames()}");
        Console.WriteLine($"a frame of the way home             {watch.Home.OfFrames()}");
        Console.WriteLine(FormattableString.Invariant($"until the next level can be played  {watch.Patience.Median / 1000:0.0} s"));
    }

    private static IEnumerator<Wait> PlayLevels(App app, WinWatch watch)
    {
        yield return Wait.For(FirstScreen.GoHome(app));
        yield return Wait.Seconds(2);
        var store = GameStore.Instance;
        // The campaign level is set one lower than the level that is started: 14 for level 15.
        store.SetCampaignLevel(FirstLevel - 1);
        UIManager.Instance.QueuePopAll();
        Dispatcher.Dispatch(new StartCampaignGameEvent(FirstLevel, StartGameMode.Default));
        for (var i = 0; i < Levels; i++)
        {
            yield return Wait.Until(() => store.IsGameRunning);
            // Ends the count of the way from the level before, as the new board can now be played.
            watch.Counted = null;
            yield return Wait.Seconds(2);
            Dispatcher.Dispatch(new DebugFinishLevelEvent());
            yield return Wait.Until(store.HasFoundAllWords);
            watch.Counted = watch.Board;
            yield return Wait.Until(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN));
            watch.Counted = watch.End;
            var (start, next) = (app.Clock.Time, UIManager.Instance.GetTopScreen()!.Node.FindDeep("NextGameButton")!);
            yield return Wait.Until(() => next.Opacity > 0.5f);
            // From the moment the finish screen is on top until its button is more than half
            // visible. Each level adds one such time, and Print shows the median of the four in
            // seconds.
            watch.Patience.Add(TimeSpan.FromSeconds(app.Clock.Time - start));
            yield return Wait.Seconds(2);
            // The last level stops before the click, so the finish screen is still on top for the
            // back button below. Four levels therefore give three ways to a next one.
            if (i == Levels - 1)
                break;
            watch.Counted = watch.Next;
            next.Get<Button>()!.Click();
            // Waits until the old level no longer runs. Otherwise the wait at the top of the loop
            // could take the old level for the new one and go on at once.
            yield return Wait.While(() => store.IsGameRunning);
        }
        // The path goes on before the player's eyes.
        watch.Counted = watch.Home;
        UIManager.Instance.GetTopScreen()!.OnBackButton();
        yield return Wait.Seconds(4);
        app.Quit();
    }

    private sealed class WinWatch : FrameWatch
    {
        public Figures Board { get; } = new();

        public Figures End { get; } = new();

        public Figures Next { get; } = new();

        public Figures Home { get; } = new();

        public Figures Patience { get; } = new();
    }
}
