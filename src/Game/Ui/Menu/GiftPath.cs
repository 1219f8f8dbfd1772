namespace Tallowmere;

/// <summary>
/// The path along the gifts of a week, as far as it has come. Day d can be opened from 2d − 1 on, and is done from 2d on; between two days
/// lies the way.
/// </summary>
public sealed class GiftPath
{
    private const float ContinuingSpeed = 2.1f;
    private const float FreshSpeed = 12;
    private const float LastStepSpeed = 3.9f;

    // A little before its place the next day opens, and the path goes on a little behind it.
    private const float Reach = 0.15f;
    private const float Beyond = 0.1f;

    private int _day;
    private bool _isCollected;
    private bool _continues;

    public float Fill { get; private set; }

    private float Goal => _isCollected ? 2 * _day + Beyond : 2 * _day - 1 + Beyond;

    private float LastStep => MathF.Round(Goal);

    /// <param name="day">From 1.</param>
    /// <param name="continues">Goes on slowly from where it is; otherwise it begins anew.</param>
    /// <param name="days">How many there are.</param>
    public void Start(int day, bool isCollected, bool continues, int days)
    {
        (_day, _isCollected, _continues) = (day, isCollected, continues);
        // After the last gift comes the first.
        if (!continues || (day == 1 && Fill >= 2 * days) || Fill > Goal)
            Fill = 0;
    }

    /// <summary>False when it has arrived.</summary>
    public bool Advance(float seconds)
    {
        var speed = _continues ? ContinuingSpeed : Fill < LastStep - 1 ? FreshSpeed : LastStepSpeed;
        Fill = Math.Min(Fill + speed * seconds, Goal);
        return Fill < Goal;
    }

    public DailyChallengeStepType StateOf(int day) =>
        Fill > 2 * day - Reach ? DailyChallengeStepType.Completed
        : Fill > 2 * day - 1 - Reach && day == _day && !_isCollected ? DailyChallengeStepType.Active
        : DailyChallengeStepType.Inactive;
}
