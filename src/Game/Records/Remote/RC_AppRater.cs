namespace Tallowmere.ZozeVezari;

/// <summary>When and how the game asks to be rated.</summary>
public sealed class RC_AppRater
{
    public Availability availability_conditions = new();
    /// <summary>Games until the question may come again.</summary>
    public int next_show;
    public int layout;
    public string comment = "";
    public RC_AppRater_ForceLayoutTopUsers force_layout_top_users = new();
}

/// <summary>Keen players get the full-screen question.</summary>
public sealed class RC_AppRater_ForceLayoutTopUsers
{
    public bool if_found_extra_words;
    public bool if_on_first_session;
    public bool if_played_extra_mode;
    public bool only_on_second_show;
    public string comment = "";
}
