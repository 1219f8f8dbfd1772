namespace Kestrelkit.AppsFlyerPlugin;

/// <summary>Tells the service that finds out where players come from how they get on, and what they earn.</summary>
public sealed class AppsFlyerManager
{
    private const string Partner = "appsflyer";

    /// <summary>The codes by which the service knows who has brought an advertisement.</summary>
    private const int AdMobNetwork = 1;
    private const int OtherNetwork = 13;

    public string _AppID { get; init; } = "";

    /// <param name="name">Nothing is sent without one.</param>
    public static void LogEvent(string? name, params IReadOnlyList<LoggerParameter> values)
    {
        if (!string.IsNullOrEmpty(name))
            PartnerReports.Event(Partner, name, values);
    }

    public static void LogEvent(AppsFlyerEvent milestone) => LogEvent(milestone.Name);

    public static int GetMediationNetwork(string mediatorId) => mediatorId == "admob" ? AdMobNetwork : OtherNetwork;

    public void Initialize()
    {
        PartnerReports.Start(Partner, _AppID, "");
        AdsManager.Instance.OnUserLTVChanged += OnUserLTVChangedForAppsFlyer;
    }

    /// <summary>Has the service hear of every advertisement that fills the screen: when it is seen, and when it is pressed.</summary>
    public static void OnSessionStarted()
    {
        LogEvent("session_start");
        AdsManager.Instance.OnAdClicked += static format => LogAd("Ad_Clicked", format);
        AdsManager.Instance.OnAdStateChanged += static (format, state) =>
        {
            if (state == AdState.Showing)
                LogAd("Ad_Viewed", format);
        };
    }

    /// <summary>By what name the service shall know this player.</summary>
    public static void SetCustomerUserId(string id) => LogEvent("customer_user_id", [new("id", id)]);

    private static void LogAd(string name, AdFormat format)
    {
        if (format is AdFormat.INTERSTITIAL or AdFormat.REWARDED)
            LogEvent(name);
    }

    private static void OnUserLTVChangedForAppsFlyer(UserLTVChangedData change)
    {
        var paid = change.Revenue;
        LogEvent(
            "ad_revenue",
            [
                new("network", paid.Network.Length > 0 ? paid.Network : "admob_sdk"),
                new("mediation", GetMediationNetwork(paid.MediatorId)),
                new("currency", paid.Currency),
                new("revenue", paid.AmountMicros / 1_000_000d),
                new("ad_unit", paid.AdUnit),
                new("ad_type", change.Source.ToString()),
                new("placement", paid.GroupName),
            ]);
    }
}
