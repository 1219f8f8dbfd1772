using System.Buffers;
using System.Buffers.Binary;
using System.Buffers.Text;
using System.IO;
using System.Numerics;
using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>
/// The bytes of a data file: the text as UTF-8, then as Base64 with a checksum behind it, then each byte shifted by a key that
/// runs along with its position. That keeps curious players from editing their coins by accident; it is no secret.
/// </summary>
public static class FileCodec
{
    /// <summary>Stands before the checksum. Base64 has no such letter, so files from before there were checksums read as well.</summary>
    private const byte SumMark = (byte)':';

    private const int SumLength = 9;

    private static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    private static ReadOnlySpan<byte> Key => [0x2F, 0x53, 0x0B, 0x9D, 0x31, 0xC4, 0x76, 0xE8];

    /// <summary>Encodes the UTF-8 bytes of a text into a rented buffer that the caller gives back to the shared pool.</summary>
    public static byte[] Encode(ReadOnlySpan<byte> text, out int length)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(Base64.GetMaxEncodedToUtf8Length(text.Length) + SumLength);
        Base64.EncodeToUtf8(text, buffer, out _, out length);
        WriteSum(buffer.AsSpan(0, length), buffer.AsSpan(length, SumLength));
        length += SumLength;
        Shift(buffer.AsSpan(0, length), 1);
        return buffer;
    }

    /// <summary>The text of encoded bytes, which are changed.</summary>
    /// <param name="bytes">What the file holds.</param>
    /// <param name="isStrict">Whether a text that doesn't fit its checksum is refused.</param>
    public static string Decode(byte[] bytes, bool isStrict = true)
    {
        Shift(bytes, -1);
        var text = bytes.AsSpan();
        if (text.Length >= SumLength && text[^SumLength] == SumMark)
        {
            Span<byte> sum = stackalloc byte[SumLength];
            WriteSum(text[..^SumLength], sum);
            if (isStrict && !text.EndsWith(sum))
                throw new InvalidDataException("It is not as it was written.");
            text = text[..^SumLength];
        }
        if (Base64.DecodeFromUtf8InPlace(text, out var length) != OperationStatus.Done)
            throw new InvalidDataException("The bytes are no encoded text.");
        return Strict.GetString(text[..length]);
    }

    public static void Shift(Span<byte> bytes, int direction) => Shift(bytes, Key, direction);

    /// <summary>Moves the first byte by the key's first entry, and all others by the following entries in turn.</summary>
    public static void Shift(Span<byte> bytes, ReadOnlySpan<byte> key, int direction)
    {
        if (bytes.IsEmpty)
            return;
        bytes[0] += (byte)(key[0] * direction);
        // The other entries, repeated until they fill whole vectors.
        var cycle = key[1..];
        Span<byte> offsets = stackalloc byte[cycle.Length * Vector<byte>.Count];
        for (var i = 0; i < offsets.Length; i++)
            offsets[i] = (byte)(cycle[i % cycle.Length] * direction);
        var rest = bytes[1..];
        for (; rest.Length >= offsets.Length; rest = rest[offsets.Length..])
        {
            for (var i = 0; i < offsets.Length; i += Vector<byte>.Count)
                (new Vector<byte>(rest[i..]) + new Vector<byte>(offsets[i..])).CopyTo(rest[i..]);
        }
        for (var i = 0; i < rest.Length; i++)
            rest[i] += offsets[i];
    }

    private static void WriteSum(ReadOnlySpan<byte> text, Span<byte> into)
    {
        var sum = 0u;
        for (; text.Length >= sizeof(ulong); text = text[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(text));
        foreach (var letter in text)
            sum = BitOperations.Crc32C(sum, letter);
        into[0] = SumMark;
        Utf8Formatter.TryFormat(sum, into[1..], out _, new StandardFormat('X', 8));
    }
}
