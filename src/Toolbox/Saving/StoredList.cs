/*
 * Stores a list or one-dimensional array as a JSON array, leaving each element to its own form.
 * Nulls are dropped on reading, so [1,null,3] comes back with two elements.
 */
using System.Collections;
using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>Lists and arrays. A saved nothing is no record, and whoever walks the list would trip over it: it is left out.</summary>
internal sealed class StoredList(Type type, Type elementType, StoredForm element) : StoredForm
{
    public override void Write(Utf8JsonWriter json, object? value)
    {
        if (value is not IList list)
        {
            json.WriteNullValue();
            return;
        }
        json.WriteStartArray();
        for (var i = 0; i < list.Count; i++)
            element.Write(json, list[i]);
        json.WriteEndArray();
    }

    public override object? Read(ref Utf8JsonReader json, bool takesParts)
    {
        if (json.TokenType == JsonTokenType.Null)
            return null;
        Expect(JsonTokenType.StartArray, json);
        // An array's length isn't known before its end is read, so its elements gather in an
        // ArrayList.
        var list = type.IsArray ? new ArrayList() : (IList)Activator.CreateInstance(type)!;
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            // An element that throws fails the whole list; takesParts reaches only what lies
            // within the element.
            if (element.Read(ref json, takesParts) is { } value)
                list.Add(value);
        }
        return list is ArrayList items ? items.ToArray(elementType) : list;
    }
}
