namespace Tallowmere;

/// <summary>Where the interface's templates come from: each screen's stands beside the screen.</summary>
public static class UiTemplates
{
    public static void Register(Templates templates)
    {
        templates.Add("Managers/UIManager", UIManager.Build);
        templates.Add(nameof(ScreenCapture), ScreenCapture.Build);
        MiscellaneousProvider.Register(templates);
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.Notification, NotificationInGame.Build);
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.UIAdLoading_v2, AdBreakOverlay.Build);
        templates.Add(GameWord.Template, GameWord.Build);
        templates.Add(MainWord.Template, MainWord.Build);
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.HintHeaderBase, HintHeader.Build);
        templates.Add(MiscellaneousProvider.Pools + MiscellaneousPoolEnum.HintHeaderSearch, HintHeader.Build);
        templates.AddScreen(ScreenIDs.GAME_SCREEN, UIGameScreen.Build);
        templates.AddScreen(ScreenIDs.GAME_BLOCKS_SCREEN, UIGameBlocksScreen.Build);
        templates.AddScreen(ScreenIDs.DRAGGABLE_GAME_SCREEN, UIGameShuffleScreen.Build);
        templates.AddScreen(ScreenIDs.WORD_CONNECT_SCREEN, UIGameConnectScreen.Build);
        templates.AddScreen(ScreenIDs.GAME_WORDS_SCREEN, UIGameWordListScreen.Build);
        templates.AddScreen(ScreenIDs.FINISH_SCREEN, UIFinishV2Screen.Build<UIFinishScreen>);
        templates.AddScreen(new UIScreen.ID(nameof(UIFinishV2Screen)), UIFinishV2Screen.Build<UIFinishV2Screen>);
        templates.AddScreen(ScreenIDs.END_GAME_MESSAGE_SCREEN, UIEndGameMessageScreen.Build);
        templates.AddScreen(ScreenIDs.REWARD_SCREEN, UIRewardScreen.Build);
        templates.AddScreen(ScreenIDs.HOME_SCREEN, UIHomeMapScreen.Build);
        templates.AddScreen(new UIScreen.ID(nameof(UIHomeScreen)), UIHomeMenuScreen.Build<UIHomeScreen>);
        templates.AddScreen(new UIScreen.ID(nameof(UIHomeScreenV2)), UIHomeMenuScreen.Build<UIHomeScreenV2>);
        templates.AddScreen(ScreenIDs.MAP_SCREEN, UIMapScreen.Build);
        templates.AddScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN, UIDailyChallengeScreen.Build);
        templates.AddScreen(ScreenIDs.SETTINGS_SCREEN, UISettingsScreen.Build);
        templates.AddScreen(ScreenIDs.THEME_SCREEN, UIThemesScreen.Build);
        templates.AddScreen(ScreenIDs.LOGIN_SCREEN, UILoginScreen.Build);
        templates.AddScreen(ScreenIDs.BACKUP_SCREEN, UIBackupScreen.Build);
        templates.AddScreen(ScreenIDs.LANGUAGE_SCREEN, UILanguageScreen.Build);
        templates.AddScreen(ScreenIDs.INITIAL_LANGUAGE_SCREEN, UILanguageScreen.Build);
        templates.AddScreen(ScreenIDs.LEVELS_SCREEN, UILevelsScreen.Build);
        templates.AddScreen(ScreenIDs.BACKGROUND_SELECTION_SCREEN, UIBackgroundSelectionScreen.Build);
        templates.AddScreen(ScreenIDs.COMPOUND_SCREEN, UICompoundScreen.Build);
        templates.AddScreen(ScreenIDs.DICTIONARY_SCREEN, UIDictionaryScreen.Build);
        templates.AddScreen(ScreenIDs.MORE_GAMES_SCREEN, UIMoreGamesScreen.Build);
        templates.AddScreen(ScreenIDs.RATE_US_SCREEN, UIRateUsScreen.Build);
        templates.AddScreen(ScreenIDs.RATE_US_5STARS_SCREEN, UIRateUs5StarScreen.Build);
        templates.AddScreen(ScreenIDs.DAILY_REWARD_SCREEN, UIPanelScreen.Build<UIDailyRewardScreen>);
        templates.AddScreen(new UIScreen.ID(nameof(UIProfileScreen)), UIPanelScreen.Build<UIProfileScreen>);
        templates.AddScreen(new UIScreen.ID(nameof(UIQuestsScreen)), UIPanelScreen.Build<UIQuestsScreen>);
        templates.AddScreen(ScreenIDs.DEBUG_SCREEN, UIDebugScreen.Build);
        templates.AddScreen(ScreenIDs.EASTER_EGG_SCREEN, UIEasterEggScreen.Build);
        templates.AddScreen(ScreenIDs.AVATAR_SELECTION_SCREEN, UIProfileAvatarScreen.Build);
        templates.AddScreen(ScreenIDs.BRAIN_AVATAR_SELECTION_SCREEN, UIAvataresScreen.Build<UIBrainAvatarScreen>);
        templates.AddScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN, UIAvatarUnlock.Build);
        templates.AddScreen(ScreenIDs.MESSAGE_SCREEN, UIMessageScreen.Build);
        templates.AddScreen(ScreenIDs.REPORT_ERROR_SCREEN, UIMessageReportError.Build);
        templates.AddScreen(ScreenIDs.MESSAGE_ON_BOARDING_SCREEN, UIMessageOnBoarding.Build);
        templates.AddScreen(ScreenIDs.TUTORIAL_SCREEN, UITutorialScreen.Build);
        templates.AddScreen(ScreenIDs.AVATAR_MODE_TUTORIAL, UIAvatarTutorialScreen.Build);
        templates.AddScreen(ScreenIDs.QUICK_MESSAGE_SCREEN, UIGameMessageScreen.Build);
        templates.AddScreen(ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN, UIGameBrainMessageScreen.Build);
        templates.AddScreen(ScreenIDs.BALLON_POPUP, UIInfoOverlay.Build);
        templates.AddScreen(ScreenIDs.GAME_MESSAGE_SCREEN, UIGameSpacerScreen.Build);
        templates.AddScreen(ScreenIDs.GAME_TITLE_SCREEN, UIGameLevelTitle.Build);
        templates.AddScreen(ScreenIDs.LOADING_SCREEN, UILoadingScreen.Build);
    }

    /// <summary>Registers a screen under its identifier. The builder gets a node that fills the view and puts the screen on it.</summary>
    public static void AddScreen(this Templates templates, UIScreen.ID id, Action<Node> build) => templates.Add(id.defaultTemplateName, node =>
    {
        node.Stretch();
        node.Layer = Constants.UI_LAYER;
        build(node);
    });
}
