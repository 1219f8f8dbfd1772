using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using Microsoft.Win32.SafeHandles;

namespace Fernhollow.Engine;

/// <summary>The samples of a long clip, in a file. Only what is about to be heard is in memory.</summary>
internal sealed class ClipFile(string path, long header, int frames, bool loops)
{
    /// <summary>Two thirds of a second of music: each small enough to be forgotten cheaply.</summary>
    private const int PieceFrames = 16384;

    /// <summary>When fewer pieces than this are ready before they are needed, more are read.</summary>
    private const int Least = 3;

    /// <summary>Several at once, so that the reader isn't woken for each.</summary>
    private const int Ahead = 8;

    /// <summary>What a block can touch behind its own beginning, at the highest pitch.</summary>
    private const int Behind = 4 * Mixer.BlockLength + 3;

    private readonly Stretch?[] _pieces = new Stretch?[(frames + PieceFrames - 1) / PieceFrames];
    private int _heard;
    private bool _isReading;

    /// <summary>The piece that a frame is in, and has the next ones read; null until it is there. Never waits.</summary>
    public Stretch? Find(int frame)
    {
        var number = Math.Clamp(frame, 0, frames - 1) / PieceFrames;
        Volatile.Write(ref _heard, number);
        if ((IsMissing(number) || IsMissing(number + Least)) && !Interlocked.Exchange(ref _isReading, true))
            ThreadPool.UnsafeQueueUserWorkItem(static file => file.ReadAhead(), this, preferLocal: false);
        if (_pieces.Length > Ahead + 2)
            Volatile.Write(ref _pieces[(number + _pieces.Length - 1) % _pieces.Length], null);
        return Volatile.Read(ref _pieces[number]);
    }

    private bool IsMissing(int number) => Volatile.Read(ref _pieces[number % _pieces.Length]) is null;

    private void ReadAhead()
    {
        // Whoever jumps meanwhile is followed.
        for (var i = 0; i <= Ahead; i++)
        {
            var number = Volatile.Read(ref _heard) + i;
            if (IsMissing(number))
            {
                Load(number % _pieces.Length);
                i = -1;
            }
        }
        Volatile.Write(ref _isReading, false);
    }

    private void Load(int number)
    {
        var start = number * PieceFrames;
        var end = Math.Min(start + PieceFrames, frames);
        var samples = new short[2 * (1 + end - start + Behind)];
        try
        {
            using var file = File.OpenHandle(path);
            Read(file, start - 1, samples);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Somebody has tidied the folder: the piece is silent, and the next start makes the file anew.
        }
        Volatile.Write(ref _pieces[number], new Stretch(samples, start - 1, start, end));
    }

    /// <summary>Reads from a frame on. Around the ends of the clip lies its other end, or silence.</summary>
    private void Read(SafeFileHandle file, int from, Span<short> samples)
    {
        while (samples.Length > 0)
        {
            var at = loops ? (from + frames) % frames : from;
            var count = at < 0 ? 1 : Math.Min(samples.Length / 2, frames - at);
            if (count <= 0)
                return;
            var bytes = MemoryMarshal.AsBytes(samples[..(2 * count)]);
            for (var place = header + 2L * sizeof(short) * at; at >= 0 && bytes.Length > 0;)
            {
                var read = RandomAccess.Read(file, bytes, place);
                if (read == 0)
                    throw new EndOfStreamException();
                bytes = bytes[read..];
                place += read;
            }
            samples = samples[(2 * count)..];
            from += count;
        }
    }
}
