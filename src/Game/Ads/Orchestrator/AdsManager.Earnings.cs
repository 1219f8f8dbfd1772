/*
 * Takes in each payment that a source reports and passes it on. CountEarnings sets up the services
 * and StopCountingEarnings disposes them; in between, HandleRevenuePaid updates the banner or the
 * last shown ad, then the service, then the listeners.
 */
using Kestrelkit.GameServices;

namespace Kestrelkit.Ads;

// What advertisements earn, and who is told.
public sealed partial class AdsManager
{
    private UserLtvService? _UserLtvService;
    private UserLtvAnalyticsHandler? _UserLtvAnalytics;
    private AdAnalyticsHelper? _Analytics;

    /// <summary>Null where nobody would hear of it.</summary>
    private AdRequestLogger? _RequestLog;

    /// <summary>By which the network knows the last advertisement that has paid, banners aside; empty before the first.</summary>
    public string LastShownAdResponseID { get; private set; } = "";

    public string LastShownAdFormat { get; private set; } = "";

    public event Action<AdFormat, AdRevenueData>? OnAdRevenuePaid;
    public event Action<UserLTVChangedData>? OnUserLTVChanged;

    /// <summary>
    /// Also 0 before CountEarnings has run and after StopCountingEarnings.
    /// </summary>
    public long GetUserLTV() => _UserLtvService?.GetUserLTV() ?? 0;

    private void CountEarnings(IAdManagerDataProvider provider)
    {
        _UserLtvService = new UserLtvService(provider);
        // Attached first, so listeners of the manager hear of a change before the analytics
        // handler does.
        _UserLtvService.OnUserLTVChanged += data => OnUserLTVChanged?.Invoke(data);
        if (App.Current.Own<Home>().ReportsEarnings)
        {
            _UserLtvAnalytics = new UserLtvAnalyticsHandler();
            _UserLtvService.OnUserLTVChanged += _UserLtvAnalytics.HandleUserLTVChanged;
        }
        _Analytics = new AdAnalyticsHelper(_Mediators);
        if (GameServicesTracker.IsAvailable)
            _RequestLog = new AdRequestLogger(provider, _Mediators);
    }

    private void StopCountingEarnings()
    {
        _RequestLog?.Dispose();
        _Analytics?.Dispose();
        _UserLtvAnalytics?.Dispose();
        _UserLtvService?.Dispose();
        (_RequestLog, _Analytics, _UserLtvAnalytics, _UserLtvService) = (null, null, null, null);
    }

    private void HandleRevenuePaid(AdFormat format, AdRevenueData data)
    {
        // A banner's payment may swap the banner at once. For other formats id and format change
        // together, and a payment without a response id leaves the earlier pair standing.
        if (format == AdFormat.BANNER)
            HandleBannerPaid(data);
        else if (data.ResponseId.Length > 0)
            (LastShownAdResponseID, LastShownAdFormat) = (data.ResponseId, format.ToString());
        // Comes before the event, so the service has dealt with the payment by the time listeners
        // run.
        _UserLtvService?.HandleRevenuePaid(format, data);
        OnAdRevenuePaid?.Invoke(format, data);
    }
}
