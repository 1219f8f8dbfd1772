namespace Tallowmere.ZozeVezari;

// What the tutorial asks.
public sealed partial class GameStore
{
    public void CompleteOnBoardingStep(int step)
    {
        Vor.UserData.CompleteOnBoardingStep(step);
        Vor.Save();
    }

    /// <summary>Where nothing is explained, there may be time for that.</summary>
    public void TryAskToSignIn()
    {
        if (AuthManager.Instance.ShouldShowPopup(SearchCampaignGameManager.LastCompletedLevelNumber + 1))
            Dispatcher.Dispatch(new ShowLoginFacebookEvent());
    }

    /// <summary>The player is in the very first level and has never won one, however often the game was closed.</summary>
    public bool IsInFirstLesson => InSearchCampaignMode && GetCurrentLevelIndex() == 1 && !HasWonCampaignLevel;

    /// <summary>The player begins the very first level and is shown how to play.</summary>
    public bool CanStartFirstOnBoarding() =>
        IsInFirstLesson && OnBoardingManager.Instance.WillRunFirstTutorialFast()
        && !OnBoardingManager.Instance.IsStepDone(OnBoardingManager.STEP_V2.Level01_Quick);
}
