namespace Tallowmere;

// How a screen comes and goes.
public abstract partial class UIScreen
{
    /// <summary>The screen on its way in or out.</summary>
    private Routine? _way;

    public enum AnimationType
    {
        None = 0,

        /// <summary>Numbered clips of every player in <see cref="_AnimationHelper"/>.</summary>
        Animation = 1,

        /// <summary>A flag of <see cref="_Animator"/>.</summary>
        Animator = 2,
    }

    public AnimationType _AnimationType { get; set; } = AnimationType.Animator;

    /// <summary>Gets the motion of all screens when the template gives none.</summary>
    public Animator? _Animator { get; set; }

    /// <summary>The flag that is set while the screen is shown.</summary>
    public string _AnimatorBoolParam { get; set; } = Constants.BOOL_OPEN;

    /// <summary>The flag is set while the screen is hidden.</summary>
    public bool _InvertFlag { get; set; }

    public string _AnimatorHiddenAnim { get; set; } = Constants.ANIMATION_WINDOW_HIDDEN;

    public string _AnimatorStandbyAnim { get; set; } = Constants.ANIMATION_WINDOW_STANDBY;

    /// <summary>The parts of the screen that come and go by clips.</summary>
    public List<AnimationHelper> _AnimationHelper { get; } = [];

    // Numbers of the clips; −1 for none.
    public int _AnimationInstantPushIndex { get; set; } = -1;
    public int _AnimationInstantPopIndex { get; set; } = -1;
    public int _AnimationPushIndex { get; set; } = -1;
    public int _AnimationPopIndex { get; set; } = -1;

    /// <summary>The present transition is over at once.</summary>
    protected bool _Instant { get; private set; }

    public void SetInstantTransition(bool instant) => _Instant = instant;

    /// <summary>Shows or hides the screen while it stays on the stack.</summary>
    public void PlayAnimator(bool push)
    {
        _Animator?.Set(_AnimatorBoolParam, push != _InvertFlag);
        if (SkipAnimator())
            TakeLastPose(push);
    }

    /// <summary>Plays the clips that show or hide the screen, and answers how long they last.</summary>
    public float PlayAnimation(bool push)
    {
        var longest = 0f;
        foreach (var helper in _AnimationHelper)
        {
            helper.PlayClip(push ? _AnimationPushIndex : _AnimationPopIndex);
            longest = Math.Max(longest, helper.GetCurrentClipLength());
        }
        return longest;
    }

    /// <summary>The same at once, where there are clips for that.</summary>
    public void PlayInstantAnimation(bool push)
    {
        var clip = push ? _AnimationInstantPushIndex : _AnimationInstantPopIndex;
        if (_AnimationType != AnimationType.Animation || clip < 0)
            return;
        foreach (var helper in _AnimationHelper)
            helper.PlayClip(clip);
    }

    /// <summary>The screen is filled and moves in.</summary>
    protected virtual void PushFinished()
    {
        _CloseButtonTriggered = false;
        _PushFinished = false;
        RegisterScreenEvents();
        Move(true, OnPushFinished);
    }

    /// <summary>The screen has nothing more to do and moves out.</summary>
    protected virtual void PopFinished()
    {
        _PopFinished = false;
        Move(false, Leave);
    }

    protected virtual void OnPushFinished()
    {
        onPushFinished?.Invoke(this);
        _PushFinished = true;
    }

    protected virtual void OnPopFinished()
    {
        UnregisterObserver();
        _PopFinished = true;
    }

    /// <summary>Whether the screen appears and leaves at once. The weakest machines have better things to do than to move screens.</summary>
    protected virtual bool SkipAnimator() => QualityManager.Instantiated && !QualityManager.Instance.IsMinimumScreenAnimationQuality();

    /// <summary>Whether the transition lasts.</summary>
    protected virtual bool HasDelayAnim() => !_Instant && _AnimationType switch
    {
        AnimationType.Animator => _Animator != null && _AnimatorBoolParam != "" && !SkipAnimator(),
        AnimationType.Animation => _AnimationHelper.Count > 0 && _AnimationPushIndex >= 0 && _AnimationPopIndex >= 0,
        _ => false,
    };

    /// <summary>Has come or gone now, whatever became of its way.</summary>
    internal void Arrive(bool push)
    {
        _way?.Stop();
        ShowAtOnce(push);
        if (push)
            OnPushFinished();
        else
            Leave();
    }

    /// <summary>The same screen may be asked for again already: it comes when nothing of this visit is left to do.</summary>
    private void Leave()
    {
        try
        {
            OnPopFinished();
        }
        finally
        {
            onPopFinished?.Invoke(this);
        }
    }

    private void PrepareMotion()
    {
        if (_AnimationType != AnimationType.Animator)
            return;
        _Animator ??= Node.Get<Animator>() ?? ScreenMotion.AddTo(Node);
        // Not seen before it is filled, however long that takes.
        _Animator.Play(_AnimatorHiddenAnim);
    }

    private void Move(bool push, Action finished)
    {
        if (HasDelayAnim())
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
        TakeLastPose(push);
        PlayInstantAnimation(push);
    }

    private void TakeLastPose(bool push) => _Animator?.Play(push ? _AnimatorStandbyAnim : _AnimatorHiddenAnim);

    private IEnumerator<Wait> _DelayFinished(bool push, Action finished)
    {
        if (push && App.Renderer.IsWatched && App.Own<FamiliarScreens>().IsStrange(TemplateName))
            yield return Wait.For(App.Renderer.Prepare(Node));
        if (_AnimationType == AnimationType.Animation)
        {
            yield return Wait.Seconds(PlayAnimation(push));
        }
        else
        {
            PlayAnimator(push);
            yield return Wait.Seconds(_Animator!.CurrentLength);
        }
        yield return Wait.Frame;
        finished();
    }
}
