namespace Tallowmere;

/// <summary>
/// Which hour of the day it is along the path: the light follows the place. A day goes by in some hundred levels, and its hours flow
/// into each other.
/// </summary>
internal static class MapHours
{
    /// <summary>Units of the map for one pass through the hours.</summary>
    private const float _DayNightCycleLoopScrollDistance = 1200;

    /// <summary>Units of the map in which one hour becomes the next.</summary>
    private const float Change = 24;

    private static readonly int[] Hours = [8, 12, 16, 20, 24, 4, 8, 12, 16, 20];

    /// <summary>The hour at a height, and the one that is near, as strong as <see cref="PlaceHour.Share"/> says.</summary>
    public static PlaceHour At(float height)
    {
        // The first morning has no night before it.
        if (height < Change)
            return new PlaceHour(Hours[0], Hours[0], 0);
        var turn = height / _DayNightCycleLoopScrollDistance;
        var place = (turn - MathF.Floor(turn)) * (Hours.Length - 1);
        var index = (int)MathF.Round(place);
        // The first and the last hour are half as long as the others, and meet where the pass ends.
        var (before, after) = (Math.Max(0, index - 0.5f), Math.Min(Hours.Length - 1, index + 0.5f));
        var isRising = after - place < place - before;
        var away = (isRising ? after - place : place - before) * _DayNightCycleLoopScrollDistance / (Hours.Length - 1);
        var near = (index + (isRising ? 1 : Hours.Length - 1)) % Hours.Length;
        return new PlaceHour(Hours[index], Hours[near], Math.Max(0, 0.5f - away / Change));
    }
}

/// <param name="Share">How much of the other hour is in the light: up to a half.</param>
internal readonly record struct PlaceHour(int Hour, int Other, float Share);
