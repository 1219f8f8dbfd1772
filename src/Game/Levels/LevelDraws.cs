namespace Tallowmere.ZozeVezari.DataV2;

internal static class LevelDraws
{
    /// <summary>Chosen for the levels that it gives to new players, right after those made by hand.</summary>
    private const uint GoodStart = 9;

    /// <summary>
    /// The generator of a level. Its seed is stirred well: neighbours would otherwise draw numbers that differ by the same step each time,
    /// which players see as a pattern.
    /// </summary>
    public static DeterministicRandom ForLevel(int number)
    {
        var seed = (uint)number + GoodStart;
        seed = (seed ^ seed >> 16) * 0x85EBCA6B;
        seed = (seed ^ seed >> 13) * 0xC2B2AE35;
        return new DeterministicRandom(seed ^ seed >> 16);
    }

    /// <summary>As <see cref="DeterministicRandom.Range(int,int)"/>, but equal bounds give that bound. A number is drawn all the same.</summary>
    public static int Between(this DeterministicRandom random, int least, int end)
    {
        var drawn = random.Range(least, end);
        return least == end ? least : drawn;
    }

    public static T Pick<T>(this DeterministicRandom random, List<T> items) => items[random.Between(0, items.Count)];
}
