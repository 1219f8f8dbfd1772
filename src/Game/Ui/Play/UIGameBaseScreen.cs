namespace Tallowmere;

/// <summary>Base of the screens around a board: the buttons above it, the player's coins, and the way home.</summary>
public abstract partial class UIGameBaseScreen : UIScreen
{
    /// <summary>Seconds in which the letters leave before the cover closes.</summary>
    private const float BoardLeaveDelay = 0.35f;

    /// <summary>Sounds while the level ends.</summary>
    protected RoutineSlot _Fanfare { get; } = new();

    /// <summary>The line over the board, in the modes that have one.</summary>
    protected HintHeader? _HintHeader { get; set; }

    protected virtual MiscellaneousPoolEnum HintHeaderPool => MiscellaneousPoolEnum.HintHeaderBase;

    public override void OnPush(Data? data)
    {
        (_UIHidden, _isPaused, _hasHiddenParts, _hasHiddenBoard) = (false, false, false, false);
        _TopAnimation.PlayClip(GamePartMotion.Hidden);
        _BottomUIContainer.PlayClip(GamePartMotion.Hidden);
        _arePartsShown = false;
        ShowCoins();
        SetupProfile();
        _Store!.StartRewardedTask();
    }

    public override void OnBackButton() => OnHomeButton();

    public override IconButton? GetStoreButton() => _CoinCounter;

    protected override void OnSetup()
    {
        _HomeButton.AddOnClickListener(OnHomeButton);
        _SettingsButton.AddOnClickListener(() =>
        {
            if (Open(ScreenIDs.SETTINGS_SCREEN, new Data((Constants.DataValue, _CoinCounter)), AnalyticsManager.GAME_BUTTONS.SETTINGS))
                AnalyticsManager.LogSettingMenuEntered();
        });
        _ThemeButton.AddOnClickListener(() => Open(ScreenIDs.THEME_SCREEN, null, AnalyticsManager.GAME_BUTTONS.THEMES));
        _DictionaryButton.AddOnClickListener(OnDictionaryButton);
        _ProfileButton.AddOnClickListener(OnProfileButton);
        _AdButton.AddOnClickListener(OnAdButtonClicked);
    }

    protected override void OnPopFinished()
    {
        MiscellaneousProvider.ReturnObjectToPool(HintHeaderPool, _HintHeader?.Node);
        _HintHeader = null;
        base.OnPopFinished();
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, ResourceUpdateEvent>(OnResourceUpdate);
        RegisterEvent<GameStore, RewardedAvailableEvent>(_ => UpdateAdButton());
        RegisterEvent<GameStore, ShowLoginFacebookEvent>(static _ => UIManager.Instance.QueuePush(ScreenIDs.LOGIN_SCREEN));
        RegisterEvent<CoinBoosterStore, CoinBoosterActivatedEvent>(_ => _DoubleCoinsBadge.Active = true);
        RegisterEvent<CoinBoosterStore, CoinBoosterExpiredEvent>(_ => _DoubleCoinsBadge.Active = false);
    }

    /// <summary>The level is being played, and nothing lies over it.</summary>
    protected bool CanExitScreen() =>
        _PushFinished && _Store is { IsGameRunning: true, InputLocked: false }
        && HasFocus && !OnBoardingManager.Instance.IsShowingStep();

    /// <summary>Shows the player's face. A dot tells of one that was won and not looked at yet.</summary>
    protected void SetupProfile()
    {
        var avatars = Vor.AvatarData;
        _ProfileButton.Node.Active = CanOpen(ScreenIDs.COMPOUND_SCREEN);
        if (AvatarStore.GetSprite(avatars.CurrentAvatar) is { } face)
        {
            _ProfileButton.SetIcon(face);
            // A face has colours of its own.
            _ProfileButton.Icon._IconMain?.Color = Color.White;
        }
        if (avatars.VisitedNewAvatar)
            _ProfileButton.HideBadge();
        else
            _ProfileButton.ShowBadge();
    }

    /// <summary>Leaves the level. One whose words are all found counts as won.</summary>
    protected void OnHomeButton()
    {
        if (!CanExitScreen())
            return;
        AnalyticsManager.LogGameButtonClicked(AnalyticsManager.GAME_BUTTONS.HOME);
        _Store!.TryFinalizeCompletedGameBeforeExitToHome();
        Dispatcher.Dispatch(new GameCancelEvent());
        App.Timers.After(BoardLeaveDelay, () =>
        {
            Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
            Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: true));
            App.Timers.After(Vor.TransitionSpeed, GoHome);
        });
    }

    protected void OnDictionaryButton() => Open(ScreenIDs.DICTIONARY_SCREEN, null, AnalyticsManager.GAME_BUTTONS.DICTIONARY);

    /// <summary>Buttons stay away as long as there is nothing behind them.</summary>
    protected bool CanOpen(ID screen) => App.Templates.Has(screen.defaultTemplateName);

    /// <summary>Says what the words to find are about.</summary>
    /// <param name="author">Who says them, where they are a saying.</param>
    protected void ShowClue(Node line, string clue, string author)
    {
        _HintHeader ??= MiscellaneousProvider.GetPoolObject(HintHeaderPool, line)?.Get<HintHeader>();
        _HintHeader?.ResetForPoolUse();
        _HintHeader?.SetMainText(clue);
        if (author.Length > 0)
            _HintHeader?.SetSecondaryText(author);
    }

    /// <summary>Explains another way to play in its first level.</summary>
    protected static void TryShowExtraModeOnBoarding(UserData.ExtraGameModes mode)
    {
        // The steps stand in the order of the modes.
        var step = OnBoardingManager.STEP_V2.CompetitiveMode + (mode - UserData.ExtraGameModes.Competitive);
        if (ExtraModesStore.Instance.ShouldShowPopupOnFirstExtraModeGame() && !OnBoardingManager.Instance.IsStepDone(step)
            && OnBoardingManager.Instance.StartStepIfNotCompleted(step, Constants.OnBoardingFirstStepDelay))
            AnalyticsManager.LogExtraModeTutorial((AnalyticsManager.EXTRA_MODES)(mode - UserData.ExtraGameModes.Competitive), isClicked: false);
    }

    private void OnProfileButton()
    {
        if (!CanExitScreen())
            return;
        UIManager.Instance.QueuePush(ScreenIDs.COMPOUND_SCREEN, new Data((Constants.DataValue, CompoundTab.Profile)));
        AnalyticsManager.LogGameButtonClicked(AnalyticsManager.GAME_BUTTONS.PROFILE);
    }

    /// <summary>Opens a window over a still picture of the board.</summary>
    private bool Open(ID screen, Data? data, AnalyticsManager.GAME_BUTTONS button)
    {
        if (!CanExitScreen())
            return false;
        Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        UIManager.Instance.QueuePush(screen, data);
        AnalyticsManager.LogGameButtonClicked(button);
        return true;
    }

    private void GoHome()
    {
        OnCloseButton();
        UIManager.Instance.QueuePush(
            ScreenIDs.HOME_SCREEN, callback: static _ => Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false)));
    }
}
