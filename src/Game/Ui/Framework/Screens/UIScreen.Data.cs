using System.Diagnostics.CodeAnalysis;

namespace Tallowmere;

public abstract partial class UIScreen
{
    /// <summary>What the caller of a screen hands over, under the keys of <see cref="Constants"/>.</summary>
    public sealed class Data
    {
        private readonly Dictionary<string, object?> _data;

        public Data(params ReadOnlySpan<(string Key, object? Value)> entries)
        {
            _data = new Dictionary<string, object?>(entries.Length);
            foreach (var (key, value) in entries)
                Add(key, value);
        }

        public Data(int capacity) => _data = new Dictionary<string, object?>(capacity);

        /// <summary>A key can be added once.</summary>
        public void Add(string key, object? value) => _data.Add(key, value);

        public bool HasKey(string key) => _data.ContainsKey(key);

        public object? Get(string key) => _data.TryGetValue(key, out var value)
            ? value
            : throw new KeyNotFoundException($"[UIScreen.Data] No object found for key '{key}'");

        /// <summary>An entry that the screen can't do without. A missing one and one of another type are errors of the caller.</summary>
        public T Get<T>(string key) => Is<T>(Get(key), out var typed)
            ? typed!
            : throw new InvalidCastException($"[UIScreen.Data] Could not cast data object '{key}' to type '{typeof(T).Name}'");

        public bool TryGet(string key, out object? value) => _data.TryGetValue(key, out value);

        /// <summary>An entry that may be left out. One of another type is still an error of the caller.</summary>
        public bool TryGet<T>(string key, [MaybeNull] out T value)
        {
            value = default;
            if (!_data.TryGetValue(key, out var found))
                return false;
            return Is(found, out value)
                ? true
                : throw new InvalidCastException($"[Stackwise.Screen.Data] Could not cast data object '{key}' to type '{typeof(T).Name}'");
        }

        /// <summary>Nothing at all passes for an object, but not for a number or a flag.</summary>
        private static bool Is<T>(object? value, [MaybeNull] out T typed)
        {
            typed = value is T match ? match : default;
            return value is T || (value is null && default(T) is null);
        }
    }
}
