using System.Buffers;
using System.Buffers.Text;
using System.IO;
using System.Numerics;
using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>
/// The bytes of a data file: the text as UTF-8, then as Base64, then each byte shifted by a key that runs along with its position.
/// That keeps curious players from editing their coins by accident; it is no secret.
/// </summary>
internal static class FileCodec
{
    private static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    private static ReadOnlySpan<byte> Key => [0x2F, 0x53, 0x0B, 0x9D, 0x31, 0xC4, 0x76, 0xE8];

    /// <summary>Encodes the UTF-8 bytes of a text into a rented buffer that the caller gives back to the shared pool.</summary>
    public static byte[] Encode(ReadOnlySpan<byte> text, out int length)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(Base64.GetMaxEncodedToUtf8Length(text.Length));
        Base64.EncodeToUtf8(text, buffer, out _, out length);
        Shift(buffer.AsSpan(0, length), 1);
        return buffer;
    }

    /// <summary>The text of encoded bytes, which are changed.</summary>
    public static string Decode(byte[] bytes)
    {
        Shift(bytes, -1);
        if (Base64.DecodeFromUtf8InPlace(bytes, out var length) != OperationStatus.Done)
            throw new InvalidDataException("The bytes are no encoded text.");
        return Strict.GetString(bytes, 0, length);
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
}
