namespace Tallowmere;

/// <summary>A clip and how it is played: the short form of an <see cref="AudioProfile"/>.</summary>
public sealed class AudioClipSetting
{
    public SoundClip? Clip { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
}
