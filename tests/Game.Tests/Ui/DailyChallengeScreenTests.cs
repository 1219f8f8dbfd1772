using System.Linq;
using Fernhollow.Game.Tests.Store;
using static Tallowmere.DailyChallengeStepType;

namespace Fernhollow.Game.Tests.Ui;

public sealed class DailyChallengeScreenTests : LevelTest
{
    public DailyChallengeScreenTests() => Store.SetCampaignLevel(20);

    private static DailyGameManager Daily => Store.DailyGameManager;

    private static UIScreen Screen => UIManager.Instance.GetScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN)!;

    private static Button PlayButton => Screen.Node.FindDeep("PlayButton")!.Get<Button>()!;

    [Fact]
    public void Won_steps_are_marked_and_the_next_one_is_played()
    {
        Daily.DebugComplete(3);
        OpenScreen();
        Assert.Equal([Completed, Completed, Completed, Active, Inactive, Inactive, Inactive], Steps());
        Assert.Equal(("5", "+ 10", "+ 15"), (RewardOf(1), RewardOf(4), RewardOf(5)));
        Assert.True(Host.Tap(Screen.Node.FindDeep("Step4")!));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.Equal(4, Store.GetCurrentDailyLevel());
        Assert.Null(Screen);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    public void A_finished_day_counts_down_to_the_next_which_begins_on_the_open_screen(int level)
    {
        if (level == 60)
            SolvePhrase();
        else
            Daily.DebugComplete(7);
        OpenScreen();
        Assert.All(Steps(), static step => Assert.Equal(Completed, step));
        Assert.False(PlayButton.Interactable);
        Assert.StartsWith("11:59:", PlayButton.Node.Get<TextButton>()!.Text, StringComparison.Ordinal);
        Wall.Advance(TimeSpan.FromHours(1));
        Host.Advance(0.5);
        Assert.StartsWith("10:59:", PlayButton.Node.Get<TextButton>()!.Text, StringComparison.Ordinal);

        Wall.Advance(TimeSpan.FromHours(11));
        Host.Advance(1.5);
        Assert.Equal([Active, Inactive, Inactive, Inactive, Inactive, Inactive, Inactive], Steps());
        Assert.True(PlayButton.Interactable);
        // The phrase has a prize of its own.
        Assert.Equal(level != 60, Screen.Node.FindDeep("Step1")!.FindDeep("Rewards")!.ActiveInTree);
        PlayButton.Click();
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.Equal((level == 60, 1), (Store.InSearchHiddenPhraseMode, Store.GetCurrentDailyLevel()));
    }

    [Fact]
    public void Midnight_between_a_look_and_a_click_leads_to_the_first_level()
    {
        Daily.DebugComplete(3);
        OpenScreen();
        Wall.Advance(TimeSpan.FromHours(13));
        PlayButton.Click();
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.Equal(1, Store.GetCurrentDailyLevel());
    }

    [Fact]
    public void The_way_back_leads_home_from_wherever_one_came()
    {
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.DAILY_CHALLENGE_SCREEN);
        Host.Advance(0.3);
        Host.PressKey(new KeyPress(Key.Escape));
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN));
        Host.PressKey(new KeyPress(Key.Escape));
        Screen?.OnCloseButton();
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 2));
        Assert.Null(Screen);
    }

    [Fact]
    public void At_home_a_new_day_opens_the_door_again()
    {
        SolvePhrase();
        OpenScreen();
        Host.PressKey(new KeyPress(Key.Escape));
        Host.Advance(1);
        var door = UIManager.Instance.GetScreen(ScreenIDs.HOME_SCREEN)!.Node.FindDeep("DailyChallengeButton")!.Get<Button>()!;
        Assert.False(door.Interactable);
        Wall.Advance(TimeSpan.FromHours(12));
        Host.Advance(1.5);
        Assert.True(door.Interactable);
    }

    [Fact]
    public void Who_finds_no_level_stays_and_reads_why()
    {
        OpenScreen();
        LevelContent.Current.SearchData.GetCategories().Clear();
        PlayButton.Click();
        Host.Advance(3);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.MESSAGE_SCREEN));
        Assert.Equal(GameState.None, Store.GetActiveGameState());
        UIManager.Instance.QueuePop();
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN));
        Assert.True(PlayButton.Interactable);
    }

    private static void SolvePhrase()
    {
        Store.SetCampaignLevel(200);
        HiddenPhraseHandler.GetOrAssignTodayEntry();
        HiddenPhraseHandler.TryCompleteTodayAndGrantReward();
    }

    private static DailyChallengeStepType[] Steps() =>
        [.. Enumerable.Range(1, 7).Select(static step => Screen.Node.FindDeep($"Step{step}")!.Get<DailyChallengeElement>()!.Type)];

    private static string RewardOf(int step) => Screen.Node.FindDeep($"Step{step}")!.FindDeep("Rewards")!.GetBelow<Label>()!.Text;

    private void OpenScreen()
    {
        UIManager.Instance.QueuePush(ScreenIDs.DAILY_CHALLENGE_SCREEN);
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN));
    }
}
