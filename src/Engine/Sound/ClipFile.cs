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

    /// <summary>How many pieces are read before they are needed.</summary>
    private const int Ahead = 4;

    /// <summary>What a block can touch behind its own beginning, at the highest pitch.</summary>
    private const int Behind = 4 * Mixer.BlockLength + 3;

    private static readonly Stretch Coming = new([], 0, 0, 0);

    private readonly Stretch?[] _pieces = new Stretch?[(frames + PieceFrames - 1) / PieceFrames];

    /// <summary>The piece that a frame is in, and has the next ones read; null until it is there. Never waits.</summary>
    public Stretch? Find(int frame)
    {
        var number = Math.Clamp(frame, 0, frames - 1) / PieceFrames;
        for (var i = 0; i <= Ahead; i++)
            Want((number + i) % _pieces.Length);
        if (_pieces.Length > Ahead + 2)
            Volatile.Write(ref _pieces[(number + _pieces.Length - 1) % _pieces.Length], null);
        var piece = Volatile.Read(ref _pieces[number]);
        return piece == Coming ? null : piece;
    }

    private void Want(int number)
    {
        if (Interlocked.CompareExchange(ref _pieces[number], Coming, null) is null)
            ThreadPool.UnsafeQueueUserWorkItem(static piece => piece.File.Load(piece.Number), (File: this, Number: number), preferLocal: false);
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
