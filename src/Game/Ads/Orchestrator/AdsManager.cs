namespace Kestrelkit.Ads;

/// <summary>
/// Decides which advertisement is shown. Its sources load what is wanted and offer it here; the best offer is shown by the source
/// that it came from. Nothing is requested before the question of privacy is settled.
/// </summary>
public sealed partial class AdsManager : IAdsManager
{
    private readonly IAdAuctionSystem _Auction;
    private readonly List<IMediatorSystem> _Mediators = [];
    private readonly Dictionary<AdFormat, bool> _FormatEnabled = [];
    private IAdManagerDataProvider? _DataProvider;
    private bool _AdsDisabled;
    private bool _MediatorsReady;
    private bool _ConsentResolved;

    /// <summary>What was to be seen before advertisements were switched off.</summary>
    private (bool Banner, bool Mrec) _VisibleBeforeStop;

    public AdsManager(IAdAuctionSystem auction)
    {
        _Auction = auction ?? throw new ArgumentNullException(nameof(auction));
        foreach (var format in AdFormats.All)
            _FormatEnabled[format] = true;
    }

    public static AdsManager Instance => App.Current.Own<Home>().Manager;

    public bool IsInitialized => _MediatorsReady && _ConsentResolved;

    public bool AdsDisabled
    {
        get => _AdsDisabled;
        set
        {
            _AdsDisabled = value;
            SyncFormatActiveToMediators();
        }
    }

    /// <summary>Puts another in this one's place, and ends it.</summary>
    public static void SetInstance(AdsManager manager) => App.Current.Own<Home>().Replace(manager);

    /// <summary>Whether earnings are reported as they come. Read when a manager is initialised.</summary>
    public static void Toggle_LTVAutoReport(bool isOn) => App.Current.Own<Home>().ReportsEarnings = isOn;

    public void Initialize(IReadOnlyList<IMediatorSystem> mediators, IAdManagerDataProvider dataProvider)
    {
        if (_MediatorsReady)
            return;
        if (mediators is not { Count: > 0 })
            throw new ArgumentException("At least one mediator system is required.", nameof(mediators));
        _DataProvider = dataProvider ?? throw new ArgumentNullException(nameof(dataProvider));
        _Mediators.AddRange(Ranked(mediators));
        foreach (var mediator in _Mediators)
        {
            Listen(mediator);
            mediator.Initialize();
        }
        foreach (var format in AdFormats.All)
        {
            if (!_Mediators.Exists(it => it.SupportsFormat(format)))
                _FormatEnabled[format] = false;
        }
        CountEarnings(dataProvider);
        _MediatorsReady = true;
        SyncFormatActiveToMediators();
        StartDebugLog();
        AttemptConsentResolution();
    }

    public bool IsFormatEnabled(AdFormat format) => (!_AdsDisabled || format == AdFormat.REWARDED) && _FormatEnabled.GetValueOrDefault(format);

    public void SetFormatEnabled(AdFormat format, bool enabled)
    {
        _FormatEnabled[format] = enabled;
        SyncFormatActiveToMediators();
    }

    public void RequestAd(AdFormat format)
    {
        if (!IsInitialized || !IsFormatEnabled(format) || (format == AdFormat.BANNER && !_Banner.IsWanted))
            return;
        foreach (var mediator in _Mediators)
        {
            if (mediator.GetAdState(format) is AdState.None or AdState.RequestFailed or AdState.ShowFailed or AdState.Timeout)
                mediator.LoadAd(format);
        }
    }

    public void RequestAllAds()
    {
        foreach (var format in AdFormats.All)
            RequestAd(format);
    }

    public bool IsAdReady(AdFormat format) => _Auction.HasCandidate(format);

    /// <summary>How far the format has come, with whichever source is the furthest. It has failed only when it has failed with all.</summary>
    public AdState GetAdState(AdFormat format)
    {
        if (_Shows[format].IsShowing)
            return AdState.Showing;
        if (IsAdReady(format))
            return AdState.Ready;
        var states = _Mediators.ConvertAll(mediator => mediator.GetAdState(format));
        foreach (var progress in (ReadOnlySpan<AdState>)[AdState.RequestSuccess, AdState.Requesting])
        {
            if (states.Contains(progress))
                return progress;
        }
        AdState[] failures = [AdState.ShowFailed, AdState.Timeout, AdState.RequestFailed];
        return states.TrueForAll(state => Array.IndexOf(failures, state) >= 0) ? Array.Find(failures, states.Contains) : AdState.None;
    }

