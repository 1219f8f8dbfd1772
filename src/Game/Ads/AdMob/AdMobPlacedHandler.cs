/*
 * Runs two slots side by side: Load fills the loading slot, Loaded gives it an id and offers it,
 * and Show with that id moves it to the active slot and destroys the one before. The state follows
 * the active slot while there is one, so loads behind it leave the state alone. When nothing is
 * shown, a failed request leads through RetryWhenDue, which plans a retry, waits, applies it to
 * the price floors and loads again. Derived classes decide when to load, and create the views.
 */
using System.Globalization;
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>
/// Holds one advertisement that stands on the screen, and one that shall follow it. So the next one can load while the other is
/// still to be seen.
/// </summary>
internal abstract class AdMobPlacedHandler(AdFormat format, AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
    : BasePlacedHandler(format, adUnit, mediatorId, timing)
{
    /// <summary>
    /// Counts the rests taken since the last success or fresh start, and so sets how long the next
    /// rest is.
    /// </summary>
    private int _WaterfallFailedCount;

    /// <summary>What is tried when nothing stands on the screen and the last request has failed.</summary>
    private Retry? _FreshRetry;

    protected enum RetryAction
    {
        SameFloorRetry,
        AdvanceFloor,
        Backoff,
    }

    /// <summary>Requests at the same price.</summary>
    public int RetryCount { get; private set; }

    protected AdMobDesk Desk => desk;

    protected Slot? _ActiveSlot { get; private set; }

    protected Slot? _LoadingSlot { get; private set; }

    public override void Load()
    {
        // Only one request is kept at a time; a second Load gives up the view of the first, and
        // its late answer no longer matches the slot.
        DropLoadingSlot();
        var slot = new Slot(CreateView());
        _LoadingSlot = slot;
        // The slot is stored and listened to before the view loads, so that even an immediate
        // answer finds it in place.
        Listen(slot);
        if (_ActiveSlot == null)
            SetState(AdState.Requesting);
        slot.View.Load(desk.NewRequest(Format));
    }

    public override void Show(string adInstanceId)
    {
        // An id that matches neither slot does nothing, for example one that was replaced after it
        // had been offered.
        if (_LoadingSlot is { } next && next.InstanceId == adInstanceId)
        {
            // The old view is kept in a local, because an override of Reveal may empty both slots.
            // It is hidden before the new one appears and destroyed only after that.
            var previous = _ActiveSlot;
            (_ActiveSlot, _LoadingSlot) = (next, null);
            previous?.View.Hide();
            Reveal(next);
            previous?.View.Destroy();
        }
        else if (_ActiveSlot is { } active && active.InstanceId == adInstanceId)
        {
            Reveal(active);
        }
    }

    public override void DestroyLoadedAd()
    {
        DropSlots();
        SetSize(Vector2.Zero);
        base.DestroyLoadedAd();
    }

    public override FormatHandlerDebugInfo GetDebugInfo() =>
        new(State, ElapsedSinceStateChange, AdInstanceId, _ActiveSlot != null && _LoadingSlot != null, _ActiveSlot == null ? null : _LoadingSlot?.InstanceId);

    public override void Dispose()
    {
        DropSlots();
        base.Dispose();
    }

    protected abstract IAdMobView CreateView();

    protected virtual void Reveal(Slot slot)
    {
        slot.View.Show();
        AdInstanceId = slot.InstanceId;
        SetSize(slot.View.SizePixels);
        SetState(AdState.Showing);
    }

    /// <summary>One that was to follow another could not be loaded. The other stays.</summary>
    protected virtual void OnReloadFailed() { }

    protected virtual void OnPaid(Slot slot, AdMobPayment payment)
    {
        SetSize(slot.View.SizePixels);
        desk.Floors.OnAdRevenuePaid(Format, payment.Micros);
        RaiseRevenuePaid(AdMobDesk.Read(payment, slot.View, _AdUnit, _MediatorId, slot.InstanceId));
    }

    /// <summary>Begins anew at the current price.</summary>
    protected void LoadAfresh()
    {
        ForgetFailures();
        desk.Floors.RecordStartingFloor(Format);
        Load();
    }

    protected void RetryWhenDue()
    {
        // The plan is made once per failure and kept while the time runs, so its delay stays the
        // same from tick to tick.
        _FreshRetry ??= PlanWaterfallRetry();
        if (ElapsedSinceStateChange < _FreshRetry.Value.Delay)
            return;
        ApplyWaterfallRetry(_FreshRetry.Value.Action);
        _FreshRetry = null;
        Load();
    }

    /// <summary>First the same price again, as often as it allows; then lower ones; then a longer and longer rest.</summary>
    protected Retry PlanWaterfallRetry()
    {
        var delay = Timing.RequestDelaySec;
        // With MaxRetries 2, a RetryCount of 0 or 1 asks again at the same floor and 2 goes on to
        // the next choice. A negative number never goes on, and without a floor or a number this
        // step is skipped.
        if (desk.Floors.GetCurrentFloor(Format)?.MaxRetries is { } retries && (retries < 0 || RetryCount < retries))
            return new Retry(delay, RetryAction.SameFloorRetry);
        if (desk.Floors.CanAdvanceFloor(Format))
            return new Retry(delay, RetryAction.AdvanceFloor);
        // The rest grows by one step each time, up to the maximum, and is never shorter than the
        // usual delay. With a step of 10, a maximum of 25 and a delay of 5, the rests are 10, 20,
        // 25 and 25 seconds.
        var rest = Math.Min(Timing.NoFillBackoffStepSec * (_WaterfallFailedCount + 1), Timing.NoFillBackoffMaxSec);
        return new Retry(Math.Max(rest, delay), RetryAction.Backoff);
    }

    protected void ApplyWaterfallRetry(RetryAction action)
    {
        // Any other action starts the count again, so each new floor, and each rest, is followed
        // by a full set of retries at the same price.
        RetryCount = action == RetryAction.SameFloorRetry ? RetryCount + 1 : 0;
        if (action == RetryAction.AdvanceFloor)
            desk.Floors.AdvanceFloorOnFail(Format);
        if (action == RetryAction.Backoff)
            _WaterfallFailedCount++;
    }

    /// <summary>
    /// Called on success, on a fresh start and when both slots are dropped, so that the next
    /// failure starts with the first kind of retry and the shortest rest.
    /// </summary>
    protected virtual void ForgetFailures() => (_FreshRetry, RetryCount, _WaterfallFailedCount) = (null, 0, 0);

    protected void DropActiveSlot()
    {
        // The field is emptied before the view is destroyed, so events raised during Destroy no
        // longer match a slot. The public id falls back to the other slot, or to null.
        var slot = _ActiveSlot;
        _ActiveSlot = null;
        AdInstanceId = _LoadingSlot?.InstanceId;
        slot?.View.Destroy();
    }

    protected void DropLoadingSlot()
    {
        var slot = _LoadingSlot;
        _LoadingSlot = null;
        AdInstanceId = _ActiveSlot?.InstanceId;
        slot?.View.Destroy();
    }

    private void DropSlots()
    {
        ForgetFailures();
        DropLoadingSlot();
        DropActiveSlot();
    }

    /// <summary>The library may still speak of what has been replaced; nobody listens then.</summary>
    private void Listen(Slot slot)
    {
        // The slot is compared when the event arrives, not when it is attached. So one view first
        // counts for loading, and after Show for payments and clicks, without being attached
        // again.
        slot.View.Loaded += () =>
        {
            if (slot == _LoadingSlot)
                OnLoaded(slot);
        };
        slot.View.LoadFailed += error =>
        {
            if (slot == _LoadingSlot)
                OnLoadFailed(error);
        };
        slot.View.Paid += payment =>
        {
            if (slot == _ActiveSlot)
                OnPaid(slot, payment);
        };
        slot.View.Clicked += () =>
        {
            if (slot == _ActiveSlot)
                RaiseAdClicked();
        };
    }

    private new void OnLoaded(Slot slot)
    {
        ForgetFailures();
        var id = GenerateInstanceId();
        slot.InstanceId = id;
        // While another is on the screen, the public id stays with that one; the new id travels
        // only in the opportunity.
        AdInstanceId = _ActiveSlot?.InstanceId ?? id;
        slot.View.Hide();
        if (_ActiveSlot == null)
            SetState(AdState.RequestSuccess);
        // Raised last, since a listener may call Show at once and needs the slot's id and the
        // state to be set.
        RaiseAdLoaded(CreateOpportunity(_AdUnit, desk.Estimate(Format), id));
    }

    private void OnLoadFailed(AdMobError? error)
    {
        SetError(error?.Code.ToString(CultureInfo.InvariantCulture) ?? "Unknown", error == null ? "GMA delivered null LoadAdError" : error.Message);
        DropLoadingSlot();
        // A failure behind a shown advertisement must not touch the state, or the one on the
        // screen would count as failed and be retried.
        if (_ActiveSlot == null)
            SetState(AdState.RequestFailed);
        else
            OnReloadFailed();
    }

    /// <param name="Delay">Seconds.</param>
    protected readonly record struct Retry(float Delay, RetryAction Action);

    protected sealed class Slot(IAdMobView view)
    {
        public IAdMobView View => view;

        /// <summary>Null until it has been loaded.</summary>
        public string? InstanceId { get; set; }
    }
}
