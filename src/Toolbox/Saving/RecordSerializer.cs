using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Essentials;

/// <summary>
/// Turns plain records into JSON text and back. A record is stored by its fields, public and private, under their own names:
/// base class first, in the order of declaration. A property without a field counts as one: "Coins" is stored as "_Coins", or as its
/// <see cref="JsonPropertyNameAttribute"/> says. Fields marked <see cref="NonSerializedAttribute"/> are not stored. What would be lost
/// without such a mark (queues, hash tables, callbacks, tuples, properties without a setter) is refused by name. Enumerations are numbers, a missing
/// text is "", and what the text leaves out keeps the value that the constructor gave it. A record with something to do after it was read
/// implements <see cref="IJsonOnDeserialized"/>.
/// </summary>
public static class RecordSerializer
{
    public static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    private static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static string Write(object value) => Encoding.UTF8.GetString(WriteBytes(value));

    /// <summary>The UTF-8 bytes of the JSON text.</summary>
    public static byte[] WriteBytes(object value)
    {
        var buffer = new ArrayBufferWriter<byte>();
        Write(value, buffer);
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>Appends the UTF-8 bytes of the JSON text to a buffer, which may be used again and again.</summary>
    public static void Write(object value, IBufferWriter<byte> buffer)
    {
        using var json = new Utf8JsonWriter(buffer, Plain);
        StoredForm.Of(value.GetType()).Write(json, value);
    }

    /// <summary>A new record from its text. An empty text gives nothing; a text that is no such record throws.</summary>
    public static T? Read<T>(string? text) => Read<T>(text, takesParts: false);

    /// <summary>As <see cref="Read{T}(string)"/>, for texts from files and from outside: false, with the reason, where the text gives no record.</summary>
    public static bool TryRead<T>(string? text, [NotNullWhen(true)] out T? value, out string error) => TryRead(text, takesParts: false, out value, out error);

    /// <summary>As <see cref="TryRead{T}(string, out T, out string)"/>, but what doesn't fit costs only its own field or pair, and the log tells of it.</summary>
    public static bool TryReadParts<T>(string? text, [NotNullWhen(true)] out T? value, out string error) => TryRead(text, takesParts: true, out value, out error);

    /// <summary>
    /// As <see cref="TryRead{T}(string, out T, out string)"/> for a file that belongs to this record alone: a text without any of its fields is
    /// another's, and refused.
    /// </summary>
    public static bool TryReadOwn<T>(string? text, bool takesParts, [NotNullWhen(true)] out T? value, out string error)
    {
        if (!TryRead(text, takesParts, out value, out error))
            return false;
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text!), Lenient);
        if (StoredForm.Of(typeof(T)) is not StoredRecord record || record.IsIn(ref json))
            return true;
        (value, error) = (default, $"It holds nothing of '{typeof(T).Name}'.");
        return false;
    }

    private static bool TryRead<T>(string? text, bool takesParts, [NotNullWhen(true)] out T? value, out string error)
    {
        try
        {
            value = Read<T>(text, takesParts);
            error = value is null ? "The text is empty." : "";
        }
        catch (Exception failure) when (failure is not NotSupportedException)
        {
            // Whatever goes wrong (no JSON, another type, a record's own hook that refuses its data), the text is no such record.
            value = default;
            error = failure.Message;
        }
        return value is not null;
    }

    private static T? Read<T>(string? text, bool takesParts)
    {
        if (string.IsNullOrWhiteSpace(text))
            return default;
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), Lenient);
        json.Read();
        var value = StoredForm.Of(typeof(T)).Read(ref json, takesParts);
        // Fails when something stands behind the record.
        json.Read();
        return (T?)value;
    }
}
