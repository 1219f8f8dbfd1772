namespace Tallowmere;

/// <summary>Which floors of a map have something to win. Floors are counted from 0 here.</summary>
public static class MapFloors
{
    private const int Medals = 3;

    /// <summary>A gift as early as this is worth forcing.</summary>
    private const int EarlyGift = 4;
    private const int LongestEarlyInterval = 9;

    /// <summary>Three medals, evenly spread; none on a map that is lower than that.</summary>
    public static List<int> WithMedals(int floors)
    {
        var step = floors / Medals;
        return Multiples(step, floors).ConvertAll(static floor => floor - 1);
    }

    /// <summary>A gift on every so many floors, one floor earlier where a medal is.</summary>
    /// <param name="forceEarly">The fifth floor has one in any case.</param>
    public static List<int> WithGifts(int floors, int interval, bool forceEarly)
    {
        var medals = WithMedals(floors);
        var gifts = Multiples(interval, floors).ConvertAll(floor => Math.Max(0, medals.Contains(floor - 1) ? floor - 2 : floor - 1));
        if (forceEarly && interval <= LongestEarlyInterval && !gifts.Contains(EarlyGift))
            gifts.Add(EarlyGift);
        return gifts;
    }

    private static List<int> Multiples(int step, int last)
    {
        var found = new List<int>();
        for (var floor = step; step > 0 && floor <= last; floor += step)
            found.Add(floor);
        return found;
    }
}
