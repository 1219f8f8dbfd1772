namespace Tallowmere.ZozeVezari;

/// <summary>When advertisements may come, how long their requests may take, and their ad units.</summary>
public sealed class RC_Ads
{
    public RC_Ads_Availability availability = new();
    public RC_Ads_AppOpen app_open = new();
    public RC_Ads_Cascade cascade = new();
    public RC_Ads_AdUnits adUnits = new();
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
    public string comment = "";
    public RC_AdsInterstitialAdOverlay ad_overlay = new();
}

/// <summary>The short "coffee break" notice in front of a full-screen advertisement.</summary>
public sealed class RC_AdsInterstitialAdOverlay
{
    public bool is_enabled = true;
    public int time_on_screen_ms = 500;
    public string comment = "";
}

public sealed class RC_Ads_Availability_Banners
{
    public bool show_always;
    public Availability availability_conditions = new();
}

/// <summary>Advertisements while the app opens or comes back. Sessions count launches; a negative one means never.</summary>
public sealed class RC_Ads_AppOpen
{
    public int interval;
    public int cold_start_session;
    public int background_min_session;
    /// <summary>Seconds that the splash may wait for the advertisement.</summary>
    public int splash_timeout;
    /// <summary>Minutes away from the app before one may show on the return; 0 switches that off.</summary>
    public int background_time_to_show_min;
}

public sealed class RC_Ads_Cascade
{
    public int BannerRequestDelaySec;
    public int BannerPremiumTimeoutSec;
    public int BannerNoFillTimeoutSec;
    public int BannerRefreshNoFillTimeoutSec;
    public int InterstitialDelaySec;
    public int RewardedRequestDelaySec;
    public int AppOpenRequestDelaySec;
    public string Banners = "";
    public string Interstitials = "";
    public string Rewarded = "";
    public string AppOpenAds = "";
    public bool SingleMediation;
}

public sealed class RC_Ads_AdUnits
{
    public RC_Ads_AdUnits_Banner1M banner1M = new();
    public RC_Ads_AdUnits_Interstitial1M interstitial1M = new();
    public RC_Ads_AdUnits_Rewarded1M rewarded1M = new();
}

public sealed class RC_Ads_AdUnits_Banner1M
{
    public string android = "";
    public string iOS = "";
}

public sealed class RC_Ads_AdUnits_Interstitial1M
{
    public string android = "";
    public string iOS = "";
}

public sealed class RC_Ads_AdUnits_Rewarded1M
{
    public string android = "";
    public string iOS = "";
}
