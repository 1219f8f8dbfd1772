namespace Tallowmere;

/// <summary>Spreads the avatars over the collection: it looks mixed, and still those that come first stand near the top.</summary>
public static class AvatarGridOrder
{
    private const int _InitialUnlockSpotCount = 16;
    private const int _UnlockSpotExpansion = 6;

    /// <summary>The same each time for the same player.</summary>
    public static List<AvatarEnum> BuildSemiRandomGridOrder(List<AvatarEnum> unlockOrder, int seed)
    {
        var grid = new AvatarEnum[unlockOrder.Count];
        for (var i = 0; i < grid.Length; i++)
        {
            var reach = Math.Min(_InitialUnlockSpotCount - 1 + i / _UnlockSpotExpansion * _UnlockSpotExpansion, grid.Length);
            var free = new List<int>();
            for (var place = 0; place < reach; place++)
            {
                if (grid[place] == AvatarEnum.None)
                    free.Add(place);
            }
            ExtensionMethod.Shuffle(free, seed + i);
            grid[free[0]] = unlockOrder[i];
        }
        return [.. grid];
    }
}
