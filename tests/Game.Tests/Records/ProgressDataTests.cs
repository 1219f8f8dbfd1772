using System.Globalization;

namespace Fernhollow.Game.Tests.Records;

/// <summary>The smaller things that are remembered: difficulty, missions, phrases, levels, gates.</summary>
public sealed class ProgressDataTests : GameTest
{
    private readonly CultureInfo _culture = CultureInfo.CurrentCulture;

    public ProgressDataTests() => Vor.Initialize(autoRemoteFetch: false);

    public override void Dispose()
    {
        CultureInfo.CurrentCulture = _culture;
        base.Dispose();
    }

    [Fact]
    public void A_backup_holds_progress_by_language_and_what_is_unreadable_costs_only_itself()
    {
        var backup = new FirestoreManager.UserData();
        backup.SetProcessedProgress(new Dictionary<string, int> { ["en"] = 12, ["de"] = 3 });
        Assert.Equal("en,12;de,3;", backup.last_level_completed_per_language);
        backup.last_level_completed_per_language = "en,12;de,0;xx;fr,abc;pt-br,7;en,14";
        Assert.Equal(new Dictionary<string, int> { ["en"] = 14, ["pt-br"] = 7 }, backup.GetProcessedProgressCampaign());
    }

    [Fact]
    public void Difficulty_goes_to_the_cloud_and_back_within_its_limits()
    {
        var data = new DynamicDifficultyData();
        data.SetDelta("", 3);
        Assert.Equal((0, ""), (data.GetDelta(""), data.SerializeToBackupString()));
        data.SetDelta("en", 2);
        data.SetPoints("en", 40);
        data.SetDelta("de", -1);

        CultureInfo.CurrentCulture = new CultureInfo("sv");
        data.DeserializeFromBackupString("en,9,1,0,2;de,4,x,0,0,0;fr,1,1,1;;es,-9,-3,1,1,6", minDelta: -2, maxDelta: 3);
        Assert.Equal("en,3,1,0,2,0;de,-1,0,0,0,0;es,-2,-3,1,1,6", data.SerializeToBackupString());
    }

    [Fact]
    public void A_mission_counts_up_to_its_target_and_completes_once()
    {
        var mission = new ActiveDailyMission { TargetValue = 5, CurrentProgress = 9 };
        Assert.Equal(5, mission.CurrentProgress);
        mission.CurrentProgress = 4;
        Assert.False(mission.AddProgress(0));
        Assert.True(mission.AddProgress(int.MaxValue));
        Assert.False(mission.AddProgress(1));
        Assert.Equal((5, 1f), (mission.CurrentProgress, mission.ProgressNormalized));

        var day = new DailyMissionsData { ActiveMissions = [mission] };
        Assert.False(day.AreMissionsExpired());
        day.GenerationDate = "2026-03-14";
        Assert.False(day.AreMissionsExpired());
        Wall.Advance(TimeSpan.FromHours(12));
        Assert.True(day.AreMissionsExpired());
    }

    [Fact]
    public void The_phrase_of_the_day_is_solved_and_paid_once_a_day()
    {
        var data = new DailyPhraseProgressData();
        Assert.Equal(0, data.GetAssignedPhraseId("en", "2026-03-14"));
        data.AssignToday("en", 3, "2026-03-14");
        data.MarkCompletedToday("EN", "2026-03-14");
        Assert.True(data.IsCompletedToday("en", "2026-03-14"));
        Assert.True(data.TryGrantRewardToday("en", "2026-03-14"));
        Assert.False(data.TryGrantRewardToday("En", "2026-03-14"));

        Assert.False(data.IsCompletedToday("en", "2026-03-15"));
        Assert.True(data.TryGrantRewardToday("en", "2026-03-15"));
        Assert.True(data.IsPlayed("en", 3));
        data.DebugClearHistory("en");
        Assert.False(data.IsPlayed("en", 3) || data.IsCompletedToday("en", "2026-03-14"));

        var phrases = new DailyPhraseDatabase(App.Content);
        Assert.True(phrases.HasContent("EN") && !phrases.HasContent("xx"));
        Assert.NotEmpty(phrases.GetEntry("en", phrases.GetEntries("en")[^1].ID)!.Quote);
    }

