using System.Threading;

namespace Fernhollow.Engine;

/// <summary>
/// One place in the mixer that plays one clip at a time. Belongs to one thread of the game; whatever is set here reaches the sound
/// thread without a lock, and without a click.
/// </summary>
public sealed partial class Voice : IDisposable
{
    private readonly Mixer _mixer;
    private Order? _order;
    private Order? _playing;
    private long _glide;
    private float _volume = 1;
    private float _pitch = 1;
    private float _pan;
    private bool _loop;
    private SoundFilter[] _filters = [];
    private double _restingPosition;
    private bool _isDisposed;

    internal Voice(Mixer mixer) => _mixer = mixer;

    /// <summary>True when the mixer can forget the voice.</summary>
    internal bool IsGone => _isDisposed && !IsBusy;

    /// <summary>What the next <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>How loud, from 0 to 1. While a fade runs, this is where it goes.</summary>
    public float Volume
    {
        get => _volume;
        set => FadeTo(value, 0);
    }

    /// <summary>How fast, and so how high: 2 is an octave up. From 0 to 4.</summary>
    public float Pitch
    {
        get => _pitch;
        set => Volatile.Write(ref _pitch, Math.Clamp(value, 0, 4));
    }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan
    {
        get => _pan;
        set => Volatile.Write(ref _pan, Math.Clamp(value, -1, 1));
    }

    /// <summary>Begins again at the end, until it is switched off.</summary>
    public bool Loop
    {
        get => _loop;
        set => Volatile.Write(ref _loop, value);
    }

    /// <summary>When more voices play than the mixer makes heard, those with the highest numbers are silent.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>What the sound goes through, in order.</summary>
    public IReadOnlyList<SoundFilter> Filters
    {
        get => _filters;
        set => Volatile.Write(ref _filters, value.Count == 0 ? [] : [.. value]);
    }

    /// <summary>True from <see cref="Play"/> until the end of the clip or until <see cref="Stop"/>, however long that one fades.</summary>
    public bool IsPlaying => _playing is { } playing && !Volatile.Read(ref playing.Ended);

    /// <summary>The place in the clip, in seconds. Setting it while a clip plays jumps there.</summary>
    public double Position
    {
        get => IsPlaying ? Volatile.Read(ref _playing!.Position) / _playing.Clip.Rate : _restingPosition;
        set
        {
            _restingPosition = Math.Max(0, value);
            if (IsPlaying)
                Volatile.Write(ref _playing!.JumpTo, Math.Min(_restingPosition * _playing.Clip.Rate, _playing.Clip.Frames));
        }
    }

    /// <summary>Plays the clip from <paramref name="position"/> on, after a delay, fading in; all in seconds. What played before ends.</summary>
    public void Play(double position = 0, double delay = 0, double fadeIn = 0)
    {
        if (Clip is not { Frames: > 0 } clip)
        {
            Stop();
            return;
        }
        _playing = new Order(clip, _volume, (int)(Math.Max(0, delay) * Mixer.Rate), fadeIn > 0 ? Mixer.Blocks(fadeIn) : 0)
        {
            Position = Math.Clamp(position * clip.Rate, 0, clip.Frames),
        };
        if (!_mixer.IsDeaf)
            clip.Want();
        Volatile.Write(ref _order, _playing);
    }

    /// <summary>Ends the sound, at once or by fading out. <see cref="Position"/> stays where it was.</summary>
    public void Stop(double fadeOut = 0)
    {
        _restingPosition = Position;
        if (_playing is { } playing)
            Volatile.Write(ref playing.StopWithin, Mixer.Blocks(fadeOut));
        _playing = null;
    }

    /// <summary>Moves the volume there over some seconds.</summary>
    public void FadeTo(float volume, double seconds)
    {
        _volume = Math.Clamp(volume, 0, 1);
        Volatile.Write(ref _glide, ((long)Mixer.Blocks(seconds) << 32) | BitConverter.SingleToUInt32Bits(_volume));
    }

    /// <summary>Stops, and leaves the mixer when all is silent.</summary>
    public void Dispose()
    {
        Stop();
        _isDisposed = true;
    }

    /// <summary>Somebody listens from now on.</summary>
    internal void WantClip()
    {
        if (IsPlaying)
            _playing!.Clip.Want();
    }

    /// <summary>One asking for a clip: written by the game, carried out by the mixer.</summary>
    private sealed class Order(SoundClip clip, float volume, int delay, int fadeIn)
    {
        public readonly SoundClip Clip = clip;
        public readonly float Volume = volume;
        public readonly int FadeIn = fadeIn;
        public int Delay = delay;
        public double Position;
        public double JumpTo = -1;
        public int StopWithin;
        public bool Ended;
    }
}
