namespace Tallowmere;

/// <summary>
/// Plays clips by number like an <see cref="AnimationHelper"/>, and with each of them moves values of materials, such as the light
/// that runs over a letter.
/// </summary>
public sealed class AnimationExtension : ClipPlayer
{
    private readonly List<AnimationProfileParam[]> _parameters = [];

    /// <summary>Adds the next clip with what it moves.</summary>
    public AnimationExtension AddProfile(Clip animation, params AnimationProfileParam[] parameters)
    {
        Clips.Add(animation);
        _parameters.Add(parameters);
        return this;
    }

    public void PlayClip(int index)
    {
        Play(index);
        if (index < _parameters.Count)
            Array.ForEach(_parameters[index], static parameter => parameter.Play());
        else
            App.Log.Warning($"AnimationClip index {index} in {Node.Name} not found", this);
    }

    public float GetCurrentClipLength() => Length;
}

/// <summary>One value on its way. A material that doesn't have it is left alone.</summary>
public abstract record AnimationProfileParam(Surface Target, string ParamName, float Duration)
{
    public Ease Curve { get; init; } = Eases.Linear;

    internal void Play()
    {
        if (Target.IsAlive() && Target.Material is { } material && material.Has(ParamName))
            Move(Target.App.Tweens, material).Ease(Curve).On(material, ParamName).With(Target);
    }

    protected abstract Tween Move(Tweens tweens, Material material);
}

public sealed record AnimationNumberParam(Surface Target, string ParamName, float Duration, float Number01, float Number02)
    : AnimationProfileParam(Target, ParamName, Duration)
{
    protected override Tween Move(Tweens tweens, Material material) =>
        tweens.Value(Number01, Number02, Duration, value => material.Set(ParamName, value));
}

public sealed record AnimationColorParam(Surface Target, string ParamName, float Duration, Color Color01, Color Color02)
    : AnimationProfileParam(Target, ParamName, Duration)
{
    protected override Tween Move(Tweens tweens, Material material)
    {
        material.Set(ParamName, Color01);
        return tweens.Value(Color01, Color02, Duration, value => material.Set(ParamName, value));
    }
}
