/*
 * Turns changes in dynamic difficulty and in the brain score into analytics events. Each method is
 * a single static step: it packs its arguments into parameters and hands them to LogEvent. Nothing
 * is remembered between calls, so old values, new values and thresholds have to come from the
 * caller. Whole numbers pass through Text first, while the seconds of the time penalty are
 * formatted here to one decimal.
 */
using System.Globalization;

namespace Kestrelkit.Analytics;

// How hard the campaign is, and how awake the mascot.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// STEP holds the move and RESULT its direction: 1 to 3 gives "1-&gt;3" and "Increase", 3 to 1
    /// gives "3-&gt;1" and "Decrease". The comparison is strict, so call this only when the two
    /// values differ; a check that changes nothing belongs to
    /// LogDynamicDifficultyDeltaCheckNoChange.
    /// </summary>
    public static void LogDynamicDifficultyDeltaChanged(int previousDelta, int newDelta, int level, int pointsAccumulated) => LogEvent(
        AnalyticsEvent.DYNAMIC_DIFFICULTY_DELTA_CHANGED,
        [
            new(PARAM_DYNAMIC_DIFFICULTY_DELTA, Text(newDelta)),
            new(AnalyticsParam.STEP, $"{Text(previousDelta)}->{Text(newDelta)}"),
            new(AnalyticsParam.RESULT, previousDelta < newDelta ? "Increase" : "Decrease"),
            new(AnalyticsParam.LEVEL_ID, Text(level)),
            new(AnalyticsParam.COUNT, Text(pointsAccumulated)),
        ]);

    /// <summary>The difficulty was looked at and stays as it is.</summary>
    public static void LogDynamicDifficultyDeltaCheckNoChange(int delta, int points, int pointsForIncrease, int pointsForDecrease, int level) => LogEvent(
        AnalyticsEvent.DYNAMIC_DIFFICULTY_DELTA_NO_CHANGE,
        [
            new(PARAM_DYNAMIC_DIFFICULTY_DELTA, Text(delta)),
            new(AnalyticsParam.LEVEL_ID, Text(level)),
            new(AnalyticsParam.COUNT, Text(points)),
            new("points_for_increase", Text(pointsForIncrease)),
            new("points_for_decrease", Text(pointsForDecrease)),
        ]);

    /// <summary>The difficulty of a language moves for the first time.</summary>
    public static void LogDynamicDifficultyFirstDeltaSet(int delta, int level) => LogEvent(
        AnalyticsEvent.DYNAMIC_DIFFICULTY_FIRST_DELTA_SET,
        [new(PARAM_DYNAMIC_DIFFICULTY_DELTA, Text(delta)), new(AnalyticsParam.LEVEL_ID, Text(level))]);

    /// <summary>Help that a finished level counts as time.</summary>
    public static void LogDynamicDifficultyTimePenalty(int level, float seconds) => LogEvent(
        AnalyticsEvent.DYNAMIC_DIFFICULTY_TIME_PENALTY,
        [new(AnalyticsParam.LEVEL_ID, Text(level)), new(AnalyticsParam.TIME, seconds.ToString("F1", CultureInfo.CurrentCulture))]);

    /// <summary>Days without play have cost some of the mascot's wits.</summary>
    public static void LogBrainDayPenaltyApplied(int periodsMissed, int pointsDecreased, int newBrainScore, DateTime lastStored, DateTime appOpened) => LogEvent(
        AnalyticsEvent.BRAIN_DAY_PENALTY_APPLIED,
        [
            new(AnalyticsParam.COUNT, Text(pointsDecreased)),
            new(AnalyticsParam.RESULT, $"{Text(periodsMissed)} days -> {Text(newBrainScore)} brain score"),
            new(AnalyticsParam.VALUE, Text(newBrainScore)),
        ]);

    /// <summary>
    /// COUNT holds the score reached after the rise. In LogBrainDayPenaltyApplied the score is
    /// under VALUE and COUNT holds the points lost, so the two events cannot be read by the same
    /// key.
    /// </summary>
    public static void LogBrainScoreIncreased(int thresholdsReached, int pointsAdded, int newBrainScore) =>
        LogEvent(AnalyticsEvent.BRAIN_SCORE_INCREASED, [new(AnalyticsParam.COUNT, Text(newBrainScore))]);
}
