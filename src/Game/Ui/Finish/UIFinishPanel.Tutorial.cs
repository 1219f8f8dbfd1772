using static Kestrelkit.Analytics.AnalyticsManager;
using static Tallowmere.OnBoardingManager;
using static Tallowmere.UserData;

namespace Tallowmere;

// What the tutorial explains after a level of the campaign: one thing at a time.
public sealed partial class UIFinishPanel
{
    private const float RoomSeconds = 0.3f;

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    private static bool IsBrainOpen => Vor.brain_points.is_available && Vor.brain_points.availability_conditions.ShouldBeAvailable(0);

    private void StartTutorialStep()
    {
        if (CurrentGameMode != GameMode.SearchCampaign)
            return;
        var level = LevelIndex - 1;
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPoints, _card);
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPoints, _UIBrain.Node);
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPointsLost, _card);
        if (!Tutorial.IsStepDone(STEP_V2.BrainPoints))
        {
            if (IsBrainOpen)
                Start(STEP_V2.BrainPoints);
        }
        else if (ExperimentalGamesManager.Instance.CanShowOnBoardingCampaignLevel(level) && ExtraModesStore.Instance.IsDraggableModeAvailable())
        {
            Offer(STEP_V2.Unlock_ExperimentalMode_Campaign, ExtraGameModes.Draggable, LogEnterExperimentalModeViaCampaign);
        }
        else if (Store.SearchCompetitiveGameManager.CanShowOnBoardingCampaignLevel(level))
        {
            Offer(STEP_V2.Unlock_CompetitiveMode_Campaign, ExtraGameModes.Competitive, LogEnterCompetitiveModeViaCampaign);
        }
        else if (ExtraModesStore.Instance.ShouldOpenNewGameModePopupOnFinish() && TryGetNewMode(out var mode))
        {
            var step = STEP_V2.CompetitiveMode + (mode - ExtraGameModes.Competitive);
            Tutorial.SetStepElementToClick(step, _SecondaryButton.Node, () => OnNextExtraModeLevel(mode));
            Offer(step, mode, button => LogExtraModeTutorial((EXTRA_MODES)(mode - ExtraGameModes.Competitive), button == BUTTON_MODE.CLICKED));
        }
        else if (Vor.BrainScoreLostToday)
        {
            Start(STEP_V2.BrainPointsLost);
        }
    }

    /// <summary>What is said about the points has a place between them and the mascot.</summary>
    public void MakeRoomForLesson(bool isShown)
    {
        if (isShown)
            _UIBrain.RunGlow();
        App.Tweens.Value(_stage.Lesson, isShown ? 1 : 0, RoomSeconds, share => _stage.Lesson = share).Ease(Eases.InOutSine).On(_stage, nameof(FinishStage.Lesson));
    }

    /// <summary>Lets the player try a new mode at once.</summary>
    private void Offer(STEP_V2 step, ExtraGameModes mode, Action<BUTTON_MODE> report)
    {
        if (Tutorial.IsStepDone(step))
            return;
        Tutorial.SetCustomMessageButton(step, LocalizationKeyEnum.TRY_NOW, () =>
        {
            report(BUTTON_MODE.CLICKED);
            OnNextExtraModeLevel(mode);
        });
        if (Start(step))
            report(BUTTON_MODE.SHOW);
    }

    private static bool Start(STEP_V2 step) => Tutorial.StartStepIfNotCompleted(step, Constants.OnBoardingFirstStepDelay);
}
