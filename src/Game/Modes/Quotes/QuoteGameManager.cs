namespace Tallowmere;

/// <summary>Sayings that are put together without a letter board.</summary>
public abstract class QuoteGameManager(GameStore store, string dataName) : BaseGameManager(store, readsBackwards: false), IQuoteManager
{
    private readonly GenericGameData _Data = GenericGameData.Load(dataName);

    /// <summary>The saying in play, or the one that was played last.</summary>
    public WSQuoteLevel? CurrentLevel { get; private set; }

    public ISaying? Saying => CurrentLevel;

    public override int LastCompletedLevelNumber => _Data.Progress.Current;

    /// <summary>The last completed level by language.</summary>
    public LanguageProgress GetProgress() => _Data.Progress;

    /// <summary>All languages in one line: "en:12,de:3".</summary>
    public string GetProgressString() => LanguageProgress.Describe(_Data.Progress);

    /// <summary>What the statistics count the levels as.</summary>
    protected abstract string StatisticsCategory { get; }

    public void StartLevel(int levelIndex, StartGameMode gameMode)
    {
        var hasScreen = App.Current.Templates.Has(_Store.GetCurrentExpectedGameScreen().defaultTemplateName);
        if (!hasScreen || !TryPrepareLevel(levelIndex))
        {
            _Store.ReturnFromFailedStart();
            return;
        }
        SetupLevelState(gameMode);
        RunInitialization();
    }

    public override bool TryTakeUp(WonLevel won)
    {
        if (!TryPrepareLevel(won.level))
            return false;
        CompleteLevel();
        ActiveGameState = GameState.Finishing;
        return true;
    }

    public override int GetLevelIndex() => CurrentLevel?.Index ?? 1;

    public override void OnGameFinished(bool success, string boardID, float time)
    {
        base.OnGameFinished(success, boardID, time);
        _Data.Progress.Raise(ConfigData.LanguageOfPlay, GetLevelIndex());
        // What is over isn't taken up again.
        if (CurrentLevel is { } level)
            _Data.DeleteSavedLevel(level);
        _Data.Save(false);
        StatisticsStore.Instance.LogGameInfo(boardID, StatisticsCategory, ToMilliseconds(time), success, 0);
    }

    public override void SetLastCampaignLevel(int level)
    {
        _Data.Progress.Current = level;
        SaveProgress();
    }

    /// <summary>Raises the progress in a language. Whoever calls it saves.</summary>
    public void SetLastCampaignLevel(string language, int level) => _Data.Progress.Raise(language, level);

    public override void SaveProgress()
    {
        if (CurrentLevel is { } level && ActiveGameState is not (GameState.None or GameState.Finished))
            _Data.SaveGameState(level);
        _Data.Save(false);
    }

    protected override bool TryPrepareLevel(int levelIndex)
    {
        if (_Store.GetQuotesLevel(levelIndex) is not { } level)
            return false;
        var language = ConfigData.LanguageOfPlay;
        var saved = _Data.GetSavedLevelData(levelIndex, language);
        _LoadedSavedGame = saved != null;
        CurrentLevel = new WSQuoteLevel(level, language, saved);
        Prepare(CurrentLevel);
        return true;
    }

    protected override IEnumerator<Wait> _InitializeGame()
    {
        yield return Wait.For(base._InitializeGame());
        yield return Wait.Frame;
        // A level that was complete when it opened is ending already.
        if (ActiveGameState == GameState.BoardActive)
            ActiveGameState = GameState.Playing;
    }

    protected override void SendLevel()
    {
        // A word that stands in a saying twice fills both its gaps when the level is opened again. If nothing else was missing, the level is won.
        if (IsLevelCompleted)
            Dispatcher.Dispatch(new SaveGameEvent());
    }

    /// <summary>Gets the rules ready for a saying, with what is done of it.</summary>
    protected abstract void Prepare(WSQuoteLevel level);

    /// <summary>Does whatever is left to do.</summary>
    protected abstract void CompleteLevel();

    protected void AddFoundWord(string word)
    {
        if (CurrentLevel?.AddFoundWord(word) is { } found)
            _Store.AddWordToRecord(found, -1);
    }
}
