namespace Tallowmere.ZozeVezari;

/// <summary>The timed levels.</summary>
public sealed class RC_CompetitiveMode
{
    public bool is_available;
    public Availability availability_conditions = new();
    public RC_CompetitiveMode_OnBoardingPopup on_boarding_popup = new();
    /// <summary>Percent added to the time that people usually need.</summary>
    public int level_time_offset_percentage;
    /// <summary>Seconds left when the clock starts to warn.</summary>
    public int time_left_warning;
    public string comment = "";
    public RC_CompetitiveMode_ContinueAfterLosing continue_after_losing = new();
    public RC_CompetitiveMode_Rewards rewards = new();
    public RC_CompetitiveMode_SpeedBonus speed_bonus = new();
    public RC_CompetitiveMode_ShowPopupForNormalCampaign show_popup_for_normal_campaign = new();
}

public sealed class RC_CompetitiveMode_OnBoardingPopup
{
    public bool show_in_home;
    public int campaign_level;
    public string comment = "";
}

/// <summary>More time for coins when the clock has run out.</summary>
public sealed class RC_CompetitiveMode_ContinueAfterLosing
{
    public bool is_available;
    public int coins_to_continue;
    public int time_continue_in_seconds;
    public string comment = "";
}

/// <summary>Prizes on the way: after so many levels the first one, after so many more the next.</summary>
public sealed class RC_CompetitiveMode_Rewards
{
    public List<int> every_x_level = [];
    public bool loop_levels;
    public string comment = "";
    public List<RC_CompetitiveMode_Rewards_Prizes> prizes = [];
    public bool loop_prizes;
}

public sealed class RC_CompetitiveMode_Rewards_Prizes
{
    public int coins;
    public int hint;
    public int fan;
    public int bomb;
}

/// <summary>Extra points for a win within a part of the level's time.</summary>
public sealed class RC_CompetitiveMode_SpeedBonus
{
    public bool is_available;
    public int radiance_extra_points;
    public int target_time_percentage;
    public string comment = "";
}

/// <summary>After several losses in a row, an invitation back to the quiet campaign.</summary>
public sealed class RC_CompetitiveMode_ShowPopupForNormalCampaign
{
    public bool is_available;
    public int after_x_consecutive_losses;
    public string comment = "";
}
