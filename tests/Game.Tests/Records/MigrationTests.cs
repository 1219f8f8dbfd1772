using Kestrelkit.Essentials;
using System.IO;
using System.Text;

namespace Fernhollow.Game.Tests.Records;

public sealed class MigrationTests : GameTest
{
    [Fact]
    public void Old_files_move_in_and_damaged_ones_stay_out()
    {
        Write("config_data", new ConfigData { CurrentLanguage = "sv" });
        Write("user_data", new UserData { WordsFound = 30 });
        File.WriteAllText(PathOf("statistics.dat"), "no statistics");
        Vor.Initialize(autoRemoteFetch: false);
        Vor.StatisticsData.TotalSessions = 8;

        ZivAririziriDozazar.TryMigrate();

        Assert.Equal(("sv", 30, 8), (Vor.ConfigData.CurrentLanguage, Vor.UserData.WordsFound, Vor.StatisticsData.TotalSessions));
        Assert.False(File.Exists(PathOf("config_data.dat")) || File.Exists(PathOf("user_data.dat")));
        Assert.Equal("no statistics", File.ReadAllText(PathOf("statistics.dat")));
    }

    [Fact]
    public void An_old_file_that_comes_back_takes_nothing_away()
    {
        for (var launch = 0; launch < 2; launch++)
        {
            Write("user_data", new UserData { WordsFound = 30 });
            Restart();
            Vor.Initialize(autoRemoteFetch: false);
            ZivAririziriDozazar.TryMigrate();
            Vor.UserData.WordsFound++;
            Vor.Save();
        }
        Assert.Equal(32, Vor.UserData.WordsFound);
        Assert.False(File.Exists(PathOf("user_data.dat")));
    }

    [Fact]
    public void Old_files_stay_until_the_records_are_saved()
    {
        Write("user_data", new UserData { WordsFound = 30 });
        Vor.Initialize(autoRemoteFetch: false);
        Directory.CreateDirectory(PathOf("dodere.dat.tmp"));

        ZivAririziriDozazar.TryMigrate();
        Assert.True(File.Exists(PathOf("user_data.dat")));

        Directory.Delete(PathOf("dodere.dat.tmp"));
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        ZivAririziriDozazar.TryMigrate();
        Assert.Equal(30, Vor.UserData.WordsFound);
        Assert.False(File.Exists(PathOf("user_data.dat")));
    }

    [Fact]
    public void The_player_of_a_file_of_its_own_is_joined_once()
    {
        DynamicPersistentDataHelper.SaveFile(RecordSerializer.Write(new UserData { WordsFound = 12 }), "owl/LV_OS7NUw", debugMode: false);
        for (var launch = 0; launch < 2; launch++)
        {
            Restart();
            Vor.Initialize(autoRemoteFetch: false);
            ZivAririziriDozazar.TryRecoverFrom510();
            Assert.Equal(12, Vor.UserData.WordsFound);
        }
    }

    [Fact]
    public void The_first_form_of_the_game_is_taken_over_and_its_damaged_parts_are_not()
    {
        const string board = """{"rows":1,"cols":1,"words":["A"],"boardCharacters":[["A"]],"boardUtility":[[1]]}""";
        WriteFirstForm("game_manager", $$"""
            { "game_points": 55, "saved_boards": [ { "key": "7", "board": {{board}} }, { "key": "8", "board": { "rows": "many" } }, {} ] }
            """);
        WriteFirstForm("wallet_manager", """{"COINS":80,"HINT":"lots"}""");
        WriteFirstForm("daily_reward_manager", """{"daily_reward_time":"20260315000000","current_daily_reward":9}""");
        WriteFirstForm("daily_manager", """{"daily_progression":[{}],"currentTime":"20260313180000"}""");
        File.WriteAllText(PathOf("campaign_manager"), "damaged");
        Vor.Initialize(autoRemoteFetch: false);
        var user = Vor.UserData;
        user.Initialize();
        var campaign = new CampaignGameData();
        campaign.Initialize();

        Assert.Equal((55, 80, 0), (user.GetGamePoints(), user.GetWalletAmount("COINS"), user.GetWalletAmount("HINT")));
        Assert.Equal(0, user.CurrentDailyRewardIndex);
        Assert.Equal(new DateTime(2026, 3, 15), user.NextDailyReward);
        Assert.Single(user.SavedBoards);
        Assert.Equal('A', user.SavedBoards["7"]["en"].boardCharacters[0].character);
        Assert.Equal(0, campaign.GetLastCampaignLevel());

        var (levels, played, coinsAdded) = DataLoaderHelper.ConvertDailyManagerData();
        Assert.Equal((1, new DateTime(2026, 3, 13, 18, 0, 0), App.Clock.Now), (levels.Count, played, coinsAdded));
        Assert.Equal(App.Clock.Now.Date.AddDays(-1), DataLoaderHelper.ConvertStoreManagerData());

        user.AddGamePoints(5);
        user.Initialize();
        Assert.Equal(60, user.GetGamePoints());
    }

    private static void Write<T>(string name, T data) where T : PersistentDataHelper<T>, new() =>
        DynamicPersistentDataHelper.SaveFile(RecordSerializer.Write(data), $"{name}.dat", debugMode: false);

    private void WriteFirstForm(string name, string json)
    {
        var letters = Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(json)));
        File.WriteAllBytes(PathOf(name), DataLoaderHelper.Decode(letters));
    }

    private string PathOf(string file) => Path.Combine(DataFolder, file);
}
