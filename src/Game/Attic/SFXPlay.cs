namespace Tallowmere;

/// <summary>Plays one of its sounds when a button or a clip calls for it by number.</summary>
public sealed class SFXPlay : Component
{
    public List<AudioProfile> SfxProfiles { get; } = [];

    public void PlaySFX(int index)
    {
        if (index < SfxProfiles.Count)
            AudioManager.PlaySFX(SfxProfiles[index]);
    }
}
