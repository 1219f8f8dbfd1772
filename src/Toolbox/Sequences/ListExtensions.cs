namespace Kestrelkit.Essentials;

public static class ListExtensions
{
    public delegate R ReduceFunction<T, R>(T t, R previous, int index);

    /// <summary>A random order from the engine's random source. An element may stay in its place.</summary>
    public static void Shuffle<T>(this IList<T>? list)
    {
        if (list is not { Count: > 1 })
            return;
        var random = App.Current.Random;
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = random.Range(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static R Reduce<T, R>(this List<T> list, ReduceFunction<T, R> r, R initial)
    {
        var index = 0;
        foreach (var item in list)
            initial = r(item, initial, index++);
        return initial;
    }

    /// <summary>Walks a list whose elements may leave it meanwhile, one in each call.</summary>
    public static void ForEachRemovalSafe<T>(this List<T> list, Action<T> action) where T : class
    {
        for (var i = 0; i < list.Count; i++)
        {
            var before = list.Count;
            var item = list[i];
            action(item);
            // The next element has moved into this place.
            if (i < list.Count && list.Count < before && !ReferenceEquals(list[i], item))
                i--;
        }
    }
}
