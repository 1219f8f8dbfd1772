namespace Kestrelkit.Ads;

/// <summary>
/// Looks after an advertisement that fills the screen and is then over. The next one is loaded as soon as it is. One that the player
/// has asked for ends with a reward, or without.
/// </summary>
public abstract class BaseFullscreenHandler : BaseFormatHandler
{
    /// <summary>Null where there is nothing to be earned.</summary>
    private readonly RewardWatch? _Reward;

    protected BaseFullscreenHandler(AdFormat format, string adUnit, string mediatorId, AdFormatTiming timing)
        : base(format, adUnit, mediatorId, timing)
    {
        if (format == AdFormat.REWARDED)
            _Reward = new RewardWatch(EndShow);
    }

    protected bool _LoadImmediatelyAfterShow { get; set; }

    /// <summary>It has been closed, and a reward may still come.</summary>
    protected bool IsClosePending => _Reward is { IsClosePending: true };

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        if (IsClosePending)
            _Reward!.Tick(deltaTime);
    }

    public override void DestroyLoadedAd()
    {
        DropAd();
        base.DestroyLoadedAd();
    }

    public override void Dispose()
    {
        DropAd();
        base.Dispose();
    }

    /// <summary>Throws away what the library holds, and forgets what was asked of it.</summary>
    protected virtual void DropAd()
    {
        AdInstanceId = null;
        _Reward?.Reset();
    }

    protected void OnClosed()
    {
        if (_Reward == null)
            EndShow(AdShowResult.Completed);
        else
            _Reward.Close();
    }

    protected void OnRewardEarned() => _Reward?.Earn();

    /// <summary>It could not be shown, or broke off. Who has earned a reward by then gets it all the same.</summary>
    protected void FailShow(string? adInstanceId) =>
        End(adInstanceId, _Reward is { IsEarned: true } ? AdShowResult.Rewarded : AdShowResult.Failed, AdState.ShowFailed);

    private void EndShow(AdShowResult result) => End(AdInstanceId, result, AdState.None);

    /// <summary>Whoever hears of the end may ask for the next one at once, so everything is tidy by then.</summary>
    private void End(string? adInstanceId, AdShowResult result, AdState state)
    {
        DropAd();
        _LoadImmediatelyAfterShow = true;
        SetState(state);
        RaiseShowResult(adInstanceId ?? "", result);
    }
}
