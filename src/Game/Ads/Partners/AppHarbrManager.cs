namespace Kestrelkit.Ads;

/// <summary>
/// Keeps bad advertisements away. It has the banners and full-screen advertisements of one source watched, hides those that are
/// found to be bad, and keeps blocked ones from being shown at all.
/// </summary>
public sealed class AppHarbrManager : SelfCreatingSingleton<AppHarbrManager>
{
    public const string USER_PRP_APPHARBR_BANNER = "APPHARBR_BANNERS_STATE";
    public const string USER_PRP_APPHARBR_INTER = "APPHARBR_INTER_STATE";

    /// <summary>What is being watched of each format.</summary>
    private readonly Dictionary<AdFormat, string> _Watched = [];

    private AppHarbrInitParams _Params = new();
    private IAdsManager? _AdsManager;
    private AdMediatorConfig? _MediatorConfig;

    /// <summary>The key under which the library knows this game.</summary>
    public string _AndroidAPIKey { get; init; } = "";

    private static IAdWatch Library => AdLibraries.Here.Watch;

    public void Initialize(IAdsManager adsManager, AdMediatorConfig mediatorConfig, AppHarbrInitParams appParams)
    {
        (_AdsManager, _MediatorConfig, _Params) = (adsManager, mediatorConfig, appParams);
        Library.Initialized += OnInitialized;
        Library.Incident += OnIncident;
        Library.Blocked += OnBlocked;
        AnalyticsManager.SetUserProperty(USER_PRP_APPHARBR_BANNER, $"{appParams.EnableBanners}");
        AnalyticsManager.SetUserProperty(USER_PRP_APPHARBR_INTER, $"{appParams.EnableInterstitials}");
        Library.Start(_AndroidAPIKey, appParams.MuteSounds, appParams.InterstitialAdTimeLimit);
        adsManager.OnInterstitialStateChanged += OnInterstitialState;
        adsManager.OnBannerStateChanged += OnBannerState;
        adsManager.OnInterstitialPreShow += OnInterstitialPreShow;
    }

    /// <summary>Whether it reacts to what is found while an advertisement is shown.</summary>
    public void SetReportAdIncidents(bool isOn) => _Params = _Params with { ReportAdIncidents = isOn };

    /// <summary>Whether it reacts to what was blocked.</summary>
    public void SetReportAdBlocks(bool isOn) => _Params = _Params with { ReportAdBlocks = isOn };

    protected override void OnDestroy()
    {
        if (_AdsManager is not { } ads)
            return;
        Library.Initialized -= OnInitialized;
        Library.Incident -= OnIncident;
        Library.Blocked -= OnBlocked;
        ads.OnInterstitialStateChanged -= OnInterstitialState;
        ads.OnBannerStateChanged -= OnBannerState;
        ads.OnInterstitialPreShow -= OnInterstitialPreShow;
        _AdsManager = null;
    }

    private static void OnInitialized(string error) => AnalyticsManager.LogAppHarbrInitialization(error.Length == 0, error);

    private static void LeaveTrail(string key, string value)
    {
        if (value.Length > 0)
            AnalyticsManager.SetCustomKey($"app_harbr_{key}", value);
    }

    private void OnInterstitialState(AdState state, IMediatorSystem? mediator) => Follow(AdFormat.INTERSTITIAL, state, mediator);

    private void OnBannerState(AdState state, IMediatorSystem? mediator) => Follow(AdFormat.BANNER, state, mediator);

    /// <summary>Watches an ad unit from its first request until there is nothing of it left.</summary>
    private void Follow(AdFormat format, AdState state, IMediatorSystem? mediator)
    {
        if (WatchedUnitOf(format, mediator) is not { } adUnit || state is not (AdState.Requesting or AdState.None))
            return;
        if (_Watched.TryGetValue(format, out var before) && (state == AdState.None || before != adUnit)
            && Try(() => Library.Unwatch(format, before), "unwatch", format, before))
            _Watched.Remove(format);
        if (state != AdState.Requesting)
            return;
        _Watched[format] = adUnit;
        Try(() => Library.Watch(format, adUnit), "set watch to", format, adUnit);
    }

    /// <summary>Null for what is none of its business.</summary>
    private string? WatchedUnitOf(AdFormat format, IMediatorSystem? mediator)
    {
        var isOn = format == AdFormat.BANNER ? _Params.EnableBanners : _Params.EnableInterstitials;
        return isOn && (mediator == null || mediator.MediatorID == _MediatorConfig?.MediatorID) && _MediatorConfig?.GetCode(format) is { Length: > 0 } adUnit
            ? adUnit
            : null;
    }

    private bool OnInterstitialPreShow(IMediatorSystem mediator)
    {
        var isBlocked = false;
        if (WatchedUnitOf(AdFormat.INTERSTITIAL, mediator) is { } adUnit)
            Try(() => isBlocked = Library.IsBlocked(adUnit), "ask about", AdFormat.INTERSTITIAL, adUnit);
        return isBlocked;
    }

    private bool Try(Action call, string what, AdFormat format, string adUnit)
    {
        try
        {
            call();
            return true;
        }
        catch (Exception error)
        {
            LeaveTrail("ad_format", $"{format}");
            LeaveTrail("ad_state", _Watched.GetValueOrDefault(format, ""));
            LeaveTrail("ad_unit_id", adUnit);
            AnalyticsManager.LogException(new InvalidOperationException($"[AppHarbrManager] Failed to {what} {format}.\nMessage: {error.Message}", error));
            return false;
        }
    }

    private void OnIncident(AdIncident incident)
    {
        if (_Params.ReportAdIncidents)
            React(incident, AnalyticsManager.LogAppHarbrIncident);
    }

    private void OnBlocked(AdIncident incident)
    {
        if (_Params.ReportAdBlocks)
            React(incident, AnalyticsManager.LogAppHarbrBlock);
    }

    private void React(AdIncident incident, Action<string, string, string, string, string, string, string> report)
    {
        var (blocks, reports) = (string.Join(",", incident.BlockReasons), string.Join(",", incident.ReportReasons));
        LeaveTrail("creative_id", incident.CreativeId);
        LeaveTrail("ad_unit_id", incident.AdUnit);
        LeaveTrail("block_reasons", blocks);
        LeaveTrail("report_reasons", reports);
        LeaveTrail("ad_network", incident.Network);
        LeaveTrail("ad_format", $"{incident.Format}");
        report(incident.Network, incident.AdUnit, incident.CreativeId, $"{incident.Format}", blocks, reports, incident.Result);
        if (incident.AdUnit.Length == 0 || incident.AdUnit != _MediatorConfig?.GetCode(incident.Format))
            return;
        if (incident.Format == AdFormat.BANNER)
            _AdsManager?.HideBanner();
        else if (incident.Format == AdFormat.INTERSTITIAL)
            _AdsManager?.ClearInterstitials();
    }

    /// <param name="InterstitialAdTimeLimit">Seconds that one may fill the screen.</param>
    public sealed record AppHarbrInitParams(
        bool EnableBanners = true, bool EnableInterstitials = true, bool ReportAdIncidents = true, bool ReportAdBlocks = true, int InterstitialAdTimeLimit = 20,
        bool MuteSounds = true);
}
