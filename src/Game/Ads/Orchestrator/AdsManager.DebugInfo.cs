/*
 * Gathers what the manager and its sources know into one report for developers, and starts and
 * stops the log of ad events. GetDebugInfo reads the manager's state and has Describe fill in a
 * record for each source, asking for more where the source is a BaseMediatorSystem. StartDebugLog
 * and StopDebugLog belong together, as the first subscribes the log and the second unsubscribes
 * it.
 */
namespace Kestrelkit.Ads;

// What developers see.
public sealed partial class AdsManager
{
    /// <summary>There is one as soon as the manager is initialised.</summary>
    public AdsDebugEventLog? DebugEventLog { get; private set; }

    /// <summary>
    /// Built anew at each call, with lists of its own, so a source or candidate that comes or goes
    /// later doesn't change a report already taken. Values of the current banner or rectangle are
    /// null or 0 while none stands. IsActive follows the update loop and is false during a pause,
    /// even when IsInitialized is true.
    /// </summary>
    public AdsManagerV2DebugInfo GetDebugInfo() => new()
    {
        IsInitialized = IsInitialized,
        IsActive = _Loop.IsRunning,
        AdsDisabled = _AdsDisabled,
        ConsentResolved = _ConsentResolved,
        UserLTV = GetUserLTV(),
        Uptime = (float)App.Current.Clock.RealTime,
        BannerDesiredVisible = _Banner.IsWanted,
        IsBannerVisible = IsBannerVisible,
        BannerSizePixels = BannerSizePixels,
        CurrentBannerMediatorId = _Banner.Current?.Offer.MediatorId,
        CurrentBannerInstanceId = _Banner.Current?.Offer.AdInstanceId,
        CurrentBannerEstimatedValue = _Banner.Current?.Offer.EstimatedValue ?? 0,
        BannerResolveTimer = _Banner.SinceResolved,
        BannerResolveIntervalSec = _BannerResolveIntervalSec,
        PreviousBannerMediatorId = _PreviousBanner?.MediatorId,
        PreviousBannerEstimatedValue = _PreviousBanner?.EstimatedValue ?? 0,
        MrecDesiredVisible = _Mrec.IsWanted,
        IsMrecVisible = IsMrecVisible,
        MrecSizePixels = MrecSizePixels,
        CurrentMrecMediatorId = _Mrec.Current?.Offer.MediatorId,
        CurrentMrecInstanceId = _Mrec.Current?.Offer.AdInstanceId,
        CurrentMrecEstimatedValue = _Mrec.Current?.Offer.EstimatedValue ?? 0,
        DesiredMrecPlacement = _DesiredMrecPlacement,
        CurrentMrecPlacement = _CurrentMrecPlacement,
        MrecReadinessPollingTimer = _Mrec.SinceLooked,
        MrecReadinessPollIntervalSec = READINESS_POLL_INTERVAL_SEC,
        FormatEnabled = AdFormats.ToMap(_FormatEnabled.GetValueOrDefault),
        OrchestratorState = AdFormats.ToMap(GetAdState),
        LastShownDateTime = AdFormats.ToMap(GetLastShownDateTime),
        Mediators = _Mediators.ConvertAll(Describe),
        AuctionCandidates = AdFormats.ToMap<IReadOnlyList<AdOpportunity>>(format => [.. _Auction.GetCandidates(format)]),
    };

    private static MediatorDebugInfo Describe(IMediatorSystem mediator)
    {
        // Null for a source that implements the interface in another way. It is then reported as
        // not enabled, with empty ad units and format priorities of 0, which says nothing about
        // its real settings; its state and last error still come through the interface.
        var known = mediator as BaseMediatorSystem;
        return new MediatorDebugInfo
        {
            MediatorId = mediator.MediatorID,
            Priority = mediator.Priority,
            IsInitialized = mediator.IsInitialized,
            IsEnabled = known is { IsEnabled: true },
            SupportsFormat = AdFormats.ToMap(mediator.SupportsFormat),
            HandlerState = AdFormats.ToMap(mediator.GetAdState),
            HandlerDebugInfo = AdFormats.ToMap(format => known?.GetHandlerDebugInfo(format) ?? default),
            LastError = AdFormats.ToMap(mediator.GetLastError),
            HandlerTiming = AdFormats.ToMap(format => known?.GetHandlerTiming(format) ?? default),
            AdUnits = AdFormats.ToMap(format => known?.GetAdUnit(format) ?? ""),
            FormatPriority = AdFormats.ToMap(format => known?.GetDebugFormatPriority(format) ?? 0),
            Extras = known?.GetDebugExtras(),
        };
    }

    private void StartDebugLog()
    {
        DebugEventLog = new AdsDebugEventLog(this);
        DebugEventLog.Subscribe();
    }

    private void StopDebugLog()
    {
        // Must happen while the reference is still held. Without a log it does nothing, so
        // stopping twice is allowed.
        DebugEventLog?.Unsubscribe();
        DebugEventLog = null;
    }
}
