namespace Tallowmere.ZozeVezari;

/// <summary>The daily gift: a ladder of seven days.</summary>
public sealed class RC_DailyRewardV2
{
    public bool is_available;
    public Availability availability_conditions = new();
    public bool show_double_coins_button;
    public List<RC_DailyRewardV2_Days> days = [];
}

/// <summary>The gift of one day, 1 to 7.</summary>
public sealed class RC_DailyRewardV2_Days
{
    public int day;
    public int coins;
    public int hint;
    public int fan;
    public int bomb;
}

/// <summary>The first form of <see cref="RC_DailyRewardV2"/>: no button that doubles the coins.</summary>
public sealed class RC_DailyReward
{
    public bool is_available;
    public Availability availability_conditions = new();
    public List<RC_DailyReward_Days> days = [];
}

public sealed class RC_DailyReward_Days
{
    public int day;
    public int coins;
    public int hint;
    public int fan;
    public int bomb;
}
