using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui.Finish;

public sealed class FinishTests : LevelTest
{
    protected override bool ShowsBoard => true;

    [Theory]
    [InlineData(15, 2.5)]
    [InlineData(3000, 4)]
    public void The_next_level_is_near(int level, double seconds)
    {
        Win(level);
        var time = 0.0;
        while (!CanTap("NextGameButton"))
        {
            Host.Advance(0.05);
            time += 0.05;
            Assert.InRange(time, 0, 20);
        }
        Assert.InRange(time, 0, seconds);
    }

    private void Win(int level)
    {
        Store.SetCampaignLevel(level - 1);
        Start(level);
        Host.Advance(1);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 60));
    }

    private bool CanTap(string name) =>
        Host.Find(name) is { Opacity: > 0.5f } node && Host.App.Input.NearestUnder(node.WorldRect.Center) is { } met && (met == node || met.IsBelow(node));
}
