namespace Tallowmere;

/// <summary>
/// What the player has done: every finished level and the totals drawn from that list. One of these covers the whole past,
/// another the present run. Times are in milliseconds.
/// </summary>
public sealed partial class StatisticsData : PersistentDataHelper<StatisticsData>
{
    public int TotalInterstitials { get; set; }
    public int TotalRewardeds { get; set; }

    /// <summary>Launches of the game, the current one included.</summary>
    public int TotalSessions { get; set; }

    public int TotalGamesPlayed { get; set; }
    public int TotalGamesWon { get; set; }
    public int TotalCampaignGamesPlayed { get; set; }
    public int TotalCompetitiveGamesPlayed { get; set; }
    public int TotalBlocksGamesPlayed { get; set; }
    public int TotalConnectGamesPlayed { get; set; }
    public int TotalShuffleGamesPlayed { get; set; }
    public int TotalBlocksQuotesGamesPlayed { get; set; }
    public int TotalSearchQuotesGamesPlayed { get; set; }
    public int TotalCampaignGamesWon { get; set; }
    public int TotalCompetitiveGamesWon { get; set; }
    public int TotalBlocksGamesWon { get; set; }
    public int TotalConnectGamesWon { get; set; }
    public int TotalShuffleGamesWon { get; set; }
    public int TotalBlocksQuotesGamesWon { get; set; }
    public int TotalSearchQuotesGamesWon { get; set; }
    public int TotalGamesLost { get; set; }

    /// <summary>Two zeros, then a 1 for each won level.</summary>
    public List<int> GamesWon { get; set; } = [];

    /// <summary>Won levels by the id of their category, counted anew from the records at every start.</summary>
    [field: NonSerialized] public Dictionary<string, int> GamesWonCategory { get; set; } = [];

    /// <summary>Two zeros, then a 1 for each lost level.</summary>
    public List<int> GamesLost { get; set; } = [];

    /// <summary>Lost levels by the id of their category.</summary>
    [field: NonSerialized] public Dictionary<string, int> GamesLostCategory { get; set; } = [];

    public int ShortestWinTime { get; set; }
    public int LongestWinTime { get; set; }
    public int AvgWinTime { get; set; }
    public int WinsWithoutHelp { get; set; }
    public int CurWinStreak { get; set; }
    public int CurLossStreak { get; set; }
    public int LongestWinStreak { get; set; }

    /// <summary>Every finished level, the oldest first.</summary>
    public List<GameRecord> Records { get; set; } = [];
}
