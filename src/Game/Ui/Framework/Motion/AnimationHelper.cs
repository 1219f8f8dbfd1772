namespace Tallowmere;

/// <summary>
/// Plays the clips of an animated object by number. Whoever goes on after one waits for <see cref="GetCurrentClipLength"/>,
/// which is 0 for a clip that isn't there.
/// </summary>
public sealed class AnimationHelper : ClipPlayer
{
    public AnimationHelper(params Clip[] clips) => Clips.AddRange(clips);

    public void PlayClip(int index) => Play(index);

    public float GetCurrentClipLength() => Length;
}
