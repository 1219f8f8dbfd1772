namespace Tallowmere.Essentials;

// Enumerations, and picks by chance from the engine's random source.
public static partial class Utilities
{
    /// <summary>The value at a place of an enumeration, if that number is one of its values; else the first one.</summary>
    public static T GetEnumValue<T>(int index) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return Enum.IsDefined(typeof(T), index) && index >= 0 && index < values.Length ? values[index] : values[0];
    }

    public static T GetEnumValueByName<T>(string name) where T : struct, Enum => Enum.Parse<T>(name);

    public static T TryGetEnumValueByName<T>(string name, T _default) where T : struct, Enum =>
        Array.IndexOf(Enum.GetNames<T>(), name) >= 0 ? Enum.Parse<T>(name) : _default;

    /// <summary>A place in an enumeration by chance. Some places may be left out, but not all.</summary>
    public static int GetRandomEnumIndex<T>(List<int>? indexsToIgnore = null) where T : struct, Enum
    {
        var places = new List<int>();
        for (var i = 0; i < Enum.GetValues<T>().Length; i++)
        {
            if (indexsToIgnore?.Contains(i) != true)
                places.Add(i);
        }
        return places[App.Current.Random.Range(0, places.Count)];
    }

    public static T GetRandomEnumValue<T>(List<int>? indexsToIgnore = null) where T : struct, Enum =>
        Enum.GetValues<T>()[GetRandomEnumIndex<T>(indexsToIgnore)];

    /// <summary>An element by chance; the type's default value from an empty list.</summary>
    public static T? GetRandomElement<T>(IReadOnlyList<T>? list) =>
        list is { Count: > 0 } ? list[App.Current.Random.Range(0, list.Count)] : default;

    /// <summary>
    /// A place by chance, as often as its weight says. An infinite weight always wins; −1 when no weight is above zero.
    /// </summary>
    public static int GetRandomWeightedIndex(IReadOnlyList<float>? weights)
    {
        var total = 0f;
        var last = -1;
        for (var i = 0; i < weights?.Count; i++)
        {
            if (float.IsPositiveInfinity(weights[i]))
                return i;
            if (weights[i] > 0)
            {
                total += weights[i];
                last = i;
            }
        }
        if (last < 0)
            return -1;
        var drawn = App.Current.Random.Value;
        var passed = 0f;
        for (var i = 0; i < last; i++)
        {
            if (weights![i] > 0 && (passed += weights[i] / total) >= drawn)
                return i;
        }
        // Rounding may leave the sum of all shares just below the number drawn.
        return last;
    }

    /// <summary>A random order in which an element may stay in its place.</summary>
    public static void Shuffle<T>(IList<T>? list) => Kestrelkit.Essentials.ListExtensions.Shuffle(list);

    public static int BoolToInt(bool value) => value ? 1 : 0;

    public static bool IntToBool(int value) => value == 1;

    public static bool IsAvailable(AvailabilityConditions availabilityConditions, int level, int session) =>
        level >= availabilityConditions.levels && session >= availabilityConditions.session;
}
