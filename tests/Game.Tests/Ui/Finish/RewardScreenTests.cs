using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui.Finish;

public sealed class RewardScreenTests : LevelTest
{
    private readonly List<RewardElement> _rewards = [new() { Type = RewardType.Coins, Amount = 10 }, new() { Type = RewardType.Fan, Amount = 2 }, new()];
    private ScreenPopData? _returned;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gift_is_opened_once_and_handed_back(bool byItself)
    {
        for (var visit = 0; visit < 2; visit++)
        {
            _returned = null;
            Open(byItself);
            Host.Advance(1.5);
            if (!byItself)
            {
                Host.PressKey(new KeyPress(Key.Escape));
                Host.Advance(3);
                Assert.Null(_returned);
                Host.Tap(Host.Find("CollectButton")!);
                Host.Tap(Host.Find("Gift")!);
            }
            Assert.True(Host.AdvanceUntil(() => _returned != null, 5));
            Assert.Same(_rewards, _returned!.Rewards);
            Assert.Equal((false, false), (_returned.SawRewarded, UIManager.Instance.ExistsInStack(ScreenIDs.REWARD_SCREEN)));
        }
    }

    /// <summary>Two gifts at a time, and messages that open over them all the while.</summary>
    [Fact]
    public void Every_gift_comes_back_whatever_opens_meanwhile()
    {
        var returned = 0;
        for (var i = 0; i < 2; i++)
            new RewardData { Rewards = _rewards, AutoCollect = true, OnScreenPop = _ => returned++ }.Open();
        for (var i = 0; i < 20; i++)
        {
            Store.ShowNoRewardMessage();
            Host.Advance(0.2);
        }
        Host.Advance(5);
        Assert.Equal((2, false), (returned, UIManager.Instance.ExistsInStack(ScreenIDs.REWARD_SCREEN)));
    }

    [Fact]
    public void Without_anything_to_show_it_goes()
    {
        UIManager.Instance.QueuePush(ScreenIDs.REWARD_SCREEN);
        Host.Advance(2);
        Assert.False(UIManager.Instance.ExistsInStack(ScreenIDs.REWARD_SCREEN));
    }

    private void Open(bool byItself) => new RewardData
    {
        Rewards = _rewards, AutoCollect = byItself, TitleKey = LocalizationKeyEnum.FINISH_REWARD,
        TryShowBonusCollectButton = true, OnScreenPop = data => _returned = data,
    }.Open();
}
