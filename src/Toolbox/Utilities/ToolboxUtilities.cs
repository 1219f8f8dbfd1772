namespace Kestrelkit;

/// <summary>What the toolbox itself needs of such helpers.</summary>
public static class Utilities
{
    public static void DestroyAllChildren(Node parent) => Tallowmere.Essentials.Utilities.DestroyAllChildren(parent);

    /// <summary>A list with a clone of each element.</summary>
    public static List<T> Clone<T>(IReadOnlyList<T> listToClone) where T : ICloneable
    {
        var clone = new List<T>(listToClone.Count);
        foreach (var item in listToClone)
            clone.Add((T)item.Clone());
        return clone;
    }

    /// <summary>
    /// Moves the elements of a list into a new one in random order, always the same for a seed (−1 takes another each time).
    /// The old list ends up empty.
    /// </summary>
    public static List<T> Randomize<T>(List<T> list, int seed = -1)
    {
        var random = seed == -1 ? new Random(App.Current.Random.Range(0, int.MaxValue)) : new Random(seed);
        var randomized = new List<T>(list.Count);
        while (list.Count > 0)
        {
            var index = random.Next(0, list.Count);
            randomized.Add(list[index]);
            list.RemoveAt(index);
        }
        return randomized;
    }

    public static float EaseIn(float t) => t * t * t;

    public static float EaseOut(float t) => 1 - EaseIn(1 - t);
}
