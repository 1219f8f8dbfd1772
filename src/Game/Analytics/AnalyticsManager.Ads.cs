/*
 * Reports showings, rewards, offline advertisements, blocked creatives and payments as analytics
 * events. The methods keep no state: each gathers its parameters and passes them to LogEvent, some
 * with EVENT_ and PARAM_ names, others with members of AnalyticsEvent and AnalyticsParam. The
 * steps of a rewarded advertisement share LogRewarded, and the two reports on single creatives
 * share Advertisement, so that each group keeps one form.
 */
namespace Kestrelkit.Analytics;

// Advertisements, and what keeps bad ones away.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// EVENT_AD is shared by banners, interstitials and rewarded advertisements, and the type
    /// parameter tells them apart.
    /// </summary>
    public static void LogShowBanner() => LogEvent(EVENT_AD, [new(PARAM_TYPE, nameof(ADS.BANNER))]);

    public static void LogShowInterstitial(GameMode mode)
    {
        // One showing sends two events, the shared one with a type and the interstitial's own
        // without. Adding both up would count it twice.
        LogEvent(EVENT_AD, [new(PARAM_TYPE, nameof(ADS.INTERSTITIAL)), new(PARAM_ORIGIN, mode.ToString())]);
        LogEvent(EVENT_INTERSTITIAL, [new(PARAM_ORIGIN, mode.ToString())]);
    }

    /// <summary>An advertisement was over so soon that nobody can have seen it.</summary>
    public static void LogShowQuickInterstitial() => LogEvent(EVENT_QUICK_INTERSTITIAL);

    /// <summary>
    /// Of the three rewarded steps only the start carries an origin; the other two send the type
    /// alone.
    /// </summary>
    public static void LogShowRewarded(REWARD_ORIGIN origin) => LogRewarded("STARTED", new LoggerParameter(PARAM_ORIGIN, origin.ToString()));

    public static void LogRewardedCanceled() => LogRewarded("CANCELED");

    public static void LogRewardedFailed() => LogRewarded("FAILED");

    public static void LogRewardedDoubleBonusClicked() => LogEvent(EVENT_REWARDED_DOUBLE_BONUS_CLICKED);

    public static void LogRewardedFixedBonusClicked() => LogEvent(EVENT_REWARDED_FIXED_BONUS_CLICKED);

    public static void LogShowAppOpen() => LogEvent(EVENT_APP_OPEN_SUCCESS);

    public static void LogAppOpenFailed() => LogEvent(EVENT_APP_OPEN_FAILED);

    public static void LogOfflineBannerShow() => LogEvent(AnalyticsEvent.OFFLINE_BANNER_SHOW);

    public static void LogOfflineBannerClicked() => LogEvent(AnalyticsEvent.OFFLINE_BANNER_CLICKED);

    public static void LogOfflineInterstitialShow() => LogEvent(AnalyticsEvent.OFFLINE_INTERSTITIAL_SHOW);

    public static void LogOfflineInterstitialClicked() => LogEvent(AnalyticsEvent.OFFLINE_INTERSTITIAL_CLICKED);

    /// <summary>
    /// The error is sent on success too, with whatever text the caller gives.
    /// </summary>
    public static void LogAppHarbrInitialization(bool isSuccess, string error) => LogEvent(
        AnalyticsEvent.APP_HARBR_INIT,
        [new(AnalyticsParam.STATUS, isSuccess ? "Success" : "Error"), new(AnalyticsParam.ERROR, error)]);

    /// <summary>
    /// Differs from LogAppHarbrBlock only in the event. All seven arguments are strings, so the
    /// compiler won't notice two that are swapped; their order must match Advertisement.
    /// </summary>
    public static void LogAppHarbrIncident(
        string network, string adUnit, string creativeId, string adFormat, string blockReason, string reportReason, string result) =>
        LogEvent(AnalyticsEvent.APP_HARBR_INCIDENT, Advertisement(network, adUnit, creativeId, adFormat, blockReason, reportReason, result));

    public static void LogAppHarbrBlock(
        string network, string adUnit, string creativeId, string adFormat, string blockReason, string reportReason, string result) =>
        LogEvent(AnalyticsEvent.APP_HARBR_BLOCK, Advertisement(network, adUnit, creativeId, adFormat, blockReason, reportReason, result));

    /// <summary>
    /// The amount goes out as it comes, without conversion, so its unit is up to the caller. The
    /// precision travels as the type.
    /// </summary>
    public static void LogLVT(string origin, string currency, string precision, long amount) => LogEvent(
        AnalyticsEvent.LVT,
        [
            new(AnalyticsParam.CURRENCY, currency),
            new(AnalyticsParam.ORIGIN, origin),
            new(AnalyticsParam.TYPE, precision),
            new(AnalyticsParam.VALUE, amount),
        ]);

    /// <summary>
    /// Sends each step twice, under the rewarded event and under the shared EVENT_AD, with equal
    /// parameters. A caller with nothing to add leaves out the last argument.
    /// </summary>
    private static void LogRewarded(string status, params IReadOnlyList<LoggerParameter> more)
    {
        LogEvent(EVENT_REWARDED, Told());
        LogEvent(EVENT_AD, Told());

        // Builds a new array at each call, so the two events don't share one. The status is joined
        // to the type, which for "STARTED" ends in "_STARTED", and the caller's extra parameters
        // follow.
        LoggerParameter[] Told() => [new(PARAM_TYPE, $"{ADS.REWARDED}_{status}"), .. more];
    }

    /// <summary>
    /// The one place that pairs these values with their parameter names, so a change here reaches
    /// both incident and block reports.
    /// </summary>
    private static LoggerParameter[] Advertisement(
        string network, string adUnit, string creativeId, string adFormat, string blockReason, string reportReason, string result) =>
    [
        new(AnalyticsParam.NETWORK, network),
        new(AnalyticsParam.AD_UNIT, adUnit),
        new(AnalyticsParam.CREATIVE_ID, creativeId),
        new(AnalyticsParam.FORMAT, adFormat),
        new(AnalyticsParam.BLOCK_REASON, blockReason),
        new(AnalyticsParam.REPORT_REASON, reportReason),
        new(AnalyticsParam.RESULT, result),
    ];
}
