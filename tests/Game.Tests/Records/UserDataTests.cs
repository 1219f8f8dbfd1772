using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Records;

public sealed class UserDataTests : GameTest
{
    private readonly UserData _user;

    public UserDataTests()
    {
        Vor.Initialize(autoRemoteFetch: false);
        _user = Vor.UserData;
        _user.Initialize();
    }

    [Fact]
    public void A_new_player_has_a_seed_and_a_gift_to_open()
    {
        Assert.InRange(_user.Seed, 1, 999999);
        Assert.Equal(UserData.OnBoardingStepCount, _user.OnBoardingSteps.Count);
        Assert.Equal((int)WALLET_TYPE.COUNT, _user.Wallet.Count);
        Assert.Equal(7, _user.DailyRewardLevels.Count);
        Assert.Equal(App.Clock.Now.Date, _user.NextDailyReward);
    }

    [Fact]
    public void Everything_is_there_after_a_restart_but_the_memory_of_messages()
    {
        _user.AddGamePoints(40);
        _user.AddWalletElement("HINT", 3);
        _user.SaveGameState("12", "de", Playable());
        var waiting = new UserData.ExtraModeLevel { MapLevel = 25, ModeLevel = 1 };
        _user.GetExtraModeDataForCurrentLanguage().Levels.Add(new() { mode = UserData.ExtraGameModes.Blocks, levels = { waiting } });
        _user.AddStringToMainQueue(5, 2);
        _user.AddUsedMainStringType(3);
        Vor.Save();
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        var next = Vor.UserData;
        next.Initialize();

        Assert.Equal((40, 3, _user.Seed, _user.Username), (next.GetGamePoints(), next.GetWalletAmount("HINT"), next.Seed, next.Username));
        Assert.Equal('F', next.SavedBoards["12"]["de"].boardCharacters[0].character);
        Assert.Equal(25, next.GetMapLevelForModeLevel(UserData.ExtraGameModes.Blocks, 1));
        Assert.Empty(next.LastMainStringUsed);
        Assert.Equal([3], next.UsedMainStringTypes);
    }

    [Fact]
    public void A_broken_board_costs_nothing_but_itself()
    {
        _user.AddGamePoints(300);
        _user.RegisterDailyRewardCollect(86400);
        _user.SaveGameState("3", "en", Playable());
        _user.SaveGameState("4", "en", new Board { boardCharacters = { new() } });
        _user.SaveGameState("5", "en", new Board { difficultyIndex = 77 });
        _user.SavedBoards["3"]["sv"] = new Board();
        var saved = RecordSerializer.Write(_user).Replace("\"difficultyIndex\":77", "\"difficultyIndex\":\"hard\"");
        Assert.False(RecordSerializer.TryRead<UserData>(saved, out _, out _));
        Assert.True(RecordSerializer.TryReadParts<UserData>(saved, out var next, out _));
        next.Initialize();

        Assert.Equal(["3"], Keys(next.SavedBoards));
        Assert.Equal(["en"], Keys(next.SavedBoards["3"]));
        Assert.Equal(300, next.GetGamePoints());
        Assert.True(next.DailyRewardLevels[0].isSolved);
        Assert.Contains("left out", Assert.Single(Logged).Text);
    }

    /// <summary>What each machine has brought to a backup is counted by its place.</summary>
    [Fact]
    public void A_save_from_before_a_hint_was_invented_knows_what_the_backup_holds()
    {
        _user.Backup.Begin([0, 0, 0, 0, 0, 0, 0]);
        _user.Backup.Say([600, 3, 2, 1, 0, 4, 7]);
        var shares = _user.Backup.shares;
        shares[_user.Backup.Name] = [.. shares[_user.Backup.Name][..6], .. shares[_user.Backup.Name][7..]];
        shares["one of the first version"] = [10, 0, 0, 0, 0, 0, 5, 2];
        Assert.True(RecordSerializer.TryRead<UserData>(RecordSerializer.Write(_user), out var next, out _));
        next.Initialize();
        Assert.Equal([610, 3, 2, 1, 0, 4, 5], next.Backup.Said);
        next.Backup.Say([700, 3, 2, 1, 0, 4, 6]);
        Assert.False(next.Backup.HasToSay([700, 3, 2, 1, 0, 4, 6]));
    }

