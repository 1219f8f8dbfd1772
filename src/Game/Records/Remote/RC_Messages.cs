namespace Tallowmere.ZozeVezari;

/// <summary>Whether a short message comes before a hint takes effect.</summary>
public sealed class RC_MessageSettings
{
    public bool show_spacer_before_hints;
}

/// <summary>The texts that cheer the player on. Intervals count campaign levels; below 2 means every level.</summary>
public sealed class RC_MotivationalStrings
{
    public bool is_available;
    public Availability availability_conditions = new();
    public RC_MotivationalStrings_ShortString short_string_end_game = new();
    public RC_MotivationalStrings_ShortString short_string_mid_game = new();
    public RC_MotivationalStrings_MainString main_string = new();
}

public sealed class RC_MotivationalStrings_ShortString
{
    public bool is_enabled;
    public int interval;
    /// <summary>Inside a level: which found word it follows, counted from 0.</summary>
    public int word_index;
    public bool only_show_on_extra_words;
    public string comment = "";
}

public sealed class RC_MotivationalStrings_MainString
{
    public int interval;
    /// <summary>No subject comes back before all others had their turn.</summary>
    public bool force_loop_all_types;
    public string comment = "";
}
