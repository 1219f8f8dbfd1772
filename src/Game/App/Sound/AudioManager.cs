namespace Tallowmere;

/// <summary>
/// Plays everything that is heard: effects, music, ambience and soundscapes. Silent until <see cref="Initialize"/>. The player's
/// switches are asked whenever something begins.
/// </summary>
public sealed partial class AudioManager : Manager<AudioManager>
{
    private const int _SFXSourcePoolSize = 15;

    private readonly Dictionary<int, AudioProfile> _AudioProfilesDict = [];
    private AudioSourcePool _SFXSourcePool = null!;
    private bool _IsInit;

    /// <summary>Effects are left out while screens change that nobody sees.</summary>
    public bool AreEffectsMuted { get; set; }

    /// <summary>Gets all sources and profiles ready. The manager has no events, no remote settings and nothing to save.</summary>
    public override void Initialize()
    {
        if (_IsInit)
            return;
        var sound = App.Own<Sound>();
        var reader = new AudioProfileReader(App, sound.Clips);
        reader.Read(App.Content.Text("sounds/profiles.txt") ?? "");
        _SFXSourcePool = new AudioSourcePool(this, sound.Mixer, _SFXSourcePoolSize);
        ForEach<SFXKeysEnum>(key => _AudioProfilesDict[(int)key] = reader.Effect(key));
        ForEach<MusicKeysEnum>(key =>
        {
            _AudioProfilesDict[(int)key] = reader.Music(key);
            _MusicSources[key] = new MusicSource(new AudioSource(this, sound.Mixer));
        });
        ForEach<AmbientKeysEnum>(key =>
        {
            _AudioProfilesDict[(int)key] = reader.Ambient(key);
            _AmbientSources[key] = new AudioSource(this, sound.Mixer);
        });
        ForEach<ContinuousSFXKeysEnum>(key => _SFXGroupDict[key] = reader.Steps(key));
        ForEach<SoundscapeKeysEnum>(key => _SoundscapeGroupsDict[key] = reader.Soundscape(key));
        _IsInit = true;
    }

    public AudioProfile? GetAudioProfile(SFXKeysEnum key) => _AudioProfilesDict.GetValueOrDefault((int)key);

    public AudioProfile? GetAudioProfile(MusicKeysEnum key) => _AudioProfilesDict.GetValueOrDefault((int)key);

    public AudioProfile? GetAudioProfile(AmbientKeysEnum key) => _AudioProfilesDict.GetValueOrDefault((int)key);

    /// <summary>Lets music and ambience play their other clips, or their usual ones again, whenever they next begin.</summary>
    public void SetAlternativeClips(bool use)
    {
        ForEach<MusicKeysEnum>(key => GetAudioProfile(key)?.UseAlternativeClip = use);
        ForEach<AmbientKeysEnum>(key => GetAudioProfile(key)?.UseAlternativeClip = use);
    }

    public bool CanPlaySFX() => _IsInit && !AreEffectsMuted && GameStore.HasInstance && Vor.ConfigData.SoundEffectsOn;

    /// <summary>Names of the music and the ambiences that play now.</summary>
    public IEnumerable<string> ListPlaying()
    {
        foreach (var (music, track) in _MusicSources)
        {
            if (track.Source.IsPlaying)
                yield return music.ToString();
        }
        foreach (var (ambience, source) in _AmbientSources)
        {
            if (source.IsPlaying)
                yield return ambience.ToString();
        }
    }

    protected override void OnDestroy()
    {
        if (_IsInit)
        {
            foreach (var source in _SFXSourcePool.Sources)
                source.Dispose();
            foreach (var source in _MusicSources.Values)
                source.Source.Dispose();
            foreach (var source in _AmbientSources.Values)
                source.Dispose();
        }
        base.OnDestroy();
    }

    private static void ForEach<TKey>(Action<TKey> action) where TKey : struct, Enum
    {
        foreach (var key in Enum.GetValues<TKey>())
        {
            if (!key.Equals(default(TKey)))
                action(key);
        }
    }
}
