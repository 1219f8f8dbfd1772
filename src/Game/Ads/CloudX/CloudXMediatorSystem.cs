/*
 * Starts the library, remembers why that failed, and makes a handler for each format it knows.
 * InitializeSdk listens for the outcome first and then starts the library; success only ends the
 * listening, while OnFailed also stores the reason. The handlers read that reason through a
 * CloudXDesk whenever they load or show, so they needn't be told of it. Dispose ends the listening
 * if no outcome has come by then.
 */
namespace Kestrelkit.Ads;

/// <summary>The second source of advertisements, when it is switched on.</summary>
public sealed class CloudXMediatorSystem(CloudXMediatorConfig config) : BaseMediatorSystem(config)
{
    /// <summary>
    /// 45 minutes. Only interstitial and rewarded handlers get it; the other formats keep the
    /// default timing.
    /// </summary>
    private const float MAX_LIFETIME_SEC = 2700;

    private readonly ICloudXLibrary _Library = AdLibraries.Here.CloudX;
    private bool _InitCallbacksRegistered;

    public override string MediatorID => "cloudx";

    /// <summary>Why the library couldn't be started, null while it may still come.</summary>
    public string? SdkInitializationFailure { get; private set; }

    /// <summary>
    /// The second value is the opposite of the first: personalized ads give (true, false), a
    /// refusal gives (false, true).
    /// </summary>
    public override void NotifyConsentResult(EConsentResult result, bool personalizedAds) => _Library.SetConsent(personalizedAds, !personalizedAds);

    public override MediatorDebugExtras GetDebugExtras()
    {
        var formats = new Dictionary<AdFormat, List<DebugEntry>>();
        if (GetHandler<CloudXBannerHandler>(AdFormat.BANNER) is { } banner)
        {
            formats[AdFormat.BANNER] =
            [
                new(AdsDebugLabels.BannerAutoRefresh, AdMobMediatorSystem.DescribeRefresh(banner.AutoRefreshIntervalSec, banner.AutoRefreshCountdownSec)),
                new(AdsDebugLabels.BannerRefreshInFlight, banner.IsRefreshingWhileShowing ? "true" : "false"),
            ];
        }
        if (GetHandler(AdFormat.MREC) != null)
            formats[AdFormat.MREC] = [new("State", "stub (not implemented)")];
        return new MediatorDebugExtras([], formats);
    }

    public override void Dispose()
    {
        StopListening();
        base.Dispose();
    }

    protected override void InitializeSdk()
    {
        var key = ((CloudXMediatorConfig)_Config).AppKey.Trim();
        if (key.Length == 0)
        {
            // Leaves before anything is subscribed, so there is nothing to take back; the handlers
            // find the reason at their next Load.
            SdkInitializationFailure = "Missing CloudX app key.";
            return;
        }
        _InitCallbacksRegistered = true;
        _Library.Initialized += StopListening;
        _Library.InitializationFailed += OnFailed;
        try
        {
            // Two nulls say that the player hasn't answered yet. The library hears this before it
            // starts.
            _Library.SetConsent(null, null);
            _Library.Initialize(key);
        }
        catch (Exception error)
        {
            // An exception takes the same way as a reported failure, so the reason is stored and
            // the listening ends in both cases.
            OnFailed(new CloudXError("", error.Message));
        }
    }

    protected override BaseFormatHandler? CreateHandler(AdFormat format)
    {
        var timing = AdFormatTiming.Default;
        // The reason is passed as a function because the start may fail after the handler was
        // made; a plain value would stay null.
        var desk = new CloudXDesk(_Library, () => SdkInitializationFailure);
        return format switch
        {
            AdFormat.BANNER => new CloudXBannerHandler(desk, GetAdUnit(format), MediatorID, timing, () => _Config.BannerConfig),
            AdFormat.INTERSTITIAL or AdFormat.REWARDED =>
                new CloudXInterstitialHandler(format, desk, GetAdUnit(format), MediatorID, timing with { MaxLifetimeSec = MAX_LIFETIME_SEC }),
            AdFormat.MREC => new CloudXMrecHandler(GetAdUnit(format), MediatorID, timing),
            _ => null,
        };
    }

    private void OnFailed(CloudXError error)
    {
        SdkInitializationFailure = error.Text;
        StopListening();
    }

    private void StopListening()
    {
        // May be called again, as when Dispose follows a failed start; the flag makes the second
        // call do nothing.
        if (!_InitCallbacksRegistered)
            return;
        _InitCallbacksRegistered = false;
        _Library.Initialized -= StopListening;
        _Library.InitializationFailed -= OnFailed;
    }
}
