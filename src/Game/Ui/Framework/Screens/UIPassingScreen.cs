namespace Tallowmere;

/// <summary>
/// Base of what shows over the game for a moment and goes by itself. Clicks and keys stay with the screen below, unless the
/// template puts something to press on it.
/// </summary>
public abstract class UIPassingScreen : UIScreen
{
    /// <summary>Seconds that a short line takes to read.</summary>
    protected internal const float ReadingSeconds = 1.2f;

    /// <summary>How fast somebody reads longer ones who is looking at something else, too.</summary>
    protected internal const float LettersASecond = 20;

    private bool _isLeaving;

    protected UIPassingScreen() => IgnoreFocusMethods = true;

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup() { }

    protected override void PushFinished()
    {
        _isLeaving = false;
        base.PushFinished();
    }

    /// <summary>Goes alone: what the player has opened over it meanwhile stays.</summary>
    protected void Leave()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        UIManager.Instance.QueuePop(this);
    }

    protected void LeaveAfter(float seconds) => After(seconds, Leave);
}
