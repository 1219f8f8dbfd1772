/*
 * Holds a list of parameter values and writes them into an animator. Apply first stops the
 * animator's running tweens, then goes through the entries in order: flags and triggers take
 * effect at once, while numbers either jump or glide, as _SmoothChange says. Subclasses extend
 * Apply to add movement.
 */
namespace Tallowmere;

/// <summary>A pose: values for a state machine, taken at once or by and by.</summary>
public class AnimatorPreSet(params AnimatorParamEntry[] parameters)
{
    private const float ShortestChange = 0.01f;

    /// <summary>Numbers move to their new values.</summary>
    public bool _SmoothChange { get; init; }

    /// <summary>
    /// Counts only with _SmoothChange, and is never shorter than 0.01 seconds.
    /// </summary>
    public float _SmoothChangeDuration { get; init; } = 0.2f;

    public IReadOnlyList<AnimatorParamEntry> Parameters { get; } = parameters;

    public virtual void Apply(Animator? animator)
    {
        if (animator == null)
            return;
        // Without this a glide or looping look of the former pose would go on writing over the new
        // values.
        animator.App.Tweens.Stop(animator);
        var seconds = Math.Max(_SmoothChangeDuration, ShortestChange);
        foreach (var entry in Parameters)
        {
            switch (entry.Type)
            {
                case AnimatorParamType.Float: ApplyFloat(animator, entry.Name, entry.ResolveFloat(), seconds); break;
                case AnimatorParamType.Int: ApplyInt(animator, entry.Name, entry.ResolveInt(), seconds); break;
                case AnimatorParamType.Bool: animator.Set(entry.Name, entry.BoolValue); break;
                case AnimatorParamType.Trigger: animator.Fire(entry.Name); break;
            }
        }
    }

    private void ApplyFloat(Animator animator, string name, float target, float seconds) =>
        Change(animator, name, target, seconds, value => animator.Set(name, value));

    /// <summary>
    /// Rounded at every step, so a glide from 2 to 4 shows only 2, 3 and 4.
    /// </summary>
    private void ApplyInt(Animator animator, string name, int target, float seconds) =>
        Change(animator, name, target, seconds, value => animator.Set(name, MathF.Round(value)));

    /// <summary>
    /// A glide sets out from the present value, so a pose that breaks into another doesn't jump.
    /// </summary>
    private void Change(Animator animator, string name, float target, float seconds, Action<float> set)
    {
        if (_SmoothChange)
            animator.App.Tweens.Value(animator.GetFloat(name), target, seconds, set).With(animator);
        else
            set(target);
    }
}
