namespace Tallowmere;

/// <summary>What the transitions ask the campaign: whether it is being played, and which background belongs to its levels.</summary>
public interface ICampaignPlaces
{
    bool InSearchCampaignMode { get; }

    /// <summary>The background of the level being played; null when it has none.</summary>
    string? CurrentBackground { get; }

    /// <summary>The background of a level; empty when it has none.</summary>
    string BackgroundOf(int level);
}
