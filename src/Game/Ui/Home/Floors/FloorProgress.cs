namespace Tallowmere;

/// <summary>How full the bar of three medals is: one unit for each of them.</summary>
public static class FloorProgress
{
    /// <summary>No floor is completed: there is no bar.</summary>
    public const float Hidden = -1;

    public const float Complete = 3;

    /// <summary>A medal fills the last bit of its unit when it flies in.</summary>
    public const float MedalShare = 0.1f;

    /// <param name="completed">Floors that are completed.</param>
    /// <param name="medals">The floors with a medal; the last three count.</param>
    public static float Of(int completed, List<int> medals)
    {
        if (medals.Count < 3)
            return 0;
        var before = 0;
        for (var i = 0; i < 3; i++)
        {
            var medal = medals[medals.Count - 3 + i];
            // Beyond a medal the next unit begins where that one's flight has not filled it yet.
            var filled = i == 0 ? 0 : i - MedalShare;
            if (completed <= medal)
                return filled + (i + 1 - MedalShare - filled) * Math.Clamp((float)(completed - before) / Math.Max(1, medal - before), 0, 1);
            before = medal;
        }
        return 0;
    }
}
