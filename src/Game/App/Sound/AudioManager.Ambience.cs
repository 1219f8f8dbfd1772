namespace Tallowmere;

public sealed partial class AudioManager
{
    private readonly Dictionary<AmbientKeysEnum, AudioSource> _AmbientSources = [];
    private readonly Dictionary<SoundscapeKeysEnum, SoundscapeGroup> _SoundscapeGroupsDict = [];
    private readonly Dictionary<SoundscapeKeysEnum, Routine> _SoundscapeTasks = [];

    /// <summary>Begins an ambience beside those that play already.</summary>
    public static void PlayAmbient(AmbientKeysEnum sound)
    {
        if (Instance.CanPlayAmbience() && Instance._AmbientSources.TryGetValue(sound, out var source) && !source.IsPlaying)
            source.Play(Instance.GetAudioProfile(sound)!);
    }

    public static void StopAmbient(AmbientKeysEnum sound) => Instance._AmbientSources.GetValueOrDefault(sound)?.Stop();

    public static void StopAllAmbiences() => ForEach<AmbientKeysEnum>(StopAmbient);

    public static void PlayAllSoundscapes() => ForEach<SoundscapeKeysEnum>(PlaySoundscape);

    public static void StopAllSoundscapes() => ForEach<SoundscapeKeysEnum>(StopSoundscape);

    /// <summary>Lets the sounds of a group be heard from time to time, from now on.</summary>
    public static void PlaySoundscape(SoundscapeKeysEnum enumValue)
    {
        StopSoundscape(enumValue);
        if (Instance.CanPlayAmbience() && Instance._SoundscapeGroupsDict.TryGetValue(enumValue, out var group))
            Instance._SoundscapeTasks[enumValue] = Instance.Run(Instance.SoundscapeLoop(group));
    }

    /// <summary>Nothing new begins; what is heard plays to its end.</summary>
    public static void StopSoundscape(SoundscapeKeysEnum enumValue) => Instance._SoundscapeTasks.GetValueOrDefault(enumValue)?.Stop();

    /// <summary>The ambience has a switch of its own, which holds for every screen. That of the effects doesn't concern it.</summary>
    private bool CanPlayAmbience() => _IsInit && GameStore.HasInstance && Vor.ConfigData.AmbientSoundEffectsOn;

    private IEnumerator<Wait> SoundscapeLoop(SoundscapeGroup group)
    {
        var playing = new List<AudioSource>();
        yield return Wait.Seconds(group.InitializingDelay.Draw(App.Random));
        while (true)
        {
            var delay = group.DelayBetweenPlay.Draw(App.Random);
            if (playing.Count < group.NumSimultaneousSFX && Play(group.GetRandomProfile(App.Random)) is { } source)
                playing.Add(source);
            yield return Wait.Seconds(delay);
            playing.RemoveAll(static source => !source.IsPlaying);
        }
    }
}
