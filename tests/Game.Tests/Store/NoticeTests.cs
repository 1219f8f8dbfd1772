/*
 * Checks both ends of the game's notices: what is scheduled when the player looks away, and what
 * happens when a notice is opened or a message arrives from outside. Scheduling is driven through
 * focus: losing it fills Notifications.Scheduled, gaining it empties the list. Opening a notice is
 * tried by handing its payload to the store directly, or by restarting with it as the launch
 * payload. Messages go in as name and value pairs, either straight to the store or through a fake
 * push service.
 */
namespace Fernhollow.Game.Tests.Store;

/// <summary>What a notice leads to, and what a message from outside brings.</summary>
public sealed class NoticeTests : LevelTest
{
    /// <summary>
    /// Level 4 is done, so a payload that leads into the campaign opens level 5, while the others
    /// leave no game running, which counts as 0. Letter case in the payload doesn't matter. A
    /// payload that ends in _hints brings one hint and still opens level 5, although the early
    /// question whether to skip home is answered with no.
    /// </summary>
    [Theory]
    [InlineData("CompleteLevel", true, 5)]
    [InlineData("completelevel_hints", false, 5)]
    [InlineData("returnapp_BLOCKS", true, 5)]
    [InlineData("ReturnApp", false, 0)]
    [InlineData("", false, 0)]
    public void A_notice_opens_the_next_level_or_home(string payload, bool skipsHome, int level)
    {
        Store.SetCampaignLevel(4);
        var hints = Store.GetWalletAmount(WALLET_TYPE.HINT);
        Assert.Equal(skipsHome, GameStore.ShouldOpenCampaignFromLocalPush(payload));
        Store.HandleOpenFromLocalPush(payload);
        Host.Advance(3);
        // The level index counts only while a game runs, so that the index of a campaign at rest
        // can't pass for an opened level.
        Assert.Equal(level, Store.IsGameRunning ? Store.GetCurrentLevelIndex() : 0);
        Assert.Equal(hints + (payload.EndsWith("_hints", StringComparison.Ordinal) ? 1 : 0), Store.GetWalletAmount(WALLET_TYPE.HINT));
    }

    /// <summary>
    /// Follows one notice through its whole life: nothing is scheduled before permission was asked
    /// for, then it appears when focus is lost, goes when focus returns, and after a restart from
    /// its payload leads back to the same board with its three found words.
    /// </summary>
    [Fact]
    public void An_unfinished_level_calls_the_player_back_and_its_notice_leads_there()
    {
        Store.SetCampaignLevel(11);
        Start(12);
        Find(3);
        LookAway();
        Assert.Empty(Notifications.Scheduled);
        Store.CheckForPushPermissions();
        LookAway();
        var notice = Notifications.Scheduled.Find(it => it.Payload == "CompleteLevel_HINTS")!;
        Assert.Equal(($"Level 12: only {Board.words.Count - 3} to go!", TimeSpan.FromHours(2)), (notice.Title, notice.Delay));
        // Coming back makes the reminder pointless, so regaining focus has to take it off the
        // list.
        Host.App.NotifyFocus(true);
        Assert.Empty(Notifications.Scheduled);

        var hints = Store.GetWalletAmount(WALLET_TYPE.HINT);
        Notifications.LaunchPayload = notice.Payload;
        Restart();
        Host.Advance(3);
        Assert.Empty(Notifications.Scheduled);
        Assert.Equal((12, 3, hints + 1), (Store.GetCurrentLevelIndex(), Board.foundWords.Count, Store.GetWalletAmount(WALLET_TYPE.HINT)));
        // Home must not even lie beneath the board: the launch goes straight to the level.
        Assert.False(UIManager.Instance.ExistsInStack(ScreenIDs.HOME_SCREEN));
    }

