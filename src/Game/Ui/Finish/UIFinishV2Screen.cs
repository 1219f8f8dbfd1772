namespace Tallowmere;

/// <summary>The end of a won level: a title, the player's coins, and the panel that celebrates. It also knows every way on from here.</summary>
public partial class UIFinishV2Screen : UIScreen
{
    private const float TitleSeconds = 0.25f;

    /// <summary>So long the praise can still be seen when it goes.</summary>
    private const float PraiseFade = 0.16f;

    private Label _CategoryName = null!;
    private Label _CategoryNameSubtitle = null!;
    private IconButton _HomeButton = null!;
    private IconButton _CoinCounter = null!;
    private UIFinishPanel _Panel = null!;

    protected bool InDailyMode => _Panel.InDailyMode;

    /// <summary>What was chosen. During the entry it waits for its end.</summary>
    private Action? _way;

    /// <summary>The player has chosen a way on.</summary>
    public bool IsLeaving => _way != null;

    public bool HasArrived => _PushFinished;

    /// <summary>How high that reaches which is written below the mascot, from the middle of the window.</summary>
    public float PanelTop => _Panel.Top;

    public override void OnPush(Data? data)
    {
        _way = null;
        AudioManager.PlaySFX(SFXKeysEnum.Radiance_Appear);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.FINISH);
        _Panel.OnPush(data);
        _HomeButton.SetIcon(IconsProvider.GetMainSprite(_Panel.InDailyMode ? GenericIcons.Calendar_V2 : GenericIcons.Home)!);
        SetupHeaderStrings();
        Run(ShowTitle());
        _HomeButton.PlayInstantOutroAnimation();
        _CoinCounter.PlayInstantOutroAnimation();
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new HideFinishTransitionEvent());
        _Panel.OnPop();
        PopFinished();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        _Panel.OnFocus();
        if (oldScreen == ScreenIDs.COMPOUND_SCREEN)
            _Panel.ShowBrain();
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        _Panel.OnFocusLost();
    }

    public override void OnBackButton() => GoHome();

    public override IconButton GetStoreButton() => _CoinCounter;

    /// <summary>Home, or to the daily challenge from one of its levels.</summary>
    public void GoHome() => Leave(() => Open(_Panel.InDailyMode && App.Templates.Has(ScreenIDs.DAILY_CHALLENGE_SCREEN.defaultTemplateName)
        ? ScreenIDs.DAILY_CHALLENGE_SCREEN
        : ScreenIDs.HOME_SCREEN));

    /// <summary>Home, because there is no next level.</summary>
    public void GoHomeForGood() => Leave(() => Open(ScreenIDs.HOME_SCREEN));

    /// <summary>Closes the screen and goes on with something else. The first choice counts.</summary>
    public void Leave(Action goOn)
    {
        if (_way != null)
            return;
        _way = goOn;
        if (_PushFinished)
            goOn();
    }

    /// <summary>What comes next doesn't wait for this screen's exit.</summary>
    public void CloseAtOnce()
    {
        SetInstantTransition(true);
        OnCloseButton();
        SetInstantTransition(false);
    }

    protected override void OnCreate() => App.Screen.Changed += FitTitle;

    protected override void OnDestroy()
    {
        App.Screen.Changed -= FitTitle;
        base.OnDestroy();
    }

    protected override void OnSetup()
    {
        _HomeButton.AddOnClickListener(GoHome);
        _Panel.Initialize(this, _HomeButton, _CoinCounter);
    }

    protected override void RegisterScreenEvents()
    {
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ =>
        {
            SetupHeaderStrings();
            _Panel.OnLanguageChanged();
        });
        RegisterEvent<GameStore, OnBoardingStepStartedEvent>(started =>
        {
            OnLesson(isShown: true);
            if (started.Step == OnBoardingManager.STEP_V2.BrainPoints)
                _Panel.LightUpBrain();
        });
        RegisterEvent<GameStore, OnBoardingStepClosedEvent>(_ => OnLesson(isShown: false));
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        _way?.Invoke();
    }

    private void Open(ID screen)
    {
        Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
        Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: true));
        var data = new Data((Constants.DataIsCheckpoint, _Store!.JustCompletedMedalFloor(0)));
        App.Timers.After(Vor.TransitionSpeed, () =>
        {
            OnCloseButton();
            UIManager.Instance.QueuePush(
                screen, screen == ScreenIDs.HOME_SCREEN ? data : null, static _ => Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false)));
        });
    }

    /// <summary>Praise stands where the title will, until it has been read.</summary>
    private IEnumerator<Wait> ShowTitle()
    {
        if (GetPraise() is not { } praise)
        {
            FadeTitle(1, 0);
            yield break;
        }
        FadeTitle(0, 0);
        _Panel.MakeRoomForPraise(praise.HasMore ? praise.TextHeight : 0);
        yield return Wait.While(static () => GetPraise() != null);
        yield return Wait.Seconds(PraiseFade);
        // A lesson keeps the place for itself, and gives it back.
        if (!OnBoardingManager.Instance.IsShowingStep())
            FadeTitle(1, TitleSeconds);
        _Panel.MakeRoomForPraise(0);
    }

    private static UIEndGameMessageScreen? GetPraise() => UIManager.Instance.GetScreen<UIEndGameMessageScreen>(ScreenIDs.END_GAME_MESSAGE_SCREEN);

    protected void FadeTitle(float opacity, float seconds)
    {
        _CategoryName.Node.FadeTo(opacity, seconds);
        _CategoryNameSubtitle.Node.FadeTo(opacity, seconds);
    }

    private void OnLesson(bool isShown)
    {
        FadeTitle(isShown ? 0 : 1, TitleSeconds);
        _Panel.MakeRoomForLesson(isShown);
    }

    /// <summary>What stands over the title, where there is no saying to read once more.</summary>
    /// <param name="level">Which level it was.</param>
    protected virtual string DescribeLevel(string level) => $"<b>{level}</b> <color={SubtitleColor}>{Utilities.AsPlainText(GetLevelName())}</color>";

    protected virtual string GetTitle() => Text(LocalizationKeyEnum.COMPLETED);

    protected string GetLevelName() => InDailyMode ? Text(LocalizationKeyEnum.DAILY) : _Store!.GetCurrentLevelName();

    protected static string Text(LocalizationKeyEnum key, params ReadOnlySpan<object?> args) => LocalizationManager.Instance.GetTextValue(key, args);

    private void SetupHeaderStrings()
    {
        var sentence = Utilities.AsPlainText(_Store!.GetCurrentLevelSentence());
        var isSaying = sentence != "";
        (_CategoryNameSubtitle.Text, _CategoryName.Text) = isSaying
            ? (GetTitle(), sentence)
            : (DescribeLevel(Text(InDailyMode ? LocalizationKeyEnum.DAILY_STEP_X : LocalizationKeyEnum.LEVEL_X, _Panel.LevelIndex - 1)), GetTitle());
        _CategoryName.Size = isSaying ? SayingSize : NameSize;
        _CoinCounter.SetLiteral(_Store.GetWalletAmount(WALLET_TYPE.COINS));
        FitTitle();
    }

    /// <summary>The shorter a title is, the more room has the mascot. In a wide window it may have long lines.</summary>
    private void FitTitle()
    {
        var width = Math.Min(App.Screen.WindowSize.X - 80, WidestTitle);
        var height = Math.Min(_CategoryName.Size == SayingSize ? SayingHeight : NameHeight, _CategoryName.PreferredSize(width).Y + BesideTitle);
        _CategoryName.Node.Sized(width, height);
        _Panel.BeginBelow(-TitleTop + height);
    }
}
