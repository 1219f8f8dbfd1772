namespace Fernhollow.Game.Tests.Progression;

public sealed class BrainScoreTests : PlayerTest
{
    private static BrainData Data => Vor.BrainData;

    private static BrainLogicStore Brain => BrainLogicStore.Instance;

    protected override void Set()
    {
        Vor.brain_points.is_available = true;
        Vor.brain_points.points_needed_to_increase_delta = 50;
        Vor.brain_points.progress_interval = 100;
    }

    [Theory]
    [InlineData(0, 0, 3, false)]
    [InlineData(0, 1, 2, true)]
    [InlineData(50, 1, 4, false)]
    [InlineData(50, 2, 2, true)]
    [InlineData(0, 30, 1, true)]
    public void Days_without_play_make_the_mascot_sleepy(int pointsBefore, int days, int score, bool isLost)
    {
        Brain.OnGamePointsAdded(pointsBefore);
        ComeBack(days);
        Assert.Equal((score, isLost), (Data.BrainScore, Vor.BrainScoreLostToday));
        Assert.Equal((false, $"BRAIN_NICKNAME_ENERGY_0{score}"), (Data.HasPendingNicknameChange, Data.EnergyNickname.ToString()));
        ComeBack();
        Assert.Equal((score, false), (Data.BrainScore, Vor.BrainScoreLostToday));
    }

    [Fact]
    public void Who_plays_every_day_in_one_window_has_not_been_away()
    {
        Brain.OnGamePointsAdded(30);
        Wall.Advance(TimeSpan.FromDays(2));
        Brain.OnGamePointsAdded(50);
        Assert.Equal((4, 0), (Data.BrainScore, Data.DailyGamePoints));
        ComeBack(1);
        Assert.Equal((4, false), (Data.BrainScore, Vor.BrainScoreLostToday));
    }

    [Fact]
    public void Days_are_those_of_the_player()
    {
        Wall = new ManualClock(Wall.GetUtcNow().AddHours(6), TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-8), null, null));
        ComeBack();
        Brain.OnGamePointsAdded(50);
        // From ten in the morning to six on the next evening: two days later in Greenwich.
        ComeBack(32 / 24.0);
        Assert.Equal((4, false), (Data.BrainScore, Vor.BrainScoreLostToday));
    }

    [Fact]
    public void Points_lift_the_mood_and_the_rest_counts_on()
    {
        Brain.OnGamePointsAdded(30);
        Assert.Equal((3, 20, false), (Data.BrainScore, Brain.GetPointsNeededForNextEnergy(), Brain.ConsumeReachedThresholdSignal()));
        Vor.UserData.AddGamePoints(250);
        Brain.OnGamePointsAdded(80);
        Assert.Equal((5, 3, 10, 0), (Data.BrainScore, Data.OldBrainScore, Data.DailyGamePoints, Brain.GetPointsNeededForNextEnergy()));
        Assert.Equal((true, false), (Brain.ConsumeReachedThresholdSignal(), Brain.ConsumeReachedThresholdSignal()));
        Assert.Equal((LocalizationKeyEnum.NICKAME_SCHOLAR, LocalizationKeyEnum.NICKNAME_NOVICE, 50),
            (Data.ProgressNickname, Data.OldProgressNickname, Brain.GetPointsNeededForNextRank()));
        Brain.OnGamePointsAdded(40);
        Assert.Equal((5, 0), (Data.BrainScore, Data.DailyGamePoints));
        ComeBack(1);
        Assert.Equal((5, 0), (Data.BrainScore, Data.DailyGamePoints));
        // The mood is known, and the rank still to be celebrated.
        Assert.Equal((Data.EnergyNickname, LocalizationKeyEnum.NICKNAME_NOVICE), (Data.OldEnergyNickname, Data.OldProgressNickname));

        Vor.brain_points.progress_interval = Vor.brain_points.points_needed_to_increase_delta = 0;
        Brain.OnGamePointsAdded(500);
        Assert.Equal((5, 0, 0), (Data.BrainScore, Brain.GetPointsNeededForNextEnergy(), Brain.GetPointsNeededForNextRank()));
    }

    [Fact]
    public void A_rank_stays_when_ranks_come_to_cost_more_and_nothing_follows_the_last_one()
    {
        Vor.UserData.AddGamePoints(250);
        Brain.CheckProgressNickname();
        Vor.brain_points.progress_interval = 500;
        Brain.CheckProgressNickname();
        Assert.Equal((LocalizationKeyEnum.NICKAME_SCHOLAR, 1250), (Data.ProgressNickname, Brain.GetPointsNeededForNextRank()));
        Vor.UserData.AddGamePoints(1740);
        Brain.CheckProgressNickname();
        Assert.Equal((LocalizationKeyEnum.NICKNAME_INTELLECTUAL, 10), (Data.ProgressNickname, Brain.GetPointsNeededForNextRank()));
        Vor.UserData.AddGamePoints(505);
        Brain.CheckProgressNickname();
        Assert.Equal((LocalizationKeyEnum.NICKNAME_MASTERMIND, 0), (Data.ProgressNickname, Brain.GetPointsNeededForNextRank()));
    }

    /// <summary>Each language has a trail of its own, and the rank that was earned there.</summary>
    [Fact]
    public void The_rank_belongs_to_the_language_that_is_played()
    {
        Vor.UserData.AddGamePoints(250);
        Brain.OnGamePointsAdded(1);
        Brain.OnGamePointsAdded(1);
        Assert.Equal((LocalizationKeyEnum.NICKAME_SCHOLAR, LocalizationKeyEnum.NICKNAME_NOVICE), (Data.ProgressNickname, Data.OldProgressNickname));
        Dispatcher.Dispatch(new LanguageChangedEvent("de"));
        Assert.Equal((LocalizationKeyEnum.NICKNAME_NOVICE, false, 100), (Data.ProgressNickname, Data.HasPendingNicknameChange, Brain.GetPointsNeededForNextRank()));
        Vor.brain_points.progress_interval = 1000;
        Dispatcher.Dispatch(new LanguageChangedEvent("en"));
        Assert.Equal((LocalizationKeyEnum.NICKAME_SCHOLAR, false), (Data.ProgressNickname, Data.HasPendingNicknameChange));
    }

    /// <summary>Whoever played before ranks were remembered for each language keeps the one that was known.</summary>
    [Fact]
    public void An_older_save_has_its_rank_where_most_was_played()
    {
        Vor.UserData.AddGamePoints(90);
        Vor.ConfigData.CurrentLanguage = "de";
        Assert.True(Vor.GetLocalRecords().Find(static record => record.RecordName == nameof(Vor.BrainData))!
            .Initialize($$"""{"_ProgressNickname":{{(int)LocalizationKeyEnum.NICKNAME_INTELLECTUAL}}}"""));
        ComeBack();
        Assert.Equal(LocalizationKeyEnum.NICKNAME_NOVICE, Data.ProgressNickname);
        Dispatcher.Dispatch(new LanguageChangedEvent("en"));
        Assert.Equal(LocalizationKeyEnum.NICKNAME_INTELLECTUAL, Data.ProgressNickname);
    }
}
