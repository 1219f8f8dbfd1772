namespace Tallowmere;

// Orders by chance. They differ on purpose: orders that repeat for a seed, and those that players know, depend on it.
public static partial class ExtensionMethod
{
    /// <summary>A random order in which no element stays in its place.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count - 1; n > 0; n--)
        {
            var k = App.Current.Random.Range(0, n);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>A random order that nobody can foresee. An element may stay in its place.</summary>
    public static void Shuffle<T>(this T[] array) => MiscExtensions.Shuffle(array);

    /// <summary>The same order each time for a seed. An element may stay in its place.</summary>
    public static void Shuffle<T>(this IList<T> list, int seed)
    {
        var random = new Random(seed);
        for (var n = list.Count; n > 1;)
        {
            var k = random.Next(0, n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }
}