    /// <summary>Takes all advertisements away, except those that the player asks for.</summary>
    public void StopAds()
    {
        if (!_AdsDisabled)
            _VisibleBeforeStop = (_Banner.IsWanted, _Mrec.IsWanted);
        AdsDisabled = true;
        HideBanner();
        HideMrec();
        ClearInterstitials();
        ClearAppOpenAds();
    }

    public void StartAds()
    {
        AdsDisabled = false;
        var (banner, mrec) = _VisibleBeforeStop;
        _VisibleBeforeStop = default;
        if (banner)
            ShowBanner();
        if (mrec)
            SetMrecVisible(true);
        RequestAd(AdFormat.INTERSTITIAL);
        RequestAd(AdFormat.APPOPEN);
    }

    public void ClearInterstitials() => ClearFormat(AdFormat.INTERSTITIAL);

    public void ClearRewarded() => ClearFormat(AdFormat.REWARDED);

    public void ClearAppOpenAds() => ClearFormat(AdFormat.APPOPEN);

    /// <summary>Throws away all that is loaded or shown of a format. Whoever waits for it hears that it was cancelled.</summary>
    public void ClearFormat(AdFormat format)
    {
        _Auction.ClearFormat(format);
        var callback = _Shows[format].End();
        if (PlaceOf(format) is { } place)
            Forget(place);
        foreach (var mediator in _Mediators)
            mediator.ClearFormat(format);
        RaiseState(format, AdState.None, null);
        callback?.Invoke(AdShowResult.Canceled);
    }

    public DateTime GetLastShownDateTime(AdFormat format) => _Shows[format].LastShown;

    public (string? Code, string? Message) GetMediatorLastError(string mediatorId, AdFormat format) =>
        Find(mediatorId)?.GetLastError(format) ?? default;

    public void Dispose()
    {
        _Loop.Stop();
        _Consent.Stop();
        StopDebugLog();
        foreach (var mediator in _Mediators)
        {
            Unlisten(mediator);
            mediator.Dispose();
        }
        _Mediators.Clear();
        _Auction.Clear();
        StopCountingEarnings();
        (_MediatorsReady, _ConsentResolved, _AdsDisabled, _CachedConsentHandler) = (false, false, false, null);
        App.Current.Own<Home>().Forget(this);
    }

    /// <summary>The lowest rank first. Two of the same rank would make it chance who comes first.</summary>
    private static List<IMediatorSystem> Ranked(IReadOnlyList<IMediatorSystem> mediators)
    {
        var ranks = new HashSet<int>();
        foreach (var mediator in mediators)
        {
            if (!ranks.Add(mediator.Priority))
            {
                throw new InvalidOperationException(
                    $"[AdsManager] Mediator '{mediator.MediatorID}' has duplicate priority {mediator.Priority}. Fix the config to assign unique priorities.");
            }
        }
        List<IMediatorSystem> ranked = [.. mediators];
        ranked.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
        return ranked;
    }

    /// <summary>Tells the sources which formats are wanted. A banner is only while there shall be one.</summary>
    private void SyncFormatActiveToMediators()
    {
        foreach (var format in AdFormats.All)
        {
            foreach (var mediator in _Mediators)
                mediator.SetFormatActive(format, IsFormatEnabled(format) && (format != AdFormat.BANNER || _Banner.IsWanted));
        }
    }

    private IMediatorSystem? Find(string? mediatorId) => _Mediators.Find(it => it.MediatorID == mediatorId);

    /// <summary>The manager of the running game.</summary>
    private sealed class Home : IDisposable
    {
        private AdsManager? _manager;

        public AdsManager Manager => _manager ??= new AdsManager(new AdAuctionSystem());

        public bool ReportsEarnings { get; set; }

        public void Replace(AdsManager manager)
        {
            var previous = _manager;
            _manager = manager;
            if (previous != manager)
                previous?.Dispose();
        }

        public void Forget(AdsManager manager)
        {
            if (_manager == manager)
                _manager = null;
        }

        public void Dispose() => _manager?.Dispose();
    }
}
