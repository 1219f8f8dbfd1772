using System.Numerics;
using Fernhollow.Engine;
using Kestrelkit.Flux;

namespace Tallowmere;

/// <summary>The room of the screens has another height.</summary>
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

    private float _OldBannerHeight;

    public bool _AdjustForBannerAd { get; set; } = true;

    /// <summary>A banner has this size now, or zero when there is none.</summary>
    public void OnBannerSizeCallback(Vector2 size)
    {
        if (!_AdjustForBannerAd || size.Y <= _OldBannerHeight)
            return;
        _OldBannerHeight = Math.Max(size.Y, LeastBannerHeight);
        var bottom = App.Screen.UnsafeMargins.Bottom + _OldBannerHeight;
        App.Tweens.To(() => Node.OffsetMin.Y, bottom, _SmoothRectSpeed, value => Node.OffsetMin = Node.OffsetMin with { Y = value })
            .On(this)
            .Then(() => Dispatcher.Dispatch(new BannerSizeUpdatedEvent()));
    }

    protected override void OnCreate()
    {
        App.Screen.Changed += Fit;
        AdsStore.RegisterBannerSizeChanged(OnBannerSizeCallback);
        Fit();
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= Fit;
        AdsStore.UnRegisterBannerSizeChanged(OnBannerSizeCallback);
    }

    private void Fit()
    {
        App.Tweens.Stop(this);
        var (left, top, right, bottom) = App.Screen.UnsafeMargins;
        Node.Stretch(left, top, right, bottom + _OldBannerHeight);
    }
}
