namespace Tallowmere;

/// <summary>What the screens have in common on which a saying is put together again: how it comes, its clue, and how it ends.</summary>
public abstract class UIGameQuoteScreen : UIGameBaseScreen
{
    protected RoutineSlot _FinishTask { get; } = new();
    protected Node _HintLine { get; set; } = null!;
    protected InfoHeader _ClueText { get; set; } = null!;
    protected AnimationHelper _PageMotion { get; set; } = null!;

    protected abstract QuoteGameManager Manager { get; }

    /// <summary>A level can start while the screen of the last one is still there.</summary>
    protected abstract bool ShowsCurrentLevel { get; }

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AudioManager.PlayAllSoundscapes();
        _PageMotion.PlayClip(GamePartMotion.Hidden);
        UpdateAdButton();
        UpdateDictionaryButton();
        ShowLevel();
        PushFinished();
    }

    public override void OnPop()
    {
        if (!_UIHidden)
        {
            ShowParts(false);
            _PageMotion.PlayClip(GamePartMotion.Out);
        }
        PopFinished();
    }

    public override void OnBackButton() { }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, HintFailedEvent>(failed => ButtonOf(failed.TypeStr)?.PlayShakeAnimation());
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
    }

    protected abstract void ShowLevel();

    protected abstract void StartTutorial();

    protected abstract CommandButton? ButtonOf(string? type);

    /// <param name="hint">What the button asks for.</param>
    protected CommandButton AddHint(string name, CommandButtonType type, GenericIcons icon, ButtonColor color, LocalizationKeyEnum label, string hint)
    {
        var button = AddCommand(name, type, icon, color, label);
        button.AddOnClickListener(() =>
        {
            if (CanExitScreen())
                Dispatcher.Dispatch(new HintEvent(hint));
        });
        button.SetNotInteractableCallback(static () => AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Locked));
        return button;
    }

    protected void OnInitializeGame()
    {
        if (!ShowsCurrentLevel)
            ShowLevel();
        // Where the level starts behind leaves, these part first.
        if (Manager.StartsCovered)
            After(Constants.InitializeDelay, LetPageIn);
        else
            LetPageIn();
    }

    protected void SetupStrings() =>
        _ClueText.SetupTitle($"{_Store!.GetCurrentLevelIndex()}", LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.CLUE));

    protected void ShowClue() => ShowClue(_HintLine, _Store!.GetCurrentLevelTeaser(), _Store.GetCurrentLevelAuthor());

    /// <summary>Ends the level, once, when nothing is missing any more.</summary>
    protected bool CheckIfLevelCompleted()
    {
        if (!Manager.IsLevelCompleted)
            return false;
        if (Manager.ActiveGameState == GameState.Finishing)
            return true;
        Manager.ActiveGameState = GameState.Finishing;
        _Store!.PauseTime(PauseReason.Ended);
        UIManager.Instance.QueuePopTo(id, include: false);
        Dispatcher.Dispatch(new ShowFinishTransitionEvent());
        Run(_FinishTask, _FinishGameAnimation());
        return true;
    }

    protected abstract IEnumerator<Wait> _FinishGameAnimation();

    /// <summary>The last steps of every end: the page leaves to the music of victory.</summary>
    protected IEnumerator<Wait> LeaveInTriumph()
    {
        yield return Wait.While(() => _Fanfare.IsRunning);
        _PageMotion.PlayClip(GamePartMotion.Out);
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_02);
        yield return Wait.Seconds(Constants.ShowGameScreenDelay);
        _Store!.FinishGame();
    }

    /// <summary>The player may begin.</summary>
    private void LetPageIn()
    {
        ShowParts(true);
        _PageMotion.PlayClip(GamePartMotion.In);
        _HintHeader?.AnimateMainText();
        if (!CheckIfLevelCompleted())
            StartTutorial();
    }
}
