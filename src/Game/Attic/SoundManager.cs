/*
 * Plays sounds from a list by id, each on a voice of its own from the mixer. Play looks up the
 * entry, asks the player's setting for its type and remembers the voice in _playing; Stop silences
 * voices there, and OnUpdate disposes of those that have ended.
 */
namespace Tallowmere;

/// <summary>
/// A small player for scenes that bring a list of sounds along. The game itself is heard through <see cref="AudioManager"/>.
/// </summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    /// <summary>
    /// One sound can be here several times, since each Play adds a voice. Entries leave only in
    /// OnUpdate.
    /// </summary>
    private readonly List<(SoundInfo Info, Voice Voice)> _playing = [];

    public List<SoundInfo> soundInfos { get; } = [];

    public static string SaveId => "sound_manager";

    /// <summary>
    /// Without a GameStore there are no settings to ask, so music counts as on.
    /// </summary>
    public bool IsMusicOn => !GameStore.HasInstance || Vor.ConfigData.MusicOn;

    public bool IsSoundEffectsOn => !GameStore.HasInstance || Vor.ConfigData.SoundEffectsOn;

    public void Play(SOUND_ID id) => Play(id, false, 0);

    public void Play(SOUND_ID id, bool loop, float playDelay)
    {
        if (soundInfos.Find(info => info.id == id) is not { } info)
        {
            App.Log.Error($"[SoundManager] There is no Sound Info with the given id: {id}");
            return;
        }
        if (!(info.type == SoundType.Music ? IsMusicOn : IsSoundEffectsOn))
            return;
        var voice = App.Own<Sound>().Mixer.Add();
        (voice.Clip, voice.Loop, voice.Volume) = (info.audioClip, loop, info.clipVolume);
        voice.Play(delay: playDelay);
        _playing.Add((info, voice));
    }

    public void Stop(SOUND_ID id) => Stop(info => info.id == id);

    public void Stop(SoundType type) => Stop(info => info.type == type);

    /// <summary>
    /// Play still asks the stored setting, so that must be on before this is called with true. Only
    /// sounds with playAndLoopOnStart come back; others that were stopped stay silent.
    /// </summary>
    public void SetSoundTypeOnOff(SoundType type, bool isOn)
    {
        if (isOn)
            PlayAtStart(type);
        else
            Stop(type);
    }

    public void PlayAtStart(SoundType type) => PlayAtStart(info => info.type == type);

    protected override void OnStart() => PlayAtStart(_ => true);

    /// <summary>
    /// The predicate also does the disposing: a voice is released in the same step that drops it
    /// from the list.
    /// </summary>
    protected override void OnUpdate() => _playing.RemoveAll(sound =>
    {
        if (sound.Voice.IsPlaying)
            return false;
        sound.Voice.Dispose();
        return true;
    });

    protected override void OnDestroy()
    {
        Stop(_ => true);
        // No later frame will clear the list, so the stopped voices are disposed of here.
        OnUpdate();
        base.OnDestroy();
    }

    private void PlayAtStart(Predicate<SoundInfo> isMeant)
    {
        foreach (var info in soundInfos.FindAll(info => info.playAndLoopOnStart && isMeant(info)))
            Play(info.id, true, 0);
    }

    private void Stop(Predicate<SoundInfo> isMeant)
    {
        foreach (var (info, voice) in _playing)
        {
            if (isMeant(info))
                voice.Stop();
        }
    }
}
