/*
 * Runs the shared home menu: it fills the buttons from the store and the user's data, starts
 * games, opens other screens and moves the scenery as focus comes and goes. OnSetup attaches the
 * listeners, OnPush fills the buttons, and OnPushFinished sets timers for the banner and the first
 * lesson. SetupButtons is the common refresh for push, focus, language, new day and loaded backup;
 * subclasses extend it. It also sets _isInProgress, which the play button reads when it is
 * clicked.
 */
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

/// <summary>
/// Home as a menu in a clearing, without the path. The game opens <see cref="UIHomeMapScreen"/>; whoever wants a quieter home registers one of
/// these under its identifier.
/// </summary>
public abstract partial class UIHomeMenuScreen : UIScreen
{
    private const float LessonDelay = 0.2f;

    /// <summary>Screens that come and go without the woods taking notice.</summary>
    private static readonly ID[] QuietScreens =
    [
        ScreenIDs.LOADING_SCREEN, ScreenIDs.SETTINGS_SCREEN, ScreenIDs.MORE_GAMES_SCREEN, ScreenIDs.MESSAGE_ON_BOARDING_SCREEN,
        ScreenIDs.MESSAGE_SCREEN, ScreenIDs.EASTER_EGG_SCREEN, ScreenIDs.BACKUP_SCREEN,
    ];

    /// <summary>
    /// True when a saved game has at least one found word. Written by SetupButtons, so it is as
    /// fresh as the last refresh.
    /// </summary>
    private bool _isInProgress;

    protected Purse Purse { get; private set; } = null!;

    /// <summary>Seconds after which there is time for a banner.</summary>
    protected abstract float BannerDelay { get; }

    /// <summary>
    /// While this is false, focus changes leave the woods, the screenshot and the fading of the
    /// interface alone.
    /// </summary>
    private static bool AreScreensMoving => QualityManager.Instance.IsMinimumScreenAnimationQuality();

    public override void OnPush(Data? data)
    {
        AudioManager.PlayAllSoundscapes();
        SetupButtons();
        // The lesson itself starts later, from OnPushFinished, and by then the tutorial has to
        // know which node to point at and what a tap on it does.
        LetTutorialPoint(OnBoardingManager.Instance);
        PushFinished();
    }

