using System.Globalization;
using static Tallowmere.ZozeVezari.DynamicDifficultyHandler;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// Makes the campaign follow the player: after each level won it compares the time with that of other people, and once in a while it moves
/// the difficulty of the language that is played in.
/// </summary>
public sealed class DynamicDifficultyObserver : MonoObserver
{
    private const int BombPenaltyFactor = 3;
    private const string DeltaProperty = "dynamic_difficulty_delta";

    /// <summary>The record of the level that has just ended. Whoever makes the observer says where it is.</summary>
    public GameInfoRecord Record { get; set; } = new();

    private static RC_DynamicDifficulty Settings => Vor.dynamic_difficulty;

    private static (int Min, int Max) Range => GetDeltaRangeFromTiers(Settings.difficulty_tiers);

    /// <summary>How hard the language is that is played in. 0 is as the levels were written.</summary>
    public static int GetCurrentDelta() => Vor.DynamicDifficultyData.GetDelta(ConfigData.LanguageOfPlay);

    /// <summary>Sets the difficulty by hand, for trying it out.</summary>
    public static void SetDelta(int delta)
    {
        delta = ClampDelta(delta, Range.Min, Range.Max);
        if (Vor.DynamicDifficultyData.GetState(ConfigData.LanguageOfPlay) is not { } state || state.Delta == delta)
            return;
        (state.Delta, state.Points) = (delta, 0);
        Vor.Save();
        TellDelta(delta);
    }

    /// <summary>Starts the language that is played in afresh, for trying it out.</summary>
    public static void ResetDifficulty()
    {
        if (Vor.DynamicDifficultyData.GetState(ConfigData.LanguageOfPlay) is not { } state)
            return;
        state.Delta = state.Points = state.LevelsCompletedSinceLastCheck = 0;
        Vor.Save();
    }

    protected override void OnStart()
    {
        if (Vor.Initialized)
            TellDelta(GetCurrentDelta());
        RegisterEvent<GameStore, GameFinishEvent>(OnGameFinished);
    }

    private void OnGameFinished(GameFinishEvent end)
    {
        if (!Settings.is_available || !end.Success || end.GameMode != GameMode.SearchCampaign
            || !IsActiveForLevel(end.Level, Settings.availability_conditions.levels))
            return;
        var language = ConfigData.LanguageOfPlay;
        var usualTime = LevelContent.Current.SolveTimes.GetMedianTime(Record.wordsFound.Count, language);
        if (usualTime <= 0 || Vor.DynamicDifficultyData.GetState(language) is not { } state)
            return;

        var faster = Settings.allow_faster_tier_change;
        state.Points = ProcessPerformance(
            GetFairTime(end), usualTime, Settings.time_threshold_in_seconds, state.Points, faster.is_enabled ? faster.max_points_per_level : 1);
        state.LevelsCompletedSinceLastCheck++;
        state.TotalLevelsAtCurrentDelta++;
        if (ShouldCheckDeltaAdjustment(
            state.LevelsCompletedSinceLastCheck,
            state.Delta,
            Range.Min,
            Range.Max,
            Settings.levels_between_checks,
            Settings.levels_checks_decrease_per_tier))
            EvaluateDeltaAdjustment(state, end.Level);
        Vor.Save();
    }

    /// <summary>The player's time as if played without help: each kind of hint used adds to it, and each bonus word gives some back.</summary>
    private float GetFairTime(GameFinishEvent end)
    {
        var penalty = Record.hintLetter > 0 || Record.hintFan > 0 ? Settings.points_required_for_tier : 0;
        if (Record.hintBomb > 0)
            penalty += BombPenaltyFactor * Settings.points_required_for_tier;
        if (Record.hintsUsed > 0)
            AnalyticsManager.LogDynamicDifficultyTimePenalty(end.Level, penalty);
        return Math.Max(0, end.Time + penalty - Record.extraWordsFound.Count * Settings.time_threshold_in_seconds);
    }

    private static void EvaluateDeltaAdjustment(DynamicDifficultyData.StatePerLanguage state, int level)
    {
        var (min, max) = Range;
        var (price, increase) = (Settings.points_required_for_tier, Settings.points_increase_per_tier);
        var up = GetPointsRequiredToIncreaseDelta(state.Delta, min, max, price, increase);
        var down = GetPointsRequiredToDecreaseDelta(state.Delta, min, max, price, increase);
        var (delta, changed) = Settings.allow_faster_tier_change.is_enabled
            ? CheckDeltaAdjustmentMultiTier(state.Delta, state.Points, min, max, price, increase)
            : CheckDeltaAdjustment(state.Delta, state.Points, up, down, min, max);
        state.LevelsCompletedSinceLastCheck = 0;
        if (!changed)
        {
            // Nothing follows at the ends of the scale. What piles up there would only make the way back longer.
            if (state.Delta >= max)
                state.Points = Math.Min(state.Points, down);
            else if (state.Delta <= min)
                state.Points = Math.Max(state.Points, -up);
            AnalyticsManager.LogDynamicDifficultyDeltaCheckNoChange(state.Delta, state.Points, up, down, level);
            return;
        }
        var (previous, points) = (state.Delta, state.Points);
        state.Delta = ClampDelta(delta, min, max);
        state.Points = 0;
        state.TotalLevelsAtCurrentDelta = 0;
        if (state.FirstDeltaSetSent == 0)
        {
            state.FirstDeltaSetSent = 1;
            AnalyticsManager.LogDynamicDifficultyFirstDeltaSet(state.Delta, level);
        }
        TellDelta(state.Delta);
        AnalyticsManager.LogDynamicDifficultyDeltaChanged(previous, state.Delta, level, points);
    }

    private static void TellDelta(int delta) =>
        AnalyticsManager.SetUserProperty(DeltaProperty, delta.ToString(CultureInfo.InvariantCulture));
}
