/*
 * Loads and shows the fullscreen advertisements of one ad unit. Tick calls Load once the state and
 * the time spent in it allow; the library answers through events, and HandleLoaded or
 * HandleLoadFailed moves the handler on. Those events tell of all ad units, so each Handle method
 * first compares the ad unit with its own. Payments may arrive on another thread and cross over
 * through _RevenueDispatcher, which Tick drains. Dispose takes back the subscriptions made in the
 * constructor.
 */
namespace Kestrelkit.Ads;

/// <summary>Advertisements between levels, and those that the player asks for. After failures it waits longer and longer.</summary>
internal sealed class CloudXInterstitialHandler : BaseFullscreenHandler
{
    private readonly CloudXDesk _Desk;
    /// <summary>
    /// At most 8 payments leave the queue in one Tick, so 20 of them take three: 8, 8 and 4.
    /// </summary>
    private readonly CloudXRevenueDispatcher _RevenueDispatcher = new();
    private int _ConsecutiveLoadFails;

    public CloudXInterstitialHandler(AdFormat format, CloudXDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
        : base(format, adUnit, mediatorId, timing)
    {
        _Desk = desk;
        desk.Library.Loaded += HandleLoaded;
        desk.Library.LoadFailed += HandleLoadFailed;
        desk.Library.ShowFailed += HandleShowFailed;
        desk.Library.Hidden += HandleHidden;
        desk.Library.Rewarded += HandleRewarded;
        desk.Library.Clicked += HandleClicked;
        desk.Library.RevenuePaid += HandlePaid;
    }

    public override void Load()
    {
        if (State == AdState.Requesting)
            return;
        if (_Desk.Failure is { } failure)
        {
            FailLoad("cloudx_init", failure);
            return;
        }
        // The library is still starting. The state stays as it is, so Tick comes back here until
        // the library is open or has failed.
        if (!_Desk.IsOpen)
            return;
        _LoadImmediatelyAfterShow = false;
        // HandleLoaded ignores an ad unless the state is Requesting, so the state must change
        // before the library can answer.
        SetState(AdState.Requesting);
        try
        {
            _Desk.Library.Load(Format, _AdUnit);
        }
        catch (Exception error)
        {
            FailLoad($"cloudx_{Format.ToString().ToLowerInvariant()}_load", error.Message);
        }
    }

    public override void Show(string adInstanceId)
    {
        if (!_Desk.IsOpen || !_Desk.Library.IsReady(_AdUnit))
        {
            FailShow(adInstanceId);
            return;
        }
        SetState(AdState.Showing);
        try
        {
            _Desk.Library.Show(_AdUnit);
        }
        catch (Exception error)
        {
            // AdsDebugRequestTracker asks for the last error when it hears of a failed state, so
            // the error is stored first.
            SetError($"cloudx_{Format.ToString().ToLowerInvariant()}_show", error.Message);
            FailShow(adInstanceId);
        }
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // Stands before the check for a pending close, so payments are passed on even while
        // loading has to wait.
        _RevenueDispatcher.DrainOnMainThread(RaiseRevenuePaid);
        if (IsClosePending)
            return;
        switch (State)
        {
            case AdState.None or AdState.ShowFailed or AdState.Timeout when _LoadImmediatelyAfterShow || ElapsedSinceStateChange >= Timing.RequestDelaySec:
            case AdState.RequestFailed when ElapsedSinceStateChange >= Backoff:
                Load();
                break;
            // A lifetime of 0 or less turns expiry off; with 2700 an ad is replaced 45 minutes
            // after it became ready.
            case AdState.Ready when Timing.MaxLifetimeSec > 0 && ElapsedSinceStateChange >= Timing.MaxLifetimeSec:
                var expired = AdInstanceId;
                DestroyLoadedAd();
                if (expired != null)
                    RaiseAdInvalidated(expired);
                Load();
                break;
        }
    }

    public override void Dispose()
    {
        _Desk.Library.Loaded -= HandleLoaded;
        _Desk.Library.LoadFailed -= HandleLoadFailed;
        _Desk.Library.ShowFailed -= HandleShowFailed;
        _Desk.Library.Hidden -= HandleHidden;
        _Desk.Library.Rewarded -= HandleRewarded;
        _Desk.Library.Clicked -= HandleClicked;
        _Desk.Library.RevenuePaid -= HandlePaid;
        base.Dispose();
    }

    protected override void DropAd()
    {
        base.DropAd();
        if (_Desk.Library.IsInitialized)
            App.Current.Guard(() => _Desk.Library.Destroy(_AdUnit), this);
    }

    /// <summary>
    /// Seconds to wait after a failed load, one step more for each failure in a row. With a step of
    /// 10 and a maximum of 60, one failure gives 10, three give 30 and nine give 60. The step is
    /// the least, even where the maximum is smaller.
    /// </summary>
    private float Backoff =>
        Math.Max(Math.Min(Timing.NoFillBackoffStepSec * _ConsecutiveLoadFails, Timing.NoFillBackoffMaxSec), Timing.NoFillBackoffStepSec);

    private void HandleLoaded(CloudXAd ad)
    {
        if (ad.AdUnit != _AdUnit || State != AdState.Requesting)
            return;
        _ConsecutiveLoadFails = 0;
        AdInstanceId = GenerateInstanceId();
        SetState(AdState.RequestSuccess);
        RaiseAdLoaded(CreateOpportunity(_AdUnit, CloudXDesk.Estimate(ad), AdInstanceId));
    }

    private void HandleLoadFailed(string adUnit, CloudXError error)
    {
        if (adUnit != _AdUnit)
            return;
        _ConsecutiveLoadFails++;
        FailLoad(error.Code, error.Text);
    }

    private void HandleShowFailed(CloudXAd ad, CloudXError error)
    {
        if (ad.AdUnit != _AdUnit)
            return;
        SetError(error.Code, error.Text);
        FailShow(AdInstanceId);
    }

    private void HandleHidden(CloudXAd ad)
    {
        if (ad.AdUnit == _AdUnit)
            OnClosed();
    }

    private void HandleRewarded(CloudXAd ad)
    {
        if (ad.AdUnit == _AdUnit)
            OnRewardEarned();
    }

    private void HandleClicked(CloudXAd ad)
    {
        if (ad.AdUnit == _AdUnit)
            RaiseAdClicked();
    }

    private void HandlePaid(CloudXAd ad)
    {
        // The instance id is read when the payment arrives, not when Tick drains the queue, so an
        // ad loaded in between doesn't get the payment.
        if (ad.AdUnit == _AdUnit)
            _RevenueDispatcher.EnqueueFromAnyThread(ad, _AdUnit, _MediatorId, AdInstanceId);
    }
}
