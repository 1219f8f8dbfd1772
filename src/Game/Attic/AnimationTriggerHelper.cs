namespace Tallowmere;

/// <summary>Fires the triggers of animators by number.</summary>
public sealed class AnimationTriggerHelper : Component
{
    public List<AnimationTriggerEntry> _Triggers { get; } = [];

    public void TriggerAnimation(int i) => _Triggers[i].TargetAnimator.Fire(_Triggers[i].TriggerName);
}

public readonly record struct AnimationTriggerEntry(Animator TargetAnimator, string TriggerName);
