namespace Kestrelkit.Ads;

/// <summary>The kinds of advertisements. Saved data holds the numbers, reports hold the names.</summary>
public enum AdFormat
{
    BANNER = 0,
    /// <summary>Full-screen, between levels.</summary>
    INTERSTITIAL = 1,
    /// <summary>Full-screen, asked for by the player, who gets something for it.</summary>
    REWARDED = 2,
    /// <summary>Full-screen, while the app opens.</summary>
    APPOPEN = 3,
    /// <summary>A medium rectangle.</summary>
    MREC = 4,
}
