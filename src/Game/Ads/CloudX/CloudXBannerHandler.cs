/*
 * Loads, shows and refreshes a single banner for one ad unit. Tick drives it: without a banner it
 * loads after a delay, and while one is shown it counts down to the next refresh. Answers come
 * back through events of the shared library and are sorted by ad unit. A refresh leaves the state
 * at Showing and is marked by IsRefreshingWhileShowing, which decides how success and failure are
 * handled.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>The library holds one banner, which is loaded anew in its place.</summary>
internal sealed class CloudXBannerHandler : BasePlacedHandler
{
    private static readonly Vector2 Size = new(320, 50);

    private readonly CloudXDesk _Desk;
    private readonly Func<BannerConfig> _Config;
    /// <summary>
    /// Payments are queued here by HandlePaid and raised from Tick, so the listeners hear of them
    /// on the main thread.
    /// </summary>
    private readonly CloudXRevenueDispatcher _RevenueDispatcher = new();
    /// <summary>
    /// True from a successful CreateBanner until DropBanner. Later loads use the same banner again,
    /// and late answers are ignored once it is false.
    /// </summary>
    private bool _BannerCreated;

    public CloudXBannerHandler(CloudXDesk desk, string adUnit, string mediatorId, AdFormatTiming timing, Func<BannerConfig> config)
        : base(AdFormat.BANNER, adUnit, mediatorId, timing)
    {
        (_Desk, _Config) = (desk, config);
        // The library outlives a single load and holds on to its listeners, so Dispose has to take
        // off the same four.
        desk.Library.Loaded += HandleLoaded;
        desk.Library.LoadFailed += HandleLoadFailed;
        desk.Library.Clicked += HandleClicked;
        desk.Library.RevenuePaid += HandlePaid;
    }

    public float AutoRefreshIntervalSec => _Config().AutoRefreshIntervalSec;

    public float AutoRefreshCountdownSec { get; private set; }

    /// <summary>The next one is loading while the last can still be seen.</summary>
    public bool IsRefreshingWhileShowing { get; private set; }

    public override void Load()
    {
        // Taken before the state changes below, as the catch block needs to know what it was at
        // the start.
        var isRefresh = State is AdState.RequestSuccess or AdState.Ready or AdState.Showing;
        if (State == AdState.Requesting || (isRefresh && !_Desk.IsOpen))
            return;
        if (_Desk.Failure is { } failure)
        {
            FailLoad("cloudx_init", failure);
            return;
        }
        // Not open and not failed means still waiting. The state stays as it is, so Tick asks
        // again.
        if (!_Desk.IsOpen)
            return;
        if (isRefresh)
            IsRefreshingWhileShowing = State == AdState.Showing;
        else
            SetState(AdState.Requesting);
        try
        {
            if (!_BannerCreated)
                _Desk.Library.CreateBanner(_AdUnit, _Config().Position);
            _BannerCreated = true;
            _Desk.Library.Load(Format, _AdUnit);
        }
        catch (Exception error)
        {
            // A refresh that throws keeps the banner that is already loaded. A first load has
            // nothing to keep, so it drops the banner and counts as failed.
            IsRefreshingWhileShowing = false;
            if (isRefresh)
                return;
            DropBanner();
            FailLoad("cloudx_banner_load", error.Message);
        }
    }

    public override void Show(string adInstanceId)
    {
        if (!_BannerCreated || !_Desk.Library.IsInitialized)
            return;
        App.Current.Guard(() => _Desk.Library.Show(_AdUnit), this);
        if (State is AdState.RequestSuccess or AdState.Ready)
            SetState(AdState.Showing);
        // Each Show starts a full interval, also when the banner was already to be seen.
        AutoRefreshCountdownSec = AutoRefreshIntervalSec;
    }

    public override void Hide()
    {
        if (!_BannerCreated || !_Desk.Library.IsInitialized)
            return;
        App.Current.Guard(() => _Desk.Library.Hide(_AdUnit), this);
        // The banner stays loaded and can be shown again without a request. The countdown rests
        // meanwhile, since only Showing runs it.
        if (State == AdState.Showing)
            SetState(AdState.Ready);
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        _RevenueDispatcher.DrainOnMainThread(RaiseRevenuePaid);
        if (State == AdState.Showing)
            TickShown(deltaTime);
        else if (State is AdState.None or AdState.RequestFailed or AdState.ShowFailed && ElapsedSinceStateChange >= Timing.RequestDelaySec)
            Load();
    }

    public override void DestroyLoadedAd()
    {
        DropBanner();
        SetSize(Vector2.Zero);
        base.DestroyLoadedAd();
    }

    public override void Dispose()
    {
        _Desk.Library.Loaded -= HandleLoaded;
        _Desk.Library.LoadFailed -= HandleLoadFailed;
        _Desk.Library.Clicked -= HandleClicked;
        _Desk.Library.RevenuePaid -= HandlePaid;
        DropBanner();
        base.Dispose();
    }

    private void TickShown(float deltaTime)
    {
        // An interval of zero or less turns the refresh off. While one is under way the time
        // stands still, so with 30 seconds the next follows 30 seconds after the last was
        // answered.
        if (AutoRefreshIntervalSec <= 0 || IsRefreshingWhileShowing)
            return;
        AutoRefreshCountdownSec -= deltaTime;
        if (AutoRefreshCountdownSec > 0)
            return;
        // Set again before loading, so a refresh that can't start waits a full interval instead of
        // trying on each tick.
        AutoRefreshCountdownSec = AutoRefreshIntervalSec;
        RaiseReload(BannerReloadReason.AutoRefresh);
        Load();
    }

    private void DropBanner()
    {
        if (_BannerCreated && _Desk.Library.IsInitialized)
            App.Current.Guard(() => _Desk.Library.Destroy(_AdUnit), this);
        (_BannerCreated, IsRefreshingWhileShowing, AutoRefreshCountdownSec) = (false, false, 0);
    }

    private void HandleLoaded(CloudXAd ad)
    {
        if (ad.AdUnit != _AdUnit || !_BannerCreated)
            return;
        // A first banner is hidden until Show asks for it; one that is being refreshed has to stay
        // in sight.
        if (!IsRefreshingWhileShowing)
            App.Current.Guard(() => _Desk.Library.Hide(_AdUnit), this);
        SetSize(Size);
        // A refresh gets a new id too, as it is offered as a new opportunity. The flag is cleared
        // only after both checks have read it.
        AdInstanceId = GenerateInstanceId();
        if (!IsRefreshingWhileShowing)
            SetState(AdState.RequestSuccess);
        IsRefreshingWhileShowing = false;
        RaiseAdLoaded(CreateOpportunity(_AdUnit, CloudXDesk.Estimate(ad), AdInstanceId));
    }

    private void HandleLoadFailed(string adUnit, CloudXError error)
    {
        if (adUnit != _AdUnit)
            return;
        // Only the error is noted for a failed refresh. The old banner stays in state Showing, and
        // the countdown goes on to the next try.
        if (IsRefreshingWhileShowing)
            (IsRefreshingWhileShowing, LastErrorCode, LastErrorMessage) = (false, error.Code, error.Text);
        else
            FailLoad(error.Code, error.Text);
    }

    private void HandleClicked(CloudXAd ad)
    {
        if (ad.AdUnit == _AdUnit)
            RaiseAdClicked();
    }

    private void HandlePaid(CloudXAd ad)
    {
        // The id is passed along now, because a refresh could change it before the queue is
        // drained.
        if (ad.AdUnit == _AdUnit)
            _RevenueDispatcher.EnqueueFromAnyThread(ad, _AdUnit, _MediatorId, AdInstanceId);
    }
}
