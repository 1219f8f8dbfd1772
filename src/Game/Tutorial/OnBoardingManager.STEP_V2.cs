/*
 * Numbers the tutorial's steps. IsStepDone reads the player's record at a step's number and
 * FinishStep passes that number on, so a renumbered step would take over another's progress.
 * GetStepLevel finds a step's level by its name, whatever the case, and falls back to 1.
 */
namespace Tallowmere;

public sealed partial class OnBoardingManager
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
        /// <summary>
        /// One above the highest number, not the number of steps: 8 and 23 have no name.
        /// </summary>
        Count = 30,
    }
}
