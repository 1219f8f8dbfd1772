using System.IO;
using System.Text.Json;

namespace Fernhollow.Game.Tests.Store;

/// <summary>A player's first days, with everything that the store remembers and tells.</summary>
public sealed class FirstDaysTests : LevelTest
{
    [Fact]
    public void Every_figure_is_right_and_the_reports_tell_the_story()
    {
        var coins = Vor.game_setup_v2.start_coins;
        Assert.Equal(("en", coins, Vor.ConfigData.HintInitialAmount), (GameStore.GetCurrentLanguage(), Coins, Store.GetWalletAmount(WALLET_TYPE.HINT)));
        Win(1);
        Win(2);
        coins = Coins;
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 10);
        Store.AddWalletElement(WALLET_TYPE.COINS, 25);
        Store.UseWalletElement(WALLET_TYPE.COINS, 10);
        coins += 40;
        var points = Points;

        Kill();
        Assert.Equal((coins, points, 2, 2), (Coins, Points, Progress, Vor.StatisticsData.TotalGamesWon));
        Store.AddWalletElement(WALLET_TYPE.COINS, 1);
        coins += 2;

        Wall.Advance(TimeSpan.FromDays(1));
        Restart();
        Store.AddWalletElement(WALLET_TYPE.COINS, 1);
        coins += 1;
        Store.SetCampaignLevel(19);
        Win(20);
        Assert.Equal((1, 0), (Vor.UserData.GetExtraModeLevels(UserData.ExtraGameModes.Competitive), Vor.UserData.GetExtraModeLevels(UserData.ExtraGameModes.Blocks)));

        Restart();
        Assert.Equal((20, 3, 4, 1), (Progress, Vor.StatisticsData.TotalGamesWon, Vor.StatisticsData.TotalSessions, ExtraModesStore.Instance.GetCompetitiveAvailableLevels()));
        Assert.InRange(Coins, coins, int.MaxValue);

        string[] expected =
        [
            "GAME_STARTED", "GAME_WON", "GAME_STARTED", "GAME_WON", "COIN_BOOSTER_ACTIVATED", "COIN_BOOSTER_EXPIRED",
            "GAME_STARTED", "COMPETITIVE_GAME_UNLOCKED", "GAME_WON",
        ];
        Assert.Equal(expected, Story().FindAll(it => Array.IndexOf(expected, it) >= 0));
    }

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    private void Win(int level)
    {
        Start(level);
        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        Send(new GameCancelEvent());
        UIManager.Instance.QueuePopAll();
    }

    /// <summary>The events of the reports, in their order.</summary>
    private List<string> Story()
    {
        var story = new List<string>();
        using var file = new StreamReader(new FileStream(Path.Combine(Folder, Reports.FileName), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        while (file.ReadLine() is { } line)
        {
            using var report = JsonDocument.Parse(line);
            if (report.RootElement.TryGetProperty("event", out var name))
                story.Add(name.GetString()!);
        }
        return story;
    }
}
