namespace Tallowmere.ZozeVezari;

/// <summary>Which additional mediation partners take part.</summary>
public sealed class RC_AdsMediations
{
    public RC_AdsMediations_Amazon amazon = new();
    public RC_AdsMediations_Pubmatic pubmatic = new();
    public RC_AdsMediations_Pubnative pubnative = new();
}

public sealed class RC_AdsMediations_Amazon
{
    public bool is_available;
}

public sealed class RC_AdsMediations_Pubmatic
{
    public bool is_available;
}

public sealed class RC_AdsMediations_Pubnative
{
    public bool is_available;
}

/// <summary>The watch over the quality of advertisements.</summary>
public sealed class RC_AppHarbr
{
    public bool enabled;
    public int interstitial_time_limit;
    public bool mute_sounds;
    public bool report_incidents;
    public bool report_blocks;
}

/// <summary>The question for privacy consent.</summary>
public sealed class RC_CmpConsent
{
    public int time_since_last_popup_minutes;
    public bool enabled;
}

/// <summary>The question for the advertising identifier, on systems that have one.</summary>
public sealed class RC_IDFA
{
    public bool ask_on_startup;
    public Availability availability_conditions = new();
    public bool show_popup_first;
}
