using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrelkit.Essentials;

/// <summary>An object by its fields. What would lose something on the way is refused.</summary>
internal sealed class StoredRecord(Type type) : StoredForm
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly bool _hasConstructor =
        type.IsValueType || type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes) != null;

    /// <summary>Found when the first object is stored: a record may hold others of its own type.</summary>
    private Field[]? _fields;

    private Field[] Fields => _fields ??= [.. FieldsOf(type)];

    public override void Write(Utf8JsonWriter json, object? value)
    {
        if (value == null)
        {
            json.WriteNullValue();
            return;
        }
        json.WriteStartObject();
        if (value is IStoredByHand quick)
        {
            quick.WriteFields(json);
        }
        else
        {
            foreach (var field in Fields)
            {
                json.WritePropertyName(field.Name);
                field.Form.Write(json, field.Info.GetValue(value));
            }
        }
        json.WriteEndObject();
    }

    public override object? Read(ref Utf8JsonReader json, bool takesParts)
    {
        if (json.TokenType == JsonTokenType.Null)
            return null;
        Expect(JsonTokenType.StartObject, json);
        var record = _hasConstructor ? Activator.CreateInstance(type, nonPublic: true)! : RuntimeHelpers.GetUninitializedObject(type);
        for (var next = 0; json.Read() && json.TokenType == JsonTokenType.PropertyName; next++)
        {
            var field = FieldAt(json, ref next);
            json.Read();
            if (field == null)
                json.Skip();
            // A saved nothing says no more than a missing field: the constructor's value stays.
            else if (Read(field, ref json, takesParts, out var problem) is { } value)
                field.Info.SetValue(record, value);
            else if (problem != null)
                App.Current.Log.Error($"The saved '{field.Info.Name}' of {field.Info.DeclaringType!.Name} can't be read and is left out: {problem}");
        }
        (record as IJsonOnDeserialized)?.OnDeserialized();
        return record;
    }

    /// <summary>Whoever tunes a setting is told which of its values can't be read.</summary>
    private static object? Read(Field field, ref Utf8JsonReader json, bool takesParts, out string? problem)
    {
        try
        {
            return Read(field.Form, ref json, takesParts, out problem);
        }
        catch (Exception error) when (error is not NotSupportedException)
        {
            throw new JsonException($"{field.Info.Name}: {error.Message}");
        }
    }

    /// <summary>The field that the text names. Nearly always it is the one after the last.</summary>
    private Field? FieldAt(in Utf8JsonReader json, ref int next)
    {
        for (var i = 0; i < Fields.Length; i++)
        {
            var place = (next + i) % Fields.Length;
            if (!json.ValueTextEquals(Fields[place].Name.EncodedUtf8Bytes))
                continue;
            next = place;
            return Fields[place];
        }
        return null;
    }

    /// <summary>Those of the base classes first. A name that occurs twice belongs to the derived class.</summary>
    private static List<Field> FieldsOf(Type type)
    {
        var fields = type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType) ? FieldsOf(parent) : [];
        foreach (var field in type.GetFields(Declared))
        {
            if (field.IsDefined(typeof(NonSerializedAttribute)))
                continue;
            if (field.IsDefined(typeof(CompilerGeneratedAttribute)))
                throw new NotSupportedException($"{type}.{field.Name.Trim('<').Split('>')[0]} has no field of its own and would not be saved. Give it one, or mark it [field: NonSerialized].");
            var form = Find(field.FieldType)
                ?? throw new NotSupportedException($"{type}.{field.Name} would not be saved, as {field.FieldType} is no data. Choose another type, or mark it [NonSerialized].");
            fields.RemoveAll(known => known.Info.Name == field.Name);
            fields.Add(new Field(JsonEncodedText.Encode(field.Name), field, form));
        }
        return fields;
    }

    private sealed record Field(JsonEncodedText Name, FieldInfo Info, StoredForm Form);
}
