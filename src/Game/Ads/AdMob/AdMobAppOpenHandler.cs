namespace Kestrelkit.Ads;

/// <summary>Advertisements while the game opens. No lowest price is asked for them, and they keep for some hours.</summary>
internal sealed class AdMobAppOpenHandler(AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
    : AdMobFullscreenHandler(AdFormat.APPOPEN, desk, adUnit, mediatorId, timing)
{
    private const float ExpiryHours = 4;

    private int _FailedCount;
    private DateTime _LoadTime;

    private bool IsExpired => Ad != null && (App.Current.Clock.UtcNow - _LoadTime).TotalHours >= ExpiryHours;

    public override void Show(string adInstanceId)
    {
        if (!IsExpired)
        {
            base.Show(adInstanceId);
            return;
        }
        DropAd();
        SetState(AdState.Timeout);
        RaiseShowResult(adInstanceId, AdShowResult.Failed);
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        var isDue = State switch
        {
            AdState.None => _LoadImmediatelyAfterShow || ElapsedSinceStateChange >= Timing.RequestDelaySec,
            AdState.RequestFailed => ElapsedSinceStateChange >= DelayAfterFailures,
            AdState.ShowFailed => ElapsedSinceStateChange >= Timing.RequestDelaySec,
            AdState.Ready => IsExpired,
            _ => false,
        };
        if (isDue)
            Load();
    }

    protected override void OnFilled() => (_FailedCount, _LoadTime) = (0, App.Current.Clock.UtcNow);

    protected override void OnFailed() => _FailedCount++;

    private float DelayAfterFailures =>
        _FailedCount > 1 ? Math.Min((_FailedCount - 1) * Timing.NoFillBackoffStepSec, Timing.NoFillBackoffMaxSec) : Timing.RequestDelaySec;
}
