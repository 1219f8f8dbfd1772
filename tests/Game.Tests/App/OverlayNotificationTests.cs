/*
 * Shows mission banners through events and watches them come, go and be claimed. Show adds a
 * finished mission and dispatches its event; Shown gives the ID of the banner in the upper half of
 * the screen, or "none". The constructor makes the stores before the notifications, since claiming
 * a banner pays into them.
 */
namespace Fernhollow.Game.Tests;

public sealed class OverlayNotificationTests : GameTest
{
    private readonly HeadlessHost _host;

    public OverlayNotificationTests()
    {
        _host = new HeadlessHost(App);
        Vor.Initialize(autoRemoteFetch: false);
        UiTemplates.Register(App.Templates);
        MiscellaneousProvider.Register(App.Templates);
        new Node("GameStore").Add<GameStore>();
        // No level is needed and no missions are drawn, so the missions here are those that Show
        // adds. It has to be set before the store checks.
        Vor.daily_missions.availability_conditions.levels = Vor.daily_missions.missions_count = 0;
        new Node("Missions").Add<DailyMissionsStore>().CheckAvailabilityAndRefresh();
        App.Templates.Make<MiscellaneousProvider>("Managers/MiscellaneousProvider").Initialize();
        OverlayNotificationsController.Build(new Node("Notifications"));
        _host.Advance(0.1);
    }

    [Fact]
    public void Banners_come_one_after_the_other_and_what_cant_be_shown_stops_none()
    {
        Show(1);
        // An event without a mission must be passed over and not hold up the second banner.
        Dispatcher.Dispatch(new ShowOverlayNotificationEvent(null));
        Show(2);
        _host.Advance(1);
        Assert.Equal("1", Shown);
        // At 2.55 seconds the first banner is gone, at 3.35 the second is there, and at 5.85 that
        // one has left too.
        _host.Advance(1.55);
        Assert.Equal("none", Shown);
        _host.Advance(0.8);
        Assert.Equal("2", Shown);
        _host.Advance(2.5);
        Assert.Equal("none", Shown);
        Show(3);
        _host.Advance(0.5);
        Assert.Equal("3", Shown);
    }

    [Fact]
    public void A_banner_that_is_destroyed_makes_room_for_the_next_one()
    {
        Show(1);
        Show(2);
        // The first banner never gets to leave by itself, so its end must be noticed in another
        // way for the second to come.
        _host.Find("Mission")!.Parent!.DestroyNow();
        _host.Advance(3);
        Assert.Equal("2", Shown);
    }

    [Fact]
    public void A_claimed_mission_pays_once_and_its_banner_leaves()
    {
        var coins = GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS);
        Show(1);
        Show(2);
        _host.Advance(1);
        Assert.True(_host.Tap(_host.Find("Claim")!));
        // The second tap meets a banner that is already claimed. Whether it hits anything doesn't
        // matter, only that 25 coins are paid once.
        _host.Tap(_host.Find("Claim")!);
        Assert.Equal(coins + 25, GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS));
        _host.Advance(1);
        Assert.Equal("2", Shown);
        Assert.DoesNotContain(Logged, entry => entry.Kind is LogKind.Error or LogKind.Exception);
    }

    [Fact]
    public void Minutes_of_double_coins_add_up()
    {
        var booster = new Node("Booster").Add<CoinBoosterStore>();
        for (var id = 1; id <= 2; id++)
        {
            Show(id, RewardType.Coins2X);
            _host.Advance(1);
            Assert.True(_host.Tap(_host.Find("Claim")!));
            _host.Advance(1);
        }
        // Two claims of 25 minutes make 50: after 49 the coins still count twice, after 51 they
        // don't.
        Wall.Advance(TimeSpan.FromMinutes(49));
        Assert.Equal(2, booster.GetCoinMultiplier());
        Wall.Advance(TimeSpan.FromMinutes(2));
        Assert.Equal(1, booster.GetCoinMultiplier());
    }

    /// <summary>The mission whose banner can be seen.</summary>
    private string Shown => _host.Find("Mission") is { } row && row.WorldRect.Y < App.Screen.Size.Y / 2 ? row.Get<NotificationButton>()!.ID : "none";

    /// <summary>
    /// The mission is complete, 40 of 40, so it can be claimed at once. The reward of 25 means
    /// coins or minutes, depending on its type.
    /// </summary>
    private static void Show(int id, RewardType reward = RewardType.Coins)
    {
        var mission = new ActiveDailyMission
        {
            ID = id,
            Type = DailyMissionType.FindWords,
            LocalizationKey = LocalizationKeyEnum.MISSION_FIND_WORDS,
            TargetValue = 40,
            CurrentProgress = 40,
            RewardType = reward,
            RewardAmount = 25,
            IsCompleted = true,
        };
        Vor.DailyMissionsData.ActiveMissions.Add(mission);
        Dispatcher.Dispatch(new ShowOverlayNotificationEvent(mission));
    }
}
