using System.Numerics;

namespace Tallowmere;

/// <summary>The room of the screens has another size. Who places things by it does so anew.</summary>
public readonly record struct BannerSizeUpdatedEvent : IFluxEvent;

/// <summary>
/// Keeps its node clear of what the device covers, and of a banner at the bottom. The room of a banner is taken when the first
/// one comes and never given back, so that the screens don't jump each time.
/// </summary>
public sealed class SafeAreaAndBannerAdjuster : Component
{
    private const float _SmoothRectSpeed = 0.15f;

    /// <summary>A smaller banner gets this height as well: the next one may be larger.</summary>
    private const float LeastBannerHeight = 150;

    private SafeArea _area = null!;
    private float _OldBannerHeight;

    public bool _AdjustForBannerAd { get; set; } = true;

    /// <summary>A banner has this size now, or zero when there is none.</summary>
    public void OnBannerSizeCallback(Vector2 size)
    {
        if (!_AdjustForBannerAd || size.Y <= _OldBannerHeight)
            return;
        _OldBannerHeight = Math.Max(size.Y, LeastBannerHeight);
        App.Tweens.To(() => _area.FreeBelow, _OldBannerHeight, _SmoothRectSpeed, value => _area.FreeBelow = value).On(this, nameof(SafeArea.FreeBelow));
    }

    protected override void OnCreate()
    {
        _area = Node.Add<SafeArea>();
        AdsStore.RegisterBannerSizeChanged(OnBannerSizeCallback);
    }

    protected override void OnDestroy() => AdsStore.UnRegisterBannerSizeChanged(OnBannerSizeCallback);

    protected override void OnResized()
    {
        if (!App.Tweens.IsMoving(this))
            Dispatcher.Dispatch(new BannerSizeUpdatedEvent());
    }
}
