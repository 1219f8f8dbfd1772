using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui.Finish;

public sealed class LevelEndMissionTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    private Pager Pages => Host.Find("Pages")!.Get<Pages>()!.Pager;

    [Fact]
    public void A_completed_mission_is_shown_once_by_itself_where_that_is_wished_and_pays_when_it_is_claimed()
    {
        Vor.daily_missions.rewards.individual = new() { coins = 15 };
        Store.SetCampaignLevel(13);
        DailyMissionsStore.Instance.DebugRefreshActiveMissions();
        DailyMissionsStore.Instance.DebugCompleteActiveMission();

        Vor.daily_missions.finish.auto_scroll_when_new_mission_available = true;
        Win(14);
        Assert.True(Host.AdvanceUntil(() => Pages.Page == 1, 12));
        Assert.True(Host.AdvanceUntil(() => Host.Find("Claim") != null, 3));
        Assert.True(Host.AdvanceUntil(() => Pages.Page == 0, 16));
        Host.Tap(Host.Find("NextGameButton")!);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 15));

        Win(15);
        Assert.True(Host.AdvanceUntil(() => Host.Find("MissionsAlert") is { Opacity: 1 }, 12));
        Host.Advance(3);
        Assert.Equal(0, Pages.Page);
        var before = Coins;
        Host.Tap(Host.Find("MissionsAlert")!);
        Host.Advance(1);
        Host.Tap(Host.Find("Claim")!);
        Host.Advance(0.1);
        Assert.Equal(before + 15, Coins);
        Host.Advance(8);
        Assert.Equal((0, before + 15), (Pages.Page, Coins));
    }

    private void Win(int level)
    {
        if (!Store.IsGameRunning)
            Start(level);
        Host.Advance(1);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 60));
    }
}
