/*
 * Holds the default waits for four advertisement formats as whole seconds, with a step and a
 * maximum for banners and interstitials.
 */
namespace Kestrelkit.Ads;

/// <summary>The patience with which advertisements are requested. All in seconds.</summary>
public sealed class AdTimingConfig : BaseRemoteConfig
{
    public int BannerRequestDelaySec = 15;
    /// <summary>
    /// Has no value of its own here, so it starts at 0.
    /// </summary>
    public int BannerRefreshNoFillTimeoutSec;
    public int BannerNoFillTimeoutStepSec = 15;
    public int BannerNoFillMaxTimeoutSec = 120;
    public int IntRequestDelaySec = 30;
    public int IntNoFillTimeoutStepSec = 60;
    public int IntNoFillMaxTimeoutSec = 600;
    public int RewardedRequestDelaySec = 5;
    public int AppOpenRequestDelaySec = 3600;
}
