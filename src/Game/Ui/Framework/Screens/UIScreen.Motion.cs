namespace Tallowmere;

// How a screen comes and goes.
public abstract partial class UIScreen
{
    /// <summary>The screen on its way in or out.</summary>
    private Routine? _way;

    /// <summary>The motion of all screens, unless the template gives another one.</summary>
    private Animator _motion = null!;

    /// <summary>The present transition is over at once.</summary>
    private bool _Instant;

    public void SetInstantTransition(bool instant) => _Instant = instant;

    /// <summary>Shows or hides the screen while it stays on the stack.</summary>
    protected void PlayAnimator(bool push) => _motion.Set(Constants.BOOL_OPEN, push);

    /// <summary>The screen is filled and moves in.</summary>
    protected virtual void PushFinished()
    {
        _CloseButtonTriggered = false;
        _PushFinished = false;
        RegisterScreenEvents();
        Move(true, OnPushFinished);
    }

    /// <summary>The screen has nothing more to do and moves out.</summary>
    protected virtual void PopFinished() => Move(false, OnPopFinished);

    protected virtual void OnPushFinished()
    {
        onPushFinished?.Invoke(this);
        _PushFinished = true;
    }

    protected virtual void OnPopFinished()
    {
        UnregisterObserver();
        onPopFinished?.Invoke(this);
    }

    /// <summary>Has come or gone now, whatever became of its way.</summary>
    internal void Arrive(bool push)
    {
        _way?.Stop();
        ShowAtOnce(push);
        if (push)
            OnPushFinished();
        else
            OnPopFinished();
    }

    private void PrepareMotion()
    {
        _motion = Node.Get<Animator>() ?? ScreenMotion.AddTo(Node);
        // Not seen before it is filled, however long that takes.
        _motion.Play(Constants.ANIMATION_WINDOW_HIDDEN);
    }

    private void Move(bool push, Action finished)
    {
        // The weakest machines have better things to do than to move screens.
        var isWeak = QualityManager.Instantiated && !QualityManager.Instance.IsMinimumScreenAnimationQuality();
        if (!_Instant && !isWeak)
        {
            _way = Run(_DelayFinished(push, finished));
            return;
        }
        ShowAtOnce(push);
        finished();
    }

    private void ShowAtOnce(bool push)
    {
        // Without a motion the last pose still has to be taken: a screen from the cache wears that of its exit.
        PlayAnimator(push);
        _motion.Play(push ? Constants.ANIMATION_WINDOW_STANDBY : Constants.ANIMATION_WINDOW_HIDDEN);
    }

    private IEnumerator<Wait> _DelayFinished(bool push, Action finished)
    {
        if (push && App.Renderer.IsWatched && App.Own<FamiliarScreens>().IsStrange(id.name))
            yield return Wait.For(App.Renderer.Prepare(Node));
        PlayAnimator(push);
        yield return Wait.Seconds(_motion.CurrentLength);
        yield return Wait.Frame;
        finished();
    }
}
