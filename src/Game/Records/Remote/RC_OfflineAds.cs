namespace Tallowmere.ZozeVezari;

/// <summary>The game's own advertisements, drawn by the game itself.</summary>
public sealed class RC_OfflineAds
{
    public RC_Banner banner = new();
    public RC_Interstitial interstitial = new();
}

public sealed class RC_Banner
{
    public bool is_enabled;
}

public sealed class RC_Interstitial
{
    public bool is_enabled;
    public bool show_offline;
    public bool show_online_if_no_real_ad_available;
    /// <summary>Which of the drawn versions to show, counted from 1.</summary>
    public int version;
    public RC_RandomSelection random_selection = new();
}

/// <summary>Picks one of several versions by chance instead of a fixed one.</summary>
public sealed class RC_RandomSelection
{
    public bool is_enabled;
    public List<int> versions = [];
    public string comment = "";
}
