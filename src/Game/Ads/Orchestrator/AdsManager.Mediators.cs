/*
 * Ties the sources to the manager and drives them. Listen joins a source's events to the Handle
 * methods and Unlisten parts them again. The loop calls Tick after each frame, which runs the
 * sources first and then the shows, the banner, the rectangle and the request log; PauseUpdate and
 * ResumeUpdate stop and restart it.
 */
namespace Kestrelkit.Ads;

// Hearing from the sources.
public sealed partial class AdsManager
{
    private readonly RoutineSlot _Loop = new();

    public event Action<AdFormat>? OnAdClicked;
    public event Action<string, AdFormat, AdState>? OnHandlerStateChanged;
    public event Action<string, AdFormat, string>? OnAdInvalidated;

    /// <summary>Does without a source from now on. What it shows is taken away, and whoever waits for it hears that it was cancelled.</summary>
    public void RemoveMediator(string mediatorId)
    {
        if (Find(mediatorId) is not { } mediator)
            return;
        // Comes first, while the source is still listed and not yet disposed, because Withdraw may
        // have to call it.
        foreach (var format in AdFormats.All)
            Withdraw(mediator, format);
        // If the cached handler is this source's, it is dropped, so that ResolveConsentHandler
        // looks for another.
        if (_CachedConsentHandler == mediator.GetConsentHandler())
            _CachedConsentHandler = null;
        _RequestLog?.UnsubscribeMediator(mediatorId);
        Unlisten(mediator);
        _Auction.RemoveAllForMediator(mediatorId);
        _Mediators.Remove(mediator);
        mediator.Dispose();
    }

    /// <summary>Nothing is loaded or changed any more, and what is shown stays.</summary>
    public void PauseUpdate() => _Loop.Stop();

    public void ResumeUpdate()
    {
        if (_Loop.IsRunning || !IsInitialized)
            return;
        _Banner.ResetTimers();
        _Mrec.ResetTimers();
        StartLoop();
    }

    private void Withdraw(IMediatorSystem mediator, AdFormat format)
    {
        if (_Shows[format].Mediator != mediator)
            return;
        // The callback is kept and called last. Whoever hears Canceled finds the show ended and
        // the place forgotten, and may ask for another ad straight away.
        var callback = _Shows[format].End();
        if (PlaceOf(format) is { } place)
        {
            mediator.ClearFormat(format);
            Forget(place);
        }
        RaiseState(format, AdState.None, mediator);
        callback?.Invoke(AdShowResult.Canceled);
    }

    private void Listen(IMediatorSystem mediator)
    {
        mediator.OnAdLoaded += HandleAdLoaded;
        mediator.OnAdShowResult += HandleShowResult;
        mediator.OnAdRevenuePaid += HandleRevenuePaid;
        mediator.OnAdClicked += HandleClick;
        mediator.OnBannerSizeChanged += HandleBannerSize;
        mediator.OnBannerReload += HandleBannerReload;
        mediator.OnMrecSizeChanged += HandleMrecSize;
        mediator.OnMrecReload += HandleMrecReload;
        mediator.OnHandlerStateChanged += HandleHandlerState;
        mediator.OnAdInvalidated += HandleAdInvalidated;
    }

    private void Unlisten(IMediatorSystem mediator)
    {
        mediator.OnAdLoaded -= HandleAdLoaded;
        mediator.OnAdShowResult -= HandleShowResult;
        mediator.OnAdRevenuePaid -= HandleRevenuePaid;
        mediator.OnAdClicked -= HandleClick;
        mediator.OnBannerSizeChanged -= HandleBannerSize;
        mediator.OnBannerReload -= HandleBannerReload;
        mediator.OnMrecSizeChanged -= HandleMrecSize;
        mediator.OnMrecReload -= HandleMrecReload;
        mediator.OnHandlerStateChanged -= HandleHandlerState;
        mediator.OnAdInvalidated -= HandleAdInvalidated;
    }

    private void StartLoop() => App.Current.Routines.Start(_Loop, InternalUpdate());

    private IEnumerator<Wait> InternalUpdate()
    {
        while (true)
        {
            // Waiting comes first, so starting the loop doesn't tick before a frame has gone by.
            yield return Wait.Frame;
            Tick(App.Current.Clock.Delta);
        }
    }

    private void Tick(float delta)
    {
        // Goes by index, because a source's tick can raise an event that ends in RemoveMediator,
        // and a foreach would throw once the list had changed.
        for (var i = 0; i < _Mediators.Count; i++)
        {
            try
            {
                _Mediators[i].Tick(delta);
            }
            catch (Exception error)
            {
                // The other sources are none the worse for it.
                AnalyticsManager.LogException(error);
            }
        }
        // After the sources, so that what they have just loaded or dropped is known here.
        TickShows(delta);
        TickBanner(delta);
        TickMrec(delta);
        _RequestLog?.Tick(delta);
    }

    private void HandleClick(AdFormat format) => OnAdClicked?.Invoke(format);

    private void HandleHandlerState(string mediatorId, AdFormat format, AdState state)
    {
        OnHandlerStateChanged?.Invoke(mediatorId, format, state);
        if (state == AdState.Requesting)
            RaiseFormatState(format, state, Find(mediatorId));
    }

    private void HandleAdInvalidated(string mediatorId, AdFormat format, string adInstanceId)
    {
        // Must come before IsAdReady below, or the dropped ad could still count as a candidate.
        _Auction.Remove(adInstanceId);
        OnAdInvalidated?.Invoke(mediatorId, format, adInstanceId);
        // True when the format has a place and this ad isn't the one standing there, which
        // includes an empty place, since null differs from any id. The state then isn't set to
        // None here. Formats without a place depend on IsAdReady alone.
        var isElsewhere = PlaceOf(format) is { } place && place.Current?.Offer.AdInstanceId != adInstanceId;
        if (!isElsewhere && !IsAdReady(format))
            RaiseState(format, AdState.None, Find(mediatorId));
    }
}
