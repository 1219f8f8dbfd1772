namespace Tallowmere.ZozeVezari;

/// <summary>The daily missions: how many a day and what they pay.</summary>
public sealed class RC_DailyMissions
{
    public bool is_available = true;
    public Availability availability_conditions = new();
    public RC_DailyMissions_Finish finish = new();
    public int missions_count = 3;
    public bool use_harder_missions_on_consecutive_days = true;
    public RC_DailyMissions_Rewards rewards = new();
}

/// <summary>Whether the level's end turns to the missions by itself when one is done.</summary>
public sealed class RC_DailyMissions_Finish
{
    public bool auto_scroll_when_new_mission_available = true;
    public bool auto_scroll_once_per_session;
}

public sealed class RC_DailyMissions_Rewards
{
    /// <summary>A mission pays one of these, drawn by chance among those the player can use.</summary>
    public RC_DailyMissions_Reward individual = new();
    public RC_DailyMissions_Reward on_full_complete = new();
}

public sealed class RC_DailyMissions_Reward
{
    public int x2_coins_minutes;
    public int coins = 10;
    public int hint;
    public int fan;
    public int bomb;
    public int shuffle;
    public int tile;
    public int letter;
    public int letter_drag;
    public int delete_drag;

    public bool HasAnyReward =>
        x2_coins_minutes > 0 || coins > 0 || hint > 0 || fan > 0 || bomb > 0 ||
        shuffle > 0 || tile > 0 || letter > 0 || letter_drag > 0 || delete_drag > 0;
}
