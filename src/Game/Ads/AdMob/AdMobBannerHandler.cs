namespace Kestrelkit.Ads;

/// <summary>Changes the banner after a while, and when its price has changed.</summary>
internal sealed class AdMobBannerHandler(AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing, BannerConfig config)
    : AdMobPlacedHandler(AdFormat.BANNER, desk, adUnit, mediatorId, timing)
{
    /// <summary>What is tried when the banner that was to follow has failed to load.</summary>
    private Retry? _ReloadRetry;

    public float AutoRefreshIntervalSec => config.AutoRefreshIntervalSec;

    /// <summary>Seconds until the next banner; 0 while there is none to wait for.</summary>
    public float AutoRefreshCountdownSec { get; private set; }

    /// <summary>Seconds until it is loaded at the new price; 0 when it hasn't changed.</summary>
    public float PendingFloorReloadCountdownSec { get; private set; }

    /// <summary>Seconds until the next try after one has failed; 0 when none has.</summary>
    public float ReloadRetryCountdownSec => _ReloadRetry?.Delay ?? 0;

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        if (PendingFloorReloadCountdownSec > 0)
        {
            PendingFloorReloadCountdownSec = Math.Max(PendingFloorReloadCountdownSec - deltaTime, 0);
            if (PendingFloorReloadCountdownSec == 0)
            {
                RaiseReload(BannerReloadReason.FloorChange);
                LoadAfresh();
                return;
            }
        }
        if (State == AdState.None && ElapsedSinceStateChange >= Timing.RequestDelaySec)
            LoadAfresh();
        else if (State == AdState.RequestFailed)
            RetryWhenDue();
        else if (State == AdState.Showing && PendingFloorReloadCountdownSec == 0 && _LoadingSlot == null)
            TickShown(deltaTime);
    }

    public override void Hide()
    {
        _ActiveSlot?.View.Hide();
        if (State == AdState.Showing)
            SetState(AdState.Ready);
    }

    protected override IAdMobView CreateView() => Desk.Library.CreateBanner(_AdUnit, config.Type, config.Position);

    protected override void Reveal(Slot slot)
    {
        _ReloadRetry = null;
        AutoRefreshCountdownSec = AutoRefreshIntervalSec;
        base.Reveal(slot);
    }

    protected override void OnReloadFailed() => (_ReloadRetry, AutoRefreshCountdownSec) = (PlanWaterfallRetry(), 0);

    protected override void OnPaid(Slot slot, AdMobPayment payment)
    {
        var price = Desk.Floors.GetCurrentFloorIndex(Format);
        base.OnPaid(slot, payment);
        if (price >= 0 && price != Desk.Floors.GetCurrentFloorIndex(Format) && PendingFloorReloadCountdownSec == 0)
            PendingFloorReloadCountdownSec = config.FloorReloadDelaySec;
    }

    protected override void ForgetFailures()
    {
        base.ForgetFailures();
        _ReloadRetry = null;
    }

    public override void DestroyLoadedAd()
    {
        (AutoRefreshCountdownSec, PendingFloorReloadCountdownSec) = (0, 0);
        base.DestroyLoadedAd();
    }

    private void TickShown(float deltaTime)
    {
        if (_ReloadRetry is { } retry)
        {
            _ReloadRetry = retry with { Delay = retry.Delay - deltaTime };
            if (_ReloadRetry.Value.Delay > 0)
                return;
            _ReloadRetry = null;
            ApplyWaterfallRetry(retry.Action);
            Load();
        }
        else if (AutoRefreshCountdownSec > 0)
        {
            AutoRefreshCountdownSec -= deltaTime;
            if (AutoRefreshCountdownSec > 0)
                return;
            AutoRefreshCountdownSec = AutoRefreshIntervalSec;
            RaiseReload(BannerReloadReason.AutoRefresh);
            LoadAfresh();
        }
    }
}