    /// <summary>
    /// The first and fourth rows mean the same moment: 10.5 hours plus 30 minutes and 0 hours plus
    /// 660 minutes are both 11 hours after the clock's start. At 11.5 hours that moment is over, so
    /// nothing is scheduled. The 3 days of the fifth row come to 3600 minutes, which is 60 hours
    /// and not 72, so they aren't counted as full days from now. The 600 seconds of ReturnApp are
    /// simply 10 minutes.
    /// </summary>
    [Theory]
    [InlineData(LocalPushType.DailyReward, 12, 10.5, 3600, 0, 30, "Your gift for day 1 is here")]
    [InlineData(LocalPushType.DailyReward, 12, 11.5, 3600, 0, 0, "")]
    [InlineData(LocalPushType.DailyReward, 1, 10.5, 3600, 0, 0, "")]
    [InlineData(LocalPushType.DailyQuests, 12, 0, 3600, 0, 660, "Your quests end soon")]
    [InlineData(LocalPushType.ReturnBrainPoints, 12, 0, 0, 3, 3600, "Your brain is getting sleepy")]
    [InlineData(LocalPushType.ReturnApp, 2, 0, 600, 0, 10, "The forest is quiet without you")]
    [InlineData(LocalPushType.ReturnApp, 19, 0, 600, 0, 10, "Can you beat the clock?")]
    public void A_notice_comes_when_there_is_a_reason(
        LocalPushType type, int progress, double hours, int seconds, int days, int minutes, string title)
    {
        Store.SetCampaignLevel(progress);
        DailyMissionsStore.Instance.CheckAvailabilityAndRefresh();
        // Only the kind under test is switched on, so the first scheduled notice can be no other.
        foreach (var kind in Enum.GetValues<LocalPushType>())
            LocalPushManager.Instance.SetProperties(kind, kind == type, seconds, days, giveHints: false, -1);
        LocalPushManager.Instance.RequestPermision();
        Wall.Advance(TimeSpan.FromHours(hours));
        LookAway();
        // The delay is rounded up to whole minutes, since a little time may pass while LookAway
        // runs.
        if (minutes == 0)
            Assert.Empty(Notifications.Scheduled);
        else
            Assert.Equal((title, minutes), (Notifications.Scheduled[0].Title, (int)Math.Ceiling(Notifications.Scheduled[0].Delay.TotalMinutes)));
    }

    /// <summary>
    /// The sum of 60 coins is 50, 7 and 3, each paid once although the later gifts arrive at
    /// awkward moments. The two hints stand for the two fans. The zero, the word in place of a
    /// number, the name in small letters, the unknown screen and the null message add nothing and
    /// stop nothing.
    /// </summary>
    [Fact]
    public void Gifts_from_outside_are_paid_once_and_nonsense_changes_nothing()
    {
        var (coins, hints) = (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.HINT));
        // The fan comes later in the campaign: a letter hint takes its place.
        Store.ProcessPushData(new Dictionary<string, string>
        {
            ["COINS"] = "50", ["FAN"] = "2", ["BOMB"] = "0", ["HINT"] = "many", ["coins"] = "9", ["SCREEN"] = "cellar",
        });
        Store.ProcessPushData(null);
        Host.Advance(1);
        // The first gift is still being opened.
        Store.ProcessPushData(new Dictionary<string, string> { ["COINS"] = "7" });
        Host.Advance(2);
        // Whoever never sees the last one gets it too.
        Store.ProcessPushData(new Dictionary<string, string> { ["COINS"] = "3" });
        Kill();
        Assert.Equal((coins + 60, hints + 2), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.HINT)));
    }

    /// <summary>
    /// Before the required level, asking for permissions doesn't even start the service, so there
    /// is nobody to deliver to. Afterwards a second call must not ask the player again.
    /// </summary>
    [Fact]
    public void Messages_from_outside_reach_whoever_has_come_far_enough()
    {
        var post = new Post();
        FirebaseManager.Instance.PushService = post;
        Store.CheckForPushPermissions();
        Assert.Null(post.Deliver);
        Store.SetCampaignLevel(Vor.game_setup_v2.push_notification_availability.levels);
        Store.CheckForPushPermissions();
        Store.CheckForPushPermissions();
        Assert.Equal(1, post.Questions);
        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS);
        post.Deliver!(new Dictionary<string, string> { ["COINS"] = "50" });
        Host.Advance(5);
        Assert.Equal(coins + 50, Store.GetWalletAmount(WALLET_TYPE.COINS));
    }

    private sealed class Post : IPushService
    {
        public int Questions { get; private set; }

        public Action<IReadOnlyDictionary<string, string>>? Deliver { get; private set; }

        public void AskForPermissions() => Questions++;

        /// <summary>
        /// Keeps the message callback so that the test can play the sender; the token callback is
        /// never called.
        /// </summary>
        public void Start(Action<string> onToken, Action<IReadOnlyDictionary<string, string>> onMessage) => Deliver = onMessage;
    }

    /// <summary>
    /// Focus is gained first, so that losing it is a real change even if an earlier call left the
    /// game in the background.
    /// </summary>
    private void LookAway()
    {
        Host.App.NotifyFocus(true);
        Host.Advance(0.1);
        Host.App.NotifyFocus(false);
    }
}
