using System.Globalization;

namespace Kestrelkit.Ads;

/// <summary>Holds at most one advertisement of the library. Answers to older requests are thrown away.</summary>
internal abstract class AdMobFullscreenHandler(AdFormat format, AdMobDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
    : BaseFullscreenHandler(format, adUnit, mediatorId, timing)
{
    private int _LoadGeneration;

    protected AdMobDesk Desk => desk;

    protected IAdMobAd? Ad { get; private set; }

    public override void Load()
    {
        if (State == AdState.Requesting)
            return;
        DropAd();
        _LoadImmediatelyAfterShow = false;
        SetState(AdState.Requesting);
        var generation = _LoadGeneration;
        desk.Library.Load(Format, _AdUnit, desk.NewRequest(Format), (ad, error) =>
        {
            if (generation != _LoadGeneration)
                ad?.Destroy();
            else if (ad != null && error == null)
                Take(ad);
            else
                Fail(error);
        });
    }

    public override void Show(string adInstanceId)
    {
        if (Ad is not { CanShow: true } ad)
        {
            FailShow(adInstanceId);
            return;
        }
        SetState(AdState.Showing);
        ad.Show();
    }

    protected override void DropAd()
    {
        base.DropAd();
        _LoadGeneration++;
        var ad = Ad;
        Ad = null;
        ad?.Destroy();
    }

    protected virtual void OnFilled() { }

    protected virtual void OnFailed() { }

    private void Take(IAdMobAd ad)
    {
        Ad = ad;
        ad.Closed += () => IfHeld(ad, OnClosed);
        ad.RewardEarned += () => IfHeld(ad, OnRewardEarned);
        ad.Clicked += () => IfHeld(ad, RaiseAdClicked);
        ad.Failed += error => IfHeld(ad, () =>
        {
            SetError(error);
            FailShow(AdInstanceId);
        });
        ad.Paid += payment =>
        {
            desk.Floors.OnAdRevenuePaid(Format, payment.Micros);
            RaiseRevenuePaid(AdMobDesk.Read(payment, ad, _AdUnit, _MediatorId, AdInstanceId));
        };
        OnFilled();
        AdInstanceId = GenerateInstanceId();
        SetState(AdState.RequestSuccess);
        RaiseAdLoaded(CreateOpportunity(_AdUnit, desk.Estimate(Format), AdInstanceId));
    }

    private void IfHeld(IAdMobAd ad, Action action)
    {
        if (Ad == ad)
            action();
    }

    private void Fail(AdMobError? error)
    {
        SetError(error);
        AdInstanceId = null;
        OnFailed();
        SetState(AdState.RequestFailed);
    }

    private void SetError(AdMobError? error) =>
        SetError(error?.Code.ToString(CultureInfo.InvariantCulture) ?? "unknown", error?.Message ?? "unknown");
}
