namespace Tallowmere;

/// <summary>Answers what boards and screens ask about the tutorial. There is none yet: every step counts as done, and none shows.</summary>
public sealed class OnBoardingManager : Manager<OnBoardingManager>
{
    /// <summary>The steps, as the player's record counts them.</summary>
    public enum STEP_V2
    {
        Level01_SwipeWord = 0,
        Level02_BackwardWord = 1,
        WORD_LIST = 2,
        Unlock_Hint = 3,
        Unlock_Fan = 4,
        Unlock_Bomb = 5,
        Unlock_DailyGift = 6,
        Unlock_DailyChallenge = 7,
        Unlock_ExtraWords = 9,
        Draggable_Mode_01 = 10,
        Draggable_Mode_02 = 11,
        Blocks_Swipe = 12,
        Blocks_Swipe_Short = 13,
        Connect_Mode = 14,
        Unlock_CompetitiveMode_Home = 15,
        Unlock_CompetitiveMode_Campaign = 16,
        Unlock_ExperimentalMode_Home = 17,
        Unlock_ExperimentalMode_Campaign = 18,
        Level01_Quick = 19,
        CompetitiveMode = 20,
        BlocksMode = 21,
        DraggableMode = 22,
        GameUpdateV5 = 24,
        HiddenCharacters = 25,
        BrainPoints = 26,
        BrainPointsLost = 27,
        Level01_TutorialPopup = 28,
        XPWords = 29,
        Count = 30,
    }

    /// <summary>Starts the tutorial of the first level. False when there is nothing to start.</summary>
    public bool StartFirstStepIfNotCompleted(float delay) => false;

    public bool StartStepIfNotCompleted(STEP_V2 step, float delay = 0) => false;

    /// <summary>The campaign level at which a step comes.</summary>
    public int GetStepLevel(STEP_V2 step) =>
        Vor.on_boarding.steps.Find(entry => entry.id.Equals(step.ToString(), StringComparison.OrdinalIgnoreCase))?.level ?? 1;

    public bool IsStepDone(STEP_V2 step) => true;

    public bool IsAnyStepDone(IReadOnlyList<STEP_V2>? steps) => steps is { Count: > 0 };

    public bool IsShowingStep() => false;

    public bool IsShowingStep(STEP_V2 step) => false;

    public bool IsAtLastSubStep(STEP_V2 step) => false;

    /// <summary>Letters may be dragged over now.</summary>
    public bool CanInteractWithGame() => true;

    /// <summary>The word that the step in progress waits for, and where it lies; an empty one when any will do.</summary>
    public (string Word, Board.WordPlacement? Placement) GetCurrentStepExpectedWord() => ("", null);

    public bool WillRunFirstTutorialFast() => false;
}
