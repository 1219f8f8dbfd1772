using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The campaign's levels against the clock, from the quickest to the slowest.</summary>
public sealed class SearchCompetitiveGameManager : SearchGameManager
{
    private readonly CompetitiveCampaignGameData _CompetitiveData = CompetitiveCampaignGameData.Load("competitive_campaign_config_data");

    public SearchCompetitiveGameManager(GameStore store) : base(store, "competitive_campaign_data")
    {
        _CompetitiveData.UpdateFrom(Vor.competitive_mode);
        _CompetitiveData.Save(false);
    }

    public override int GetLevelIndex() => _CurrentLevel?.CompetitiveIndex ?? 1;

    public bool IsEnabled() => _CompetitiveData.IsAvailable;

    public bool IsAvailable() => IsEnabled() && Vor.competitive_mode.availability_conditions.ShouldBeAvailableViaCampaign(1);

    /// <summary>Seconds left when the clock starts to warn.</summary>
    public int GetTimeLeftWarning() => IsAvailable() ? _CompetitiveData.TimeLeftWarning : 0;

    public bool CanContinueAfterLosing() => IsAvailable() && _CompetitiveData.CanContinueAfterLosing;

    /// <summary>In coins.</summary>
    public int GetContinueCost() => IsAvailable() ? _CompetitiveData.ContinueCost : 0;

    protected override WSLevel? FindLevel(int levelIndex)
    {
        var level = _Store.GetCompetitiveLevel(levelIndex);
        level?.CompetitiveIndex = levelIndex;
        return level;
    }
}
