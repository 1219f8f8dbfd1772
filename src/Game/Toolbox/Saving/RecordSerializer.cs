using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Essentials;

/// <summary>
/// Turns plain records into JSON text and back. A record is stored by its fields, public and private, under their own names:
/// base class first, in the order of declaration. Properties are never stored, nor are fields marked
/// <see cref="NonSerializedAttribute"/>. What would be lost without such a mark (queues, hash tables, callbacks, tuples,
/// properties without a field) is refused by name. Enumerations are numbers, a missing text is "", and what the text leaves out keeps the value that the constructor gave it.
/// A record that must prepare for this implements the serializer's <see cref="IJsonOnSerializing"/> or <see cref="IJsonOnDeserialized"/>.
/// </summary>
public static class RecordSerializer
{
    private static readonly JsonSerializerOptions Options = MakeOptions(takesParts: false);
    private static readonly JsonSerializerOptions Forgiving = MakeOptions(takesParts: true);

    public static string Write(object value) => JsonSerializer.Serialize(value, value.GetType(), Options);

    /// <summary>The UTF-8 bytes of the JSON text.</summary>
    public static byte[] WriteBytes(object value) => JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Options);

    /// <summary>Appends the UTF-8 bytes of the JSON text to a buffer, which may be used again and again.</summary>
    public static void Write(object value, IBufferWriter<byte> buffer)
    {
        using var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = Options.Encoder, SkipValidation = true });
        JsonSerializer.Serialize(writer, value, value.GetType(), Options);
    }

    /// <summary>A new record from its text. An empty text gives nothing; a text that is no such record throws.</summary>
    public static T? Read<T>(string? text) =>
        string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>As <see cref="Read{T}"/>, for texts from files and from outside: false, with the reason, where the text gives no record.</summary>
    public static bool TryRead<T>(string? text, [NotNullWhen(true)] out T? value, out string error) => TryRead(text, Options, out value, out error);

    /// <summary>As <see cref="TryRead{T}"/>, but what doesn't fit costs only its own field or pair, and the log tells of it.</summary>
    public static bool TryReadParts<T>(string? text, [NotNullWhen(true)] out T? value, out string error) => TryRead(text, Forgiving, out value, out error);

    private static bool TryRead<T>(string? text, JsonSerializerOptions options, [NotNullWhen(true)] out T? value, out string error)
    {
        try
        {
            value = string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, options);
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

    private static JsonSerializerOptions MakeOptions(bool takesParts)
    {
        var options = new JsonSerializerOptions
        {
            TypeInfoResolver = new RecordFields(takesParts),
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
            ReadCommentHandling = JsonCommentHandling.Skip,
            AllowTrailingCommas = true,
            Converters = { new TextConverter(), new ListedDictionaryConverter(takesParts) },
        };
        options.MakeReadOnly();
        return options;
    }

    private sealed class TextConverter : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) => writer.WriteStringValue(value ?? "");
    }
}
