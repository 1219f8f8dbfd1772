namespace Tallowmere.ZozeVezari;

/// <summary>The brain score: a mood from 1 to 5 that lives on the points of each day.</summary>
public sealed class RC_BrainPointsLogic
{
    public bool is_available;
    public Availability availability_conditions = new();
    /// <summary>Points of one day that lift the mood once.</summary>
    public int points_needed_to_increase_delta = 50;
    public int delta_increase = 1;
    public int delta_decrease_per_day_missed = 1;
    /// <summary>Points from one rank to the next.</summary>
    public int progress_interval = 100;
    public string comment_progress = "";
}
