using System.Threading;

namespace Fernhollow.Engine;

/// <summary>
/// Adds up all voices of the game into one stereo sound at 48,000 frames a second. It knows no device: whoever wants sound reads it,
/// and where nobody listens, <see cref="Advance"/> lets the time pass.
/// </summary>
public sealed class Mixer
{
    /// <summary>Frames a second.</summary>
    public const int Rate = 48000;

    internal const int BlockLength = 64;
    internal const double BlockSeconds = (double)BlockLength / Rate;

    /// <summary>The blocks in which something can start or stop without a click.</summary>
    internal const int ShortFade = 6;

    private readonly float[] _block = new float[2 * BlockLength];
    private readonly Limiter _limiter = new(2 * BlockLength);
    private Voice[] _voices = [];
    private float _volume = 1;
    private float _volumeHeard = 1;
    private int _left;
    private double _owedSeconds;
    private bool _isDeaf;

    /// <summary>The volume of everything, from 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set => Volatile.Write(ref _volume, Math.Clamp(value, 0, 1));
    }

    /// <summary>How much louder the whole is than its parts. Peaks that grow too high for it are held down softly.</summary>
    public float Gain { get; init; } = 1;

    /// <summary>How many voices are heard at once. The less important ones play on unheard.</summary>
    public int MaxHeard { get; init; } = 40;

    /// <summary>True when nobody will ever read the mixer, so that no clip needs its samples.</summary>
    public bool IsDeaf
    {
        get => _isDeaf;
        set
        {
            _isDeaf = value;
            foreach (var voice in value ? [] : _voices)
                voice.WantClip();
        }
    }

    /// <summary>Adds a voice. It stays until it is disposed.</summary>
    public Voice Add()
    {
        var voice = new Voice(this);
        Volatile.Write(ref _voices, [.. Array.FindAll(_voices, static old => !old.IsGone), voice]);
        return voice;
    }

    /// <summary>Fills a buffer with the next moment of sound, left and right in turn. Called by one thread; makes no garbage.</summary>
    public void Read(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (_left == 0)
            {
                MixBlock();
                _left = _block.Length;
            }
            var ready = _block.AsSpan(_block.Length - _left);
            ready = ready[..Math.Min(ready.Length, stereo.Length)];
            ready.CopyTo(stereo);
            stereo = stereo[ready.Length..];
            _left -= ready.Length;
        }
    }

    /// <summary>Lets time pass without a sound, so that clips end and positions move where nobody reads the mixer.</summary>
    public void Advance(double seconds)
    {
        _owedSeconds += seconds;
        var blocks = (int)(_owedSeconds / BlockSeconds);
        if (blocks > 0)
        {
            _owedSeconds -= blocks * BlockSeconds;
            foreach (var voice in Volatile.Read(ref _voices))
                voice.Skip(blocks);
        }
    }

    internal static int Blocks(double seconds) => (int)Math.Clamp(seconds / BlockSeconds, ShortFade, int.MaxValue / 2);

    private void MixBlock()
    {
        Array.Clear(_block);
        var voices = Volatile.Read(ref _voices);
        var leastImportant = LeastImportantHeard(voices);
        foreach (var voice in voices)
        {
            if (voice.IsBusy)
                voice.Mix(_block, voice.Priority <= leastImportant);
        }
        var volume = Volatile.Read(ref _volume) * Gain;
        if (volume != 1 || _volumeHeard != 1)
        {
            var next = _volumeHeard + Math.Clamp(volume - _volumeHeard, -1f / ShortFade, 1f / ShortFade);
            Samples.Scale(_block, _volumeHeard, next);
            _volumeHeard = next;
        }
        _limiter.Process(_block);
    }

    /// <summary>The highest priority number that is still heard.</summary>
    private int LeastImportantHeard(Voice[] voices)
    {
        var busy = 0;
        var highest = int.MinValue;
        foreach (var voice in voices)
        {
            if (voice.IsBusy)
            {
                busy++;
                highest = Math.Max(highest, voice.Priority);
            }
        }
        while (busy > MaxHeard)
        {
            var next = int.MinValue;
            foreach (var voice in voices)
            {
                if (voice.IsBusy && voice.Priority == highest)
                    busy--;
                else if (voice.IsBusy && voice.Priority < highest)
                    next = Math.Max(next, voice.Priority);
            }
            if (next == int.MinValue)
            {
                // All that are left matter alike: nobody can choose between them.
                break;
            }
            highest = next;
        }
        return highest;
    }
}
