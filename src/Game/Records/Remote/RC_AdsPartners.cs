namespace Tallowmere.ZozeVezari;

/// <summary>Which additional mediation partners take part.</summary>
public sealed class RC_AdsMediations
{
    public RC_AdsMediations_Amazon amazon = new();
}

public sealed class RC_AdsMediations_Amazon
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
    public bool enabled;
}
