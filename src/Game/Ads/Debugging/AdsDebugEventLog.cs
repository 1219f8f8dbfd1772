/*
 * Writes a line of text for each event of the AdsManager into a ring of 50 entries. Subscribe
 * connects the Log methods to the events; each of them builds its message and hands it to Push,
 * which overwrites the oldest entry once the ring is full. Get counts back from the place where
 * the next entry will go. Nothing is recorded before Subscribe or after Unsubscribe, but older
 * lines can still be read.
 */
using System.Globalization;

namespace Kestrelkit.Ads;

/// <param name="Timestamp">Seconds since the game was started.</param>
public readonly record struct DebugLogEntry(float Timestamp, string Tag, string Message);

/// <summary>Remembers the last things that happened to advertisements, a line for each.</summary>
public sealed class AdsDebugEventLog(AdsManager ads)
{
    private const int BUFFER_SIZE = 50;
    private const int LongestAdUnit = 30;

    private readonly DebugLogEntry[] _Buffer = new DebugLogEntry[BUFFER_SIZE];
    /// <summary>
    /// Where the next entry goes, from 0 to 49. After 51 entries it is 1: the newest lies at 0,
    /// where Get(0) finds it, and the oldest at 1, where Get(49) does.
    /// </summary>
    private int _WriteIndex;
    private bool _IsSubscribed;

    /// <summary>
    /// Stops at 50. Valid numbers for Get run from 0 to one less than this; beyond that, unused
    /// places give empty entries.
    /// </summary>
    public int Count { get; private set; }

    /// <summary>The newest is number 0.</summary>
    public DebugLogEntry Get(int index) => _Buffer[(_WriteIndex - index + BUFFER_SIZE - 1) % BUFFER_SIZE];

    public void Subscribe()
    {
        // A second subscription would write each line twice.
        if (_IsSubscribed)
            return;
        _IsSubscribed = true;
        ads.OnAdStateChanged += LogState;
        ads.OnHandlerStateChanged += LogHandler;
        ads.OnAdRevenuePaid += LogRevenue;
        ads.OnAdClicked += LogClick;
        ads.OnConsentResolved += LogConsent;
        ads.OnUserLTVChanged += LogEarnings;
        ads.OnBannerReload += LogBannerReload;
        ads.OnMrecReload += LogMrecReload;
        ads.OnAdInvalidated += LogInvalidated;
    }

    public void Unsubscribe()
    {
        // Needs no check, since removing a handler that isn't there does nothing.
        _IsSubscribed = false;
        ads.OnAdStateChanged -= LogState;
        ads.OnHandlerStateChanged -= LogHandler;
        ads.OnAdRevenuePaid -= LogRevenue;
        ads.OnAdClicked -= LogClick;
        ads.OnConsentResolved -= LogConsent;
        ads.OnUserLTVChanged -= LogEarnings;
        ads.OnBannerReload -= LogBannerReload;
        ads.OnMrecReload -= LogMrecReload;
        ads.OnAdInvalidated -= LogInvalidated;
    }

    private void LogState(AdFormat format, AdState state) => Push("STATE", $"{format} -> {state}");

    private void LogHandler(string mediatorId, AdFormat format, AdState state) => Push("HANDLER", $"[{mediatorId}] {format} -> {state}");

    private void LogRevenue(AdFormat format, AdRevenueData paid)
    {
        var adUnit = paid.AdUnit.Length > LongestAdUnit ? paid.AdUnit[..LongestAdUnit] + "…" : paid.AdUnit;
        // Six decimals show every single micro: 12300 becomes 0.012300. The invariant culture
        // keeps the decimal point the same in every language.
        var dollars = (paid.AmountMicros / 1_000_000d).ToString("F6", CultureInfo.InvariantCulture);
        Push("REVENUE", $"{format} ${dollars} | {paid.AmountMicros} micros | {paid.MediatorId} | {paid.Network} | {paid.Currency} | {paid.Precision} | {adUnit}");
    }

    private void LogClick(AdFormat format) => Push("CLICK", $"{format}");

    private void LogConsent(EConsentResult result, bool personalized) => Push("CONSENT", $"{result} personalized={personalized}");

    private void LogEarnings(UserLTVChangedData change) => Push("LTV", $"LTV={change.LTV} from {change.Source}");

    private void LogBannerReload(string mediatorId, BannerReloadReason reason) => Push("REFRESH", $"[{mediatorId}] {reason}");

    private void LogMrecReload(string mediatorId, BannerReloadReason reason) => Push("REFRESH", $"[{mediatorId}] MREC {reason}");

    private void LogInvalidated(string mediatorId, AdFormat format, string adInstanceId) =>
        Push("INVALIDATE", $"[{mediatorId}] {format} instance={adInstanceId}");

    private void Push(string tag, string message)
    {
        _Buffer[_WriteIndex] = new DebugLogEntry((float)App.Current.Clock.RealTime, tag, message);
        _WriteIndex = (_WriteIndex + 1) % BUFFER_SIZE;
        Count = Math.Min(Count + 1, BUFFER_SIZE);
    }
}
