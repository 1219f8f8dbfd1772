using System.IO;
using System.Text.Json;

namespace Fernhollow.Game.Tests.Store;

/// <summary>A player's first days, from the first launch on.</summary>
public sealed class FirstDaysTests : LevelTest
{
    [Fact]
    public void Every_figure_is_right_and_the_reports_read_like_a_diary()
    {
        Assert.Equal("en 100 2 1 1 2 1 1 0", $"{GameStore.GetCurrentLanguage()} {Wallet()}");
        Win(1);
        Win(2);
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 10);
        Store.AddWalletElement(WALLET_TYPE.COINS, 15);
        Store.UseWalletElement(WALLET_TYPE.COINS, 30);
        Assert.Equal("100 2 1 1 2 1 1 9", Wallet());

        var points = Points;

        Kill();
        Assert.Equal(("100 2 1 1 2 1 1 9", 2, points), (Wallet(), Progress, Points));
        Store.AddWalletElement(WALLET_TYPE.COINS, 1);

        Wall.Advance(TimeSpan.FromDays(1));
        Restart();
        Store.AddWalletElement(WALLET_TYPE.COINS, 13);
        Assert.Equal("115 2 1 1 2 1 1 9", Wallet());
        Store.SetCampaignLevel(19);
        Win(20);
        Assert.Equal("1 0 0", Waiting());

        Wall.Advance(TimeSpan.FromDays(2));
        Restart();
        Store.SetCampaignLevel(43);
        Win(44);
        Assert.Equal("1 1 0", Waiting());
        Store.SetCampaignLevel(49);
        Win(50);
        Send(new LanguageChangedEvent("xx"));
        Assert.Equal((51, "135 2 1 1 2 1 1 9"), (Store.GetNextCampaignLevel(), Wallet()));

        // The end of a stretch is paid where the player sees it, or else at the next start.
        Restart();
        Assert.Equal((51, "1 1 0", "165 2 1 1 2 1 1 9"), (Store.GetNextCampaignLevel(), Waiting(), Wallet()));
        Assert.Equal((5, 5, 5), (Vor.StatisticsData.TotalSessions, Vor.StatisticsData.TotalGamesWon, Ends.Count));
        Assert.Equal(
            """
            14 GAME_WON 1
            14 GAME_WON 2
            14 earn_virtual_currency DOUBLE_COINS
            14 COIN_BOOSTER_ACTIVATED DailyMission
            14 earn_virtual_currency COINS
            14 earn_virtual_currency COINS
            15 COIN_BOOSTER_EXPIRED OUT_OF_APP
            15 earn_virtual_currency COINS
            15 COMPETITIVE_GAME_UNLOCKED 20
            15 GAME_WON 20
            17 earn_virtual_currency COINS
            17 BLOCKS_GAME_UNLOCKED 44
            17 GAME_WON 44
            17 GAME_WON 50
            17 earn_virtual_currency COINS
            """,
            string.Join('\n', Diary()));
    }

    [Fact]
    public void Who_has_spent_everything_is_nobody_new()
    {
        Store.SetCampaignLevel(3);
        Store.ClearWalletElements();
        Restart();
        Assert.Equal("0 0 0 0 0 0 0 0", Wallet());
    }

    private static string Wallet() => string.Join(' ', Array.ConvertAll(
        [WALLET_TYPE.COINS, WALLET_TYPE.HINT, WALLET_TYPE.FAN, WALLET_TYPE.BOMB, WALLET_TYPE.LETTER, WALLET_TYPE.TILE, WALLET_TYPE.SHUFFLE, WALLET_TYPE.DOUBLE_COINS],
        Store.GetWalletAmount));

    /// <summary>Levels of the other modes that can be played: against the clock, blocks, sayings.</summary>
    private static string Waiting()
    {
        var modes = ExtraModesStore.Instance;
        return $"{modes.GetCompetitiveAvailableLevels()} {modes.GetBlocksAvailableLevels()} {modes.GetDraggableAvailableLevels()}";
    }

    private void Win(int level)
    {
        Start(level);
        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        GoHome();
    }

    /// <summary>What the reports say of levels, coins and other modes: the day, what happened, and to what.</summary>
    private List<string> Diary()
    {
        var diary = new List<string>();
        foreach (var line in File.ReadLines(Path.Combine(Folder, Reports.FileName)))
        {
            var report = JsonDocument.Parse(line).RootElement;
            if (!report.TryGetProperty("event", out var name) || !report.TryGetProperty("with", out var with))
                continue;
            var what = name.GetString()!;
            if (what is "GAME_WON" or "earn_virtual_currency" || what.StartsWith("COIN_BOOSTER", StringComparison.Ordinal)
                || what.EndsWith("UNLOCKED", StringComparison.Ordinal))
                diary.Add($"{report.GetProperty("at").GetString()![8..10]} {what} {First(with)}");
        }
        return diary;

        static JsonElement First(JsonElement with)
        {
            foreach (var property in with.EnumerateObject())
                return property.Value;
            return default;
        }
    }
}
