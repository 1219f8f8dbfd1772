/*
 * Scrolls two long lists at a steady speed in a raster window and prints how long the frames take.
 * Each pair of list and campaign level gets a folder and a FrameWatch of its own, so no run finds
 * what another has loaded into its data. Scroll is the script that the watch plays: it goes home,
 * sets the level, opens the screen, moves the list and quits, after which Measure prints.
 */
using System.Numerics;

namespace Fernhollow.Bench;

/// <summary>Long lists that are scrolled for the first time, while their pictures are still being painted, without a graphics processor.</summary>
internal static class ScrollFigures
{
    private const float Seconds = 6;

    /// <summary>Units in a second: a list that was flicked hard.</summary>
    private const float Speed = 3000;

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        foreach (var (screen, list) in new[] { (ScreenIDs.LEVELS_SCREEN, "Chapters"), (ScreenIDs.BACKGROUND_SELECTION_SCREEN, "Backgrounds") })
        {
            foreach (var level in new[] { 1, 3900 })
                Measure(screen, list, level);
        }
    }

    private static void Measure(UIScreen.ID screen, string list, int level)
    {
        using var folder = new TemporaryFolder();
        var window = new WindowOptions { Title = "Bench", Raster = true, Size = (540, 960) };
        var watch = FrameWatch.Play(folder.FullPath, window, (app, watch) => Scroll(app, watch, screen, list, level));
        Console.WriteLine($"{list,-12} at level {level,4}: {watch.Counted!.OfFrames()}");
    }

    private static IEnumerator<Wait> Scroll(App app, FrameWatch watch, UIScreen.ID screen, string list, int level)
    {
        yield return Wait.For(Moments.Reach(app, "home"));
        GameStore.Instance.SetCampaignLevel(level - 1);
        UIManager.Instance.QueuePush(screen);
        yield return Wait.Frame;
        yield return Wait.Until(() => UIManager.Instance.IsManagerReady && UIManager.Instance.IsTopScreen(screen));
        var view = UIManager.Instance.GetTopScreen()!.Node.FindDeep(list)!.Get<ScrollView>()!;
        // Counting begins only here, so the start of the app and the entry of the screen stay out
        // of the figures.
        watch.Counted = new Figures();
        for (var time = 0f; time < Seconds; time += app.Clock.RealDelta)
        {
            // The step follows the real time of the frame, so a slow frame scrolls further: 1/60 s
            // moves 50 units, 1/30 s moves 100. Six seconds ask for about 18,000 units.
            view.Offset += new Vector2(0, Speed * app.Clock.RealDelta);
            yield return Wait.Frame;
        }
        app.Quit();
    }
}
