namespace Tallowmere;

public enum StatisticsUpdateReason
{
    GameFinished = 0,
    InterstitialLogged = 1,
    RewardedLogged = 2,
}

/// <summary>The statistics have changed.</summary>
public readonly record struct StatisticsUpdatedEvent(StatisticsUpdateReason Reason) : IFluxEvent;

/// <summary>Counts what the player does: once for the whole past and once for this run.</summary>
public sealed class StatisticsStore : BaseScriptableStore<StatisticsStore>
{
    /// <summary>Everything since the first start.</summary>
    public static StatisticsData StatsData => Vor.StatisticsData;

    /// <summary>This is the player's first launch.</summary>
    public bool IsFirstSession => StatsData.TotalSessions < 2;

    /// <summary>What a server says of the player's scores, by what they were reached in. None says anything so far.</summary>
    public Dictionary<string, ServerStatisticsData> ServerStatistics { get; } = [];

    /// <summary>Counts a launch.</summary>
    public void Init()
    {
        StatsData.Initialize();
        StatsData.UpdateStats();
        Vor.SessionStatsData.Initialize();
    }

    /// <summary>A level of the mode in play has ended. Its hints are taken from the game store's record.</summary>
    public void LogGameInfo(string boardID, string categoryID, int timeMiliSeconds, bool success, int nStars)
    {
        var hints = GameStore.Instance.Record;
        OnGameFinished(new GameRecord
        {
            boardID = boardID,
            categoryID = categoryID,
            gameMode = GetGameMode(),
            time = timeMiliSeconds,
            success = success,
            stars = nStars,
            hintLetter = hints.hintLetter,
            hintBomb = hints.hintBomb,
            hintFan = hints.hintFan,
            hintRotate = hints.hintRotate,
        });
    }

    public static GameMode GetGameMode() => GameStore.Instance.GetCurrentGameMode();

    public void OnGameFinished(GameRecord record)
    {
        foreach (var statistics in (StatisticsData[])[StatsData, Vor.SessionStatsData])
        {
            statistics.Records.Add(record);
            statistics.UpdateStats();
        }
        Emit(new StatisticsUpdatedEvent(StatisticsUpdateReason.GameFinished));
        Vor.Save();
    }

    /// <summary>An advertisement was shown between two levels. The next save keeps it.</summary>
    public void LogInterstitial()
    {
        StatsData.TotalInterstitials++;
        Vor.SessionStatsData.TotalInterstitials++;
        Emit(new StatisticsUpdatedEvent(StatisticsUpdateReason.InterstitialLogged));
    }

    /// <summary>An advertisement was watched to its end for a reward. The next save keeps it.</summary>
    public void LogRewarded()
    {
        StatsData.TotalRewardeds++;
        Vor.SessionStatsData.TotalRewardeds++;
        Emit(new StatisticsUpdatedEvent(StatisticsUpdateReason.RewardedLogged));
    }

    public void ResetData() => StatsData.Reset();

    /// <summary>Null for what no server has spoken of.</summary>
    public ServerStatisticsData? GetServerStatistics(string id) => ServerStatistics.GetValueOrDefault(id);
}
