/*
 * Plays short sounds on a pool of sources that the effects share. Callers name a key or hand over
 * a profile, and when effects may be heard, a free source starts it. Runs of tones work out volume
 * and pitch for each tone, while stepped effects take their profile from a group whose index lasts
 * from call to call.
 */
namespace Tallowmere;

public sealed partial class AudioManager
{
    private readonly Dictionary<ContinuousSFXKeysEnum, SFXGroup> _SFXGroupDict = [];

    public static void PlaySFX(SFXKeysEnum sound)
    {
        if (Instantiated && Instance.CanPlaySFX())
            Instance.Play(Instance.GetAudioProfile(sound));
    }

    public static void PlaySFX(AudioProfile? audioProfile)
    {
        if (Instantiated && Instance.CanPlaySFX())
            Instance.Play(audioProfile);
    }

    /// <summary>
    /// Plays one tone of a run of <paramref name="objectCount"/> that climbs from the first to the last. The same seed gives the same run.
    /// </summary>
    public static void PlaySequentialSFX(SFXKeysEnum sound, int offset, int objectCount, long seed)
    {
        if (!Instantiated || !Instance.CanPlaySFX() || Instance.GetAudioProfile(sound) is not { } profile)
            return;
        // Made anew for each tone, so with equal seeds the tones of a run aim at the same last
        // volume and pitch. With -1 the sound's own number is the seed.
        var random = new DeterministicRandom(seed == -1 ? profile.ID : seed);
        // The third of five tones has offset 2 and stands at 2 / 4 = 0.5; a lone tone stays at 0,
        // without a division by zero.
        var part = objectCount > 1 ? Math.Clamp(offset / (objectCount - 1f), 0, 1) : 0;
        var volume = profile.Volume.Draw(Instance.App.Random);
        var lastVolume = (profile.SequentialVolumeEndRange ?? volume).Draw(random);
        var pitch = profile.Pitch.Draw(Instance.App.Random);
        var lastPitch = (profile.SequentialPitchEndRange ?? pitch).Draw(random);
        pitch = profile.KeepsToScale
            ? pitch * PentatonicScale.Run(Math.Clamp(offset, 0, objectCount - 1), objectCount, lastPitch / pitch)
            : pitch + part * (lastPitch - pitch);
        Instance._SFXSourcePool.GetFree().Play(profile, volume + part * (lastVolume - volume), pitch);
    }

    public static void StopSFX(SFXKeysEnum sound)
    {
        // Doesn't ask CanPlaySFX, so sounds can be stopped even after effects were muted or
        // switched off.
        if (!Instantiated || !Instance._IsInit || Instance.GetAudioProfile(sound) is not { } profile)
            return;
        foreach (var source in Instance._SFXSourcePool.Sources)
        {
            if (source.Profile == profile)
                source.Stop();
        }
    }

    /// <summary>Plays the step that the effect has reached, and goes one up when asked to.</summary>
    public static void PlayContinuousSFX(ContinuousSFXKeysEnum enumValue, bool autoAdvance)
    {
        if (!Instance.CanPlaySFX() || Instance.Group(enumValue) is not { } group)
            return;
        // Taken before the advance, which therefore counts only for the next call.
        var profile = group.GetProfile();
        if (autoAdvance)
            group.AdvanceIndex();
        Instance.Play(profile);
    }

    public static void ResetContinuousSFX(ContinuousSFXKeysEnum enumValue)
    {
        if (Instance.CanPlaySFX())
            Instance.Group(enumValue)?.ResetIndex();
    }

    public static void AdvanceContinuousSFX(ContinuousSFXKeysEnum enumValue) => Instance.Group(enumValue)?.AdvanceIndex();

    public static void DecreaseContinuousSFX(ContinuousSFXKeysEnum enumValue) => Instance.Group(enumValue)?.DecreaseIndex();

    private SFXGroup? Group(ContinuousSFXKeysEnum key) => _SFXGroupDict.GetValueOrDefault(key);

    /// <summary>
    /// Hands back the source so that a soundscape can count what still plays; null means that
    /// nothing began.
    /// </summary>
    private AudioSource? Play(AudioProfile? profile)
    {
        if (profile == null)
            return null;
        var source = _SFXSourcePool.GetFree();
        source.Play(profile);
        return source;
    }
}
