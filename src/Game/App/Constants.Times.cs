namespace Tallowmere;

public static partial class Constants
{
    public const float ShowGameScreenDelay = 0.2f;
    public const float InitializeDelay = 0.4f;
    public const float TimerDelay = 1f;
    public const float FanDelay = 0.6f;
    public const float DefaultDelay = 0.2f;
    public const float AdShowDelay = 1f;
    public const float AdShowOffset = 0.03f;
    public const float InterstitialShowDelay = 0.1f;
    public const float AppRaterShowDelay = 1f;
    public const float EntranceDelay = 0.45f;
    public const float LoadingDelay = 0.4f;
    public const float CategoryChangeDelay = 0.35f;
    public const float HintDelay = 0.15f;
    public const float NoRewardedMessageDelay = 0.6f;
    public const float DailyMessageDelay = 1.8f;
    public const float HintFailedMessageDelay = 1.75f;
    public const float RunningOutTimeMessageDelay = 0.5f;
    public const float WrongCellDelay = 0.05f;
    public const float MotivationStringDelay = 1f;
    public const float LayoutUpdateDelay = 0.1f;
    public const float GameLayoutUpdateDelay = 0.15f;
    public const float DayNightCycleDelay = 2.5f;
    public const float OnBoardingFirstStepDelay = 0.2f;
    public const float OnBoardingStepDelay = 0.35f;
    public const float OnBoardingStartDelay = 0.1f;
    public const float PushDelay = 0.25f;
    public const float OptiCacheAdDelay = 0.5f;
    public const float BirdsSoundDelay = 1.65f;
    public const float EasterEggTriggerDelay = 2.5f;
    public const float GameEntryDelay = 1.9f;
    public const float MapDayNightCycleChangeSpeed = 1.8f;
    public const float QuickMessageDelay = 0.5f;
    public const float ShortMotivationStringDelay = 1.5f;
    public const float BrainPointsLostStringDelay = 2f;
    public const float BlocksGameEnterDelay = 0.45f;
    public const float BlocksBoardEntranceDelay = 0.5f;
    public const float AutoShuffleMessageDelay = 1.5f;
    public const float AutoExitFinishDelay = 0.55f;
    public const float FadeCategorySpeed = 0.25f;

    /// <summary>For each character of a text that writes itself.</summary>
    public const float TextWriterSpeed = 0.025f;

    /// <summary>The pace of the tutorial.</summary>
    public static class OnBoarding
    {
        public const float StartMessageOnScreenDelay = 1.35f;
        public const float StartSwipeDelay = 0.4f;
        public const float AnimationsDelay = 0.75f;
        public const float ShowEndMessageDelay = 0.5f;
        public const float NormalSwipeDuration = 0.3f;
        public const float FastSwipeDuration = 0.2f;
        public const float FasterSwipeDuration = 0.15f;
    }
}
