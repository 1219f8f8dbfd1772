namespace Tallowmere.ZozeVezari;

/// <summary>The blocks mode and its map of floors.</summary>
public sealed class RC_BlocksMode
{
    public bool is_available;
    public Availability availability_conditions = new();
    public bool show_button_at_home;
    public RC_BlocksMode_ShowButtonAtCampaignFinish show_button_at_campaign_finish = new();
    public bool show_button_at_campaign_category_finish;
    public bool auto_exit_finish;
    public bool auto_open_first_level_in_map;
    public RC_BlocksMode_MapLayout map_layout = new();
    public RC_BlocksMode_MapRewards map_rewards = new();
}

public sealed class RC_BlocksMode_ShowButtonAtCampaignFinish
{
    public bool is_available;
    public int after_x_session_games;
    public bool show_only_if_no_blocks_games_played;
    public string comment = "";
}

/// <summary>The map's first height, and by how much it grows when the top is reached.</summary>
public sealed class RC_BlocksMode_MapLayout
{
    public int initial_available_levels;
    public int levels_increment;
    public string comment = "";
}

public sealed class RC_BlocksMode_MapRewards
{
    public RC_BlocksMode_MapRewards_OnCheckpoint on_checkpoint = new();
    public string comment = "";
    public RC_BlocksMode_MapRewards_MidCheckpoints mid_checkpoints = new();
}

/// <summary>What a floor with a medal pays. There are three of them, evenly spread.</summary>
public sealed class RC_BlocksMode_MapRewards_OnCheckpoint
{
    public int coins;
    public int hints_shuffle;
    public int hints_letter;
    public int hints_tile;
    public bool intermediate_award_extra_radiance;
    public int extra_radiance_points;
    public string comment = "";
}

/// <summary>Gifts on the floors between the medals.</summary>
public sealed class RC_BlocksMode_MapRewards_MidCheckpoints
{
    public bool is_available;
    /// <summary>Puts one on the fifth floor in any case.</summary>
    public bool force_gift_on_early_levels;
    public string comment = "";
    public int gift_every_x_levels;
    public RC_BlocksMode_MapRewards_MidCheckpoints_Reward reward = new();
}

public sealed class RC_BlocksMode_MapRewards_MidCheckpoints_Reward
{
    public int coins;
    public int hints_shuffle;
    public int hints_letter;
    public int hints_tile;
}
