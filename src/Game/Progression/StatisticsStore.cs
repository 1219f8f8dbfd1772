namespace Tallowmere;

/// <summary>Counts what the player has done.</summary>
public sealed class StatisticsStore : BaseScriptableStore<StatisticsStore>
{
    /// <summary>Everything since the first start.</summary>
    public static StatisticsData StatsData => Vor.StatisticsData;

    /// <summary>This is the player's first launch.</summary>
    public bool IsFirstSession => StatsData.TotalSessions < 2;

    /// <summary>Counts a launch.</summary>
    public void Init()
    {
        StatsData.TotalSessions++;
        Vor.SessionStatsData.TotalSessions++;
    }
}
