/*
 * Turns running totals into single milestones for attribution. Each statistics update is compared
 * with the counts kept from the one before, and a milestone is sent when a count has moved to the
 * right number. The tenth campaign level is found separately, from the event that ends a game.
 * Initialize has to run before either can be noticed, because the constructor does the
 * registering.
 */
namespace Tallowmere.ZozeVezari;

/// <summary>Watches for the milestones that attribution hears of. There is one for the whole run.</summary>
public sealed class AppsFlyerObserver : BaseObserver
{
    /// <summary>
    /// Levels count from zero here, so 9 is the tenth.
    /// </summary>
    private const int MilestoneLevel = 9;

    private (int Rewardeds, int Interstitials, int Games, int SessionGames) _Known;

    public AppsFlyerObserver()
    {
        // Counted before registering, so that what earlier runs added up to isn't taken for news
        // at the first update.
        _Known = Counted();
        RegisterEvent<StatisticsStore, StatisticsUpdatedEvent>(_ => OnStatisticsUpdated());
        RegisterEvent<GameStore, GameFinishEvent>(OnGameFinish);
    }

    public static void Initialize() => App.Current.Own<AppsFlyerObserver>();

    /// <summary>The price step of the first advertisement between levels, from 1 to 10.</summary>
    public static void LogFirstKVP(int value)
    {
        // A step outside the range is dropped silently; 3 is sent as "kvp3".
        if (value is >= 1 and <= 10)
            AppsFlyerManager.LogEvent($"kvp{value}");
    }

    private static (int Rewardeds, int Interstitials, int Games, int SessionGames) Counted()
    {
        var ever = Vor.StatisticsData;
        return (ever.TotalRewardeds, ever.TotalInterstitials, ever.TotalGamesPlayed, Vor.SessionStatsData.TotalGamesPlayed);
    }

    private void OnStatisticsUpdated()
    {
        var (before, now) = (_Known, Counted());
        // Stored before anything is sent, so that a further update compares with these counts and
        // doesn't repeat a milestone.
        _Known = now;
        // However far the count has risen, one update sends this once.
        if (now.Rewardeds > before.Rewardeds)
            AppsFlyerManager.LogEvent(AppsFlyerEvent.viu_um_rewarded_ad);
        if (now.Interstitials == 1 && before.Interstitials < 1)
            AppsFlyerManager.LogEvent(AppsFlyerEvent.viu_o_primeiro_interstitial);
        // The comparison is needed because updates also come for other counts, while this one
        // still stands at 5 or 10.
        if (now.SessionGames != before.SessionGames && now.SessionGames is 5 or 10)
            AppsFlyerManager.LogEvent(now.SessionGames == 10 ? AppsFlyerEvent.jogou_10_jogos_numa_sessao : AppsFlyerEvent.jogou_5_jogos_numa_sessao);
        // Going from 14 to 15 games sends jogou_5_jogos, from 19 to 20 only jogou_10_jogos.
        if (now.Games > 0 && now.Games != before.Games && now.Games % 5 == 0)
            AppsFlyerManager.LogEvent(now.Games % 10 == 0 ? AppsFlyerEvent.jogou_10_jogos : AppsFlyerEvent.jogou_5_jogos);
    }

    private static void OnGameFinish(GameFinishEvent finish)
    {
        if (finish is { Success: true, GameMode: GameMode.SearchCampaign, Level: MilestoneLevel })
            AppsFlyerManager.LogEvent(AppsFlyerEvent.af_level_achieved);
    }
}
