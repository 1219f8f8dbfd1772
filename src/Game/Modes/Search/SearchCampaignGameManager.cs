namespace Tallowmere;

/// <summary>The campaign: the levels along the map.</summary>
public sealed class SearchCampaignGameManager(GameStore store) : SearchGameManager(store, "campaign_data");
