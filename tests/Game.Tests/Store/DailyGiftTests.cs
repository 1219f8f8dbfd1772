namespace Fernhollow.Game.Tests.Store;

public sealed class DailyGiftTests : StoreTest
{
    private readonly List<bool> _changes = [];

    protected override void Set()
    {
        Vor.daily_reward_v2.is_available = true;
        Vor.daily_reward_v2.availability_conditions.levels = 0;
    }

    [Fact]
    public void Each_day_has_its_gift_and_one_that_lies_there_waits()
    {
        Listen();
        Assert.Equal("10 0 0 0", Open());
        Assert.Equal((true, "12:00:00"), (Store.IsCurrentDailyCollected(), Store.GetTimeUntilNextReward()));
        Wall.Advance(TimeSpan.FromHours(12) - TimeSpan.FromSeconds(1));
        Host.Advance(0.9);
        Assert.Equal(("00s", 0), (Store.GetTimeUntilNextRewardSmall(), Vor.UserData.CurrentDailyRewardIndex));
        // The window is open at midnight.
        Host.Advance(1.5);
        Assert.Equal((1, false), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
        Wall.Advance(TimeSpan.FromDays(1));
        Host.Advance(1.1);
        ComeBack();
        Assert.Equal((1, false), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
        Assert.Equal("15 0 0 0", Open());
        Assert.Equal([false], _changes);
    }

    [Fact]
    public void Developers_have_the_last_gift_before_them_without_waiting_a_week()
    {
        Store.CollectDailyRewardTo6Day();
        Assert.Equal((5, true, 0), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected(), Store.GetOwed(OwedFor.Gift).Count));
        Wall.Advance(TimeSpan.FromDays(1));
        Store.FollowDay();
        Assert.Equal((6, false), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 3)]
    [InlineData(2, 3)]
    [InlineData(3, 0)]
    public void Who_stays_away_too_long_begins_again(int days, int expected)
    {
        Vor.UserData.SetDailyRewardIndex(2);
        Open();
        ComeBack(days);
        Listen();
        Store.FollowDay();
        Store.FollowDay();
        Assert.Equal((expected, days == 0), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
        Assert.Equal(days == 0 ? [] : [expected == 0], _changes);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(400, 1)]
    public void Who_opened_a_gift_in_the_future_waits_for_the_next_no_longer_than_a_traveller(int ahead, int days)
    {
        Wall.Advance(TimeSpan.FromDays(ahead));
        Store.FollowDay();
        Open();
        Wall.Advance(-TimeSpan.FromDays(ahead));
        for (var day = 0; day < days; day++)
        {
            Store.FollowDay();
            Assert.True(Store.IsCurrentDailyCollected());
            Wall.Advance(TimeSpan.FromDays(1));
        }
        Store.FollowDay();
        Assert.False(Store.IsCurrentDailyCollected());
    }

    [Fact]
    public void After_the_last_gift_comes_the_first()
    {
        for (var day = 0; day < 7; day++)
        {
            Assert.Equal(day, Vor.UserData.CurrentDailyRewardIndex);
            Open();
            Assert.Equal(day == 6, Store.IsDailyRewardSolved());
            Wall.Advance(TimeSpan.FromDays(1));
            Store.FollowDay();
        }
        Assert.Equal((0, false), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
    }

    private static string Open() => string.Join(' ', Array.ConvertAll(Store.CollectDailyReward(), static prize => prize.ammount));

    private void Listen() => Dispatcher.RegisterObserver<GameStore, DailyRewardChangeEvent>(this, change => _changes.Add(change.Reset));
}
