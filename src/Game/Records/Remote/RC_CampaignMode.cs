namespace Tallowmere.ZozeVezari;

/// <summary>The campaign.</summary>
public sealed class RC_CampaignMode
{
    public RC_CampaignSettings settings = new();
}

/// <summary>A won chapter may lead back to the map, which then hands over its medal and pays extra points.</summary>
public sealed class RC_CampaignSettings
{
    public bool return_to_home_on_chapter_won;
    public int extra_points_on_chapter_won;
}
