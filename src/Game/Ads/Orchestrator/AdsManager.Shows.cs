namespace Kestrelkit.Ads;

// Showing what fills the screen: the best offer first, and the next one when it fails.
public sealed partial class AdsManager
{
    /// <summary>Seconds after which an advertisement counts as broken, since none lasts as long. The game goes on without waiting for its end.</summary>
    private const float LongestShow = 180;

    private readonly Dictionary<AdFormat, Show> _Shows = AdFormats.ToMap(static _ => new Show());

    public event Action<AdFormat, AdState>? OnAdStateChanged;
    public event Action<AdState, IMediatorSystem?>? OnInterstitialStateChanged;
    public event Action<AdState, IMediatorSystem?>? OnRewardedStateChanged;
    public event Action<AdState, IMediatorSystem?>? OnBannerStateChanged;
    public event Action<AdState, IMediatorSystem?>? OnAppOpenStateChanged;
    public event Action<AdState, IMediatorSystem?>? OnMrecStateChanged;
    public event Func<IMediatorSystem, bool>? OnInterstitialPreShow;

    public bool ShowAd(AdFormat format, Action<AdShowResult>? callback)
    {
        _Analytics?.ReportShowAttempt(format, "");
        var show = _Shows[format];
        if (!IsInitialized || !IsFormatEnabled(format) || show.IsShowing)
            return false;
        if (!IsAdReady(format))
        {
            _Analytics?.ReportNotReady(format, "");
            return false;
        }
        (show.Callback, show.Attempts) = (callback, 0);
        if (TryBeginShow(format))
            return true;
        show.Callback = null;
        return false;
    }

    /// <summary>Tries each source once at most.</summary>
    private bool TryBeginShow(AdFormat format)
    {
        var show = _Shows[format];
        while (show.Attempts < _Mediators.Count && _Auction.GetBestCandidate(format) is { } candidate && Find(candidate.MediatorId) is { } mediator)
        {
            show.Attempts++;
            _Auction.Remove(candidate.AdInstanceId);
            if (format == AdFormat.INTERSTITIAL && IsVetoed(mediator))
            {
                mediator.ClearFormat(format);
                continue;
            }
            show.Mediator = mediator;
            RaiseState(format, AdState.Showing, mediator);
            mediator.ShowAd(format, candidate.AdInstanceId);
            return true;
        }
        return false;
    }

    private bool IsVetoed(IMediatorSystem mediator)
    {
        foreach (var asked in Delegate.EnumerateInvocationList(OnInterstitialPreShow))
        {
            if (asked(mediator))
                return true;
        }
        return false;
    }

    private void TickShows(float delta)
    {
        foreach (var (format, show) in _Shows)
        {
            if (!show.IsShowing || PlaceOf(format) != null)
                continue;
            show.Seconds += delta;
            if (show.Seconds < LongestShow)
                continue;
            App.Current.Log.Warning($"An advertisement ({format}) never ended and was taken away.");
            ClearFormat(format);
        }
    }

    private void HandleAdLoaded(AdOpportunity opportunity)
    {
        if (PlaceOf(opportunity.Format) is { } place)
        {
            HandlePlacedAdLoaded(place, opportunity);
            return;
        }
        _Auction.Register(opportunity);
        var mediator = Find(opportunity.MediatorId);
        mediator?.PromoteToReady(opportunity.Format);
        RaiseState(opportunity.Format, AdState.Ready, mediator);
    }

    private void HandleShowResult(string adInstanceId, AdFormat format, AdShowResult result)
    {
        var show = _Shows[format];
        if (result != AdShowResult.Failed)
            show.LastShown = App.Current.Clock.Now;
        if (PlaceOf(format) is { } place)
        {
            HandlePlacedAdClosed(place, adInstanceId, result);
            return;
        }
        var mediator = show.Mediator;
        show.Mediator = null;
        _Auction.Remove(adInstanceId);
        if (result == AdShowResult.Failed && IsFormatEnabled(format) && TryBeginShow(format))
            return;
        var callback = show.End();
        RaiseState(format, result == AdShowResult.Failed ? AdState.ShowFailed : AdState.None, mediator);
        callback?.Invoke(result);
    }

    private void RaiseState(AdFormat format, AdState state, IMediatorSystem? mediator)
    {
        OnAdStateChanged?.Invoke(format, state);
        RaiseFormatState(format, state, mediator);
    }

    private void RaiseFormatState(AdFormat format, AdState state, IMediatorSystem? mediator)
    {
        var listeners = format switch
        {
            AdFormat.INTERSTITIAL => OnInterstitialStateChanged,
            AdFormat.REWARDED => OnRewardedStateChanged,
            AdFormat.APPOPEN => OnAppOpenStateChanged,
            AdFormat.MREC => OnMrecStateChanged,
            _ => OnBannerStateChanged,
        };
        listeners?.Invoke(state, mediator);
    }

    /// <summary>How the showing of a format stands.</summary>
    private sealed class Show
    {
        /// <summary>Shows one at the moment.</summary>
        public IMediatorSystem? Mediator { get; set; }

        public Action<AdShowResult>? Callback { get; set; }

        /// <summary>How many sources were tried for this showing.</summary>
        public int Attempts { get; set; }

        /// <summary>How long it has lasted.</summary>
        public float Seconds { get; set; }

        public DateTime LastShown { get; set; } = DateTime.MinValue;

        public bool IsShowing => Mediator != null;

        /// <summary>Answers who waits to hear of it.</summary>
        public Action<AdShowResult>? End()
        {
            var callback = Callback;
            (Mediator, Callback, Attempts, Seconds) = (null, null, 0, 0);
            return callback;
        }
    }
}
