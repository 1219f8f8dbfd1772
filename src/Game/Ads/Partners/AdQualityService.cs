namespace Kestrelkit.Ads;

/// <summary>The key under which a service that compares advertisements knows this game.</summary>
public sealed class AdQualityConfig
{
    public string _AndroidID = "";
}

/// <summary>Tells a service that compares advertisements what those that fill the screen have paid.</summary>
public sealed class AdQualityService(AdQualityConfig config) : IDisposable
{
    private readonly AdQualityConfig _Config = config ?? throw new ArgumentNullException(nameof(config));
    private IAdsManager? _AdsManager;

    /// <summary>Without a key nothing is told.</summary>
    public void Initialize(IAdsManager adsManager, string userId)
    {
        var key = _Config._AndroidID.Trim();
        if (key.Length == 0)
            return;
        PartnerReports.Start("adquality", key, userId.Trim());
        _AdsManager = adsManager;
        adsManager.OnUserLTVChanged += Report;
    }

    public void Dispose()
    {
        _AdsManager?.OnUserLTVChanged -= Report;
        _AdsManager = null;
    }

    private static void Report(UserLTVChangedData change)
    {
        if (change.Source is not (AdFormat.INTERSTITIAL or AdFormat.REWARDED))
            return;
        var network = change.Revenue.MediatorId switch
        {
            "admob" => "ADMOB",
            "applovin_max" => "MAX",
            "ironsource" => "LEVEL_PLAY",
            "dt_fairbid" => "DT_FAIR_BID",
            _ => "OTHER",
        };
        PartnerReports.Event(
            "adquality", "revenue",
            [
                new("network", network),
                new("type", change.Source == AdFormat.REWARDED ? "REWARDED_VIDEO" : "INTERSTITIAL"),
                new("revenue", change.Revenue.AmountMicros / 1_000_000d),
            ]);
    }
}
