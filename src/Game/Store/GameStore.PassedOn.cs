/*
 * Names to the store the event types for which it gives no handler here. RegisterPassedOnEvents
 * goes through them once, group by group, and each call hands RegisterEvent a type argument and
 * nothing else. The store's other methods are senders too: LoadScreenAfterScreen, for one,
 * dispatches the transition events that are listed here. Events such as StartMapGameEvent, which
 * OnStartMapGame takes as its argument, are not in this list.
 */
namespace Tallowmere.ZozeVezari;

// What only passes through the store: whoever listens to it hears everything that happens in the game.
public sealed partial class GameStore
{
    /// <summary>
    /// The type argument is the whole of each registration, so a new event of this kind needs a
    /// line of its own, and an event that the store must act on needs a handler besides. No type
    /// occurs twice. No call uses a result of an earlier one, and the groups only help the reader.
    /// </summary>
    private void RegisterPassedOnEvents()
    {
        // Levels
        RegisterEvent<InitializeBoardBackgroundEvent>();
        RegisterEvent<InitializeBlocksGameEvent>();
        RegisterEvent<InitializeConnectGameEvent>();
        // The same way to play goes by two names: FindManager gives GameMode.Draggable the
        // ShuffleQuotesGameManager.
        RegisterEvent<InitializeShuffleGameEvent>();
        RegisterEvent<ClearGameBoardEvent>();
        RegisterEvent<GameSceneOpenEvent>();
        RegisterEvent<RewardedAvailableEvent>();
        RegisterEvent<DebugFinishLevelEvent>();

        // The board
        RegisterEvent<WordFoundEvent>();
        RegisterEvent<WordColoredEvent>();
        RegisterEvent<HintRotateEvent>();
        RegisterEvent<LastBoardCellAnimationEvent>();
        RegisterEvent<SearchBoardCellsInitialized>();
        RegisterEvent<SetCameraZEvent>();
        RegisterEvent<SetSelectedWordEvent>();
        RegisterEvent<ClearSelectedWordEvent>();
        RegisterEvent<FinishScreenShowing>();
        RegisterEvent<SimulateDragWordEvent>();
        RegisterEvent<HideActiveBoardEvent>();
        RegisterEvent<ShowActiveBoardEvent>();
        RegisterEvent<HideGameUIEvent>();
        RegisterEvent<UIGameScreenPoppedEvent>();
        RegisterEvent<EnableGyroEvent>();
        RegisterEvent<DisableGyroEvent>();

        // Hints
        RegisterEvent<HintFailedEvent>();
        RegisterEvent<HintShuffleEvent>();
        RegisterEvent<UseConnectLetterHintEvent>();
        RegisterEvent<UseConnectShuffleHintEvent>();
        RegisterEvent<UseDragLetterHintEvent>();
        RegisterEvent<UseDragDistractorHintEvent>();

        // Blocks
        RegisterEvent<BlocksBoardInitialized>();
        RegisterEvent<BlocksHintLetterEvent>();
        RegisterEvent<HintTileEvent>();
        RegisterEvent<InitializeBlocksBoardHalfWayEvent>();
        RegisterEvent<WordLetterBurstEvent>();
        // A type apart from WordFoundEvent, which is registered with the board's events; neither
        // line stands for the other.
        RegisterEvent<WordFoundFinishedEvent>();
        RegisterEvent<PlayBlocksGameFinishAnimationEvent>();
        RegisterEvent<SetBlocksBoardPositionEvent>();

        // The tutorial
        RegisterEvent<OnBoardingStepStartedEvent>();
        RegisterEvent<OnBoardingStepClosedEvent>();
        RegisterEvent<OnBoardingStepClosedOnElementEvent>();
        RegisterEvent<ResetTopFoundWordsEvent>();

        // The player and the map, and the light of the hour
        RegisterEvent<ResourceUpdateEvent>();
        RegisterEvent<ShowLoginFacebookEvent>();
        RegisterEvent<FinishedMapEntryEvent>();
        RegisterEvent<CanPlayNextMapGameEvent>();
        RegisterEvent<WinMedalEvent>();
        RegisterEvent<UnlockNextButtonAfterMedal>();
        RegisterEvent<UpdateDayNightInMapEvent>();
        RegisterEvent<UpdateDayNightCycleEvent>();
        RegisterEvent<DebugDayNightCycleEvent>();
        RegisterEvent<LevelButtonsEnabledEvent>();
        RegisterEvent<LevelButtonsDisabledEvent>();
        RegisterEvent<DailyRewardChangeEvent>();
        RegisterEvent<NewDayEvent>();
        RegisterEvent<CheatsSettingsChanged>();

        // Covers, backgrounds, still pictures, banners
        RegisterEvent<ShowTransitionEvent>();
        // The other half of ShowTransitionEvent. OpenAfter dispatches that one first, closes the
        // old screen, waits until it is no longer on top, opens what comes next, and dispatches
        // this one last, after any extra delay. Whoever follows the cover through the store needs
        // both.
        RegisterEvent<HideTransitionEvent>();
        RegisterEvent<SendTransitionToForegroundEvent>();
        RegisterEvent<SendTransitionToCustomForegroundEvent>();
        RegisterEvent<SendTransitionToBackgroundEvent>();
        RegisterEvent<ShowFinishTransitionEvent>();
        RegisterEvent<HideFinishTransitionEvent>();
        RegisterEvent<ShowMenuTransitionEvent>();
        RegisterEvent<HideMenuTransitionEvent>();
        RegisterEvent<ChangeBackgroundEvent>();
        RegisterEvent<ForceDailyBackgroundEvent>();
        RegisterEvent<ForceUpdateBackgroundEvent>();
        RegisterEvent<ScreenshotShowEvent>();
        RegisterEvent<ScreenshotHideEvent>();
        RegisterEvent<ScreenshotTextureCreatedEvent>();
        RegisterEvent<ShowOverlayNotificationEvent>();
        RegisterEvent<CloseOverlayNotificationEvent>();
        RegisterEvent<BannerSizeUpdatedEvent>();
    }
}
