using static Kestrelkit.Analytics.AnalyticsManager;
using static Tallowmere.DailyMissionType;

namespace Fernhollow.Game.Tests.Progression;

public sealed class DailyMissionTests : PlayerTest
{
    private static DailyMissionsStore Missions => DailyMissionsStore.Instance;

    private static List<ActiveDailyMission> Active => Vor.DailyMissionsData.ActiveMissions;

    private static GameStore Game => GameStore.Instance;

    protected override void Set()
    {
        Vor.daily_missions.availability_conditions.levels = 4;
        Vor.daily_missions.rewards.individual = new() { coins = 15 };
        Vor.daily_missions.rewards.on_full_complete = new() { coins = 50, fan = 2, x2_coins_minutes = 15 };
    }

    protected override void BringUpStores()
    {
        new Node("Booster").Add<CoinBoosterStore>();
        new Node("Missions").Add<DailyMissionsStore>();
        Dispatcher.Dispatch(new GameSceneOpenEvent());
    }

    [Theory]
    [InlineData(3, 0, "Easy Medium Hard")]
    [InlineData(3, 1, "Medium Medium Hard")]
    [InlineData(3, 2, "Hard Medium Hard")]
    [InlineData(3, 9, "Hard Hard Hard")]
    [InlineData(5, 0, "Easy Easy Medium Medium Hard")]
    [InlineData(0, 3, "")]
    public void Who_completes_every_day_gets_harder_ones(int count, int days, string expected) =>
        Assert.Equal(expected, string.Join(' ', DailyMissionPicker.BuildDifficultySlots(count, days)));

    [Fact]
    public void Days_go_by()
    {
        Assert.False(Missions.IsAvailable);
        Game.SearchCampaignGameManager.SetLastCampaignLevel(4);
        GoHome();
        Assert.Equal([PlayGames, FindWords, FindWordLength], Active.ConvertAll(mission => mission.Type));

        Find("FERN");
        Find("FERN", isStartOfGame: true);
        Game.Record.AddExtraWord("MOSS");
        Find("MOSS");
        Dispatcher.Dispatch(new ExtraWordFoundEvent("MOSS", default));
        Assert.Equal([0, 1, 2], Active.ConvertAll(mission => mission.CurrentProgress));
        Win(5, 6);
        Assert.False(Missions.TryCollectMissionReward(Active[0].ID, MISSION_ORIGIN.Finish));
        Win(7);
        Assert.True(Missions.HasAnyMissionToCollect());

        // Claimed, and the game is killed at once.
        Assert.True(Missions.TryCollectMissionReward(Active[0].ID, MISSION_ORIGIN.Finish));
        ComeBackAfterCrash();
        Assert.Equal((15, true), (Game.GetWalletAmount(WALLET_TYPE.COINS), Active[0].IsCollected));
        Assert.False(Missions.TryCollectMissionReward(Active[0].ID, MISSION_ORIGIN.MissionsScreen));

        for (var i = 0; i < 15; i++)
            Find("NEST");
        Assert.True(Missions.TryCollectMissionReward(Active[1].ID, MISSION_ORIGIN.MissionsScreen) && !Missions.HasPendingCompletedPrize());
        Assert.True(Missions.TryCollectMissionReward(Active[2].ID, MISSION_ORIGIN.Notification) && Missions.HasPendingCompletedPrize());
        Assert.Equal((3, 0), (Missions.CollectCompletedPrize(MISSION_ORIGIN.MissionsScreen).Count, Missions.CollectCompletedPrize(MISSION_ORIGIN.MissionsScreen).Count));
        Assert.Equal((95, 2), (Game.GetWalletAmount(WALLET_TYPE.COINS), Game.GetWalletAmount(WALLET_TYPE.FAN)));

        // The window stays open over night.
        Wall.Advance(TimeSpan.FromDays(1));
        Assert.True(Missions.AreAllMissionsCollected());
        GoHome();
        Assert.Equal((1, 3, false), (Vor.DailyMissionsData.ConsecutiveDays, Active.Count, Missions.HasAnyMissionToCollect()));
        Assert.Equal(3, new HashSet<DailyMissionType>(Active.ConvertAll(mission => mission.Type)).Count);

        // What was done is paid, also when nobody claims it in time.
        Active[0].RewardType = RewardType.Coins2X;
        foreach (var done in Active[..2])
            done.AddProgress(done.TargetValue);
        ComeBack(1);
        Assert.Equal((0, 3), (Vor.DailyMissionsData.ConsecutiveDays, Active.Count));
        // Double coins wait for the gift in which home shows all that.
        Assert.Equal((95 + 15, false), (Game.GetWalletAmount(WALLET_TYPE.COINS), CoinBoosterStore.Instance.IsActive));
        Game.PayOwed(OwedFor.Quests);
        Assert.True(CoinBoosterStore.Instance.IsActive);
    }

