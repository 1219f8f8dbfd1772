using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>What the transitions ask the campaign: whether it is being played, and where its levels lie.</summary>
public interface ICampaignPlaces
{
    bool InSearchCampaignMode { get; }

    /// <summary>Timed levels are played where the campaign is.</summary>
    bool InSearchCompetitiveMode => false;

    /// <summary>The one that is played next, whatever is played now; 0 for none.</summary>
    int GetNextCampaignLevel() => 0;

    WSSubChapter? GetCurrentSubChapter();

    WSSubChapter? GetSubChapterForLevel(int levelIndex);
}
