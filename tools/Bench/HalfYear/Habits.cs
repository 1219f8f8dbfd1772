namespace Fernhollow.Bench;

/// <summary>How somebody plays, evening for evening.</summary>
/// <param name="Levels">Campaign levels in an evening.</param>
/// <param name="Pace">The time for a level, as a share of what people usually need.</param>
/// <param name="Hints">In how many of the levels a letter is bought.</param>
/// <param name="BonusWords">How many of the bonus words are seen.</param>
/// <param name="Others">After how many of the levels those of other modes are played that wait on the map.</param>
/// <param name="DailySteps">How many of the day's seven levels are played.</param>
/// <param name="Evenings">On how many evenings there is time to play. Two in a row are never missed.</param>
internal sealed record Habits(string Name, int Levels, double Pace, double Hints, double BonusWords, double Others, int DailySteps, double Evenings)
{
    public static readonly Habits[] All =
    [
        new("beginner", Levels: 5, Pace: 1.5, Hints: 0.35, BonusWords: 0.2, Others: 0.6, DailySteps: 2, Evenings: 0.87),
        new("steady", Levels: 12, Pace: 1, Hints: 0.15, BonusWords: 0.4, Others: 0.9, DailySteps: 4, Evenings: 0.93),
        new("keen", Levels: 40, Pace: 0.75, Hints: 0.05, BonusWords: 0.7, Others: 1, DailySteps: 7, Evenings: 1),
    ];
}
