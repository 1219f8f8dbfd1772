/*
 * Puts up, swaps and takes down the banner. SetBannerVisible records the wish in _Banner and
 * either looks for a banner at once or clears it everywhere. From then on TickBanner looks again
 * as its timers come due, and a payment brings a further look through HandleBannerPaid. Each look
 * ends in TryResolveBanner, which takes the auction's best offer and lets MayReplace decide
 * whether it may push out the one that stands.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

// The banner. While it stands on the screen a better one may take its place.
public sealed partial class AdsManager
{
    /// <summary>Seconds that lie at least between two looks for a better banner.</summary>
    private const float MIN_RESOLVE_INTERVAL_SEC = 10;

    /// <summary>Seconds that a banner which has paid stands there at least, before one that pays less may follow.</summary>
    private const float POST_PAYMENT_BANNER_UPGRADE_DWELL_SEC = 30;

    private readonly Place _Banner = new(AdFormat.BANNER);
    /// <summary>
    /// The offer that the last swap pushed out, as GetDebugInfo reports it; hiding the banner
    /// forgets it.
    /// </summary>
    private AdOpportunity? _PreviousBanner;
    private float _BannerResolveIntervalSec = MIN_RESOLVE_INTERVAL_SEC;
    private bool _IsSwappingBanner;

    public event Action<Vector2>? OnBannerSizeChanged;
    public event Action<string, BannerReloadReason>? OnBannerReload;

    public bool IsBannerVisible => _Banner.Current != null;

    public Vector2 BannerSizePixels => _Banner.Size;

    public void ShowBanner() => SetBannerVisible(true);

    public void HideBanner() => SetBannerVisible(false);

    public void SetBannerVisible(bool visible)
    {
        if (_Banner.IsWanted == visible)
            return;
        _Banner.IsWanted = visible;
        _Banner.ResetTimers();
        if (visible)
        {
            SyncFormatActiveToMediators();
            _BannerResolveIntervalSec = float.MaxValue;
            // The shortest interval counts, but never less than 10 seconds: 30 and 6 give 6, which
            // is raised to 10. If no source has a banner it stays at float.MaxValue, and the timed
            // look doesn't come due.
            foreach (var mediator in _Mediators)
                _BannerResolveIntervalSec = Math.Min(_BannerResolveIntervalSec, mediator.GetBannerRefreshIntervalSec());
            _BannerResolveIntervalSec = Math.Max(_BannerResolveIntervalSec, MIN_RESOLVE_INTERVAL_SEC);
            TryResolveBanner();
            return;
        }
        // Read before Forget, because RaiseState at the end still names the source that was
        // showing.
        var closed = _Banner.Current?.Mediator;
        closed?.CloseBanner();
        _Auction.ClearFormat(AdFormat.BANNER);
        foreach (var mediator in _Mediators)
        {
            if (mediator != closed)
                mediator.ClearFormat(AdFormat.BANNER);
        }
        _PreviousBanner = null;
        Forget(_Banner);
        SyncFormatActiveToMediators();
        RaiseState(AdFormat.BANNER, AdState.None, closed);
    }

    private void TryResolveBanner()
    {
        if (!CanResolve(_Banner) || _Auction.GetBestCandidate(AdFormat.BANNER) is not { } offer || Find(offer.MediatorId) is not { } mediator)
            return;
        if (_Banner.Current is not { } current)
        {
            Put(_Banner, offer, mediator);
            return;
        }
        if (!MayReplace(current, offer))
            return;
        _PreviousBanner = current.Offer;
        // True only when the source changes. The old banner is then closed first, and a size of
        // zero reported meanwhile is ignored by HandleBannerSize.
        _IsSwappingBanner = mediator != current.Mediator;
        try
        {
            if (_IsSwappingBanner)
                current.Mediator.CloseBanner();
            Put(_Banner, offer, mediator);
        }
        finally
        {
            // Reset even when closing or showing throws, or a later, real shrinking to zero would
            // be ignored too.
            _IsSwappingBanner = false;
        }
    }

    /// <summary>
    /// An offer worth 2 from another source, against a current 5 that has paid, is refused after 29
    /// seconds and let in after 30. From the same source it may follow at once, unless it is the
    /// very same instance.
    /// </summary>
    private static bool MayReplace(Placed current, AdOpportunity offer) =>
        offer.AdInstanceId != current.Offer.AdInstanceId
        && (offer.MediatorId == current.Offer.MediatorId
            || offer.EstimatedValue >= current.Offer.EstimatedValue
            || (current.HasPaid && App.Current.Clock.RealTime - current.ShownAt >= POST_PAYMENT_BANNER_UPGRADE_DWELL_SEC));

    private void TickBanner(float delta)
    {
        if (!_Banner.IsWanted)
            return;
        _Banner.SinceResolved += delta;
        if (_Banner.Current == null && !IsAdReady(AdFormat.BANNER))
        {
            if (_Banner.IsLookDue(delta))
                TryResolveBanner();
        }
        else if (_Banner.SinceResolved >= _BannerResolveIntervalSec)
        {
            // Reset before the look, so one that changes nothing still starts a full new interval.
            _Banner.SinceResolved = 0;
            TryResolveBanner();
        }
    }

    private void HandleBannerPaid(AdRevenueData data)
    {
        if (_Banner.Current is not { } current || data.AdInstanceId.Length == 0
            || (data.MediatorId, data.AdInstanceId) != (current.Offer.MediatorId, current.Offer.AdInstanceId))
            return;
        current.HasPaid = true;
        // A cheaper banner of another source must still wait out the dwell time; an equal or
        // dearer one may come now.
        TryResolveBanner();
    }

    /// <summary>While one banner follows another, the old one's shrinking is nobody's business.</summary>
    private void HandleBannerSize(string mediatorId, Vector2 size)
    {
        if (_Banner.Current?.Offer.MediatorId == mediatorId && !(_IsSwappingBanner && size == Vector2.Zero))
            Resize(_Banner, size);
    }

    private void HandleBannerReload(string mediatorId, BannerReloadReason reason) => OnBannerReload?.Invoke(mediatorId, reason);
}
