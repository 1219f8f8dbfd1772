/*
 * Works by polling: Tick looks at the state and the time spent in it, then starts a first load,
 * retries a failed one or replaces one that has waited unseen for too long. The inherited slots
 * hold the view on the screen and the one loading or waiting. Hide ends the one and at once asks
 * for the next, while Reveal puts a view in its place before it is shown.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>Keeps a medium rectangle ready, and has the next one loaded as soon as one is hidden.</summary>
internal sealed class AdMobMrecHandler(AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
    : AdMobPlacedHandler(AdFormat.MREC, desk, adUnit, mediatorId, timing)
{
    public MrecPlacement Placement { get; private set; }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        if (State == AdState.None && ElapsedSinceStateChange >= Timing.RequestDelaySec)
            LoadAfresh();
        else if (State == AdState.RequestFailed)
            RetryWhenDue();
        else if (State is AdState.RequestSuccess or AdState.Ready && _ActiveSlot == null && Timing.MaxLifetimeSec > 0 && ElapsedSinceStateChange >= Timing.MaxLifetimeSec)
            ReplaceExpired();
    }

    public override void Hide()
    {
        if (_ActiveSlot == null)
            return;
        // The active slot must be gone before the load, because Load moves the state to Requesting
        // only when nothing stands on the screen.
        DropActiveSlot();
        SetSize(Vector2.Zero);
        SetState(AdState.None);
        LoadAfresh();
    }

    public override void SetPlacement(MrecPlacement placement)
    {
        Placement = placement;
        _ActiveSlot?.View.MoveTo(placement);
    }

    protected override IAdMobView CreateView() => Desk.Library.CreateMrec(_AdUnit);

    protected override void Reveal(Slot slot)
    {
        slot.View.MoveTo(Placement);
        base.Reveal(slot);
        // Without a size there is nothing to be seen.
        if (slot.View.SizePixels != Vector2.Zero)
            return;
        DestroyLoadedAd();
        LoadAfresh();
        RaiseShowResult(slot.InstanceId!, AdShowResult.Failed);
    }

    private void ReplaceExpired()
    {
        // The id is read first, since dropping the slot takes it out of reach. It is null if the
        // load never finished, and then nobody has to be told.
        var expired = _LoadingSlot?.InstanceId;
        DropLoadingSlot();
        if (expired != null)
            RaiseAdInvalidated(expired);
        LoadAfresh();
    }
}
