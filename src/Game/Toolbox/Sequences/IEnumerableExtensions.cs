namespace Tallowmere;

/// <summary>
/// The game's query operations over sequences. All keep the order of their sequence. <see cref="Filter"/>, <see cref="Map"/> and
/// <see cref="DistinctBy"/> are views that work while they are walked; the others give their result at once.
/// </summary>
public static class IEnumerableExtensions
{
    public static bool Any<T>(this IEnumerable<T> list, Func<T, bool> Predicate)
    {
        foreach (var item in list)
        {
            if (Predicate(item))
                return true;
        }
        return false;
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
}
