namespace Tallowmere;

/// <summary>Names, limits and pauses that screens, stores and managers share. Times are in seconds.</summary>
public static class Constants
{
    public const string BootstrapScene = "Bootstrap";
    public const string GameScene = "Main";

    public const string AppID = "FernhollowApp";

    public const string DefaultLanguageCode = "en";
    public const string CurrentLevel = "current_level";

    public const int BombRemoveAmount = 3;
    public const int LastLevel = 3900;
    public const int MaximumBlocksBoardRows = 14;
    public const int MaximumBlocksBoardCols = 13;

    public const string HintShuffle = "Shuffle";
    public const string HintLetter = "Letter";
    public const string HintTile = "Tile";
    public const string HintsSuffix = "_HINTS";

    // What a screen may be handed: keys of UIScreen.Data.
    public const string DataValue = "Value";
    public const string DataCallback = "Callback";
    public const string DataName = "Title";
    public const string DataSubtitle = "Subtitle";
    public const string DataType = "Type";
    public const string DataMessage = "MessageData";
    public const string DataEndGameMessage = "EndGameMessageData";
    public const string DataAllowFastExit = "AllowFastExit";
    public const string DataExcludeFromPopTo = "ExcludeFromPopTo";
    public const string DataNegativeSet = "UseNegativeSet";
    public const string DataUnlockedAvatar = "UnlockedAvatar";
    public const string DataNewUnlockAvatar = "NewUnlockAvatar";

    // Where a rewarded advertisement was offered.
    public const string OriginMessage = "Message_Rewarded";
    public const string OriginGame = "Game_Reward_Ad";

    // What a notification that calls the player back adds to its name.
    public const string LocalPushReturnCompetitiveSuffix = "_Competitive";
    public const string LocalPushReturnBlocksSuffix = "_Blocks";
    public const string LocalPushReturnDragSuffix = "_Drag";
    public const string LocalPushReturnAvatarSuffix = "_Avatar";

    // Flags, numbers and triggers of animators.
    public const string BOOL_OPEN = "Open";
    public const string FLOAT_INTENSITY = "Intensity";
    public const string FLOAT_STATE = "State";
    public const string FLOAT_SPEED = "Speed";
    public const string TRIGGER_PLACE = "Place";
    public const string TRIGGER_HINT = "Hint";
    public const string TRIGGER_WIND = "Wind";
    public const string TRIGGER_BOMB = "Bomb";

    // States of animators.
    public const string ANIMATION_WINDOW_STANDBY = "Window_D_Standby";
    public const string ANIMATION_WINDOW_HIDDEN = "Window_D_Hidden";

    /// <summary>What counts as user interface when one asks what lies under the pointer.</summary>
    public const string UI_LAYER = "In-Game UI";
    public const string UI_SORTING_LAYER = "UI";
    public const string GAME_BACKGROUND_LAYER = "2D Background";
    public const string OVERLAY_EFFECTS_LAYER = "Overlay Effects";

    // Pauses.
    public const float ShowGameScreenDelay = 0.2f;
    public const float InitializeDelay = 0.4f;
    public const float TimerDelay = 1f;
    public const float FanDelay = 0.6f;
    public const float DefaultDelay = 0.2f;
    public const float HintDelay = 0.15f;
    public const float DailyMessageDelay = 1.8f;
    public const float RunningOutTimeMessageDelay = 0.5f;
    public const float WrongCellDelay = 0.05f;
    public const float LayoutUpdateDelay = 0.1f;
    public const float OnBoardingFirstStepDelay = 0.2f;
    public const float OnBoardingStepDelay = 0.35f;
    public const float OnBoardingStartDelay = 0.1f;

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

    /// <summary>Where a balloon's pointer sits on the thing that the balloon tells of.</summary>
    public enum UIPosition
    {
        TopRight = 0,
        TopCenter = 1,
        TopLeft = 2,
        BottomRight = 3,
        BottomCenter = 4,
        BottomLeft = 5,
        Center = 6,
    }

    /// <summary>The levels of the daily challenge, by their difficulty.</summary>
    public static readonly IReadOnlyList<BoardDificulty> DailyDifficulties =
    [
        new() { ID = 0, tag = "VERY_EASY", boardSize = (6, 7), minWords = 3, maxWords = 4 },
        new() { ID = 1, tag = "EASY", boardSize = (6, 7), minWords = 4, maxWords = 5 },
        new() { ID = 2, tag = "NORMAL", boardSize = (7, 8), minWords = 4, maxWords = 5 },
        new() { ID = 3, tag = "HARD", boardSize = (9, 10), minWords = 5, maxWords = 6 },
        new() { ID = 4, tag = "VERY_HARD", boardSize = (10, 11), minWords = 6, maxWords = 7 },
    ];
}
