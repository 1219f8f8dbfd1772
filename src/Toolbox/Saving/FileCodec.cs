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

    /// <summary>The text of encoded bytes, which are changed. One that doesn't fit its checksum is refused.</summary>
    public static string Decode(byte[] bytes)
    {
        Shift(bytes, -1);
        var text = bytes.AsSpan();
        if (text.Length >= SumLength && text[^SumLength] == SumMark)
        {
            Span<byte> sum = stackalloc byte[SumLength];
            WriteSum(text[..^SumLength], sum);
            if (!text.EndsWith(sum))
                throw new InvalidDataException("It is not as it was written.");
            text = text[..^SumLength];
        }
        return Strict.GetString(text[..DecodeLetters(text)]);
    }

    /// <summary>
    /// What can still be read of damaged bytes, which are changed. The checksum finds one wrong letter and puts it right; where there are more,
    /// each costs a letter or two of the text.
    /// </summary>
    public static string DecodeDamaged(byte[] bytes)
    {
        Shift(bytes, -1);
        var text = bytes.AsSpan();
        // Base64 comes in fours, so this tells of a checksum even when its mark is the wrong letter.
        if (text.Length >= SumLength && text.Length % 4 == SumLength % 4)
        {
            var sum = text[^SumLength..];
            text = text[..^SumLength];
            if (Utf8Parser.TryParse(sum[1..], out uint told, out var digits, 'X') && digits == sum.Length - 1)
                Repair(text, told);
        }
        text = text[..(text.Length / 4 * 4)];
        for (var i = 0; i < text.Length; i++)
        {
            if (!MayBe(text[i], text.Length - i))
                text[i] = (byte)'A';
        }
        text = text[..DecodeLetters(text)];
        // No text that is read as JSON may have such letters.
        foreach (ref var letter in text)
        {
            if (letter < ' ' && letter is not ((byte)'\t' or (byte)'\n' or (byte)'\r'))
                letter = (byte)'?';
        }
        return Encoding.UTF8.GetString(text);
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

    private static int DecodeLetters(Span<byte> text) => Base64.DecodeFromUtf8InPlace(text, out var length) == OperationStatus.Done
        ? length
        : throw new InvalidDataException("The bytes are no encoded text.");

    /// <summary>Whether Base64 can have a letter there.</summary>
    private static bool MayBe(byte letter, int placeFromEnd) =>
        char.IsAsciiLetterOrDigit((char)letter) || letter is (byte)'+' or (byte)'/' || (letter == '=' && placeFromEnd <= 2);

    /// <summary>Goes back from the end to the letter in which a single change makes exactly the difference between the two sums.</summary>
    private static void Repair(Span<byte> text, uint told)
    {
        var difference = Sum(text) ^ told;
        for (var digit = 0; digit < 32; digit += 4)
        {
            // A digit of the checksum is the wrong letter.
            if ((difference & ~(0xFu << digit)) == 0)
                return;
        }
        Span<byte> changes = stackalloc byte[256];
        for (var change = 0; change < changes.Length; change++)
            changes[(int)(BitOperations.Crc32C(0, (byte)change) >> 24)] = (byte)change;
        for (var i = text.Length - 1; i >= 0; i--)
        {
            var change = changes[(int)(difference >> 24)];
            var sum = BitOperations.Crc32C(0, change);
            if (sum == difference && MayBe((byte)(text[i] ^ change), text.Length - i))
            {
                text[i] ^= change;
                return;
            }
            difference = (difference ^ sum) << 8 | change;
        }
    }

    private static void WriteSum(ReadOnlySpan<byte> text, Span<byte> into)
    {
        into[0] = SumMark;
        Utf8Formatter.TryFormat(Sum(text), into[1..], out _, new StandardFormat('X', 8));
    }

    private static uint Sum(ReadOnlySpan<byte> text)
    {
        var sum = 0u;
        for (; text.Length >= sizeof(ulong); text = text[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(text));
        foreach (var letter in text)
            sum = BitOperations.Crc32C(sum, letter);
        return sum;
    }
}