    public override void OnPop()
    {
        AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Radiance_Light);
        AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Night);
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        PopFinished();
    }

    /// <summary>There is no way further back.</summary>
    public override void OnBackButton() => App.Quit();

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Radiance_Light);
        Purse.Show();
        // What the buttons show may have changed under another screen, so they are refreshed at
        // each return and not only on push.
        SetupButtons();
        // Comes before the quality check, so that an interface faded out by OnFocusLost returns
        // even if screen motion was switched off in the meantime.
        ShowInterface(true);
        if (!AreScreensMoving || oldScreen == null)
            return;
        // Settings and more games are also in QuietScreens, so this test has to come first.
        // Otherwise they would fall through as quiet and the screenshot would never be hidden.
        if (LeavesPicture(oldScreen))
            Dispatcher.Dispatch(new ScreenshotHideEvent());
        else if (!QuietScreens.Contains(oldScreen))
        {
            MoveWoods(Near);
            Dispatcher.Dispatch(new HomeScreenGainedFocusEvent());
        }
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        if (!AreScreensMoving || oldScreen == null)
            return;
        // Three outcomes: for the settings a screenshot is shown and the interface fades; for the
        // levels the woods step back to scale 1 and the interface fades; for a message, which is
        // quiet, the method returns and the interface stays.
        if (LeavesPicture(oldScreen))
            Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        else if (!QuietScreens.Contains(oldScreen))
        {
            MoveWoods(1);
            Dispatcher.Dispatch(new HomeScreenLostFocusEvent());
        }
        else
            return;
        ShowInterface(false);
    }

    public override IconButton GetStoreButton() => _CoinCounter;

    protected override void OnSetup()
    {
        Purse = new Purse(_CoinCounter);
        // The lambdas read _isInProgress and the next level at the moment of the click, not at
        // setup. The cap keeps a player who has finished the campaign on the last level instead of
        // asking for one beyond it.
        _PlayButton.AddOnClickListener(() => Leave(
            _isInProgress ? HOME_BUTTONS.CONTINUE_GAME : HOME_BUTTONS.NEW_GAME,
            () => Dispatcher.Dispatch(new StartCampaignGameEvent(Math.Min(_Store!.GetNextCampaignLevel(), Constants.LastLevel), StartGameMode.Default))));
        _DailyChallengeButton.AddOnClickListener(OnDailyChallengeButton);
        _DailyGiftButton.AddOnClickListener(OnDailyGiftButton);
        _LevelsButton.AddOnClickListener(() => Open(ScreenIDs.LEVELS_SCREEN, HOME_BUTTONS.LEVELS));
        _SettingsButton.AddOnClickListener(() =>
        {
            Open(ScreenIDs.SETTINGS_SCREEN, HOME_BUTTONS.SETTINGS);
            AnalyticsManager.LogSettingMenuEntered();
        });
    }

    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => OnLanguageChanged());
        // The reward touches a single button, so only that one is redrawn; the other events can
        // change several texts and go through SetupButtons.
        RegisterEvent<GameStore, DailyRewardChangeEvent>(_ => _DailyGiftButton.ShowDailyGift());
        RegisterEvent<GameStore, NewDayEvent>(_ => SetupButtons());
        RegisterEvent<GameStore, BackupLoadedEvent>(_ => SetupButtons());
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        After(BannerDelay, static () => Dispatcher.Dispatch(new RequestBannerEvent()));
        After(LessonDelay, () =>
        {
            // Another screen may have come on top during the delay, and then the lesson must not
            // start. FindLesson is asked only now, so it sees the buttons as they are at this
            // moment.
            if (UIManager.Instance.IsTopScreen(id) && FindLesson() is { } step)
                OnBoardingManager.Instance.StartStepIfNotCompleted(step);
        });
    }

    /// <summary>What a new player is shown now: the first thing that is there and wasn't explained yet.</summary>
    protected virtual OnBoardingManager.STEP_V2? FindLesson() =>
        _DailyChallengeButton.Node.Active && IsNew(OnBoardingManager.STEP_V2.Unlock_DailyChallenge) ? OnBoardingManager.STEP_V2.Unlock_DailyChallenge
        : _DailyGiftButton.Node.Active ? OnBoardingManager.STEP_V2.Unlock_DailyGift
        : null;

    protected static bool IsNew(OnBoardingManager.STEP_V2 step) => !OnBoardingManager.Instance.IsStepDone(step);

    protected virtual void LetTutorialPoint(OnBoardingManager tutorial)
    {
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_DailyGift, _DailyGiftButton.Node, OnDailyGiftButton);
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_DailyChallenge, _DailyChallengeButton.Node, OnDailyChallengeButton);
    }

    protected virtual void SetupButtons()
    {
        var texts = LocalizationManager.Instance;
        var (isSaved, found) = _Store!.IsGameInProgress();
        var next = _Store.GetNextCampaignLevel();
        // A saved game without a found word still counts as untouched: (true, 0) gives PLAY and
        // the progress text, (true, 3) gives CONTINUE and three words found.
        _isInProgress = isSaved && found > 0;
        var level = texts.GetTextValue(LocalizationKeyEnum.LEVEL_X, _isInProgress ? next : Math.Min(next, Constants.LastLevel));
        _PlayButton.SetText(
            $"{texts.GetTextValue(_isInProgress ? LocalizationKeyEnum.CONTINUE : LocalizationKeyEnum.PLAY)} <color={Palette.QuietOnGreen}>{level}</color>");
        _WordsFound.Text = _isInProgress
            ? Utilities.FormatLastWordWithColor(texts.GetTextValue(found == 1 ? LocalizationKeyEnum.WORDS_FOUND_02 : LocalizationKeyEnum.WORDS_FOUND_01, found),
                CountColor)
            : DescribeProgress();
        // DescribeProgress returns an empty text unless a subclass overrides it, and the label is
        // then switched off rather than left blank in the menu.
        _WordsFound.Node.Active = _WordsFound.Text != "";
        var points = Vor.UserData.GetGamePoints();
        _PointsText.Text = points > 0 ? $"{((long)points).Grouped()} {texts.GetTextValue(LocalizationKeyEnum.RADIANCE)}" : "";
        _DailyGiftButton.ShowDailyGift();
        _DailyChallengeButton.ShowDailyChallenge();
    }

    protected virtual void OnLanguageChanged() => SetupButtons();

    /// <summary>Stands below the button while the next level is untouched.</summary>
    protected virtual string DescribeProgress() => "";

    /// <summary>Starts something to play. The first choice counts.</summary>
    protected void Leave(HOME_BUTTONS button, Action play)
    {
        // Clicks while home is still opening, or while it lacks focus, do nothing and aren't
        // logged. Closing below takes the focus question out of the caller's hands, so callers
        // pass only what to play.
        if (!_PushFinished || !HasFocus)
            return;
        OnCloseButton();
        play();
        AnalyticsManager.LogHomeButtonClicked(button);
    }

    /// <summary>
    /// Unlike Leave, this doesn't close home: the screen is queued on top, and home gets its focus
    /// back afterwards through OnFocus.
    /// </summary>
    protected static void Open(ID screen, HOME_BUTTONS button, Data? data = null)
    {
        UIManager.Instance.QueuePush(screen, data);
        AnalyticsManager.LogHomeButtonClicked(button);
    }

    private static bool LeavesPicture(ID screen) => screen == ScreenIDs.SETTINGS_SCREEN || screen == ScreenIDs.MORE_GAMES_SCREEN;

    private static void OnDailyChallengeButton()
    {
        Dispatcher.Dispatch(new OpenDailyChallengeEvent());
        AnalyticsManager.LogHomeButtonClicked(HOME_BUTTONS.DAILY_CHALLENGE);
    }

    /// <summary>
    /// Serves both the button and the tutorial step, so a tap during the lesson opens the same tab
    /// and is logged the same way.
    /// </summary>
    private static void OnDailyGiftButton()
    {
        Open(ScreenIDs.COMPOUND_SCREEN, HOME_BUTTONS.DAILY_GIFT, new Data((Constants.DataValue, CompoundTab.DailyReward)));
    }
}
