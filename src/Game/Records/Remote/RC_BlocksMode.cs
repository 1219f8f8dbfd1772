namespace Tallowmere.ZozeVezari;

/// <summary>The blocks mode and its map of floors.</summary>
public sealed class RC_BlocksMode
{
    public bool is_available;
    public Availability availability_conditions = new();
    public bool show_button_at_home;
    public RC_BlocksMode_MapLayout map_layout = new();
    public RC_BlocksMode_MapRewards map_rewards = new();
}

/// <summary>The map's first height, and by how much it grows when the top is reached.</summary>
public sealed class RC_BlocksMode_MapLayout
{
    public int initial_available_levels;
    public int levels_increment;
}

public sealed class RC_BlocksMode_MapRewards
{
    public RC_BlocksMode_MapRewards_OnCheckpoint on_checkpoint = new();
    public RC_BlocksMode_MapRewards_MidCheckpoints mid_checkpoints = new();
}

/// <summary>What a floor with a medal pays. There are three of them, evenly spread.</summary>
public sealed class RC_BlocksMode_MapRewards_OnCheckpoint
{
    public int coins;
    public int hints_shuffle;
    public int hints_letter;
    public int hints_tile;
}

/// <summary>Gifts on the floors between the medals.</summary>
public sealed class RC_BlocksMode_MapRewards_MidCheckpoints
{
    public bool is_available;
    /// <summary>Puts one on the fifth floor in any case.</summary>
    public bool force_gift_on_early_levels;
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
