namespace Tallowmere;

/// <summary>A sound and the moment when it is heard.</summary>
public readonly record struct SFXAutoPlayElement(AutoPlayType _PlayType, SFXKeysEnum _Sound);

/// <summary>Lets the button on its node be heard.</summary>
public sealed class SFXAutoPlay : AutoPlay
{
    public List<SFXAutoPlayElement> _SfxProfiles { get; } = [];

    protected override void OnStart()
    {
        foreach (var (moment, sound) in _SfxProfiles)
            AddAction(moment, () => AudioManager.PlaySFX(sound));
    }
}
