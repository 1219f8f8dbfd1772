using static Kestrelkit.Analytics.AnalyticsManager;
using static Tallowmere.OnBoardingManager;
using static Tallowmere.UserData;

namespace Tallowmere;

// What the tutorial explains after a level of the campaign: one thing at a time.
public sealed partial class UIFinishPanel
{
    private const float RoomSeconds = 0.3f;
    private const float BelowTitle = 40;

    // Who cheers hops, and praise is still being read.
    private const float Hop = 60;

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    private static bool IsBrainOpen => Vor.brain_points.is_available && Vor.brain_points.availability_conditions.ShouldBeAvailable(0);

    private bool TryStartTutorialStep()
    {
        if (CurrentGameMode != GameMode.SearchCampaign)
            return false;
        var level = LevelIndex - 1;
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPoints, _card);
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPoints, _UIBrain.Node);
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPointsLost, _card);
        Tutorial.SetStepElementToHighlightNoClick(STEP_V2.BrainPointsLost, _RadianceTarget);
        if (!Tutorial.IsStepDone(STEP_V2.BrainPoints))
            return IsBrainOpen && Start(STEP_V2.BrainPoints);
        // Who has played what waited on the map isn't sent there again.
        var modes = ExtraModesStore.Instance;
        if (ExperimentalGamesManager.Instance.CanShowOnBoardingCampaignLevel(level) && modes.IsDraggableModeAvailable() && modes.CanPlayDraggableLevel())
            return Offer(STEP_V2.Unlock_ExperimentalMode_Campaign, ExtraGameModes.Draggable, LogEnterExperimentalModeViaCampaign);
        if (Store.SearchCompetitiveGameManager.CanShowOnBoardingCampaignLevel(level) && modes.CanShowCompetitveMode())
            return Offer(STEP_V2.Unlock_CompetitiveMode_Campaign, ExtraGameModes.Competitive, LogEnterCompetitiveModeViaCampaign);
        if (modes.ShouldOpenNewGameModePopupOnFinish() && TryGetNewMode(out var mode))
        {
            var step = STEP_V2.CompetitiveMode + (mode - ExtraGameModes.Competitive);
            Tutorial.SetStepElementToClick(step, _SecondaryButton.Node, () => OnNextExtraModeLevel(mode));
            return Offer(step, mode, button => LogExtraModeTutorial((EXTRA_MODES)(mode - ExtraGameModes.Competitive), button == BUTTON_MODE.CLICKED));
        }
        return Vor.BrainScoreLostToday && Start(STEP_V2.BrainPointsLost);
    }

    /// <summary>What is said has a place between the mascot and the points.</summary>
    public void MakeRoomForLesson(bool isShown)
    {
        App.Tweens.Value(_stage.Lesson, isShown ? 1 : 0, RoomSeconds, share => _stage.Lesson = share).Ease(Eases.InOutSine).On(_stage, nameof(FinishStage.Lesson));
    }

    /// <summary>The mascot keeps clear of the title.</summary>
    /// <param name="height">From the top of the page to the end of what is written there.</param>
    public void BeginBelow(float height) => _stage.Top = height + BelowTitle;

    /// <param name="height">From the top of the page to the end of the praise; 0 when it has gone.</param>
    public void MakeRoomForPraise(float height)
    {
        var isShown = height > 0;
        if (isShown)
            _stage.PraiseEnd = height + BelowTitle + Hop;
        App.Tweens.Value(_stage.Praise, isShown ? 1 : 0, isShown ? 0 : RoomSeconds, share => _stage.Praise = share)
            .Ease(Eases.InOutSine).On(_stage, nameof(FinishStage.Praise));
    }

    /// <summary>Lets the player try a new mode at once.</summary>
    private bool Offer(STEP_V2 step, ExtraGameModes mode, Action<BUTTON_MODE> report)
    {
        if (Tutorial.IsStepDone(step))
            return false;
        // The mascot is the one that invites.
        Tutorial.SetStepElementToHighlightNoClick(step, _UIBrain.Node);
        Tutorial.SetCustomMessageButton(step, LocalizationKeyEnum.TRY_NOW, () =>
        {
            report(BUTTON_MODE.CLICKED);
            OnNextExtraModeLevel(mode);
        });
        if (!Start(step))
            return false;
        report(BUTTON_MODE.SHOW);
        return true;
    }

    private static bool Start(STEP_V2 step) => Tutorial.StartStepIfNotCompleted(step, Constants.OnBoardingFirstStepDelay);
}
