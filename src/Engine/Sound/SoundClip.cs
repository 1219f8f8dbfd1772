using System.IO;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine;

/// <summary>
/// A sound that voices play: stereo samples of 16 bits at a rate of their own. Its length is known from the start; its samples
/// may arrive later, and a voice waits for them. Those of a long clip stay on the disk where they can.
/// </summary>
public sealed class SoundClip
{
    /// <summary>Seconds from which on a clip is too long to be held in memory.</summary>
    private const float Long = 10;

    private Stretch? _whole;
    private ClipFile? _file;
    private Action<SoundClip>? _load;

    private SoundClip(string name, int rate, int frames, bool loops)
    {
        Name = name;
        Rate = rate;
        Frames = frames;
        Loops = loops;
    }

    public string Name { get; }

    /// <summary>Frames a second.</summary>
    public int Rate { get; }

    /// <summary>Length in frames. A clip without any is silence: playing it ends at once.</summary>
    public int Frames { get; }

    /// <summary>Length in seconds at pitch 1.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>True for a clip that was made to be looped: its end flows into its beginning.</summary>
    public bool Loops { get; }

    internal bool IsLong => Length > Long;

    /// <summary>What the largest sample stands for: quiet clips keep all their bits.</summary>
    internal float Peak { get; private set; }

    /// <summary>Makes a clip of stereo samples, left and right in turn.</summary>
    public static SoundClip FromSamples(string name, ReadOnlySpan<float> stereo, int rate = Mixer.Rate, bool loops = false)
    {
        var clip = new SoundClip(name, rate, stereo.Length / 2, loops);
        clip.Fill(stereo);
        return clip;
    }

    /// <summary>A clip whose samples <paramref name="load"/> fills in when somebody first wants to hear it.</summary>
    internal static SoundClip Later(string name, int rate, int frames, bool loops, Action<SoundClip> load) =>
        new(name, rate, frames, loops) { _load = load };

    internal static SoundClip Silence(string name) => FromSamples(name, []);

    /// <summary>True when a voice that comes to a place, in seconds, need not wait. Otherwise the samples are on their way.</summary>
    public bool IsReadyAt(double position) => Find((int)Math.Round(position * Rate), null) is not null;

    /// <summary>Samples from a frame on, enough for a block; null while they aren't there. Never waits.</summary>
    /// <param name="frame">Where the block begins.</param>
    /// <param name="last">What served before.</param>
    internal Stretch? Find(int frame, Stretch? last)
    {
        if (Volatile.Read(ref _whole) is { } whole)
            return whole;
        if (last?.Holds(frame) == false)
            last = null;
        return last is { IsPiece: true } ? last : Volatile.Read(ref _file)?.Find(frame) ?? last;
    }

    /// <summary>Gets the samples in the background, once.</summary>
    internal void Want()
    {
        if (Interlocked.Exchange(ref _load, null) is not { } load)
            return;
        // Music takes seconds. A click is made at once.
        if (IsLong)
            SideWork.Run(() => load(this));
        else
            Task.Run(() => load(this));
    }

    /// <summary>Gets the samples before it returns, unless somebody else is at it.</summary>
    internal void WantNow() => Interlocked.Exchange(ref _load, null)?.Invoke(this);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal void Fill(ReadOnlySpan<float> stereo)
    {
        var peak = Math.Max(1e-6f, Samples.Peak(stereo));
        var samples = new short[stereo.Length];
        var scale = short.MaxValue / peak;
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)MathF.Round(stereo[i] * scale);
        Fill(samples, peak);
    }

    /// <summary>Takes the samples that <see cref="Write"/> has written, or leaves those of a long clip where they are. False when they are not for this clip.</summary>
    internal bool TryRead(FileStream file)
    {
        if (file.Length != sizeof(float) + 2L * sizeof(short) * Frames)
            return false;
        var peak = 0f;
        file.ReadExactly(MemoryMarshal.AsBytes(new Span<float>(ref peak)));
        if (IsLong)
        {
            Peak = peak;
            Volatile.Write(ref _file, new ClipFile(file.Name, file.Position, Frames, Loops));
            Volatile.Write(ref _whole, null);
            return true;
        }
        var samples = new short[2 * Frames];
        file.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        Fill(samples, peak);
        return true;
    }

    internal void Write(FileStream file)
    {
        var peak = Peak;
        file.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<float>(in peak)));
        file.Write(MemoryMarshal.AsBytes(_whole!.Samples.AsSpan()));
    }

    internal void Fill(short[] samples, float peak)
    {
        Peak = peak;
        Volatile.Write(ref _whole, new Stretch(samples, 0, 0, Frames));
    }
}
