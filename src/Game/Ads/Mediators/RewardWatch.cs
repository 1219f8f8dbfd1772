namespace Kestrelkit.Ads;

/// <summary>Finds out whether a reward was earned. Some libraries tell it only when the advertisement has been closed already.</summary>
internal sealed class RewardWatch(Action<AdShowResult> end)
{
    private const float CLOSE_REWARD_GRACE_SEC = 0.5f;

    /// <summary>Seconds since it was closed without a reward, null before that.</summary>
    private float? _ClosePendingElapsed;

    public bool IsEarned { get; private set; }

    public bool IsClosePending => _ClosePendingElapsed != null;

    public void Reset() => (IsEarned, _ClosePendingElapsed) = (false, null);

    public void Earn()
    {
        IsEarned = true;
        if (IsClosePending)
            end(AdShowResult.Rewarded);
    }

    public void Close()
    {
        if (IsEarned)
            end(AdShowResult.Rewarded);
        else
            _ClosePendingElapsed = 0;
    }

    public void Tick(float deltaTime)
    {
        _ClosePendingElapsed += deltaTime;
        if (_ClosePendingElapsed >= CLOSE_REWARD_GRACE_SEC)
            end(AdShowResult.Canceled);
    }
}
