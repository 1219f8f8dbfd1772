namespace Kestrelkit.Ads;

/// <summary>How an advertisement ended.</summary>
public enum AdShowResult
{
    Completed = 0,
    Rewarded = 1,
    Canceled = 2,
    Failed = 3,
}
