namespace Tallowmere;

/// <summary>
/// Plays the clips of an animated object by number. Whoever goes on after one waits for <see cref="GetCurrentClipLength"/>,
/// which is 0 for a clip that isn't there.
/// </summary>
public sealed class AnimationHelper : ClipPlayer
{
    /// <summary>A clip was asked for, with its number.</summary>
    public event Action<int>? OnClipPlayed;

    public AnimationHelper() { }

    public AnimationHelper(params Clip[] clips) => Clips.AddRange(clips);

    public void PlayClip(int index)
    {
        Play(index);
        OnClipPlayed?.Invoke(index);
    }

    /// <summary>Plays the current clip again.</summary>
    public void PlayClip() => Play(Current);

    public float GetCurrentClipLength() => Length;

    public float GetRemainingClipLength() => Remaining;

    public bool IsCurrentClipPlaying() => IsPlaying;
}
