namespace Kestrelkit.Ads;

/// <summary>
/// Advertisements between levels, and those that the player asks for. They are requested at the highest price first, and then at lower
/// ones.
/// </summary>
internal sealed class AdMobInterstitialHandler(AdFormat format, AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
    : AdMobFullscreenHandler(format, desk, adUnit, mediatorId, timing)
{
    /// <summary>Requests at the same price.</summary>
    private int _RetryCount;

    /// <summary>How often all prices have been tried in vain since something was loaded.</summary>
    private int _WaterfallFailedCount;

    /// <summary>Seconds since the last price was tried, null while there are others.</summary>
    private float? _BackoffElapsedSec;

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        if (IsClosePending)
            return;
        switch (State)
        {
            case AdState.None or AdState.ShowFailed or AdState.Timeout when _LoadImmediatelyAfterShow || ElapsedSinceStateChange >= Timing.RequestDelaySec:
                BeginWaterfall();
                break;
            case AdState.RequestFailed:
                GoOn(deltaTime);
                break;
            case AdState.Ready when Timing.MaxLifetimeSec > 0 && ElapsedSinceStateChange >= Timing.MaxLifetimeSec:
                var expired = AdInstanceId;
                DropAd();
                if (expired != null)
                    RaiseAdInvalidated(expired);
                BeginWaterfall();
                break;
        }
    }

    /// <summary>What is bought at the first price asked may be worth more.</summary>
    protected override void OnFilled()
    {
        (_WaterfallFailedCount, _BackoffElapsedSec) = (0, null);
        Desk.Floors.TryBumpFloorDown(Format);
    }

    private void BeginWaterfall()
    {
        (_RetryCount, _BackoffElapsedSec) = (0, null);
        Desk.Floors.RecordStartingFloor(Format);
        Load();
    }

    private void GoOn(float deltaTime)
    {
        if (_BackoffElapsedSec == null && TryNextPrice())
            return;
        if (_BackoffElapsedSec == null)
            _WaterfallFailedCount++;
        _BackoffElapsedSec = (_BackoffElapsedSec ?? 0) + deltaTime;
        var step = Timing.NoFillBackoffStepSec;
        if (_BackoffElapsedSec >= Math.Max(Math.Min(step * _WaterfallFailedCount, Timing.NoFillBackoffMaxSec), step))
            BeginWaterfall();
    }

    private bool TryNextPrice()
    {
        if (_RetryCount < Desk.Floors.GetCurrentFloor(Format)?.MaxRetries)
            _RetryCount++;
        else if (Desk.Floors.AdvanceFloorOnFail(Format))
            _RetryCount = 0;
        else
            return false;
        Load();
        return true;
    }
}
