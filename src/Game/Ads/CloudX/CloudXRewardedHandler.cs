/*
 * Adds a RewardWatch to the fullscreen handler: closing and earning are reported to it, and while
 * it has a close pending it gets the ticks in place of the base class, so loading and queued
 * payments wait.
 */
namespace Kestrelkit.Ads;

/// <summary>Advertisements that the player asks for, and gets something for.</summary>
internal sealed class CloudXRewardedHandler : CloudXInterstitialHandler
{
    private readonly RewardWatch _Reward;

    public CloudXRewardedHandler(CloudXDesk desk, string adUnit, string mediatorId, AdFormatTiming timing)
        : base(AdFormat.REWARDED, desk, adUnit, mediatorId, timing) => _Reward = new RewardWatch(EndShow);

    public override void Tick(float deltaTime)
    {
        if (_Reward.IsClosePending)
            _Reward.Tick(deltaTime);
        else
            base.Tick(deltaTime);
    }

    protected override void DropAd()
    {
        // Clears what was earned, so that the next ad doesn't start with the reward of this one.
        _Reward.Reset();
        base.DropAd();
    }

    protected override void OnHidden() => _Reward.Close();

    protected override void OnRewardEarned() => _Reward.Earn();

    /// <summary>
    /// A reward that was already earned counts even when the show then fails.
    /// </summary>
    protected override void OnShowFailed() => FailShow(AdInstanceId, _Reward.IsEarned ? AdShowResult.Rewarded : AdShowResult.Failed);
}
