namespace Tallowmere;

/// <summary>What stands around the search board: the words to find, the one that is being traced, hints, and the way home.</summary>
public sealed partial class UIGameScreen : UIGameBaseScreen
{
    /// <summary>The words to find come before the letters; where the level starts behind leaves, as soon as these part.</summary>
    private const float WordsDelay = 0.3f;
    private const float CoveredWordsDelay = 0.6f;
    private const float TimerInterval = 0.1f;
    private const float BannerDelay = 1;

    /// <summary>From here on the clock is red.</summary>
    private static readonly TimeSpan LastMoments = TimeSpan.FromSeconds(15);

    /// <summary>The mascot has praised the player in this level. From then on no quick message stops the clock.</summary>
    private bool _TriggeredMotivationalStringMidGame;

    private Timer? _countdown;

    protected override MiscellaneousPoolEnum HintHeaderPool => MiscellaneousPoolEnum.HintHeaderSearch;

    private bool InQuoteLevel => _Store!.InSearchQuotesMode || _Store.InSearchHiddenPhraseMode;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AudioManager.PlayAllSoundscapes();
        _TriggeredMotivationalStringMidGame = false;
        _TopInfoContainer.PlayClip(GamePartMotion.Hidden);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GAME);
        UpdateAdButton();
        UpdateHints();
        UpdateDictionaryButton();
        _SelectedWord.Initialize();
        CreateTopWords();
        SetupStrings();
        _countdown?.Stop();
        // Against the clock, the leaves part first.
        var delay = !_Store!.InTimedSearchMode && _Store.CurrentGameManager is BaseGameManager { StartsCovered: true } ? CoveredWordsDelay : WordsDelay;
        if (_Store.InTimedSearchMode)
        {
            After(delay, FinishEntryAnimation);
            UpdateDailyTimer();
        }
        After(delay, () => _TopInfoContainer.PlayClip(GamePartMotion.In));
        LetTutorialPoint();
        PushFinished();
        if (_Store.InSearchCompetitiveMode)
            TryShowExtraModeOnBoarding(UserData.ExtraGameModes.Competitive);
    }

    public override void OnPop()
    {
        if (!_UIHidden)
        {
            _TopAnimation.PlayClip(GamePartMotion.Out);
            _BottomUIContainer.PlayClip(GamePartMotion.Out);
            _TopInfoContainer.PlayClip(GamePartMotion.Out);
        }
        Dispatcher.Dispatch(new UIGameScreenPoppedEvent());
        _countdown?.Stop();
        PopFinished();
    }

    /// <summary>Who plays with the back key in reach shall not lose the level to it.</summary>
    public override void OnBackButton() { }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, LastBoardCellAnimationEvent>(_ => OnBoardShown());
        RegisterEvent<GameStore, OnBoardingStepClosedEvent>(OnTutorialClosed);
        RegisterEvent<GameStore, InitializeGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, WordFoundEvent>(found => OnWordFound(found.FoundWord, found.StartOfGame));
        RegisterEvent<GameStore, WordColoredEvent>(colored => Recolor(colored.Word));
        RegisterEvent<GameStore, ExtraWordFoundEvent>(OnExtraWordFound);
        RegisterEvent<GameStore, SetSelectedWordEvent>(OnSelectedWord);
        RegisterEvent<GameStore, ClearSelectedWordEvent>(_ => _SelectedWord.Clear());
        RegisterEvent<GameStore, ResetTopFoundWordsEvent>(_ => ResetTopWords());
        RegisterEvent<GameStore, HintFailedEvent>(failed => ButtonOf(failed.Type)?.PlayShakeAnimation());
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
        RegisterEvent<GameStore, HideGameUIEvent>(_ => HideInterface());
        RegisterEvent<AvatarStore, AvatarRewardUnlockedEvent>(OnAvatarUnlocked);
    }

    /// <summary>Short messages that the player isn't kept by.</summary>
    protected override bool IsPassing(ID screen) =>
        base.IsPassing(screen)
        || (screen == ScreenIDs.QUICK_MESSAGE_SCREEN && OnBoardingManager.Instance.IsShowingStep())
        || ((screen == ScreenIDs.QUICK_MESSAGE_SCREEN || screen == ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN)
            && (_TriggeredMotivationalStringMidGame || !_Store!.InTimedSearchMode));

    protected override void OnResized()
    {
        if (_Words.Count == 0)
            return;
        // The list may have to move to another side, with other lines. A banner only takes room from the board.
        if (HasToMove)
            CreateTopWords();
        else
            PlaceAround(_TopInfo, _TopInfo.Height);
    }

    private void OnInitializeGame()
    {
        CreateTopWords();
        SetupStrings();
        _countdown?.Stop();
        if (_Store!.InTimedSearchMode)
            _countdown = Every(TimerInterval, UpdateDailyTimer);
    }

    private void FinishEntryAnimation()
    {
        ShowParts(true);
        After(BannerDelay, static () => Dispatcher.Dispatch(new RequestBannerEvent()));
    }

    private void HideInterface()
    {
        _UIHidden = true;
        ShowParts(false);
        _TopInfoContainer.PlayClip(GamePartMotion.Out);
    }

    /// <summary>The pill has the colour that the word will keep, and stands on the upper edge of the board.</summary>
    private void OnSelectedWord(SetSelectedWordEvent selected)
    {
        var color = _Store!.GetGurrentHighlightProfile();
        _SelectedWord.UpdateWord(selected.Word, selected.IsCorrect, selected.IsWrong, Color.Lerp(color.Pattern, color.Outline, 0.2f));
    }

    private void OnAvatarUnlocked(AvatarRewardUnlockedEvent unlocked)
    {
        if (!CanOpen(ScreenIDs.AVATAR_UNLOCK_SCREEN))
            return;
        var data = new Data(
            (Constants.DataUnlockedAvatar, unlocked.UnlockedAvatar),
            (Constants.DataNewUnlockAvatar, unlocked.NewUnlockAvatar));
        Run(ShowAvatar(data));
    }

    /// <summary>A word that is being traced is found first. After the last one there is none.</summary>
    private IEnumerator<Wait> ShowAvatar(Data data)
    {
        yield return Wait.While(() => App.Input.IsHeld && !_Store!.HasFoundAllWords());
        UIManager.Instance.QueuePush(ScreenIDs.AVATAR_UNLOCK_SCREEN, data);
    }

    /// <summary>What the level is called: its number and theme, the clue to a saying, or who said the phrase of the day.</summary>
    private void SetupStrings()
    {
        var store = _Store!;
        if (store.InSearchQuotesMode)
            _TopInfoCategory.SetupTitle(LocalizationKeyEnum.CLUE);
        else if (store.InSearchHiddenPhraseMode)
            _TopInfoCategory.SetupTitle(store.GetCurrentLevelAuthor());
        else
            _TopInfoCategory.SetupTitle($"{GetLevelNumber()}", store.GetCurrentLevelName());
        _TopInfoCategory.SetupIcon(store.InSearchCompetitiveMode ? GenericIcons.Clock_V2 : GenericIcons.Search);
    }

    private int GetLevelNumber() =>
        _Store!.InDailyMode ? _Store.GetCurrentDailyLevel()
        : _Store.InSearchCompetitiveMode ? ExtraModesStore.Instance.GetExtraModeLevelIndex(UserData.ExtraGameModes.Competitive)
        : _Store.GetCurrentLevelIndex();

    private void UpdateDailyTimer()
    {
        if (_Store!.IsGamePaused)
            return;
        var (time, texts) = (_Store.GetDailyTime(), LocalizationManager.Instance);
        var ink = (time < LastMoments ? Palette.WarmInk : Palette.Ink).Of(Vor.ConfigData.CurrentTheme).ToHex();
        _Timer.Setup($"<color={ink}>{time.Minutes}<size=70%>{texts.GetTextValue(LocalizationKeyEnum.MINUTES_ABBR)}</size> "
            + $"{time.Seconds}<size=70%>{texts.GetTextValue(LocalizationKeyEnum.SECONDS_ABBR)}</size></color>{Utilities.KeepPlace(time.Seconds)}");
    }
}
