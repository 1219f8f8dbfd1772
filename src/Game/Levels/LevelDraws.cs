namespace Tallowmere.ZozeVezari.DataV2;

internal static class LevelDraws
{
    /// <summary>As <see cref="DeterministicRandom.Range(int,int)"/>, but equal bounds give that bound. A number is drawn all the same.</summary>
    public static int Between(this DeterministicRandom random, int least, int end)
    {
        var drawn = random.Range(least, end);
        return least == end ? least : drawn;
    }
}
