using System.Collections;
using System.Collections.Concurrent;
using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>
/// How the values of one type stand in JSON. Each type is looked at once, when it is first met. All goes by plain objects:
/// code made for each type would have to be compiled while the player waits for the game.
/// </summary>
internal abstract class StoredForm
{
    private static readonly ConcurrentDictionary<Type, StoredForm?> Known = new();

    /// <summary>The form of a type; null for one that is no data.</summary>
    public static StoredForm? Find(Type type) => Known.GetOrAdd(type, Make);

    public static StoredForm Of(Type type) => Find(type) ?? throw new NotSupportedException($"{type} can't be saved. A small record with fields can.");

    public abstract void Write(Utf8JsonWriter json, object? value);

    /// <summary>Reads the value at which the reader stands; null for a saved nothing.</summary>
    /// <param name="json">It ends on the last token of the value.</param>
    /// <param name="takesParts">A field or pair that can't be read costs itself alone, with a line in the log.</param>
    public abstract object? Read(ref Utf8JsonReader json, bool takesParts);

    /// <summary>As <see cref="Read"/>. Where parts are taken, it passes over what can't be read and tells the problem.</summary>
    protected static object? Read(StoredForm form, ref Utf8JsonReader json, bool takesParts, out string? problem)
    {
        var start = json;
        problem = null;
        try
        {
            return form.Read(ref json, takesParts);
        }
        catch (Exception error) when (takesParts && error is not NotSupportedException)
        {
            json = start;
            json.Skip();
            problem = error.Message;
            return null;
        }
    }

    protected static void Expect(JsonTokenType token, in Utf8JsonReader json)
    {
        if (json.TokenType != token)
            throw new JsonException($"There is a {json.TokenType} where a {token} should be.");
    }

    private static StoredForm? Make(Type type)
    {
        if (type == typeof(string))
            return new StoredText();
        if (Type.GetTypeCode(type) is >= TypeCode.Boolean and <= TypeCode.Double and not TypeCode.UInt64)
            return new StoredNumber(type);
        if (PairOf(type) is [var key, var value])
            return Find(key) is { } keys && Find(value) is { } values ? new StoredDictionary(type, keys, values) : null;
        if (typeof(IEnumerable).IsAssignableFrom(type))
            return ElementOf(type) is { } element && Find(element) is { } elements ? new StoredList(type, element, elements) : null;
        var isRecord = !type.IsAbstract && !type.IsPointer && type.Assembly != typeof(object).Assembly
            && !typeof(Delegate).IsAssignableFrom(type) && !typeof(ILiving).IsAssignableFrom(type);
        return isRecord ? new StoredRecord(type) : null;
    }

    private static Type[]? PairOf(Type? type)
    {
        while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ListedDictionary<,>)))
            type = type.BaseType;
        return type?.GetGenericArguments();
    }

    private static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetArrayRank() == 1 ? type.GetElementType() : null;
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }
}
