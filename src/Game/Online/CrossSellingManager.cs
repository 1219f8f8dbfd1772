using static Tallowmere.CrossSellingData;

namespace Tallowmere;

/// <summary>
/// Pays for getting to know the maker's other games: who has followed a game's link and has that game on the machine later gets coins, once.
/// Only games whose entry in the list says what the machine calls them can be found.
/// </summary>
public static class CrossSellingManager
{
    private const float SecondsAfterStart = 5;
    private const float SecondsAfterClick = 60;

    public enum INSTALL_ORIGIN
    {
        MAINMENU = 0,
        ENDSCREEN = 1,
    }

    /// <summary>Whoever knows what is installed.</summary>
    public static IInstalledGames Platform { get => Here.Platform; set => Here.Platform = value; }

    private static CrossSellingData Data => Vor.CrossSellingData;

    private static Home Here => App.Current.Own<Home>();

    private static List<OurGamesManager.GameInfo> Promoted
    {
        get
        {
            var games = new List<OurGamesManager.GameInfo>(OurGamesManager.GetGames()).FindAll(static game => game is { App.Length: > 0 });
            return Data.PromotedGames.Count == 0
                ? games
                : Data.PromotedGames.ConvertAll(name => games.Find(game => game.Name == name)!).FindAll(static game => game != null);
        }
    }

    /// <summary>Looks for those games that were not there yet when the last run ended.</summary>
    public static void Initialize()
    {
        // Nearly nobody waits, and then the list needn't be read at the start.
        foreach (var game in Data.IsWaiting ? Promoted : [])
        {
            if (Data.GetStatus(game.Name) == INSTALL_STATUS.INSTALLING)
                LookLater(game, SecondsAfterStart);
        }
    }

    /// <summary>Promotes these games alone, in this order. If none of them is known all stays as it is.</summary>
    public static void SetPromoGames(List<string> names)
    {
        var known = names.FindAll(static name => new List<OurGamesManager.GameInfo>(OurGamesManager.GetGames()).Exists(game => game.Name == name));
        if (known.Count == 0)
            return;
        Data.PromotedGames = known;
        Vor.Save();
    }

    public static void SetGameReward(string name, int coins) => Here.Rewards[name] = coins;

    /// <summary>What a game brings that is found on this machine.</summary>
    public static int GetReward(OurGamesManager.GameInfo game) => Here.Rewards.GetValueOrDefault(game.Name, Vor.game_setup_v2.coins_per_game_installed);

    public static bool HasGameToInstall() => GetGameToPromote() != null;

    /// <summary>The first game that the player hasn't looked at yet.</summary>
    public static OurGamesManager.GameInfo? GetGameToPromote() =>
        Promoted.Find(static game => Data.GetStatus(game.Name) is INSTALL_STATUS.UNKNOWN or INSTALL_STATUS.NOT_INSTALLED);

    /// <summary>The player follows the game's link, and may have the game in a minute.</summary>
    public static void SetGameToInstall(OurGamesManager.GameInfo game)
    {
        AnalyticsManager.LogCrossSellingClicked(game.Name);
        if (game.App.Length == 0 || Data.GetStatus(game.Name) == INSTALL_STATUS.INSTALLED)
            return;
        Data.SetStatus(game.Name, INSTALL_STATUS.INSTALLING);
        Vor.Save();
        LookLater(game, SecondsAfterClick);
    }

    /// <summary>Where the game can be had. The page learns that the player comes from here.</summary>
    public static string GetStoreLink(OurGamesManager.GameInfo game, INSTALL_ORIGIN origin) => game is { ShortLink.Length: > 0 }
        ? game.ShortLink
        : $"{game.Link}{(game.Link.Contains('?') ? '&' : '?')}utm_source=cross_selling&utm_medium=fernhollow&utm_campaign={origin.ToString().ToLowerInvariant()}";

    /// <summary>Opens that page, or says why not.</summary>
    public static bool OpenAppStore(OurGamesManager.GameInfo game, INSTALL_ORIGIN origin) =>
        GameStore.Instance.OpenPage(GetStoreLink(game, origin), LocalizationKeyEnum.MORE_GAMES_V2, LocalizationKeyEnum.LINK_NOT_OPENED);

    /// <summary>The game was found: its coins are owed with the same save that remembers it.</summary>
    public static void AppWasInstalled(OurGamesManager.GameInfo game)
    {
        if (Data.GetStatus(game.Name) == INSTALL_STATUS.INSTALLED)
            return;
        AnalyticsManager.LogCrossSellingInstalled(game.Name);
        Data.SetStatus(game.Name, INSTALL_STATUS.INSTALLED);
        CollectReward(game);
    }

    private static void CollectReward(OurGamesManager.GameInfo game) =>
        GameStore.Instance.GiveAtHome(RewardType.Coins, GetReward(game), LocalizationKeyEnum.MORE_GAMES_V2);

    private static void LookLater(OurGamesManager.GameInfo game, float seconds) => App.Current.Timers.After(seconds, () => Look(game));

    private static async void Look(OurGamesManager.GameInfo game)
    {
        var (app, platform) = (App.Current, Platform);
        try
        {
            if (await app.Background.Run(() => platform.IsInstalled(game.App)))
                AppWasInstalled(game);
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            app.Log.Warning($"[CrossSelling] Nobody knows whether '{game.Name}' is here: {error.Message}");
        }
    }

    private sealed class Home
    {
        public IInstalledGames Platform { get; set; } = new ProgramsMenu();

        public Dictionary<string, int> Rewards { get; } = [];
    }
}
