namespace Kestrelkit.Ads;

/// <summary>The names under which the bidder knows this game and its places for advertisements.</summary>
public sealed class AmazonConfig
{
    public string _AndroidAppID = "";
    public string _AndroidBannerSlotID = "";
    public string _AndroidInterstitialSlotID = "";
    public string _AndroidRewardedSlotID = "";
    public string _AndroidAppOpenSlotID = "";

    public string AppID => _AndroidAppID.Trim();

    /// <summary>Empty for a format that it doesn't bid for.</summary>
    public string GetSlotID(AdFormat format) => format switch
    {
        AdFormat.BANNER => _AndroidBannerSlotID,
        AdFormat.INTERSTITIAL => _AndroidInterstitialSlotID,
        AdFormat.REWARDED => _AndroidRewardedSlotID,
        AdFormat.APPOPEN => _AndroidAppOpenSlotID,
        _ => "",
    };
}
