/*
 * Adds a look to a pose: after the plain values are applied, a tween moves the two eye values
 * towards one of four directions. The eyes are ordinary floats of the state machine, so whoever
 * listens to it sees the gaze move.
 */
using System.Numerics;

namespace Tallowmere;

public enum BrainLookAnimation
{
    None = 0,
    LookUp = 1,
    LookDown = 2,
    LookLeft = 3,
    LookRight = 4,
}

/// <summary>How the mascot turns its eyes.</summary>
public sealed record BrainLookTweenSettings
{
    /// <summary>
    /// Seconds for one way, so a larger number is slower; below 0.2 it is raised to 0.2.
    /// </summary>
    public float Speed { get; init; } = 0.35f;

    public Ease Ease { get; init; } = Eases.OutSine;

    /// <summary>There and back, until the next pose.</summary>
    public bool Loop { get; init; }
}

/// <summary>A pose of the mascot, which can look somewhere.</summary>
public sealed class AnimatorBrainPreSet(params AnimatorParamEntry[] parameters) : AnimatorPreSet(parameters)
{
    internal const string EyesH = "Eyes_H";
    internal const string EyesV = "Eyes_V";
    private const float QuickestLook = 0.2f;

    public BrainLookAnimation _LookAnimation { get; init; }

    public BrainLookTweenSettings _LookSettings { get; init; } = new();

    public override void Apply(Animator? animator)
    {
        // Comes first, since the look starts from the values set here: LookAbout puts Eyes_H at -1
        // and then swings from there to 1.
        base.Apply(animator);
        if (animator != null && TryGetLookTarget(_LookAnimation, out var target))
            PlayLookTween(animator, target);
    }

    /// <summary>
    /// False for None, whose target is zero. Looking straight ahead is therefore no look; a pose
    /// asks for it with eye values of 0.
    /// </summary>
    public static bool TryGetLookTarget(BrainLookAnimation look, out Vector2 target)
    {
        target = look switch
        {
            BrainLookAnimation.LookUp => new Vector2(0, 1),
            BrainLookAnimation.LookDown => new Vector2(0, -1),
            BrainLookAnimation.LookLeft => new Vector2(-1, 0),
            BrainLookAnimation.LookRight => new Vector2(1, 0),
            _ => default,
        };
        return target != default;
    }

    private void PlayLookTween(Animator animator, Vector2 target)
    {
        // Ends an earlier look, which might loop forever and would write the same two values.
        animator.App.Tweens.Stop(animator);
        var from = new Vector2(animator.GetFloat(EyesH), animator.GetFloat(EyesV));
        var tween = animator.App.Tweens.Value(0, 1, Math.Max(_LookSettings.Speed, QuickestLook), Look).Ease(_LookSettings.Ease).On(animator).With(animator);
        if (_LookSettings.Loop)
            tween.Loop(yoyo: true);

        void Look(float share)
        {
            // Clamped, so an ease that overshoots can't carry the eyes past the target.
            var gaze = Vector2.Lerp(from, target, Math.Clamp(share, 0, 1));
            animator.Set(EyesH, gaze.X);
            animator.Set(EyesV, gaze.Y);
        }
    }
}
