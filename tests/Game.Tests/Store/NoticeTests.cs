namespace Fernhollow.Game.Tests.Store;

/// <summary>What a notice leads to, and what a message from outside brings.</summary>
public sealed class NoticeTests : LevelTest
{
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
        Assert.Equal(level, Store.IsGameRunning ? Store.GetCurrentLevelIndex() : 0);
        Assert.Equal(hints + (payload.EndsWith("_hints", StringComparison.Ordinal) ? 1 : 0), Store.GetWalletAmount(WALLET_TYPE.HINT));
    }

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
        Host.Advance(3);
        Restart();
        Assert.Equal((coins + 50, hints + 2), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.HINT)));
    }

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

        public void Start(Action<string> onToken, Action<IReadOnlyDictionary<string, string>> onMessage) => Deliver = onMessage;
    }
}
