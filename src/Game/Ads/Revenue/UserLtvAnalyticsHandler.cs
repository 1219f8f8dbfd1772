/*
 * Sends the running total as a user property and the single payment as one analytics event, or two
 * for "cloudx". After Dispose further changes are ignored.
 */
using System.Globalization;

namespace Kestrelkit.Ads;

/// <summary>Reports every advertisement that has paid.</summary>
public sealed class UserLtvAnalyticsHandler : IDisposable
{
    /// <summary>
    /// Needed because this class doesn't unhook itself from whoever calls the handler.
    /// </summary>
    private bool _IsDisposed;

    public void HandleUserLTVChanged(UserLTVChangedData change)
    {
        if (_IsDisposed)
            return;
        var paid = change.Revenue;
        AnalyticsManager.SetUserProperty("LVT", change.LTV.ToString(CultureInfo.InvariantCulture));
        // Carries the amount twice: 2500 millionths go out as valuemicros 2500 and as value
        // 0.0025.
        LoggerParameter[] told =
        [
            new("valuemicros", paid.AmountMicros),
            new("currency", paid.Currency),
            new("precision", paid.PrecisionInt),
            new("adunitid", paid.AdUnit),
            new("network", paid.Network),
            new("ad_platform", paid.MediatorId),
            new("ad_format", change.Source.ToString()),
            new("value", paid.AmountMicros / 1_000_000d),
            new("ad_source", paid.Network),
            new("ad_unit_name", paid.AdUnit),
        ];
        // The other source reports its own under this name.
        if (paid.MediatorId == "cloudx")
            AnalyticsManager.LogEvent("ad_impression", told);
        AnalyticsManager.LogEvent(AnalyticsEvent.PAID_AD_IMPRESSION, told);
    }

    public void Dispose() => _IsDisposed = true;
}
