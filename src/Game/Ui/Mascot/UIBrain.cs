namespace Tallowmere;

/// <summary>
/// The mascot, whose look and liveliness tell how awake the player's mind is. What it does are values of its state machine, so that
/// a pose is nothing but a set of them.
/// </summary>
public sealed partial class UIBrain : Component
{
    private const string HiddenParam = "Hidden";
    private const string ProgressParam = "Progress";
    private const string SpeedParam = "Speed";
    private const string GlowParam = "Glow";
    private const string TalkParam = "Talk";
    private const float GlowFadeInSeconds = 0.2f;

    private Animator? _Animator;
    private Tween? _GlowTween;

    public float _MinimumSpeed { get; set; } = 0.5f;
    public float _MaximumSpeed { get; set; } = 1.5f;

    /// <summary>Seconds that a glow stays bright.</summary>
    public float _RunGlowFadeDelay { get; set; } = 1;

    public float _GlowFadeOutDuration { get; set; } = 0.8f;

    public void Show() => _Animator?.Set(HiddenParam, false);

    public void Hide() => _Animator?.Set(HiddenParam, true);

    /// <summary>Takes the mood of a score from 1 to 5, or one between two of them.</summary>
    public void SetProgress(float value) => _Animator?.Set(ProgressParam, (value - 1) * 0.25f);

    public void SetSpeed(float value) => _Animator?.Set(SpeedParam, Math.Clamp(value, _MinimumSpeed, _MaximumSpeed));

    public void Setup(int brainScore)
    {
        SetProgress(brainScore);
        SetSpeed(_MinimumSpeed + Math.Clamp(brainScore, 0, 1) * (_MaximumSpeed - _MinimumSpeed));
    }

    public void SetGlow(float value) => _Animator?.Set(GlowParam, value);

    public void SetTalk(bool isTalking) => _Animator?.Set(TalkParam, isTalking);

    /// <summary>Shines for a moment.</summary>
    public void RunGlow()
    {
        if (_Animator is not { } animator)
            return;
        Glow(animator.GetFloat(GlowParam), 1, GlowFadeInSeconds);
        After(_RunGlowFadeDelay + GlowFadeInSeconds, () => Glow(1, 0, _GlowFadeOutDuration));
    }

    public void ApplyAnimatorSet(AnimatorPreSet? preset) => preset?.Apply(_Animator);

    protected override void OnCreate() => _Animator ??= Get<Animator>();

    /// <summary>Whoever was still going has gone when the next visit begins.</summary>
    protected override void OnDisable()
    {
        if (_Animator != null && _Animator.GetBool(HiddenParam))
            _Animator.Play("Away");
    }

    protected override void OnDestroy()
    {
        _GlowTween?.Stop();
        if (_Animator != null)
            App.Tweens.Stop(_Animator);
    }

    private void Glow(float from, float to, float seconds)
    {
        _GlowTween?.Stop();
        _GlowTween = App.Tweens.Value(from, to, seconds, SetGlow).With(this);
    }
}
