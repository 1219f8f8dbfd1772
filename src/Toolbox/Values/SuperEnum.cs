using System.Collections.Concurrent;
using System.Reflection;

namespace Kestrelkit.Essentials;

/// <summary>
/// Base of enumerations whose members are objects and can carry data: static read-only fields of their own class, each with a
/// number. A member is named after its field.
/// </summary>
public abstract class SuperEnum(int value) : IEquatable<SuperEnum>
{
    private static readonly ConcurrentDictionary<Type, SuperEnum[]> Members = new();

    private string? _Name;

    public int Value { get; } = value;

    /// <summary>The name of the field with this number; the number itself when there is none.</summary>
    public string Name => _Name ??= Array.Find(MembersOf(GetType()), member => member.Value == Value)?._Name ?? $"{Value}";

    public static implicit operator int(SuperEnum member) => member.Value;

    public static bool operator ==(SuperEnum? one, SuperEnum? other) => one is null ? other is null : one.Equals(other);

    public static bool operator !=(SuperEnum? one, SuperEnum? other) => !(one == other);

    /// <summary>The members of a class in the order of their numbers.</summary>
    public static IReadOnlyList<SuperEnum> GetValues(Type? type) => type == null ? [] : MembersOf(type);

    public static IReadOnlyList<T> GetValues<T>() where T : SuperEnum => TypedValues<T>.All;

    public static bool TryFromValue<T>(int value, out T? member) where T : SuperEnum
    {
        member = Array.Find(TypedValues<T>.All, candidate => candidate.Value == value);
        return member is not null;
    }

    public static T FromValue<T>(int value) where T : SuperEnum =>
        TryFromValue<T>(value, out var member) ? member! : throw new KeyNotFoundException($"No {typeof(T).Name} with value {value}.");

    public bool Equals(SuperEnum? other) => other is not null && other.GetType() == GetType() && other.Value == Value;

    public sealed override bool Equals(object? obj) => Equals(obj as SuperEnum);

    public sealed override int GetHashCode() => HashCode.Combine(GetType(), Value);

    public sealed override string ToString() => Name;

    private static SuperEnum[] MembersOf(Type type) => Members.GetOrAdd(type, static type =>
    {
        var members = new List<SuperEnum>();
        foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (field.FieldType == type && field.GetValue(null) is SuperEnum member)
            {
                member._Name = field.Name;
                members.Add(member);
            }
        }
        members.Sort((one, other) => one.Value.CompareTo(other.Value));
        return [.. members];
    });

    private static class TypedValues<T> where T : SuperEnum
    {
        public static readonly T[] All = Array.ConvertAll(MembersOf(typeof(T)), member => (T)member);
    }
}
