using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Kestrelkit.Essentials;

/// <summary>Tells the JSON serializer which fields a record stores, and refuses records that would lose something on the way.</summary>
/// <param name="takesParts">Only for reading: a field whose value doesn't fit keeps what the constructor gave it.</param>
internal sealed class RecordFields(bool takesParts) : DefaultJsonTypeInfoResolver
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var info = base.GetTypeInfo(type, options);
        if (info.Kind == JsonTypeInfoKind.Enumerable && ListElement(type) is { IsValueType: false })
            info.OnDeserialized = static list => DropNulls((IList)list);
        if (info.Kind != JsonTypeInfoKind.Object)
            return info;
        if (type.Assembly == typeof(object).Assembly)
            throw new NotSupportedException($"{type} can't be saved. A small record with fields can.");
        info.Properties.Clear();
        foreach (var field in StoredFields(type))
            info.Properties.Add(Describe(info, field));
        info.CreateObject ??= Constructor(type);
        return info;
    }

    /// <summary>The stored fields of a type, those of its base classes first. A name that occurs twice belongs to the derived class.</summary>
    internal static List<FieldInfo> StoredFields(Type type)
    {
        var fields = type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType) ? StoredFields(parent) : [];
        foreach (var field in type.GetFields(Declared))
        {
            if (field.IsDefined(typeof(NonSerializedAttribute)))
                continue;
            if (field.IsDefined(typeof(CompilerGeneratedAttribute)))
                throw new NotSupportedException($"{type}.{field.Name.Trim('<').Split('>')[0]} has no field of its own and would not be saved. Give it one, or mark it [field: NonSerialized].");
            if (!IsData(field.FieldType))
                throw new NotSupportedException($"{type}.{field.Name} would not be saved, as {field.FieldType} is no data. Choose another type, or mark it [NonSerialized].");
            fields.RemoveAll(known => known.Name == field.Name);
            fields.Add(field);
        }
        return fields;
    }

    private static bool IsData(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string))
            return true;
        if (type.IsArray)
            return type.GetArrayRank() == 1 && IsData(type.GetElementType()!);
        if (typeof(IEnumerable).IsAssignableFrom(type))
            return ListedDictionaryConverter.PairsOf(type) != null || (ListElement(type) is { } element && IsData(element));
        return !type.IsAbstract && !type.IsPointer && type != typeof(object)
            && !typeof(Delegate).IsAssignableFrom(type) && !typeof(ILiving).IsAssignableFrom(type);
    }

    private static Type? ListElement(Type? type)
    {
        while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)))
            type = type.BaseType;
        return type?.GetGenericArguments()[0];
    }

    /// <summary>A saved nothing is no record, and whoever walks the list would trip over it.</summary>
    private static void DropNulls(IList list)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] is null)
                list.RemoveAt(i);
        }
    }

    private JsonPropertyInfo Describe(JsonTypeInfo info, FieldInfo field)
    {
        var property = info.CreateJsonPropertyInfo(takesParts ? typeof(object) : field.FieldType, field.Name);
        if (takesParts)
            property.CustomConverter = new ForgivingConverter(field);
        property.Get = field.GetValue;
        // An explicit null says no more than a missing key: the constructor's value stays.
        property.Set = (record, value) =>
        {
            if (value != null)
                field.SetValue(record, value);
        };
        return property;
    }

    private static Func<object>? Constructor(Type type)
    {
        if (type.IsAbstract)
            return null;
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes);
        return constructor != null ? () => constructor.Invoke(null) : () => RuntimeHelpers.GetUninitializedObject(type);
    }

    /// <summary>Reads the value of a field, or nothing, with a line in the log, where it doesn't fit.</summary>
    private sealed class ForgivingConverter(FieldInfo field) : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var start = reader;
            try
            {
                return JsonSerializer.Deserialize(ref reader, field.FieldType, options);
            }
            catch (Exception error) when (error is not NotSupportedException)
            {
                reader = start;
                reader.Skip();
                App.Current.Log.Error($"The saved '{field.Name}' of {field.DeclaringType!.Name} can't be read and is left out: {error.Message}");
                return null;
            }
        }

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
