namespace Tallowmere;

/// <summary>What became of the other games that the player was shown, by their names.</summary>
public sealed class CrossSellingData
{
    private UDictionary<string, INSTALL_STATUS> _gameInstallStatus = [];
    private List<string> _promotedGames = [];

    public enum INSTALL_STATUS
    {
        UNKNOWN = 0,
        NOT_INSTALLED = 1,

        /// <summary>The player has visited its page.</summary>
        INSTALLING = 2,

        /// <summary>It was found on this machine, and has brought its coins.</summary>
        INSTALLED = 3,
    }

    /// <summary>Which games are promoted, and in what order. Empty stands for the whole list.</summary>
    public List<string> PromotedGames { get => _promotedGames; set => _promotedGames = value; }

    /// <summary>The player has been to see some game that wasn't here yet.</summary>
    public bool IsWaiting => _gameInstallStatus.ContainsValue(INSTALL_STATUS.INSTALLING);

    public INSTALL_STATUS GetStatus(string game) => _gameInstallStatus.GetValueOrDefault(game);

    public void SetStatus(string game, INSTALL_STATUS status) => _gameInstallStatus[game] = status;
}
