namespace Tallowmere;

public sealed partial class AudioManager
{
    private const float Lowered = 0.5f;

    private readonly Dictionary<MusicKeysEnum, MusicSource> _MusicSources = [];
    private MusicKeysEnum _LastMusicPlaying;
    private bool _isMusicLowered;

    /// <summary>Begins a piece where it was left, while the others fade away. It is remembered also while music is off.</summary>
    public static void PlayMusic(MusicKeysEnum sound)
    {
        var manager = Instance;
        if (!manager._IsInit)
            return;
        manager._LastMusicPlaying = sound;
        if (!Vor.ConfigData.MusicOn || !manager._MusicSources.TryGetValue(sound, out var track) || track.Source.IsPlaying)
            return;
        var profile = manager.GetAudioProfile(sound)!;
        track.Source.Play(profile, manager.VolumeOf(profile), position: track.ResumeAt);
        foreach (var (key, other) in manager._MusicSources)
        {
            if (key != sound && other.Source.Profile is { AlwaysPlaying: false })
                other.Stop();
        }
    }

    public static void StopMusic(MusicKeysEnum sound) => Instance._MusicSources.GetValueOrDefault(sound)?.Stop();

    /// <summary>Begins what the player would hear now, had music not been off.</summary>
    public static void PlayLastMusic() => PlayMusic(Instance._LastMusicPlaying);

    public static void StopCurrentMusic() => StopMusic(Instance._LastMusicPlaying);

    public static void StopAllMusic()
    {
        foreach (var track in Instance._MusicSources.Values)
            track.Stop();
    }

    /// <summary>Makes room for a popup, or ends that.</summary>
    public static void LowerMusic(bool lowered)
    {
        var manager = Instance;
        if (manager._isMusicLowered == lowered)
            return;
        manager._isMusicLowered = lowered;
        if (manager._MusicSources.GetValueOrDefault(manager._LastMusicPlaying)?.Source is { IsPlaying: true, Profile: { } profile } source)
            source.FadeTo(manager.VolumeOf(profile), profile.LowerTime);
    }

    /// <summary>What plays now begins again; what was left keeps its place.</summary>
    public static void ResetAllMusicLoops()
    {
        foreach (var track in Instance._MusicSources.Values)
        {
            if (track.Source.IsPlaying)
                track.Source.Position = 0;
        }
    }

    private float VolumeOf(AudioProfile music) => music.Volume.Max * (_isMusicLowered ? Lowered : 1);

    /// <summary>The source of one piece, and where it goes on the next time.</summary>
    private sealed class MusicSource(AudioSource source)
    {
        public AudioSource Source { get; } = source;

        public double ResumeAt { get; private set; }

        public void Stop()
        {
            if (!Source.IsPlaying)
                return;
            Source.Stop();
            ResumeAt = Source.Profile!.UsePause ? Source.Position : 0;
        }
    }
}
