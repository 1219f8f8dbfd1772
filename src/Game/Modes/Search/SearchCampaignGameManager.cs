using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The campaign: the levels along the map.</summary>
public sealed class SearchCampaignGameManager(GameStore store) : SearchGameManager(store, "campaign_data")
{
    protected override WSLevel? FindLevel(int levelIndex) => _Store.GetLevel(levelIndex);
}
