/*
 * Forwards each call to the game's class of the same name, so results, laziness and the handling
 * of empty or null input are decided there. The alias is essential: inside this namespace the
 * plain name means the class below, and a method calling it would call itself without end.
 */
using Shared = Tallowmere.IEnumerableExtensions;

namespace Kestrelkit.Essentials;

/// <summary>The sequence operations for the toolbox's own code: the same as the game's, under the toolbox's name.</summary>
public static class IEnumerableExtensions
{
    /// <summary>
    /// Code in this namespace finds these methods before those that a using of System.Linq brings
    /// in, so a plain All here is the shared one.
    /// </summary>
    public static bool All<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => Shared.All(list, Predicate);

    public static bool Any<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => Shared.Any(list, Predicate);

    public static bool None<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => Shared.None(list, Predicate);

    /// <summary>
    /// A List has a Find of its own, which wins over an extension when given a lambda; this one
    /// serves other sequences.
    /// </summary>
    public static T? Find<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => Shared.Find(list, Predicate);

    public static T? Find<T>(this IEnumerable<T> list, T toFind) => Shared.Find(list, toFind);

    public static IEnumerable<T> Filter<T>(this IEnumerable<T> list, Func<T, bool> Predicate) => Shared.Filter(list, Predicate);

    public static IEnumerable<D> Map<S, D>(this IEnumerable<S> source, Func<S, D> MapFunc) => Shared.Map(source, MapFunc);

    public static List<D> MapFilter<S, D>(this IEnumerable<S> source, Func<S, bool> Predicate, Func<S, D> MapFunc) =>
        Shared.MapFilter(source, Predicate, MapFunc);

    /// <summary>
    /// The accumulator gets the item first and the running value second, the reverse of LINQ's
    /// Aggregate.
    /// </summary>
    public static A Reduce<T, A>(this IEnumerable<T> list, Func<T, A, A> Accumulator, A initialValue) =>
        Shared.Reduce(list, Accumulator, initialValue);

    public static void ForEach<T>(this IEnumerable<T> list, Action<T> action) => Shared.ForEach(list, action);

    public static void ForEach<T>(this IEnumerable<T> list, Action<T, int> action) => Shared.ForEach(list, action);

    public static T[] ToArray<T>(this IEnumerable<T> enumerable) => Shared.ToArray(enumerable);

    public static T[] WithoutNull<T>(this T[] array) => Shared.WithoutNull(array);

    public static IEnumerable<TSource> DistinctBy<TSource, TKey>(this IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        Shared.DistinctBy(source, keySelector);
}
