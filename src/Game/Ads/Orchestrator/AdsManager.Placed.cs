using System.Numerics;

namespace Kestrelkit.Ads;

// What banners and medium rectangles have in common: they are wanted or not, and stand on the screen while the game goes on.
public sealed partial class AdsManager
{
    /// <summary>Seconds between two looks for something to show, while there is nothing.</summary>
    private const float READINESS_POLL_INTERVAL_SEC = 1;

    private Place? PlaceOf(AdFormat format) => format switch
    {
        AdFormat.BANNER => _Banner,
        AdFormat.MREC => _Mrec,
        _ => null,
    };

    private bool CanResolve(Place place) => place.IsWanted && IsInitialized && IsFormatEnabled(place.Format);

    private void TryResolve(Place place)
    {
        if (place == _Banner)
            TryResolveBanner();
        else
            TryResolveMrec();
    }

    private void Put(Place place, AdOpportunity offer, IMediatorSystem mediator)
    {
        var format = place.Format;
        _Auction.Remove(offer.AdInstanceId);
        (_Shows[format].Mediator, _Shows[format].LastShown) = (mediator, App.Current.Clock.Now);
        var placed = new Placed(mediator, offer, App.Current.Clock.RealTime);
        place.Current = placed;
        if (place == _Mrec)
            MoveMrec(mediator);
        mediator.ShowAd(format, offer.AdInstanceId);
        // It may have failed at once, and another may stand there already.
        if (place.Current != placed)
            return;
        Resize(place, place == _Banner ? mediator.GetBannerSizePixels() : mediator.GetMrecSizePixels());
        RaiseState(format, AdState.Showing, mediator);
    }

    /// <summary>Nothing stands there any more. What it has looked like until now is for its source to undo.</summary>
    private void Forget(Place place)
    {
        (place.Current, _Shows[place.Format].Mediator) = (null, null);
        Resize(place, Vector2.Zero);
    }

    private void Resize(Place place, Vector2 size)
    {
        if (Vector2.DistanceSquared(place.Size, size) < BasePlacedHandler.SameSize)
            return;
        place.Size = size;
        (place == _Banner ? OnBannerSizeChanged : OnMrecSizeChanged)?.Invoke(size);
    }

    private void HandlePlacedAdLoaded(Place place, AdOpportunity offer)
    {
        var mediator = Find(offer.MediatorId);
        if (place == _Banner && !place.IsWanted)
        {
            mediator?.ClearFormat(place.Format);
            return;
        }
        _Auction.Register(offer);
        mediator?.PromoteToReady(place.Format);
        if (place is { IsWanted: true, Current: null })
            RaiseState(place.Format, AdState.Ready, mediator);
        TryResolve(place);
    }

    private void HandlePlacedAdClosed(Place place, string adInstanceId, AdShowResult result)
    {
        _Auction.Remove(adInstanceId);
        // What has been replaced may go on closing for a while.
        if (place.Current is not { } closed || closed.Offer.AdInstanceId != adInstanceId)
            return;
        (place.Current, _Shows[place.Format].Mediator) = (null, null);
        TryResolve(place);
        if (place.Current == null)
            RaiseState(place.Format, result == AdShowResult.Failed ? AdState.ShowFailed : AdState.None, closed.Mediator);
    }

    private sealed record Placed(IMediatorSystem Mediator, AdOpportunity Offer, double ShownAt)
    {
        public bool HasPaid { get; set; }
    }

    /// <summary>The place on the screen that a format has for itself.</summary>
    private sealed class Place(AdFormat format)
    {
        private float _readiness;

        public AdFormat Format => format;
        public bool IsWanted { get; set; }
        public Placed? Current { get; set; }
        public Vector2 Size { get; set; }

        /// <summary>Seconds since the last look for something better.</summary>
        public float SinceResolved { get; set; }

        public float SinceLooked => _readiness;

        public void ResetTimers() => (_readiness, SinceResolved) = (0, 0);

        /// <summary>Whether it is time to look again.</summary>
        public bool IsLookDue(float delta)
        {
            _readiness += delta;
            if (_readiness < READINESS_POLL_INTERVAL_SEC)
                return false;
            _readiness = 0;
            return true;
        }
    }
}
