namespace Tallowmere;

/// <summary>
/// The game's query operations over sequences. All keep the order of their sequence. <see cref="Filter"/>, <see cref="Map"/> and
/// <see cref="DistinctBy"/> are views that work while they are walked; the others give their result at once.
/// </summary>
public static class IEnumerableExtensions
{
    public static bool All<T>(this IEnumerable<T> list, Func<T, bool> Predicate)
    {
        foreach (var item in list)
        {
            if (!Predicate(item))
                return false;
        }
        return true;
    }

    public static bool Any<T>(this IEnumerable<T> list, Func<T, bool> Predicate)
    {
        foreach (var item in list)
        {
            if (Predicate(item))
                return true;
        }
        return false;
    }

    public static bool None<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => !Any(list, Predicate);

    /// <summary>The first element that passes, else the type's default value.</summary>
    public static T? Find<T>(this IEnumerable<T> list, Func<T, bool> Predicate)
    {
        foreach (var item in list)
        {
            if (Predicate(item))
                return item;
        }
        return default;
    }

    /// <summary>The first element that equals a value, else the type's default value.</summary>
    public static T? Find<T>(this IEnumerable<T> list, T toFind)
    {
        var equality = EqualityComparer<T>.Default;
        foreach (var item in list)
        {
            if (equality.Equals(item, toFind))
                return item;
        }
        return default;
    }

    public static IEnumerable<T> Filter<T>(this IEnumerable<T> list, Func<T, bool> Predicate)
    {
        foreach (var item in list)
        {
            if (Predicate(item))
                yield return item;
        }
    }

    public static IEnumerable<D> Map<S, D>(this IEnumerable<S> source, Func<S, D> MapFunc)
    {
        foreach (var item in source)
            yield return MapFunc(item);
    }

    public static List<D> MapFilter<S, D>(this IEnumerable<S> source, Func<S, bool> Predicate, Func<S, D> MapFunc)
    {
        var mapped = new List<D>();
        foreach (var item in source)
        {
            if (Predicate(item))
                mapped.Add(MapFunc(item));
        }
        return mapped;
    }

    public static A Reduce<T, A>(this IEnumerable<T> list, Func<T, A, A> Accumulator, A initialValue)
    {
        foreach (var item in list)
            initialValue = Accumulator(item, initialValue);
        return initialValue;
    }

    public static void ForEach<T>(this IEnumerable<T> list, Action<T> action)
    {
        foreach (var item in list)
            action(item);
    }

    public static void ForEach<T>(this IEnumerable<T> list, Action<T, int> action)
    {
        var index = 0;
        foreach (var item in list)
            action(item, index++);
    }

    public static List<T> ToList<T>(this IEnumerable<T> enumerable) => new(enumerable);

    public static T[] ToArray<T>(this IEnumerable<T> enumerable) => new List<T>(enumerable).ToArray();

    public static T[] WithoutNull<T>(this T[] array)
    {
        ArgumentNullException.ThrowIfNull(array);
        return MapFilter(array, item => item is not null, item => item).ToArray();
    }

    /// <summary>The first element of each key. The view remembers the keys it has seen, so it can be walked once.</summary>
    public static IEnumerable<TSource> DistinctBy<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector)
    {
        ArgumentNullException.ThrowIfNull(source);
        var seen = new HashSet<TKey>();
        return Filter(source, item => seen.Add(keySelector(item)));
    }
}
