namespace Tallowmere;

/// <summary>
/// The seven levels of the day along a path: those that are won, the one whose turn it is, and those that still come. When a new day begins,
/// it begins here too.
/// </summary>
public sealed partial class UIDailyChallengeScreen : UIScreen
{
    /// <summary>Seconds between two looks at the clock.</summary>
    private const float ClockTick = 0.25f;

    private DailyLevel? _NextLevel;
    private bool _IsDailyCompleted;

    /// <summary>The step whose turn it is, from 0. Beyond the last one when the day is done.</summary>
    private int _NextIndex;

    /// <summary>The first click counts, and only once the screen has come.</summary>
    private bool CanLeave => _PushFinished && HasFocus;

    private DailyGameManager Daily => _Store!.DailyGameManager;

    public override void OnPush(Data? data)
    {
        AudioManager.PlayMusic(MusicKeysEnum.Music_Menus);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.DAILY_CHALLENGE);
        _Store!.FollowDay();
        SetupSteps();
        SetupStrings();
        Every(ClockTick, UpdateDailyText);
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        _ParticlePlayers.ForEach(static player => player.PlayParticle());
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        _ParticlePlayers.ForEach(static player => player.StopParticle());
    }

    public override void OnBackButton() => OnCloseButton();

    /// <summary>The way from here always leads home, wherever the player came from.</summary>
    public override void OnCloseButton()
    {
        if (!CanLeave)
            return;
        SetInstantTransition(true);
        base.OnCloseButton();
        SetInstantTransition(false);
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
    }

    public override IconButton GetStoreButton() => _CoinCounter;

    protected override void OnSetup()
    {
        _PlayButton.AddOnClickListener(OnPlayButton);
        foreach (var step in _StepsContainers)
            step.SetCallback(OnPlayButton);
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        _land.Forget();
    }

    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => ShowLand());
        RegisterEvent<GameStore, NewDayEvent>(_ =>
        {
            SetupSteps();
            SetupStrings();
        });
    }

    private void SetupSteps()
    {
        _NextLevel = Daily.GetNextLevelToCollect();
        _IsDailyCompleted = _Store!.IsDailyChallengeCompleted();
        _NextIndex = _IsDailyCompleted ? _StepsContainers.Count : _NextLevel?.index ?? 0;
        // On such a day the steps bring nothing: the way on leads to the phrase.
        var isPhraseOpen = HiddenPhraseHandler.GetDayState() == HiddenPhraseHandler.DayState.Available;
        for (var i = 0; i < _StepsContainers.Count; i++)
        {
            if (Daily.GetLevel(i) is not { } level)
                continue;
            _StepsContainers[i].SetRewards(isPhraseOpen ? [] : level.GetRewards(), i < _NextIndex ? "" : "+ ");
            _StepsContainers[i].Show(
                i < _NextIndex ? DailyChallengeStepType.Completed : i == _NextIndex ? DailyChallengeStepType.Active : DailyChallengeStepType.Inactive);
        }
        ShowLand();
    }

    private void SetupStrings()
    {
        _CoinCounter.SetLiteral(_Store!.GetWalletAmount(WALLET_TYPE.COINS));
        _Header.SetupTitle(LocalizationKeyEnum.DAILY_CHALLENGE);
        _PlayButton.SetInteractable(!_IsDailyCompleted);
        if (!_IsDailyCompleted)
            _PlayButton.Initialize(LocalizationKeyEnum.PLAY_CHALLENGE, FontKeyEnum.None, 1, Palette.QuietOnGreen, startAtIndex: false);
        UpdateDailyText();
    }

    private void UpdateDailyText()
    {
        var time = Daily.GetTimeUntilNextChallenge();
        _Header.SetupSubtitle(
            _IsDailyCompleted ? LocalizationKeyEnum.DAILY_CHALLENGE_TIME_UNTIL : LocalizationKeyEnum.DAILY_CHALLENGE_TIME_LEFT, FontKeyEnum.None, time);
        if (_IsDailyCompleted)
            _PlayButton.InitializeLiteral(time);
    }

    private void OnPlayButton()
    {
        if (!CanLeave)
            return;
        // Midnight may be a moment ago.
        _Store!.FollowDay();
        if (!_Store.IsDailyChallengeCompleted())
            _Store.PlayDailyLevel(_NextLevel);
    }
}
