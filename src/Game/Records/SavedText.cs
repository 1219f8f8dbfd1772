using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZuzoroRividaDuv;

/// <summary>
/// The text of a record in the shared file. Reading gives the text itself. For writing a record stands in for its text, so
/// that the text goes straight into the file's bytes: it can be long, and the store is saved with every coin.
/// </summary>
[JsonConverter(typeof(Converter))]
internal readonly record struct SavedText(string? Text, BaseRecord? Record)
{
    private sealed class Converter : JsonConverter<SavedText>
    {
        public override SavedText Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => new(reader.GetString(), null);

        public override void Write(Utf8JsonWriter writer, SavedText value, JsonSerializerOptions options)
        {
            if (value.Record == null)
                writer.WriteStringValue(value.Text);
            else
                writer.WriteStringValue(value.Record.GetSaveBytes());
        }
    }
}
