/*
 * Counts the frames while a player looks around the menu in one running game. The three tabs are
 * opened in turn, three times over, and then the list of avatars is scrolled down three times, so
 * that the first time can be compared with the later ones. Each stretch gets a new set of figures
 * in the watch, which is printed when its wait is over.
 */
namespace Fernhollow.Bench;

/// <summary>The all-in-one menu in a real window: its tabs, and the avatars as they scroll by for the first time and again.</summary>
internal static class MenuFigures
{
    private static readonly CompoundTab[] Tabs = [CompoundTab.Quests, CompoundTab.DailyReward, CompoundTab.Profile];

    public static void Print()
    {
        if (PageFigures.HasDisplay())
            FrameWatch.Play(PageFigures.KeptFolder, new WindowOptions { Title = "Bench", Size = (540, 960) }, LookAround);
    }

    private static IEnumerator<Wait> LookAround(App app, FrameWatch watch)
    {
        yield return Wait.For(Moments.Reach(app, "home"));
        GameStore.Instance.SearchCampaignGameManager.SetLastCampaignLevel(20);
        yield return Wait.For(Moments.All["menu"](app));
        yield return Wait.Seconds(1.5f);
        foreach (var round in (string[])["first", "second", "third"])
        {
            foreach (var tab in Tabs)
            {
                // Replaced before the click, so that the frames that answer it are counted.
                watch.Counted = new Figures();
                UIManager.Instance.GetTopScreen()!.Node.FindDeep($"{tab}Tab")!.Get<Button>()!.Click();
                yield return Wait.Seconds(0.7f);
                Console.WriteLine($"{tab}, {round} time: {watch.Counted!.OfFrames()}");
            }
        }
        // Keeps the way to the avatars out of the figures.
        watch.Counted = null;
        yield return Wait.For(Moments.All["avatars"](app));
        yield return Wait.Seconds(1);
        var view = UIManager.Instance.GetTopScreen()!.Node.FindDeep("Avatars")!.Get<ScrollView>()!;
        foreach (var round in (string[])["first", "second", "third"])
        {
            // Without this the second round would start at the bottom and have nowhere to scroll.
            view.Offset = System.Numerics.Vector2.Zero;
            watch.Counted = new Figures();
            view.ScrollTo(view.Range, 2.5f);
            // Slightly longer than the scroll of 2.5 seconds, so that its end is counted too.
            yield return Wait.Seconds(2.6f);
            Console.WriteLine($"avatars, {round} way down: {watch.Counted!.OfFrames()}");
        }
        app.Quit();
    }
}
