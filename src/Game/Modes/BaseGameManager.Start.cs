namespace Tallowmere;

// How a level starts: its board comes first, then its screen opens behind the cover, and at last the letters.
public abstract partial class BaseGameManager
{
    private readonly RoutineSlot _InitializeCoroutine = new();

    protected StartGameMode _StartGameMode { get; private set; }

    /// <summary>The level in play was taken up again, with what had been found.</summary>
    protected bool _LoadedSavedGame { get; set; }

    /// <summary>The level starts behind the cover. Otherwise the player sees one level turn into the next.</summary>
    public bool StartsCovered => _StartGameMode is not (StartGameMode.ConsecutiveGame or StartGameMode.ReloadGame);

    /// <summary>Starts the level whose <see cref="CurrentBoard"/> is set.</summary>
    protected virtual void StartLevel(StartGameMode gameMode)
    {
        SetupLevelState(gameMode);
        if (gameMode is StartGameMode.FreshGame or StartGameMode.ReloadGame || _Store.GetSavedBoard(CurrentBoard!) is not { } saved)
            MakeBoard(CurrentBoard!);
        else
            TakeUpBoard(saved);
    }

    protected void SetupLevelState(StartGameMode gameMode)
    {
        // A level that is still on its way in gives way.
        _InitializeCoroutine.Stop();
        _StartGameMode = gameMode;
        ActiveGameState = GameState.GeneratingBoard;
        if (!StartsCovered)
            return;
        Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
        Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: false));
    }

    protected void RunInitialization() => App.Current.Routines.Start(_InitializeCoroutine, _InitializeGame(), StartMode.Replace);

    protected virtual void SetupTimer() => _Store.SetupTimer();

    protected virtual IEnumerator<Wait> _InitializeGame()
    {
        SetupTimer();
        _Store.InitializeRecord();
        if (StartsCovered)
        {
            yield return Pause(Vor.TransitionSpeed);
            ClearTable();
            yield return Pause(Constants.ShowGameScreenDelay);
        }

        ActiveGameState = GameState.BoardActive;
        var screen = _Store.GetCurrentExpectedGameScreen();
        if (_StartGameMode != StartGameMode.ReloadGame)
            UIManager.Instance.QueuePush(screen);
        yield return Wait.Until(() => UIManager.Instance.ExistsInStack(screen));
        if (_StartGameMode != StartGameMode.ConsecutiveGame)
            yield return Pause(Constants.ShowGameScreenDelay);

        SendLevel();
        _Store.StartTime();
        if (_StartGameMode == StartGameMode.ReloadGame)
            yield break;
        if (!_LoadedSavedGame)
            _Store.LogGameStartEvents();
        yield return Pause(QualityManager.Instance.IsMinimumScreenAnimationQuality() ? Constants.ShowGameScreenDelay : Constants.InitializeDelay);
        Uncover();
    }

    /// <summary>Gives the level to whoever shows it.</summary>
    protected virtual void SendLevel()
    {
        if (CurrentBoard!.Language.Length == 0)
            CurrentBoard.Language = ConfigData.LanguageOfPlay;
        Dispatcher.Dispatch(new InitializeGameEvent(Board!, ChooseEntryAnimation()));
    }

    protected static void Uncover()
    {
        Dispatcher.Dispatch(new SendTransitionToBackgroundEvent());
        Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: true));
    }

    /// <summary>Time for what the player watches. Behind the splash there is nothing to watch.</summary>
    private static Wait Pause(float seconds) => App.Current.IsInHurry ? Wait.Frame : Wait.Seconds(seconds);

    /// <summary>Nobody sees the page leave from which the player comes, nor the board of the last level and its lights.</summary>
    private void ClearTable()
    {
        UIManager.Instance.QueuePopPages();
        Dispatcher.Dispatch(new ClearGameBoardEvent());
        Dispatcher.Dispatch(new HideFinishTransitionEvent());
        FinishLights.PutOut(_Store.GetFinishParticles());
    }

    private void TakeUpBoard(Board saved)
    {
        _LoadedSavedGame = true;
        CurrentBoard!.SetBoard(saved);
        ShowBoard(saved);
    }

    private void MakeBoard(WSBoard level)
    {
        _LoadedSavedGame = false;
        var isNeverLaidByHand = _Store.InSearchQuotesMode || _Store.InSearchCompetitiveMode || _Store.InSearchHiddenPhraseMode;
        level.GenerateBoard(GetBoardGenerationSeed(), _ =>
        {
            // The player may have left in the meantime, or started another level.
            if (CurrentBoard != level || ActiveGameState != GameState.GeneratingBoard)
                return;
            if (level.GetBoard() is not { words.Count: > 0 } made)
            {
                ActiveGameState = GameState.None;
                _Store.ReturnFromFailedStart();
                return;
            }
            made.ProcessBoard();
            ShowBoard(made);
        }, isNeverLaidByHand);
    }

    private void ShowBoard(Board board)
    {
        Board = board;
        board.quotesAllWords = CurrentBoard!.AllWords;
        RunInitialization();
    }

    private EntryAnimationType ChooseEntryAnimation()
    {
        var isNext = _StartGameMode == StartGameMode.ConsecutiveGame;
        var hasPlayed = Vor.SessionStatsData.TotalGamesPlayed > 0;
        var isFast = _StartGameMode == StartGameMode.ReloadGame || _Store.BoardAnimationType switch
        {
            GameStore.BoardAnimationTypeEnum.SlowFromMenu_FirstSessionGame => isNext && hasPlayed,
            GameStore.BoardAnimationTypeEnum.SlowFromMenu => isNext,
            GameStore.BoardAnimationTypeEnum.SameForAll => false,
            _ => hasPlayed,
        };
        return isFast ? EntryAnimationType.Fast : EntryAnimationType.Adaptive;
    }
}
