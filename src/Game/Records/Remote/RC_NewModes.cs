namespace Tallowmere.ZozeVezari;

/// <summary>The quote modes, of which one is active at a time.</summary>
public sealed class RC_NewModes
{
    public bool is_enabled;
    public Availability availability_conditions = new();
}

/// <summary>The active quote mode: letter wheel 0, drag the words 1, word search 2, blocks 3.</summary>
public sealed class RC_NewModesActiveMode
{
    public int active_mode_in_map;
    public string comment = "";
}

/// <summary>The hints of the quote modes: "CONNECT_LETTER", "CONNECT_SHUFFLE", "DRAG_LETTER" and "DRAG_DISTRACTOR".</summary>
public sealed class RC_NewModesHints
{
    public List<RC_NewModesHints_Hints> hints = [];
}

public sealed class RC_NewModesHints_Hints
{
    public string name = "";
    public int cost;
    public int initial_amount;
    public Availability availability_conditions = new();
}

/// <summary>The map of the quote modes.</summary>
public sealed class RC_NewModesMap
{
    public bool auto_open_first_level;
    public RC_NewModesMap_RewardsOnFinish rewards_on_finish = new();
    public RC_NewModesMap_ForceMaxLevels force_max_levels = new();
    public RC_NewModesMap_Gifts gifts = new();
}

public sealed class RC_NewModesMap_RewardsOnFinish
{
    public int coins;
}

/// <summary>Ends the map at a level, however many quotes there are.</summary>
public sealed class RC_NewModesMap_ForceMaxLevels
{
    public bool is_enabled;
    public int max_levels;
    public string comment = "";
}

public sealed class RC_NewModesMap_Gifts
{
    public bool is_available;
    /// <summary>Puts one on the fifth level in any case.</summary>
    public bool force_gift_on_early_levels;
    public string comment = "";
    public int gift_every_x_levels;
    public RC_NewModesMap_Gifts_Reward reward = new();
}

public sealed class RC_NewModesMap_Gifts_Reward
{
    public int coins;
    public int hints;
}
