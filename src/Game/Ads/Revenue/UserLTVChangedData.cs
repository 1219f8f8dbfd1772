namespace Kestrelkit.Ads;

/// <summary>An advertisement has paid.</summary>
/// <param name="LTV">What all of them together have earned with this player, in millionths.</param>
public readonly record struct UserLTVChangedData(AdFormat Source, AdRevenueData Revenue, long LTV);
