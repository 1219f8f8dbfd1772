namespace Kestrelkit.Ads;

/// <summary>Why a banner that stands on the screen is loaded anew.</summary>
public enum BannerReloadReason
{
    AutoRefresh = 0,
    /// <summary>The lowest price for it has changed.</summary>
    FloorChange = 1,
}
