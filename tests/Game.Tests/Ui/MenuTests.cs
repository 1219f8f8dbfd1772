using System.Linq;
using static Tallowmere.DailyChallengeStepType;

namespace Fernhollow.Game.Tests.Ui;

public sealed class MenuTests : ScreenTest
{
    public MenuTests()
    {
        Vor.daily_missions.availability_conditions.levels = 0;
        Vor.daily_missions.rewards.individual = new() { coins = 15 };
        Vor.daily_missions.rewards.on_full_complete = new() { coins = 50, fan = 2, x2_coins_minutes = 15 };
        Vor.daily_reward_v2.availability_conditions.levels = 0;
        GameStore.Instance.SearchCampaignGameManager.SetLastCampaignLevel(5);
        new Node("Missions").Add<DailyMissionsStore>();
        new Node("Boosters").Add<CoinBoosterStore>();
        DailyMissionsStore.Instance.CheckAvailabilityAndRefresh();
    }

    private static List<ActiveDailyMission> Missions => Vor.DailyMissionsData.ActiveMissions;

    private static int Coins => GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS);

    private static UIScreen Menu => Stack.GetScreen(ScreenIDs.COMPOUND_SCREEN)!;

    [Theory]
    [InlineData("one by one")]
    [InlineData("all at once")]
    public void Claimed_missions_pay_once_and_the_last_one_brings_the_prize(string way)
    {
        Open(CompoundTab.Quests);
        Missions.ForEach(mission => mission.AddProgress(mission.TargetValue));
        Close();
        Open(CompoundTab.Quests);
        if (way == "all at once")
        {
            Click("ClaimAllButton");
        }
        else
        {
            foreach (var row in Menu.Node.GetAllBelow<NotificationButton>())
            {
                row._ClaimButton!.Click();
                row._ClaimButton.Click();
                Wait(0.5);
            }
        }
        // The gift is still closed, and double coins last 15 minutes from its end on.
        Assert.Equal((3 * 15 + 50, false), (Coins, CoinBoosterStore.Instance.IsActive));
        Wait(8);
        Assert.InRange(CoinBoosterStore.Instance.GetTimeRemaining().TotalMinutes, 14.9, 15);
        Assert.True(Stack.IsTopScreen(ScreenIDs.COMPOUND_SCREEN));
        Assert.Equal("95", Menu.Node.FindDeep("Coins")!.GetBelow<Label>()!.Text);
        Assert.All(Menu.Node.GetAllBelow<NotificationButton>(), static row => Assert.False(row.CanBeCollected));
        Assert.Equal(3, Menu.Node.GetAllBelow<NotificationButton>().Count);
        Close();
        Open(CompoundTab.Quests);
        Wait(5);
        Assert.Equal((95, 2), (Coins, GameStore.Instance.GetWalletAmount(WALLET_TYPE.FAN)));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.9)]
    [InlineData(1.6)]
    public void Whoever_turns_to_another_tab_finds_each_mission_once(double moment)
    {
        Missions[0].AddProgress(Missions[0].TargetValue);
        Open(CompoundTab.Quests);
        Menu.Node.GetBelow<NotificationButton>()!._ClaimButton!.Click();
        Wait(moment);
        Click("ProfileTab");
        Wait(0.5);
        Click("QuestsTab");
        Wait(4);
        Assert.Equal(Missions.ConvertAll(static mission => $"{mission.ID}").Order(),
            Menu.Node.GetAllBelow<NotificationButton>().ConvertAll(static row => row.ID).Order());
    }

    [Fact]
    public void A_gift_is_opened_once_however_fast_one_clicks()
    {
        Open(CompoundTab.DailyReward);
        var gift = GameStore.Instance.GetDailyRewardLevel(0)!.GetRewards()[0].ammount;
        Click("CollectButton");
        Menu.Node.FindDeep("Day1")!.Get<Button>()!.Click();
        Click("CollectButton");
        Assert.Equal((0, gift), (Coins, GameStore.Instance.GetOwed(OwedFor.Gift)[0].amount));
        Wait(10);
        Assert.Equal((gift, 0), (Coins, GameStore.Instance.GetOwed(OwedFor.Gift).Count));
        Assert.Equal($"{gift}", Menu.Node.FindDeep("Coins")!.GetBelow<Label>()!.Text);
        Assert.False(Menu.Node.FindDeep("CollectButton")!.Get<Button>()!.Interactable);
    }

    /// <summary>Each panel can also stand alone.</summary>
    [Theory]
    [InlineData("UDailyGiftMenu", "CollectButton")]
    [InlineData("UIQuestsScreen", "ClaimAllButton")]
    [InlineData("UIProfileScreen", "")]
    public void A_panel_alone_pays_the_same(string screen, string button)
    {
        Missions.ForEach(mission => mission.AddProgress(mission.TargetValue));
        Stack.QueuePush(new UIScreen.ID(screen));
        Wait();
        var before = Coins;
        if (button != "")
            Stack.GetTopScreen()!.Node.FindDeep(button)!.Get<Button>()!.Click();
        Wait(10);
        Assert.Equal(button != "", Coins > before);
        Assert.Equal($"{Coins}", Stack.GetTopScreen()!.Node.FindDeep("Coins")!.GetBelow<Label>()!.Text);
        Close();
        Assert.Null(Stack.GetTopScreen());
    }

    [Fact]
    public void A_tab_that_is_not_there_yet_leads_to_another()
    {
        Vor.daily_reward_v2.is_available = false;
        Open(CompoundTab.DailyReward);
        Assert.False(Menu.Node.FindDeep("DailyRewardTab")!.Active);
        Assert.True(Menu.Node.FindDeep("CollectButton") is not { ActiveInTree: true });
        Close();
        Assert.Null(Stack.GetScreen(ScreenIDs.COMPOUND_SCREEN));
    }

    [Theory]
    [InlineData(CompoundTab.Profile)]
    [InlineData(CompoundTab.Quests)]
    [InlineData(CompoundTab.DailyReward)]
    public void The_title_can_be_read_while_its_banner_takes_its_colour(CompoundTab tab)
    {
        Stack.QueuePush(ScreenIDs.COMPOUND_SCREEN, new UIScreen.Data((Constants.DataValue, tab)));
        var banner = Menu.Node.GetBelow<MenuHeader>()!;
        var tops = new List<Color>();
        for (var i = 0; i < 20; i++)
        {
            var ground = banner._HeaderMaterial.Style;
            tops.Add(ground.Top);
            foreach (var color in new[] { ground.Top, ground.Bottom })
                Assert.InRange(WordColorTests.Contrast(banner._HeaderText.Color, color), 4, 21);
            Wait(0.05);
        }
        Assert.Equal(tops[0], tops[9]);
        Assert.NotEqual(tops[0], tops[^1]);
    }

    /// <summary>In a flat window both pages scroll: their first figure and their button still have to be found.</summary>
    [Theory]
    [InlineData("WORDS_FOUND")]
    [InlineData("Change")]
    public void A_flat_profile_shows_that_there_is_more(string name)
    {
        App.Screen.Resize(1105, 691);
        Open(CompoundTab.Profile);
        Wait(0.5);
        var thing = Menu.Node.FindDeep(name)!;
        Assert.True(thing.WorldRect.Center.Y > thing.GetAbove<ScrollView>()!.Node.WorldRect.Min.Y);
    }

    [Theory]
    [InlineData("Moss Badger", true)]
    [InlineData("Moss Badger", true, true)]
    [InlineData("", false)]
    [InlineData("<b>Owl", false)]
    [InlineData("A name that is by far too long", false)]
    public void A_player_is_called_what_the_player_likes(string name, bool isGood, bool clicksElsewhere = false)
    {
        var before = Vor.UserData.Username;
        Open(CompoundTab.Profile);
        var field = Menu.Node.FindDeep("Username")!.Get<TextField>()!;
        App.Input.Focus.Move(field);
        (field.Limit, field.Text) = (0, name);
        if (clicksElsewhere)
            App.Input.Focus.Move(null);
        else
            App.Input.PressKey(new KeyPress(Key.Enter));
        Wait(0.1);
        Assert.Equal((isGood ? name : before, ""), (Vor.UserData.Username, field.Text));
        Assert.Equal(Vor.UserData.Username, field.Placeholder!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(1, false, false, 1.1f, "AII")]
    [InlineData(1, true, true, 2.1f, "CII")]
    [InlineData(2, false, true, 3.1f, "CAI")]
    [InlineData(3, true, false, 6.1f, "CCC")]
    public void The_path_ends_at_the_gift_of_the_day(int day, bool isCollected, bool continues, float end, string looks)
    {
        var path = new GiftPath();
        path.Start(day, isCollected, continues, 7);
        while (path.Advance(1 / 60f)) { }
        Assert.Equal(end, path.Fill, 0.001f);
        Assert.Equal(looks, string.Concat(new[] { 1, 2, 3 }.Select(step => path.StateOf(step) switch { Completed => 'C', Active => 'A', _ => 'I' })));
    }

    [Fact]
    public void After_a_whole_week_the_path_begins_again()
    {
        var path = new GiftPath();
        path.Start(7, isCollected: true, continues: false, 7);
        while (path.Advance(1 / 60f)) { }
        path.Start(1, isCollected: false, continues: true, 7);
        Assert.Equal((0, Inactive), (path.Fill, path.StateOf(7)));
    }

    private void Open(CompoundTab tab)
    {
        Stack.QueuePush(ScreenIDs.COMPOUND_SCREEN, new UIScreen.Data((Constants.DataValue, tab)));
        Wait();
    }

    private void Close()
    {
        Stack.OnBackButton();
        Wait();
    }

    private static void Click(string name) => Menu.Node.FindDeep(name)!.Get<Button>()!.Click();
}
