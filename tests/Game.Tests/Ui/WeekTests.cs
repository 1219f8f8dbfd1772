/*
 * Plays through days of gifts and missions and compares the wallet with a sum kept apart in
 * _earned. Each step that should pay adds its coins to that field, and Check then holds it against
 * the real amount and wants nothing left owing. NextDay has to come before missions are completed,
 * because it gives them the known rewards that the sums rely on. The game is killed at awkward
 * moments in between, so that a payment lost or made twice shows up at the next Check.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>A player comes back day after day, and what was earned is counted apart.</summary>
public sealed class WeekTests : LevelTest
{
    private const int Reward = 15;
    private const int Prize = 50;

    private int _earned;

    protected override bool ShowsBoard => true;

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    private static List<ActiveDailyMission> Missions => Vor.DailyMissionsData.ActiveMissions;

    [Fact]
    public void Everything_that_a_week_brings_is_paid_once()
    {
        Store.SetCampaignLevel(12);
        // The sum starts from what the wallet holds already, so only later payments are counted.
        _earned = Coins;
        NextDay();

        // Killed while the gift is being opened, and again while its coins fly.
        OpenGift(seconds: 1);
        Kill();
        Check("a gift that nobody saw");
        NextDay();
        OpenGift(seconds: 3.4);
        Kill();
        Check("a gift whose coins were flying");

        // All at once, then killed while the coins fly.
        CompleteMissions(3);
        OpenMenu(CompoundTab.Quests);
        Tap("ClaimAllButton");
        // Three missions and the prize for completing them all: 3 * 15 + 50 = 95.
        _earned += 3 * Reward + Prize;
        Host.Advance(0.2);
        Kill();
        Check("claimed all");

        // The window stays open over night, and the gift of that day is missed.
        NextDay(isOpen: true);
        // The new day brings three fresh missions, and none of yesterday's can be claimed a second
        // time.
        Assert.Equal((3, false), (Missions.Count, DailyMissionsStore.Instance.HasAnyMissionToCollect()));
        CompleteMissions(1);
        // This claim is made on the banner that appears by itself. The next mission is left until
        // its banner has had 4 seconds, and is claimed from the list in the menu.
        Assert.True(Host.AdvanceUntil(() => Host.Find("Claim") != null, 3));
        Host.Advance(0.6);
        Tap("Claim");
        _earned += Reward;
        Host.Advance(3);
        CompleteMissions(1);
        Host.Advance(4);
        OpenMenu(CompoundTab.Quests);
        Tap("Claim");
        _earned += Reward;
        Host.Advance(2);
        Check("the banner and the list");

        // Two days away: the gifts begin again.
        Wall.Advance(TimeSpan.FromDays(1));
        // Together with the line before, this makes two days, which sets the row of gifts back to
        // its first.
        NextDay();
        Assert.Equal((0, false), (Vor.UserData.CurrentDailyRewardIndex, Store.IsCurrentDailyCollected()));
        for (var day = 0; day < 7; day++)
        {
            OpenGift(seconds: 12);
            Check($"gift {day + 1}");
            // The last one closes the menu by itself.
            Assert.Equal(day == 6, UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
            // Even days end with the game left open and odd ones with a restart, so both ways into
            // a new day are tried.
            NextDay(isOpen: day % 2 == 0);
        }
        Assert.Equal(0, Vor.UserData.CurrentDailyRewardIndex);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quests_that_nobody_claimed_pay_over_night_and_home_tells(bool isOpen)
    {
        Store.SetCampaignLevel(12);
        NextDay();
        CompleteMissions(1);
        // The reward is expected before the day turns, as nobody is going to claim it.
        _earned = Coins + Reward;
        NextDay(isOpen);
        // The coins are in the wallet before the reward window is seen. The second check shows
        // that collecting there does not pay them again.
        Check("over night");
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.REWARD_SCREEN), 3));
        Host.Advance(1.5);
        Tap("CollectButton");
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 8));
        Host.Advance(3);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
        Check("told");
    }

    /// <summary>
    /// The label stands on both sides, so it never decides the result but names the step when the
    /// test fails.
    /// </summary>
    private void Check(string what) => Assert.Equal((what, _earned, 0), (what, Coins, Vor.UserData.Owed.Count));

    private void NextDay(bool isOpen = false)
    {
        Wall.Advance(TimeSpan.FromDays(1));
        if (isOpen)
        {
            GoHome();
            Host.Advance(2);
        }
        else
        {
            Restart();
        }
        // Set after the day has turned, since the new day brings new missions, and saved at once
        // so that the amounts do not live in memory alone.
        Vor.daily_missions.rewards.on_full_complete = new() { coins = Prize };
        foreach (var mission in Missions)
            (mission.RewardType, mission.RewardAmount) = (RewardType.Coins, Reward);
        Vor.Save();
    }

    [Fact]
    public void What_a_video_makes_of_a_gift_is_paid_whatever_happens_then()
    {
        Store.SetCampaignLevel(12);
        Videos.Bring();
        (Vor.reward_rewarded_ads.is_available, Vor.reward_rewarded_ads.interval, Vor.reward_rewarded_ads.availability_conditions) = (true, 0, new());
        _ = new Projector();
        var (coins, gift) = (Coins, Store.GetDailyRewardLevel(0)!.GetRewards()[0].ammount);
        OpenGift(seconds: 2);
        Tap("BonusButton");
        Host.Advance(0.5);
        Kill();
        // The gift counts twice, once for itself and once for the video, although the game was
        // killed half a second after the tap.
        Assert.Equal(coins + 2 * gift, Coins);
    }

    private void OpenGift(double seconds)
    {
        OpenMenu(CompoundTab.DailyReward);
        // Read before the tap, while the index still points at the gift about to be opened.
        // Rewards other than coins add nothing to the sum.
        foreach (var gift in Store.GetDailyRewardLevel(Vor.UserData.CurrentDailyRewardIndex)!.GetRewards())
            _earned += gift.type == WSReward.REWARD_TYPE.COINS ? gift.ammount : 0;
        Tap("CollectButton");
        Host.Advance(seconds);
    }

    private void OpenMenu(CompoundTab tab)
    {
        UIManager.Instance.QueuePush(ScreenIDs.COMPOUND_SCREEN, new UIScreen.Data((Constants.DataValue, tab)));
        Host.Advance(1.5);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.COMPOUND_SCREEN));
    }

    private static void CompleteMissions(int count)
    {
        for (var i = 0; i < count; i++)
            DailyMissionsStore.Instance.DebugCompleteActiveMission();
    }

    private void Tap(string name) => Assert.True(Host.Tap(Host.Find(name)!));

    /// <summary>
    /// Stands in for the video player and reports each requested video as shown at once.
    /// </summary>
    private sealed class Projector : PlainStore<Projector>
    {
        public Projector() => RegisterEvent<RequestRewardedEvent>(static request => request.OnShowed!());
    }
}
