namespace Tallowmere.ZozeVezari;

/// <summary>
/// The arithmetic of the difficulty that follows the player: quick levels earn points and slow ones lose them, and with enough of them
/// the delta moves by one tier. All of it is plain numbers.
/// </summary>
public static class DynamicDifficultyHandler
{
    public const int DEFAULT_MIN_DELTA = -5;
    public const int DEFAULT_MAX_DELTA = 5;

    private const int PriceOfEndTier = 1;
    private const int LeastLevelsBetweenChecks = 2;

    public static bool IsActiveForLevel(int currentLevel, int unlockLevel) => currentLevel >= unlockLevel;

    /// <summary>The ends of the scale: the lowest and the highest tier of a list.</summary>
    public static (int Min, int Max) GetDeltaRangeFromTiers(
        List<int>? difficultyTiers, int defaultMin = DEFAULT_MIN_DELTA, int defaultMax = DEFAULT_MAX_DELTA)
    {
        if (difficultyTiers is not { Count: > 0 })
            return (defaultMin, defaultMax);
        var (min, max) = (difficultyTiers[0], difficultyTiers[0]);
        foreach (var tier in difficultyTiers)
            (min, max) = (Math.Min(min, tier), Math.Max(max, tier));
        return (min, max);
    }

    public static int ClampDelta(int delta, int minDelta, int maxDelta) => Math.Max(minDelta, Math.Min(delta, maxDelta));

    /// <summary>The points that it takes to enter a tier. The last ones at both ends are cheap to enter and dear to leave.</summary>
    public static int GetPtsForTier(int tier, int minDelta, int maxDelta, int basePointsRequired, int pointsIncreasePerDelta) =>
        tier > minDelta && tier < maxDelta ? basePointsRequired + pointsIncreasePerDelta * (Math.Abs(tier) / 2) : PriceOfEndTier;

    /// <summary>The further from normal, the sooner the next look; at the ends of the scale after every level.</summary>
    public static int GetLevelsUntilCheck(int currentDelta, int minDelta, int maxDelta, int baseLevelInterval, int intervalDecreasePerDelta)
    {
        if (currentDelta <= minDelta || currentDelta >= maxDelta)
            return 1;
        return Math.Max(LeastLevelsBetweenChecks, baseLevelInterval - intervalDecreasePerDelta * Math.Abs(currentDelta));
    }

    public static int GetPointsRequiredToIncreaseDelta(
        int currentDelta, int minDelta, int maxDelta, int basePointsRequired, int pointsIncreasePerDelta) =>
        GetPtsForTier(currentDelta + 1, minDelta, maxDelta, basePointsRequired, pointsIncreasePerDelta);

    public static int GetPointsRequiredToDecreaseDelta(
        int currentDelta, int minDelta, int maxDelta, int basePointsRequired, int pointsIncreasePerDelta) =>
        GetPtsForTier(currentDelta - 1, minDelta, maxDelta, basePointsRequired, pointsIncreasePerDelta);

    public static bool ShouldCheckDeltaAdjustment(
        int levelsCompletedSinceLastCheck, int currentDelta, int minDelta, int maxDelta, int baseLevelInterval, int intervalDecreasePerDelta) =>
        levelsCompletedSinceLastCheck >= GetLevelsUntilCheck(currentDelta, minDelta, maxDelta, baseLevelInterval, intervalDecreasePerDelta);

    /// <summary>The points after a level: one step for each full threshold of seconds between the player's time and the usual one.</summary>
    public static int ProcessPerformance(float playerTime, float medianTime, float timeThreshold, int currentPoints, int maxPointsPerLevel = 1)
    {
        var ahead = medianTime - playerTime;
        if (timeThreshold <= 0 || Math.Abs(ahead) < timeThreshold)
            return currentPoints;
        var steps = (int)Math.Min(MathF.Floor(Math.Abs(ahead) / timeThreshold), Math.Max(1, maxPointsPerLevel));
        return ahead > 0 ? currentPoints + steps : currentPoints - steps;
    }

    /// <summary>Moves by one tier at most.</summary>
    public static (int newDelta, bool changed) CheckDeltaAdjustment(
        int currentDelta, int currentPoints, int pointsRequiredToIncrease, int pointsRequiredToDecrease, int minDelta, int maxDelta)
    {
        if (currentPoints >= pointsRequiredToIncrease && currentDelta < maxDelta)
            return (currentDelta + 1, true);
        if (currentPoints <= -pointsRequiredToDecrease && currentDelta > minDelta)
            return (currentDelta - 1, true);
        return (currentDelta, false);
    }

    /// <summary>Moves as many tiers as the points pay for.</summary>
    public static (int newDelta, bool changed) CheckDeltaAdjustmentMultiTier(
        int currentDelta, int currentPoints, int minDelta, int maxDelta, int basePointsRequired, int pointsIncreasePerDelta)
    {
        var delta = currentDelta;
        var step = Math.Sign(currentPoints);
        var end = step > 0 ? maxDelta : minDelta;
        for (var left = Math.Abs(currentPoints); step != 0 && (end - delta) * step > 0; delta += step)
        {
            left -= GetPtsForTier(delta + step, minDelta, maxDelta, basePointsRequired, pointsIncreasePerDelta);
            if (left < 0)
                break;
        }
        return (delta, delta != currentDelta);
    }
}
