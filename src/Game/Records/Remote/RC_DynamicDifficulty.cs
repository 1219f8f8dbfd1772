namespace Tallowmere.ZozeVezari;

/// <summary>How the board follows the player's pace: quick players get trickier letters, slow ones kinder letters.</summary>
public sealed class RC_DynamicDifficulty
{
    public bool is_available = true;
    public Availability availability_conditions = new();
    public int time_threshold_in_seconds = 5;
    /// <summary>The lowest and the highest number are the ends of the scale.</summary>
    public List<int> difficulty_tiers = [];
    public string comment_difficulty = "";
    public int levels_between_checks = 3;
    public int levels_checks_decrease_per_tier = 1;
    public string comment_checks = "";
    public int points_required_for_tier = 2;
    public int points_increase_per_tier = 1;
    public string comment_points = "";
    public RC_FasterTierChange allow_faster_tier_change = new();
}

/// <summary>Lets one very quick or very slow level count for several.</summary>
public sealed class RC_FasterTierChange
{
    public bool is_enabled;
    public int max_points_per_level = 3;
    public string comment = "";
}
