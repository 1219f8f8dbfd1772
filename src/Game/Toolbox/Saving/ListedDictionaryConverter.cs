/*
 * Converts a ListedDictionary, or a class derived from it, to and from a JSON object whose keys
 * and values lists are paired by position. CanConvert picks the types and CreateConverter builds a
 * typed converter for each. Reading fills both lists, notes where a value failed, removes those
 * pairs and then rebuilds the dictionary from what remains.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Essentials;

/// <summary>
/// Stores every <see cref="ListedDictionary{TKey,TValue}"/> as its two lists. A pair without a value is left out.
/// </summary>
/// <param name="takesParts">
/// A value that can't be read costs its own key, not the whole dictionary: one bad board must not take the player's other
/// boards and coins with it.
/// </param>
internal sealed class ListedDictionaryConverter(bool takesParts) : JsonConverterFactory
{
    /// <summary>The key and value types when a type is such a dictionary.</summary>
    public static Type[]? PairsOf(Type? type)
    {
        // Climbs the base classes, so a class derived from a ListedDictionary of string and int
        // also gives string and int.
        for (; type != null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ListedDictionary<,>))
                return type.GetGenericArguments();
        }
        return null;
    }

    /// <summary>
    /// Abstract types are turned down because reading has to create the dictionary with new().
    /// </summary>
    public override bool CanConvert(Type typeToConvert) => !typeToConvert.IsAbstract && PairsOf(typeToConvert) != null;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options)
    {
        var pairs = PairsOf(typeToConvert)!;
        return (JsonConverter)Activator.CreateInstance(typeof(Of<,,>).MakeGenericType(typeToConvert, pairs[0], pairs[1]), [takesParts])!;
    }

    private sealed class Of<TDictionary, TKey, TValue>(bool takesParts) : JsonConverter<TDictionary>
        where TDictionary : ListedDictionary<TKey, TValue>, new()
        where TKey : notnull
    {
        public override TDictionary Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A dictionary is stored as an object with keys and values.");
            var dictionary = new TDictionary();
            var unread = new List<(int Index, string Reason)>();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var isKeys = reader.ValueTextEquals("keys"u8);
                var isValues = reader.ValueTextEquals("values"u8);
                reader.Read();
                if (isKeys)
                    dictionary.keys.AddRange(JsonSerializer.Deserialize<List<TKey>>(ref reader, options) ?? []);
                else if (isValues)
                    ReadValues(dictionary.values, ref reader, options, unread);
                else
                    reader.Skip();
            }
            // A value's position points to its own key only when the counts agree. This waits for
            // the end of the object, as values may be stored before keys.
            if (dictionary.keys.Count == dictionary.values.Count)
                LeaveOut(unread, dictionary);
            dictionary.RebuildFromLists();
            return dictionary;
        }

        public override void Write(Utf8JsonWriter writer, TDictionary value, JsonSerializerOptions options)
        {
            // The lists are what gets written, so they must be filled before either is serialized.
            value.CopyToLists();
            writer.WriteStartObject();
            writer.WritePropertyName("keys"u8);
            JsonSerializer.Serialize(writer, value.keys, options);
            writer.WritePropertyName("values"u8);
            JsonSerializer.Serialize(writer, value.values, options);
            writer.WriteEndObject();
        }

        private void ReadValues(List<TValue> values, ref Utf8JsonReader reader, JsonSerializerOptions options, List<(int, string)> unread)
        {
            if (reader.TokenType != JsonTokenType.StartArray)
                throw new JsonException("The values of a dictionary are stored as a list.");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                // The reader is a struct, so this copy marks where the value begins. After a
                // failure, Skip passes the whole value from there, nested or not.
                var start = reader;
                try
                {
                    // A null that gives no value costs its pair even when takesParts is false;
                    // other misfits then fail the whole dictionary. NotSupportedException gets
                    // through in both modes.
                    if (JsonSerializer.Deserialize<TValue>(ref reader, options) is not { } value)
                        throw new JsonException("Nothing was saved.");
                    values.Add(value);
                }
                catch (Exception error) when ((takesParts || start.TokenType == JsonTokenType.Null) && error is not NotSupportedException)
                {
                    reader = start;
                    reader.Skip();
                    // Count is the index that the placeholder is about to take. With takesParts,
                    // the int values 1, "x", 3 note index 1, and 3 stays level with its key at
                    // index 2.
                    unread.Add((values.Count, error.Message));
                    values.Add(default!);
                }
            }
        }

        private static void LeaveOut(List<(int Index, string Reason)> unread, TDictionary dictionary)
        {
            // Runs backwards because a removal shifts what follows: with 1 and 3 unread, removing
            // 1 first would move the pair at 3 to 2.
            for (var i = unread.Count - 1; i >= 0; i--)
            {
                var (index, reason) = unread[i];
                App.Current.Log.Error($"The saved value of '{dictionary.keys[index]}' can't be read and is left out: {reason}");
                dictionary.keys.RemoveAt(index);
                dictionary.values.RemoveAt(index);
            }
        }
    }
}