    [Fact]
    public void Only_the_campaign_completes_a_category_and_only_once()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(4);
        GoHome();
        Missions.DebugSpawnAllMissionTypes();
        var end = Game.GetSubChapterForLevel(5)!.EndLevel;
        var category = Active.Find(mission => mission.Type == CompleteCategory)!;
        foreach (var last in (int[])[end + 3, end])
        {
            Game.SearchCampaignGameManager.SetLastCampaignLevel(last);
            Win(end);
        }
        Dispatcher.Dispatch(new GameFinishEvent(GameMode.SearchCompetitive, end, 30, "", true, 0));
        Assert.Equal((0, true), (category.CurrentProgress, Active.Find(mission => mission.Type == PlayCompetitive)!.IsCompleted));
        Game.SearchCampaignGameManager.SetLastCampaignLevel(end - 1);
        Win(end);
        Assert.True(category.IsCompleted);
    }

    /// <summary>The first levels have no long words.</summary>
    [Theory]
    [InlineData(5, 7, 0)]
    [InlineData(100, 5, 5)]
    [InlineData(100, 2, 0)]
    public void Nobody_is_asked_for_words_that_hardly_come(int level, int length, int least)
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(level - 1);
        var count = new ComingWords().CountOfLength(length);
        Assert.True(least == 0 ? count == 0 : count >= least, $"{count}");
    }

    [Fact]
    public void Each_mission_counts_what_it_asks_for()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(4);
        GoHome();
        Missions.DebugSpawnAllMissionTypes();
        var start = Active.Find(mission => mission.Type == FindWordStart)!.WordStart;
        Find($"{start}xxx");
        Find("xx");
        Dispatcher.Dispatch(new ExtraWordFoundEvent("xxx", default));
        foreach (var mode in (GameMode[])[GameMode.SearchCampaign, GameMode.Daily, GameMode.BlocksCampaign, GameMode.Draggable])
        {
            Dispatcher.Dispatch(new GameFinishEvent(mode, 5, 30, "", Success: true, 0));
            Dispatcher.Dispatch(new GameFinishEvent(mode, 5, 30, "", Success: false, 0));
            Game.Record.AddHintLetter();
        }
        Assert.Equal(
            "PlayBlocks 1, PlayDrag 1, PlayGames 2, FindWords 2, FindExtraWords 1, PlayGamesNoHints 1, FindWordStart 1, FindWordLength 1",
            string.Join(", ", Active.FindAll(mission => mission.CurrentProgress > 0).ConvertAll(mission => $"{mission.Type} {mission.CurrentProgress}")));
        // Others have tests of their own. What nothing counts could never be done.
        var uncounted = Active.FindAll(mission => mission.CurrentProgress == 0);
        Assert.Equal([PlayCompetitive, CompleteCategory, Avatar, FirstAvatar], uncounted.ConvertAll(mission => mission.Type));
    }

    [Fact]
    public void A_level_of_another_mode_is_asked_for_every_other_day_while_one_waits()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(4);
        new Node("ExtraModes").Add<ExtraModesStore>();
        var asked = "";
        for (var day = 0; day < 7; day++, Wall.Advance(TimeSpan.FromDays(1)))
        {
            if (day == 2)
                Vor.UserData.AddExtraModeLevel(UserData.ExtraGameModes.Competitive, 20);
            GoHome();
            asked += Active.Exists(mission => mission.Type == PlayCompetitive) ? 'x' : '-';
        }
        Assert.Equal("--x-x-x", asked);
    }

    [Theory]
    [InlineData(PlayGames, "Coins2X Coins Fan")]
    [InlineData(PlayCompetitive, "Fan")]
    [InlineData(PlayBlocks, "Coins2X Coins Fan")]
    public void A_mission_pays_what_the_player_can_use(DailyMissionType type, string expected)
    {
        var rewards = new RC_DailyMissions_Reward { x2_coins_minutes = 10, coins = 15, fan = 1, bomb = 1, tile = 1 };
        var paid = new SortedSet<RewardType>();
        for (var i = 0; i < 100; i++)
            paid.Add(DailyMissionRewards.PickRandomReward(type, rewards, reward => reward is RewardType.Coins or RewardType.Coins2X or RewardType.Fan).Type);
        Assert.Equal(new SortedSet<string>(expected.Split(' ')), new SortedSet<string>([.. new List<RewardType>(paid).ConvertAll(it => it.ToString())]));
        Assert.Equal((RewardType.Coins, 0), DailyMissionRewards.PickRandomReward(type, new() { coins = 0 }, _ => true) is var none ? (none.Type, none.Amount) : default);
    }

    [Fact]
    public void The_shipped_missions_can_be_completed()
    {
        var database = DailyMissionsDatabase.Load(App.Content);
        List<DailyMissionDefinition> all = [.. database.FirstSessionMissions, .. database.Missions];
        Assert.True(database.FirstSessionMissions.Count >= 3);
        Assert.Equal(all.Count, new HashSet<int>(all.ConvertAll(mission => mission.ID)).Count);
        foreach (var mission in all)
        {
            Assert.True(mission.ID > 0 && mission.TargetValue > 0 && mission.Type != None, $"{mission.ID}");
            Assert.Equal(mission.Type == FindWordLength, mission.WordLength > 0);
        }
        foreach (var mission in database.Missions)
            Assert.True(mission.HasPriority || mission.Difficulty != DailyMissionDifficulty.None, $"{mission.ID} never comes");
    }

    private static void GoHome() => Dispatcher.Emit<UIManager, ScreenPushedEvent>(new(ScreenIDs.HOME_SCREEN));

    private static void Find(string word, bool isStartOfGame = false) => Dispatcher.Dispatch(new WordFoundEvent(word, isStartOfGame));

    private static void Win(params int[] levels)
    {
        foreach (var level in levels)
            Dispatcher.Dispatch(new GameFinishEvent(GameMode.SearchCampaign, level, 30, $"{level}", true, 0));
    }
}
