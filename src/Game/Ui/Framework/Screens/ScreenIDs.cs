namespace Tallowmere;

/// <summary>Every screen of the game. The names are those of the screens' templates.</summary>
public static class ScreenIDs
{
    public static readonly UIScreen.ID LOADING_SCREEN = new("UITransitionScreen");
    public static readonly UIScreen.ID HOME_SCREEN = new("UIMapScreen_02");
    public static readonly UIScreen.ID GAME_SCREEN = new("UIGameScreen_Search");
    public static readonly UIScreen.ID THEME_SCREEN = new("UIThemeScreen");
    public static readonly UIScreen.ID BACKGROUND_SELECTION_SCREEN = new("UIBackgroundSelection");
    public static readonly UIScreen.ID SETTINGS_SCREEN = new("UISettingsScreen");
    public static readonly UIScreen.ID LANGUAGE_SCREEN = new("UILanguageScreen");
    public static readonly UIScreen.ID INITIAL_LANGUAGE_SCREEN = new("UILanguageScreen_1st");
    public static readonly UIScreen.ID FINISH_SCREEN = new("UIFinish_02");
    public static readonly UIScreen.ID REWARD_SCREEN = new("UIFinishScreenGift");
    public static readonly UIScreen.ID GAME_MESSAGE_SCREEN = new("UIGameSpacer");
    public static readonly UIScreen.ID GAME_TITLE_SCREEN = new("UIGameLevelTitle");
    public static readonly UIScreen.ID QUICK_MESSAGE_SCREEN = new("UIGameMessage");
    public static readonly UIScreen.ID DAILY_CHALLENGE_SCREEN = new("UIDailyChallengeMenu");
    public static readonly UIScreen.ID LEVELS_SCREEN = new("UILevelsMenu");
    public static readonly UIScreen.ID MESSAGE_SCREEN = new("UIMessageScreen");
    public static readonly UIScreen.ID MORE_GAMES_SCREEN = new("UIMoreGamesScreen");
    public static readonly UIScreen.ID DAILY_REWARD_SCREEN = new("UDailyGiftMenu");
    public static readonly UIScreen.ID RATE_US_SCREEN = new("UIRateUsScreen");
    public static readonly UIScreen.ID RATE_US_5STARS_SCREEN = new("UI5StarRateScreen");
    public static readonly UIScreen.ID MESSAGE_ON_BOARDING_SCREEN = new("UIMessageScreen_OnBoarding");
    public static readonly UIScreen.ID EASTER_EGG_SCREEN = new("UIEasterEgg");
    public static readonly UIScreen.ID GAME_WORDS_SCREEN = new("UIGameWordList");
    public static readonly UIScreen.ID DICTIONARY_SCREEN = new("UIDictionaryScreen");
    public static readonly UIScreen.ID BACKUP_SCREEN = new("UIBackupScreen");
    public static readonly UIScreen.ID REPORT_ERROR_SCREEN = new("UIMessageScreen_ReportError");
    public static readonly UIScreen.ID LOGIN_SCREEN = new("UILoginScreen");
    public static readonly UIScreen.ID GAME_BLOCKS_SCREEN = new("UIGameScreen_Blocks");
    public static readonly UIScreen.ID MAP_SCREEN = new("UIMapScreen");
    public static readonly UIScreen.ID AVATAR_SELECTION_SCREEN = new("UIProfileAvatarSelection");
    public static readonly UIScreen.ID AVATAR_UNLOCK_SCREEN = new("UI_BrainRoulette");
    public static readonly UIScreen.ID AVATAR_MODE_TUTORIAL = new("UIBigBrainScreen");
    public static readonly UIScreen.ID BRAIN_AVATAR_SELECTION_SCREEN = new("UIBrainPicSelection");
    public static readonly UIScreen.ID TUTORIAL_SCREEN = new("UITutorialScreen");

    /// <summary>The same screen as <see cref="GAME_SCREEN"/>.</summary>
    public static readonly UIScreen.ID NEW_SEARCH_GAME_SCREEN = new("UIGameScreen_Search");

    /// <summary>The same screen as <see cref="GAME_BLOCKS_SCREEN"/>.</summary>
    public static readonly UIScreen.ID NEW_BLOCKS_GAME_SCREEN = new("UIGameScreen_Blocks");

    public static readonly UIScreen.ID DRAGGABLE_GAME_SCREEN = new("UIGameScreen_Draggable");
    public static readonly UIScreen.ID WORD_CONNECT_SCREEN = new("UIGameScreen_Connect-J");
    public static readonly UIScreen.ID BALLON_POPUP = new("UiInfoOverlay");
    public static readonly UIScreen.ID QUICK_BRAIN_MESSAGE_SCREEN = new("UIBrainMessage");
    public static readonly UIScreen.ID COMPOUND_SCREEN = new("UIAllMenu");
    public static readonly UIScreen.ID END_GAME_MESSAGE_SCREEN = new("UIEndGameMessage_TEST");
    public static readonly UIScreen.ID DEBUG_SCREEN = new("UIDebugPopup");
}
