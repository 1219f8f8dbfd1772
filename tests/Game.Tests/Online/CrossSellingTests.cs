using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Online;

/// <summary>The maker's other games, of which there are two here.</summary>
public sealed class CrossSellingTests : LevelTest
{
    private static readonly OurGamesManager.GameInfo Moss = new("Moss", "https://example.org/moss", "art/star", App: "moss");
    private static readonly OurGamesManager.GameInfo Fern = new("Fern", "https://example.org/?id=fern", "art/star");

    private readonly Programs _machine = new();

    [Fact]
    public void A_game_that_is_found_later_brings_its_coins_once_and_disturbs_no_level()
    {
        var opened = new List<string>();
        Host.App.Device.OpenLink = link =>
        {
            opened.Add(link.OriginalString);
            return true;
        };
        List();
        UIManager.Instance.QueuePush(ScreenIDs.MORE_GAMES_SCREEN);
        foreach (var game in (string[])["Moss", "Fern"])
        {
            Host.Advance(1);
            Assert.True(Host.Tap(Host.Find(game)!));
        }
        const string From = "utm_source=cross_selling&utm_medium=fernhollow&utm_campaign=mainmenu";
        Assert.Equal([$"{Moss.Link}?{From}", $"{Fern.Link}&{From}"], opened);
        Assert.False(CrossSellingManager.HasGameToInstall());
        Host.Advance(61);
        Assert.Equal(["moss"], _machine.Asked);

        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS);
        _machine.Installed = "moss";
        Restart();
        List();
        Start(2);
        Host.Advance(6);
        Assert.Equal(2, _machine.Asked.Count);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.GAME_SCREEN));
        Send(new GameCancelEvent());
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.REWARD_SCREEN), 2));
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 10));
        CrossSellingManager.SetGameToInstall(Moss);
        Host.Advance(61);
        Restart();
        Assert.Equal(coins + Vor.game_setup_v2.coins_per_game_installed, Store.GetWalletAmount(WALLET_TYPE.COINS));
    }

    [Fact]
    public void Who_promotes_games_chooses_them_by_name_and_says_what_they_bring()
    {
        List();
        var ivy = Moss with { Name = "Ivy" };
        ((List<OurGamesManager.GameInfo>)OurGamesManager.GetGames()).Add(ivy);
        Assert.Equal(Moss, CrossSellingManager.GetGameToPromote());
        CrossSellingManager.SetPromoGames(["Oak", "Ivy"]);
        CrossSellingManager.SetPromoGames(["Oak"]);
        CrossSellingManager.SetGameReward("Ivy", 80);
        Assert.Equal((ivy, 80), (CrossSellingManager.GetGameToPromote(), CrossSellingManager.GetReward(ivy)));
        CrossSellingManager.AppWasInstalled(ivy);
        Assert.False(CrossSellingManager.HasGameToInstall());
    }

    /// <summary>The list that comes with the game is empty.</summary>
    private void List()
    {
        ((List<OurGamesManager.GameInfo>)OurGamesManager.GetGames()).AddRange([Moss, Fern]);
        CrossSellingManager.Platform = _machine;
        CrossSellingManager.Initialize();
    }

    private sealed class Programs : IInstalledGames
    {
        public List<string> Asked { get; } = [];

        public string Installed { get; set; } = "";

        public bool IsInstalled(string app)
        {
            Asked.Add(app);
            return app == Installed;
        }
    }
}
