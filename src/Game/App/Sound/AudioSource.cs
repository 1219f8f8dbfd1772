namespace Tallowmere;

/// <summary>A voice of the mixer that plays profiles.</summary>
internal sealed class AudioSource(Component owner, Mixer mixer) : IDisposable
{
    private readonly Voice _voice = mixer.Add();
    private Timer? _end;

    /// <summary>What was played last.</summary>
    public AudioProfile? Profile { get; private set; }

    /// <summary>False from the moment of stopping, also while the sound still fades.</summary>
    public bool IsPlaying => _voice.IsPlaying;

    public double Position
    {
        get => _voice.Position;
        set => _voice.Position = value;
    }

    /// <summary>Plays a profile as it is written, or with another volume and pitch.</summary>
    public void Play(AudioProfile profile, float? volume = null, float? pitch = null, double position = 0)
    {
        Stop();
        var random = owner.App.Random;
        if (profile.GetClip(random) is not { Frames: > 0 } clip || profile is { Loop: true, LoopCount: 0 })
            return;
        Profile = profile;
        _voice.Clip = clip;
        _voice.Loop = profile.Loop;
        _voice.Priority = profile.Priority;
        _voice.Volume = volume ?? profile.Volume.Draw(random);
        _voice.Pitch = pitch ?? profile.Pitch.Draw(random);
        _voice.Pan = profile.StereoPan;
        _voice.Filters = profile.MakeFilters();
        _voice.Play(position, fadeIn: profile.FadeIn);
        if (profile is { Loop: true, LoopCount: > 0 })
            _end = owner.After(clip.Length * profile.LoopCount / Math.Max(0.01f, _voice.Pitch), Stop);
    }

    public void Stop()
    {
        _end?.Stop();
        _end = null;
        if (IsPlaying)
            _voice.Stop(Profile!.FadeOut);
    }

    public void FadeTo(float volume, float seconds) => _voice.FadeTo(volume, seconds);

    public void Dispose() => _voice.Dispose();
}
