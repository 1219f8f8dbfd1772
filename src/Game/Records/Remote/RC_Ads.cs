namespace Tallowmere.ZozeVezari;

/// <summary>When advertisements may come.</summary>
public sealed class RC_Ads
{
    public RC_Ads_Availability availability = new();
    public RC_Ads_AppOpen app_open = new();
}

public sealed class RC_Ads_Availability
{
    public RC_Ads_Availability_Interstitials interstitials = new();
    public RC_Ads_Availability_Banners banners = new();
}

/// <summary>Full-screen advertisements between levels.</summary>
public sealed class RC_Ads_Availability_Interstitials
{
    /// <summary>One after every so many games; 1 or less allows one after each.</summary>
    public int interval;
    public Availability availability_conditions = new();
    public int minimum_time_between_ads_in_seconds;
    public RC_AdsInterstitialAdOverlay ad_overlay = new();
}

/// <summary>The short "coffee break" notice in front of a full-screen advertisement.</summary>
public sealed class RC_AdsInterstitialAdOverlay
{
    public bool is_enabled = true;
    public int time_on_screen_ms = 500;
}

public sealed class RC_Ads_Availability_Banners
{
    public Availability availability_conditions = new();
}

/// <summary>Advertisements while the app opens or comes back. Sessions count launches; a negative one means never.</summary>
public sealed class RC_Ads_AppOpen
{
    public int cold_start_session;
    public int background_min_session;
    /// <summary>Seconds that the splash may wait for the advertisement.</summary>
    public int splash_timeout;
    /// <summary>Minutes away from the app before one may show on the return; 0 switches that off.</summary>
    public int background_time_to_show_min;
}
