using static Tallowmere.MissionProvider;

namespace Fernhollow.Game.Tests.Progression;

public sealed class ContentTableTests : PlayerTest
{
    [Theory]
    [InlineData("a,OnBoarding,Completed,MidGame,Level; TotalHints ;Moons,HOME_MISSING,\"Well, hello\",yES,YES,",
        "OnBoarding Completed MidGame [Level TotalHints] Always True")]
    [InlineData("a,onboarding,?,?,None,,\"Well, hello\",nO,no,", "None None LevelEnd [] Once False")]
    [InlineData("a,Event,,,,,\"Well, hello\",session", "Event None LevelEnd [] OncePerSession False")]
    [InlineData("a,Event,,,,,\"Well, hello\"", "Event None LevelEnd [] Always False")]
    public void A_line_makes_a_message(string line, string expected)
    {
        var table = new MessagesDatabase();
        table.ParseCSV(["old,Event"]);
        table.ParseCSV([line, "b,,Completed", ""]);
        var message = Assert.Single(table.Entities);
        Assert.Equal(expected, $"{message.Type} {message.Trigger} {message.Position} [{string.Join(' ', message.Parameters)}] {message.Unique} {message.IsVolatile}");
        Assert.Equal(("a", "Well, hello"), Assert.Single(table.KeysToCreate) is var key ? (key.Key, key.Text) : default);
    }

    [Fact]
    public void Rows_take_the_texts_that_exist_and_ask_for_the_others()
    {
        var missions = new MissionsDatabase();
        missions.ParseCSV(["3,Level,AnyLevel,,Win {0} levels,5,2", "12,Fill,FillSquares,,Fill {0} squares,many", "4,Level,HardLevel,LOGOUT,,1,1"]);
        Assert.Equal([("MISSION_03", "Win {0} levels"), ("MISSION_12", "Fill {0} squares")], missions.KeysToCreate.ConvertAll(key => (key.Key, key.Text)));
        Assert.Equal([(5, 2, 5), (0, 0, 0), (1, 1, 1)], missions.Entities.ConvertAll(mission => (mission.BaseCount, mission.Increment, mission.CurrentCount)));
        missions.LoadLocalizedKeys();
        Assert.Equal([LocalizationKeyEnum.None, LocalizationKeyEnum.None, LocalizationKeyEnum.LOGOUT], missions.Entities.ConvertAll(mission => mission.TextKey));

        var messages = new MessagesDatabase();
        messages.ParseCSV(["LOGOUT,Event"]);
        messages.LoadLocalizedKeys();
        Assert.Equal(LocalizationKeyEnum.LOGOUT, messages.Entities[0].TextKey);
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(9, 5)]
    public void A_set_has_a_level_to_play_and_then_a_bit_of_everything(int wanted, int expected)
    {
        var provider = Open(
            "1,Hints,Hints", "2,Hints,Hints", "3,Level,AnyLevel", "4,Level,HardLevel", "5,Level,MediumLevel", "6,NoErrors,NoErrors", "7,Fill,FillSquares");
        provider.Data.MissionsCount = wanted;
        for (var i = 0; i < 20; i++)
        {
            provider.Data.ActiveMissions.Clear();
            provider.Initialize();
            var set = provider.Data.ActiveMissions;
            Assert.Equal((expected, MissionProvider.Type.Level), (set.Count, set[0].Type));
            Assert.Equal(expected, new HashSet<SubType>(set.ConvertAll(mission => mission.SubType)).Count);
            Assert.InRange(set.FindAll(mission => mission.Type == MissionProvider.Type.Level).Count, 1, 2);
        }
    }

    [Theory]
    [InlineData(6, 0, 0, 1, 12)]
    [InlineData(7, 0, 0, 0, 10)]
    [InlineData(7, 2, 0, 2, 14)]
    [InlineData(6, 2, 72, 3, 16)]
    [InlineData(6, 2, 73, 0, 10)]
    public void Missions_grow_with_the_player_and_shrink_after_a_pause(int completed, int factor, int hoursAgo, int expectedFactor, int expectedCount)
    {
        var provider = Open("1,Level,AnyLevel,,,10,2");
        var data = provider.Data;
        (data.IncrementalDifficulty, data.TotalCompletedMissions, data.DifficultyFactor) = (true, completed, factor);
        data.LastMissionSetCompletedDate = hoursAgo == 0 ? 0 : App.Clock.Now.AddHours(-hoursAgo).Ticks;
        data.ActiveMissions.Clear();
        provider.Initialize();
        Assert.Equal((expectedFactor, expectedCount), (data.DifficultyFactor, Assert.Single(data.ActiveMissions).CurrentCount));
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(0, true, false)]
    [InlineData(1, false, false)]
    public void A_set_stays_until_it_is_completed_or_its_day_is_over(int days, bool isCompleted, bool stays)
    {
        var data = Open("1,Level,AnyLevel,,,10,2").Data;
        data.ActiveMissions[0].CurrentCount = 4;
        if (isCompleted)
        {
            Assert.True(data.ActiveMissions[0].SetCompleted());
            Assert.False(data.ActiveMissions[0].SetCompleted());
            MissionProvider.Instance.SetLastMissionSetCompletedDate();
            Assert.Equal(App.Clock.Now.Ticks, data.LastMissionSetCompletedDate);
        }
        data.Save(false);
        ComeBack(days);
        var mission = Assert.Single(Open("1,Level,AnyLevel,,,10,2").Data.ActiveMissions);
        Assert.Equal((stays ? 4 : 10, false), (mission.CurrentCount, mission.IsCompleted));
    }

    [Fact]
    public void Without_a_table_there_are_no_missions()
    {
        var provider = new Node("Missions").Add<MissionProvider>();
        provider.Initialize();
        Assert.False(MissionProvider.IsInitialized);
        Assert.Empty(provider.Data.ActiveMissions);
    }

    private static MissionProvider Open(params string[] table)
    {
        var provider = new Node("Missions").Add<MissionProvider>();
        provider.Database = new MissionsDatabase();
        provider.Database.ParseCSV(table);
        provider.Initialize();
        return provider;
    }
}
