namespace Tallowmere;

// What the settings allow in the levels against the clock. They are copied once in each launch.
public sealed partial class SearchCompetitiveGameManager
{
    private readonly CompetitiveCampaignGameData _CompetitiveData = CompetitiveCampaignGameData.Load("competitive_campaign_config_data");

    public bool IsEnabled() => _CompetitiveData.IsAvailable;

    public bool IsAvailable() => IsEnabled() && Vor.competitive_mode.availability_conditions.ShouldBeAvailableViaCampaign(1);

    /// <summary>Seconds left when the clock starts to warn.</summary>
    public int GetTimeLeftWarning() => IsAvailable() ? _CompetitiveData.TimeLeftWarning : 0;

    public bool CanContinueAfterLosing() => IsAvailable() && _CompetitiveData.CanContinueAfterLosing;

    /// <summary>In coins.</summary>
    public int GetContinueCost() => IsAvailable() ? _CompetitiveData.ContinueCost : 0;

    /// <summary>The level was won quickly enough.</summary>
    public bool CanAwardSpeedBonus() =>
        IsAvailable() && _CompetitiveData.AwardSpeedBonus && _CurrentLevel != null
        && _PlayedTime > 0 && _PlayedTime < _CurrentLevel.InitialTime * _CompetitiveData.SpeedTargetTime / 100;

    /// <summary>Points for a quick win.</summary>
    public int GetSpeedBonusPoints() => IsAvailable() ? _CompetitiveData.RadianceSpeedPoints : 0;

    public bool CanShowOnBoardingAtHome() =>
        IsAvailable() && _CompetitiveData.ShowOnBoardingAtHome
        && (_CompetitiveData.ShowOnBoardingCampaignLevel < 1 || !IsDone(OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Campaign))
        && !IsDone(OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Home);

    public bool CanShowOnBoardingCampaignLevel(int level) =>
        IsAvailable() && !(ExperimentalGamesManager.Instance.IsAvailable() && _Store.HasQuoteContentForCurrentLanguage())
        && !(_CompetitiveData.ShowOnBoardingAtHome && IsDone(OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Home))
        && level >= _CompetitiveData.ShowOnBoardingCampaignLevel && !IsDone(OnBoardingManager.STEP_V2.Unlock_CompetitiveMode_Campaign);

    /// <summary>Offers the way back to the campaign to who keeps losing, unless its last level is won. False when nothing was offered.</summary>
    public bool TryToShowReturnToCampaignPopup()
    {
        if (!IsAvailable() || !_CompetitiveData.ShowReturnToCampaignPopup || _Store.IsCampaignCompleted()
            || Vor.SessionStatsData.CurLossStreak < _CompetitiveData.PromptReturnAfterConsecutiveLosses)
            return false;
        _Store.ShowReturnToCampaignPopup();
        return true;
    }

    private static bool IsDone(OnBoardingManager.STEP_V2 step) => OnBoardingManager.Instance.IsStepDone(step);
}
