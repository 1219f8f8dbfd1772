using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Essentials;

/// <summary>Stores every <see cref="ListedDictionary{TKey,TValue}"/> as its two lists.</summary>
internal sealed class ListedDictionaryConverter : JsonConverterFactory
{
    /// <summary>The key and value types when a type is such a dictionary.</summary>
    public static Type[]? PairsOf(Type? type)
    {
        for (; type != null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ListedDictionary<,>))
                return type.GetGenericArguments();
        }
        return null;
    }

    public override bool CanConvert(Type typeToConvert) => !typeToConvert.IsAbstract && PairsOf(typeToConvert) != null;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options)
    {
        var pairs = PairsOf(typeToConvert)!;
        return (JsonConverter)Activator.CreateInstance(typeof(Of<,,>).MakeGenericType(typeToConvert, pairs[0], pairs[1]))!;
    }

    private sealed class Of<TDictionary, TKey, TValue> : JsonConverter<TDictionary>
        where TDictionary : ListedDictionary<TKey, TValue>, new()
        where TKey : notnull
    {
        public override TDictionary Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A dictionary is stored as an object with keys and values.");
            var dictionary = new TDictionary();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var isKeys = reader.ValueTextEquals("keys"u8);
                var isValues = reader.ValueTextEquals("values"u8);
                reader.Read();
                if (isKeys)
                    Fill(dictionary.keys, ref reader, options);
                else if (isValues)
                    Fill(dictionary.values, ref reader, options);
                else
                    reader.Skip();
            }
            dictionary.RebuildFromLists();
            return dictionary;
        }

        public override void Write(Utf8JsonWriter writer, TDictionary value, JsonSerializerOptions options)
        {
            value.CopyToLists();
            writer.WriteStartObject();
            writer.WritePropertyName("keys"u8);
            JsonSerializer.Serialize(writer, value.keys, options);
            writer.WritePropertyName("values"u8);
            JsonSerializer.Serialize(writer, value.values, options);
            writer.WriteEndObject();
        }

        private static void Fill<T>(List<T> list, ref Utf8JsonReader reader, JsonSerializerOptions options)
        {
            list.Clear();
            if (JsonSerializer.Deserialize<List<T>>(ref reader, options) is { } read)
                list.AddRange(read);
        }
    }
}
