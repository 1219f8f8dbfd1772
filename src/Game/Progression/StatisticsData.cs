namespace Tallowmere;

/// <summary>
/// What the player has done: every finished level and the totals drawn from that list. One of these covers the whole past,
/// another the present run. Times are in milliseconds.
/// </summary>
public sealed partial class StatisticsData : PersistentDataHelper<StatisticsData>
{
    private int _TotalInterstitials;
    private int _TotalRewardeds;
    private int _TotalSessions;
    private int _TotalGamesPlayed;
    private int _TotalGamesWon;
    private int _TotalCampaignGamesPlayed;
    private int _TotalCompetitiveGamesPlayed;
    private int _TotalBlocksGamesPlayed;
    private int _TotalConnectGamesPlayed;
    private int _TotalShuffleGamesPlayed;
    private int _TotalBlocksQuotesGamesPlayed;
    private int _TotalSearchQuotesGamesPlayed;
    private int _TotalCampaignGamesWon;
    private int _TotalCompetitiveGamesWon;
    private int _TotalBlocksGamesWon;
    private int _TotalConnectGamesWon;
    private int _TotalShuffleGamesWon;
    private int _TotalBlocksQuotesGamesWon;
    private int _TotalSearchQuotesGamesWon;
    private int _TotalGamesLost;
    private List<int> _GamesWon = [];
    // Counted anew from the records at every start.
    [NonSerialized] private Dictionary<string, int> _GamesWonCategory = [];
    private List<int> _GamesLost = [];
    [NonSerialized] private Dictionary<string, int> _GamesLostCategory = [];
    private int _ShortestWinTime;
    private int _LongestWinTime;
    private int _AvgWinTime;
    private int _WinsWithoutHelp;
    private int _CurWinStreak;
    private int _CurLossStreak;
    private int _LongestWinStreak;
    private List<GameRecord> _Records = [];

    public int TotalInterstitials { get => _TotalInterstitials; set => _TotalInterstitials = value; }
    public int TotalRewardeds { get => _TotalRewardeds; set => _TotalRewardeds = value; }

    /// <summary>Launches of the game, the current one included.</summary>
    public int TotalSessions { get => _TotalSessions; set => _TotalSessions = value; }

    public int TotalGamesPlayed { get => _TotalGamesPlayed; set => _TotalGamesPlayed = value; }
    public int TotalGamesWon { get => _TotalGamesWon; set => _TotalGamesWon = value; }
    public int TotalCampaignGamesPlayed { get => _TotalCampaignGamesPlayed; set => _TotalCampaignGamesPlayed = value; }
    public int TotalCompetitiveGamesPlayed { get => _TotalCompetitiveGamesPlayed; set => _TotalCompetitiveGamesPlayed = value; }
    public int TotalBlocksGamesPlayed { get => _TotalBlocksGamesPlayed; set => _TotalBlocksGamesPlayed = value; }
    public int TotalConnectGamesPlayed { get => _TotalConnectGamesPlayed; set => _TotalConnectGamesPlayed = value; }
    public int TotalShuffleGamesPlayed { get => _TotalShuffleGamesPlayed; set => _TotalShuffleGamesPlayed = value; }
    public int TotalBlocksQuotesGamesPlayed { get => _TotalBlocksQuotesGamesPlayed; set => _TotalBlocksQuotesGamesPlayed = value; }
    public int TotalSearchQuotesGamesPlayed { get => _TotalSearchQuotesGamesPlayed; set => _TotalSearchQuotesGamesPlayed = value; }
    public int TotalCampaignGamesWon { get => _TotalCampaignGamesWon; set => _TotalCampaignGamesWon = value; }
    public int TotalCompetitiveGamesWon { get => _TotalCompetitiveGamesWon; set => _TotalCompetitiveGamesWon = value; }
    public int TotalBlocksGamesWon { get => _TotalBlocksGamesWon; set => _TotalBlocksGamesWon = value; }
    public int TotalConnectGamesWon { get => _TotalConnectGamesWon; set => _TotalConnectGamesWon = value; }
    public int TotalShuffleGamesWon { get => _TotalShuffleGamesWon; set => _TotalShuffleGamesWon = value; }
    public int TotalBlocksQuotesGamesWon { get => _TotalBlocksQuotesGamesWon; set => _TotalBlocksQuotesGamesWon = value; }
    public int TotalSearchQuotesGamesWon { get => _TotalSearchQuotesGamesWon; set => _TotalSearchQuotesGamesWon = value; }
    public int TotalGamesLost { get => _TotalGamesLost; set => _TotalGamesLost = value; }

    /// <summary>Two zeros, then a 1 for each won level.</summary>
    public List<int> GamesWon { get => _GamesWon; set => _GamesWon = value; }

    /// <summary>Won levels by the id of their category.</summary>
    public Dictionary<string, int> GamesWonCategory { get => _GamesWonCategory; set => _GamesWonCategory = value; }

    /// <summary>Two zeros, then a 1 for each lost level.</summary>
    public List<int> GamesLost { get => _GamesLost; set => _GamesLost = value; }

    /// <summary>Lost levels by the id of their category.</summary>
    public Dictionary<string, int> GamesLostCategory { get => _GamesLostCategory; set => _GamesLostCategory = value; }

    public int ShortestWinTime { get => _ShortestWinTime; set => _ShortestWinTime = value; }
    public int LongestWinTime { get => _LongestWinTime; set => _LongestWinTime = value; }
    public int AvgWinTime { get => _AvgWinTime; set => _AvgWinTime = value; }
    public int WinsWithoutHelp { get => _WinsWithoutHelp; set => _WinsWithoutHelp = value; }
    public int CurWinStreak { get => _CurWinStreak; set => _CurWinStreak = value; }
    public int CurLossStreak { get => _CurLossStreak; set => _CurLossStreak = value; }
    public int LongestWinStreak { get => _LongestWinStreak; set => _LongestWinStreak = value; }

    /// <summary>Every finished level, the oldest first.</summary>
    public List<GameRecord> Records { get => _Records; set => _Records = value; }
}
