/*
 * Writes a dictionary as an object with two arrays, "keys" and "values", in which the same index
 * makes a pair. Reading gathers both arrays first, so their order in the text doesn't matter, then
 * compares the counts, fills the lists of a new dictionary and lets it rebuild itself from them.
 * An unreadable key fails the dictionary as a whole, while an unreadable value costs just its own
 * pair where parts are taken.
 */
using System.Collections;
using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>Every <see cref="ListedDictionary{TKey,TValue}"/> is stored as its two lists. A pair without a value is left out.</summary>
internal sealed class StoredDictionary(Type type, StoredForm key, StoredForm value) : StoredForm
{
    public override void Write(Utf8JsonWriter json, object? dictionary)
    {
        if (dictionary is not IListedDictionary lists)
        {
            json.WriteNullValue();
            return;
        }
        lists.CopyToLists();
        json.WriteStartObject();
        WriteList(json, "keys"u8, key, lists.Keys);
        WriteList(json, "values"u8, value, lists.Values);
        json.WriteEndObject();
    }

    public override object? Read(ref Utf8JsonReader json, bool takesParts)
    {
        if (json.TokenType == JsonTokenType.Null)
            return null;
        Expect(JsonTokenType.StartObject, json);
        List<(object? Value, string? Problem)> keys = [];
        List<(object? Value, string? Problem)> values = [];
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            // Both names are compared while the reader still stands on the name, as the next Read
            // moves it to the value.
            var isKeys = json.ValueTextEquals("keys"u8);
            var isValues = json.ValueTextEquals("values"u8);
            json.Read();
            if (isKeys)
                ReadList(ref json, key, keys, takesParts: false);
            else if (isValues)
                ReadList(ref json, value, values, takesParts);
            else
                json.Skip();
        }
        if (keys.Count != values.Count)
            throw new JsonException($"There are {keys.Count} keys and {values.Count} values.");
        var dictionary = (IListedDictionary)Activator.CreateInstance(type)!;
        for (var i = 0; i < keys.Count; i++)
        {
            // Taking parts, keys [1,2,3] with int values [5,"x",7] give 5, null, 7: the null holds
            // its place, so 3 still meets 7 and the pair of 2 is dropped.
            if (values[i].Value == null)
            {
                App.Current.Log.Error($"The saved value of '{keys[i].Value}' can't be read and is left out: {values[i].Problem ?? "Nothing was saved."}");
                continue;
            }
            dictionary.Keys.Add(keys[i].Value);
            dictionary.Values.Add(values[i].Value);
        }
        // Until here the pairs stand in the two lists alone, so this comes after the last of them.
        dictionary.RebuildFromLists();
        return dictionary;
    }

    private static void WriteList(Utf8JsonWriter json, ReadOnlySpan<byte> name, StoredForm form, IList list)
    {
        json.WriteStartArray(name);
        for (var i = 0; i < list.Count; i++)
            form.Write(json, list[i]);
        json.WriteEndArray();
    }

    private static void ReadList(ref Utf8JsonReader json, StoredForm form, List<(object?, string?)> list, bool takesParts)
    {
        if (json.TokenType == JsonTokenType.Null)
            return;
        Expect(JsonTokenType.StartArray, json);
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            list.Add((Read(form, ref json, takesParts, out var problem), problem));
    }
}
