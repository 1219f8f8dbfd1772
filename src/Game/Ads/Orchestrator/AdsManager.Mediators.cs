namespace Kestrelkit.Ads;

// Hearing from the sources, and letting one go.
public sealed partial class AdsManager
{
    private readonly RoutineSlot _Loop = new();

    public event Action<AdFormat>? OnAdClicked;
    public event Action<string, AdFormat, AdState>? OnHandlerStateChanged;
    public event Action<string, AdFormat, string>? OnAdInvalidated;

    /// <summary>Lets go of a source, with all that it holds or shows.</summary>
    public void RemoveMediator(string mediatorId)
    {
        if (Find(mediatorId) is not { } mediator)
            return;
        foreach (var format in AdFormats.All)
        {
            if (_Shows[format].Mediator == mediator)
                StopShowing(format, mediator);
        }
        if (_CachedConsentHandler != null && mediator.GetConsentHandler() == _CachedConsentHandler)
            _CachedConsentHandler = null;
        Unlisten(mediator);
        _RequestLog?.UnsubscribeMediator(mediatorId);
        _Auction.RemoveAllForMediator(mediatorId);
        mediator.Dispose();
        _Mediators.Remove(mediator);
    }

    private void StopShowing(AdFormat format, IMediatorSystem mediator)
    {
        if (format == AdFormat.BANNER)
            mediator.CloseBanner();
        else if (format == AdFormat.MREC)
            mediator.CloseMrec();
        if (PlaceOf(format) is { } place)
            Forget(place);
        var callback = _Shows[format].End();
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
            yield return Wait.Frame;
            Tick(App.Current.Clock.Delta);
        }
    }

    private void Tick(float delta)
    {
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
        _Auction.Remove(adInstanceId);
        OnAdInvalidated?.Invoke(mediatorId, format, adInstanceId);
        var isElsewhere = PlaceOf(format) is { } place && place.Current?.Offer.AdInstanceId != adInstanceId;
        if (!isElsewhere && !IsAdReady(format))
            RaiseState(format, AdState.None, Find(mediatorId));
    }
}