    [Fact]
    public void A_backup_holds_languages_of_this_run_and_only_ever_adds()
    {
        _user.AddGamePoints(70);
        Vor.ConfigData.CurrentLanguage = "de";
        _user.AddGamePoints(40);
        Assert.Equal("en,70;de,40", _user.GetAllGamePoints());

        _user.SetGamePointsViaBackup("en,50;de;fr,x;it,30,1;es,10");
        Assert.Equal("en,70;de,40;es,10", _user.GetAllGamePoints());
    }

    [Fact]
    public void The_ladder_of_gifts_takes_no_step_beside_itself()
    {
        _user.SetDailyRewards([Gift(0, 9), Gift(3, 15), Gift(8, 9)]);
        Assert.Equal([0, 0, 15, 0, 0, 0, 0], Days(day => day.reward[0].ammount));

        _user.SetDailyRewardIndex(3);
        _user.RegisterDailyRewardCollect(86400);
        _user.SetDailyRewardIndex(12);
        _user.RegisterDailyRewardCollect(86400);
        Assert.Equal(0, _user.CurrentDailyRewardIndex);
        Assert.Equal([true, false, false, false, false, false, false], Days(day => day.isSolved));

        List<T> Days<T>(Converter<DailyRewardLevel, T> read) => new List<DailyRewardLevel>(_user.DailyRewardLevels).ConvertAll(read);

        static RC_DailyRewardV2_Days Gift(int day, int coins) => new() { day = day, coins = coins };
    }

    [Fact]
    public void Two_copies_join_without_loss()
    {
        _user.AddGamePoints(10);
        _user.AddWalletElement("COINS", 5);
        _user.CoinBoosterDeadlineTicks = 100;
        _user.SaveGameState("1", "en", Playable());
        Complete(_user, "en", 2);
        Complete(_user, "de", 1);

        var other = new UserData();
        other.Initialize();
        other.AddGamePoints(7);
        other.AddWalletElement("COINS", 20);
        other.AddWalletElement("GEMS", 1);
        other.CoinBoosterDeadlineTicks = 101;
        other.SaveGameState("1", "fr", Playable());
        other.SaveGameState("2", "fr", Playable());
        other.CompleteOnBoardingStep(4);
        other.RegisterDailyRewardCollect(86400);
        Complete(other, "en", 1);
        Complete(other, "de", 3);

        _user.MergeFrom(other);
        _user.MergeFrom(null);
        Assert.Equal((17, 101), (_user.GetGamePoints(), _user.CoinBoosterDeadlineTicks));
        Assert.Equal((25, 1), (_user.GetWalletAmount("COINS"), _user.GetWalletAmount("GEMS")));
        Assert.True(_user.SavedBoards["1"].ContainsKey("en") && _user.SavedBoards.ContainsKey("2"));
        Assert.True(_user.OnBoardingSteps[4] && _user.DailyRewardLevels[0].isSolved);
        Assert.Equal(new Dictionary<string, int> { ["en"] = 2, ["de"] = 3 }, _user.GetProgressPerLanguage(UserData.ExtraGameModes.Blocks));

        static void Complete(UserData user, string language, int count)
        {
            Vor.ConfigData.CurrentLanguage = language;
            for (var i = 0; i < count; i++)
                user.GetExtraModeDataForCurrentLanguage().LevelsCompleted.Add(new(UserData.ExtraGameModes.Blocks, i));
            Vor.ConfigData.CurrentLanguage = "en";
        }
    }

    private static List<string> Keys<T>(Dictionary<string, T> table) => [.. table.Keys];

    private static Board Playable() => new()
    {
        words = { "FERN" },
        boardCharacters = { new() { character = 'F' } },
        boardUtility = { new() },
    };
}
