using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Kestrelkit.Essentials;

/// <summary>Tells the JSON serializer which fields a record stores.</summary>
internal sealed class RecordFields : DefaultJsonTypeInfoResolver
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var info = base.GetTypeInfo(type, options);
        if (info.Kind != JsonTypeInfoKind.Object || type.Assembly == typeof(object).Assembly)
            return info;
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
            if (field.IsDefined(typeof(NonSerializedAttribute)) || field.IsDefined(typeof(CompilerGeneratedAttribute)) || !IsData(field.FieldType))
                continue;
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

    private static JsonPropertyInfo Describe(JsonTypeInfo info, FieldInfo field)
    {
        var property = info.CreateJsonPropertyInfo(field.FieldType, field.Name);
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
}
