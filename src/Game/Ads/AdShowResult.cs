namespace Kestrelkit.Ads;

/// <summary>How the showing of an advertisement ended.</summary>
public enum AdShowResult
{
    Completed = 0,
    /// <summary>It was watched to its end, and the player gets what was promised.</summary>
    Rewarded = 1,
    Canceled = 2,
    Failed = 3,
}
