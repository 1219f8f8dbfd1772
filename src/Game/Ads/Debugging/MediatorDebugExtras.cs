namespace Kestrelkit.Ads;

/// <summary>A line that a source adds to what developers see of it.</summary>
public readonly record struct DebugEntry(string Label, string Value);

/// <summary>What a source has to say beside the state of its handlers: about itself, and about single formats.</summary>
public sealed record MediatorDebugExtras(List<DebugEntry> MediatorEntries, Dictionary<AdFormat, List<DebugEntry>> FormatEntries);

/// <summary>Labels that the developers' panel knows.</summary>
public static class AdsDebugLabels
{
    public const string BannerAutoRefresh = "AutoRefresh";
    public const string BannerFloorReload = "FloorReload";
    public const string BannerRefreshInFlight = "RefreshInFlight";
    public const string BannerReloadRetry = "ReloadRetry";
    public const string BannerRetryCount = "RetryCount";
    public const string MrecRetryCount = "MrecRetryCount";
}
