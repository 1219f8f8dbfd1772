namespace Tallowmere;

/// <summary>Orders by chance. They differ on purpose: orders that repeat for a seed, and those that players know, depend on it.</summary>
public static class ExtensionMethod
{
    /// <summary>A random order in which no element stays in its place. In <see cref="Utilities.Shuffle"/> one may.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count - 1; n > 0; n--)
        {
            var k = App.Current.Random.Range(0, n);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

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

    /// <summary>Draws the elements one by one into a new list, the same each time for a seed. The old list ends up empty.</summary>
    public static List<T> Randomize<T>(this List<T> list, int seed)
    {
        var random = new Random(seed);
        var randomized = new List<T>(list.Count);
        while (list.Count > 0)
        {
            var index = random.Next(0, list.Count);
            randomized.Add(list[index]);
            list.RemoveAt(index);
        }
        return randomized;
    }
}
