using System.Numerics;

namespace Kestrelkit.Ads;

// The medium rectangle. It appears where the game wants it, and stays until it is hidden.
public sealed partial class AdsManager
{
    private readonly Place _Mrec = new(AdFormat.MREC);
    private MrecPlacement _DesiredMrecPlacement;
    private MrecPlacement _CurrentMrecPlacement;

    public event Action<Vector2>? OnMrecSizeChanged;
    public event Action<string, BannerReloadReason>? OnMrecReload;

    public bool IsMrecVisible => _Mrec.Current != null;

    public Vector2 MrecSizePixels => _Mrec.Size;

    public MrecPlacement MrecPosition => IsMrecVisible ? _CurrentMrecPlacement : _DesiredMrecPlacement;

    public void ShowMrec(MrecPlacement placement)
    {
        SetMrecPosition(placement);
        SetMrecVisible(true);
    }

    public void HideMrec() => SetMrecVisible(false);

    public void SetMrecVisible(bool visible)
    {
        if (_Mrec.IsWanted == visible)
            return;
        _Mrec.IsWanted = visible;
        _Mrec.ResetTimers();
        if (visible)
        {
            TryResolveMrec();
            return;
        }
        var hidden = _Mrec.Current?.Mediator;
        hidden?.HideMrec();
        Forget(_Mrec);
        _CurrentMrecPlacement = MrecPlacement.Zero;
        RaiseState(AdFormat.MREC, AdState.None, hidden);
    }

    public void SetMrecPosition(MrecPlacement placement)
    {
        var isThere = _Mrec.Current == null || _CurrentMrecPlacement == placement;
        _DesiredMrecPlacement = placement;
        if (!isThere)
            MoveMrec(_Mrec.Current!.Mediator);
    }

    private void MoveMrec(IMediatorSystem mediator)
    {
        _CurrentMrecPlacement = _DesiredMrecPlacement;
        mediator.SetMrecPlacement(_CurrentMrecPlacement);
    }

    private void TryResolveMrec()
    {
        if (CanResolve(_Mrec) && _Mrec.Current == null && _Auction.GetBestCandidate(AdFormat.MREC) is { } offer && Find(offer.MediatorId) is { } mediator)
            Put(_Mrec, offer, mediator);
    }

    private void TickMrec(float delta)
    {
        if (_Mrec is { IsWanted: true, Current: null } && _Mrec.IsLookDue(delta))
            TryResolveMrec();
    }

    private void HandleMrecSize(string mediatorId, Vector2 size)
    {
        if (_Mrec.Current?.Offer.MediatorId == mediatorId)
            Resize(_Mrec, size);
    }

    private void HandleMrecReload(string mediatorId, BannerReloadReason reason) => OnMrecReload?.Invoke(mediatorId, reason);
}