    [Fact]
    public void Campaign_progress_goes_back_only_by_force()
    {
        var data = new CampaignGameData();
        data.Initialize();
        data.SetLastCampaignLevel("de", 7);
        data.SetLastCampaignLevel("de", 5);
        data.RestoreProgressBackup(new Dictionary<string, int> { ["de"] = 6, ["en"] = 4, ["fr"] = 2 });
        var levels = data.GetLastCompletedLevelNumberPerLanguage();
        Assert.Equal((7, 4, 2), (levels["de"], data.GetLastCampaignLevel(), levels["fr"]));
        Assert.Equal(9, CampaignGameData.GetLastCompletedLevelInBackup(new Dictionary<string, int> { ["de"] = 8, ["EN"] = 9 }));
        data.ForceSetLastCampaignLevel("de", 5);
        Assert.Equal(5, levels["de"]);
    }

    [Fact]
    public void Every_finished_level_and_every_count_is_kept()
    {
        Vor.StatisticsData.Records.Add(new GameRecord { boardID = "1", gameMode = GameMode.Daily, success = true });
        Vor.Save();
        Vor.StatisticsData.TotalInterstitials++;
        Vor.Save();
        Vor.StatisticsData.Records.Add(new GameRecord { boardID = "2", time = 900 });
        Vor.SessionStatsData.Records.Add(new GameRecord());
        Vor.Save();

        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        Assert.Equal(1, Vor.StatisticsData.TotalInterstitials);
        Assert.Equal(
            [("1", GameMode.Daily, 0), ("2", GameMode.SearchCampaign, 900)],
            Vor.StatisticsData.Records.ConvertAll(game => (game.boardID, game.gameMode, game.time)));
        Assert.Empty(Vor.SessionStatsData.Records);
    }

    [Fact]
    public void Gates_open_by_level_and_by_launches()
    {
        var gate = new Availability { session = 2, levels = 5 };
        Assert.False(new Availability().ShouldBeAvailable(0));
        PlayProgress.Source = new Played(4);
        Assert.True(new Availability().ShouldBeAvailable(0));
        Assert.False(gate.ShouldBeAvailable(1));
        Vor.StatisticsData.TotalSessions = 2;
        Assert.Equal((false, true, false), (gate.ShouldBeAvailable(0), gate.ShouldBeAvailable(1), gate.ShouldBeAvailableViaCompetitive(1)));
    }

    [Fact]
    public void A_timed_level_without_a_time_of_its_own_takes_the_next_best()
    {
        var table = WSCompetitiveData.Load(App.Content);
        var first = table.GetLevelAtIndex(0);
        Assert.True(table.GetLevelTime(first, "en") > 0);
        Assert.Equal(table.GetLevelTime(first, "en"), table.GetLevelTime(first, "fr"));
        Assert.Equal((60, -1, -1), (table.GetLevelTime(-5, "en"), table.GetLevelAtIndex(-1), table.GetLevelAtIndex(int.MaxValue)));
    }

    [Theory]
    [InlineData(40, 0, 15, 60)]
    [InlineData(50, 50, 15, 75)]
    [InlineData(40, 0, 60, 65)]
    public void A_limit_leaves_time_to_play(float usualTime, int offset, int warning, float expected) =>
        Assert.Equal(expected, SearchCompetitiveGameManager.GetTimeLimit(usualTime, offset, warning));

    [Fact]
    public void Times_are_listed_by_level_and_by_language()
    {
        var table = new WSCompetitiveData
        {
            TimesByLevelAndLanguage = new() { [3] = new() { ["en"] = 50, ["de"] = 60 }, [4] = new() { ["en"] = 70 } },
        };
        Assert.Equal(["de", "en"], table.GetAvailableLanguages());
        Assert.Equal([3, 4], table.GetAvailableLevels());
        Assert.Equal([(3, 60)], table.GetTimesForLanguage("de").Map(time => (time.Key, time.Value)));
        Assert.Equal((2, 0), (table.GetTimesForLevel(3).Count, table.GetTimesForLevel(5).Count));
    }

    private sealed record Played(int? LastCompletedLevel) : IPlayProgress
    {
        public int? LastCompletedCampaignLevel => LastCompletedLevel;
        public int? LastCompletedCompetitiveLevel => null;
        public bool IsExtraModeAvailable(UserData.ExtraGameModes mode) => true;
    }
}
