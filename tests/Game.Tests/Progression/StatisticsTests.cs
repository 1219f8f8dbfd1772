namespace Fernhollow.Game.Tests.Progression;

public sealed class StatisticsTests : PlayerTest
{
    private static StatisticsData All => Vor.StatisticsData;

    [Fact]
    public void Totals_are_drawn_from_the_list_of_levels()
    {
        All.Records =
        [
            Level(GameMode.SearchCampaign, 1000, true, category: "Birds"),
            Level(GameMode.Daily, 500, false, category: "Birds"),
            Level(GameMode.SearchCompetitive, 3000, true, hintLetter: 1),
            Level(GameMode.Draggable, 2000, true, category: "Birds"),
            Level(GameMode.BlocksQuotes, 1, false),
            Level(GameMode.BlocksQuotes, 1, false),
        ];
        for (var i = 0; i < 2; i++)
        {
            All.UpdateStats();
            Assert.Equal((6, 3, 3), (All.TotalGamesPlayed, All.TotalGamesWon, All.TotalGamesLost));
            Assert.Equal((1, 1, 1), (All.TotalCampaignGamesPlayed, All.TotalCampaignGamesWon, All.TotalCompetitiveGamesWon));
            Assert.Equal((1, 2, 0), (All.TotalShuffleGamesWon, All.TotalBlocksQuotesGamesPlayed, All.TotalBlocksQuotesGamesWon));
            Assert.Equal((1000, 3000, 1000, 2), (All.ShortestWinTime, All.LongestWinTime, All.AvgWinTime, All.WinsWithoutHelp));
            Assert.Equal((0, 2, 2), (All.CurWinStreak, All.LongestWinStreak, All.CurLossStreak));
            Assert.Equal([0, 0, 1, 1, 1], All.GamesWon);
            Assert.Equal((2, 1), (All.GamesWonCategory["Birds"], All.GamesLostCategory["Birds"]));
        }
        Assert.Equal((true, false, false),
            (All.HasEverUsedSearchHint(HintType.Letter), All.HasEverUsedSearchHint(HintType.Fan), All.HasEverUsedSearchHint(HintType.None)));
        StatisticsStore.Instance.ResetData();
        Assert.Equal((0, 0, 0, 1), (All.TotalGamesPlayed, All.AvgWinTime, All.ShortestWinTime, All.TotalSessions));
    }

    [Fact]
    public void A_finished_level_counts_for_the_past_and_for_this_run()
    {
        Assert.True(StatisticsStore.Instance.IsFirstSession);
        var updates = new List<StatisticsUpdateReason>();
        Dispatcher.RegisterObserver<StatisticsStore, StatisticsUpdatedEvent>(this, update => updates.Add(update.Reason));
        var store = GameStore.Instance;
        store.PlayWith(store.SearchCompetitiveGameManager);
        store.Record.AddHintFan();
        StatisticsStore.Instance.LogGameInfo("7", "Birds", 1500, true, 0);
        StatisticsStore.Instance.LogRewarded();
        Assert.Equal([StatisticsUpdateReason.GameFinished, StatisticsUpdateReason.RewardedLogged], updates);
        Assert.Equal((1, 1), (Vor.SessionStatsData.TotalGamesWon, Vor.SessionStatsData.TotalCompetitiveGamesWon));

        ComeBack();
        Assert.False(StatisticsStore.Instance.IsFirstSession);
        Assert.Equal((1, 1, 1, 2), (All.TotalGamesWon, All.TotalCompetitiveGamesWon, All.TotalRewardeds, All.TotalSessions));
        Assert.Equal((0, 0, 1), (Vor.SessionStatsData.TotalGamesWon, Vor.SessionStatsData.TotalRewardeds, Vor.SessionStatsData.TotalSessions));
        Assert.True(All.HasEverUsedSearchHint(HintType.Fan));
    }

    private static GameRecord Level(GameMode mode, int time, bool success, string category = "", int hintLetter = 0) =>
        new() { boardID = "1", categoryID = category, gameMode = mode, time = time, success = success, hintLetter = hintLetter };
}
