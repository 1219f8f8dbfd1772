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

    /// <summary>Whether a text holds anything of such a record. Another record's text reads without a fault, and gives nothing.</summary>
    public bool IsIn(ref Utf8JsonReader json)
    {
        for (var next = 0; json.Read() && json.TokenType != JsonTokenType.EndObject;)
        {
            if (json.TokenType != JsonTokenType.PropertyName)
                continue;
            if (FieldAt(json, ref next) != null)
                return true;
            json.Read();
            json.Skip();
        }
        return Fields.Length == 0;
    }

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
                App.Current.Log.Error($"The saved '{field.Name}' of {field.Info.DeclaringType!.Name} can't be read and is left out: {problem}");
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
            var name = NameOf(field) ?? throw new NotSupportedException(
                $"{type}.{field.Name.Trim('<').Split('>')[0]} can't be set and would not be saved. Give it a setter, or mark it [field: NonSerialized].");
            var form = Find(field.FieldType)
                ?? throw new NotSupportedException($"{type}.{field.Name} would not be saved, as {field.FieldType} is no data. "
                    + "Choose another type, or mark it [NonSerialized].");
            fields.RemoveAll(known => known.Name.Value == name);
            fields.Add(new Field(JsonEncodedText.Encode(name), field, form));
        }
        return fields;
    }

    /// <summary>A property without a field is stored as if it had one, unless it says otherwise. Null for those that nobody can set.</summary>
    private static string? NameOf(FieldInfo field)
    {
        if (!field.IsDefined(typeof(CompilerGeneratedAttribute)))
            return field.Name;
        var property = field.DeclaringType!.GetProperty(field.Name.Trim('<').Split('>')[0], Declared);
        var isForConstructors = property?.SetMethod?.ReturnParameter.GetRequiredCustomModifiers().Length > 0;
        return property?.SetMethod == null || isForConstructors || field.DeclaringType.IsValueType ? null
            : property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? "_" + property.Name;
    }

    private sealed record Field(JsonEncodedText Name, FieldInfo Info, StoredForm Form);
}
