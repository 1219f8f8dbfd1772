using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>What all ways to play have in common: how a level starts, stands still and ends, and how traced words are checked.</summary>
/// <param name="readsBackwards">A word also counts when it is traced from its end.</param>
public abstract partial class BaseGameManager(GameStore store, bool readsBackwards = true) : IGameManager
{
    private readonly WordChecks _WordChecks = new(store, readsBackwards);

    public Board? Board { get; protected set; }

    public WSBoard? CurrentBoard { get; protected set; }

    public GameState ActiveGameState { get; set; }

    public GameVariant ActiveGameVariant { get; set; }

    /// <summary>How many levels the mode offers; 0 where that isn't limited.</summary>
    public int MaxLevels { get; protected set; }

    /// <summary>In the language of play; 0 where nothing is kept.</summary>
    public virtual int LastCompletedLevelNumber => 0;

    /// <summary>Every level of the mode was won.</summary>
    public bool IsExhausted => MaxLevels > 0 && LastCompletedLevelNumber >= MaxLevels;

    protected GameStore _Store { get; } = store;

    public void SetMaxLevels(int maxLevels) => MaxLevels = maxLevels;

    public virtual void OnGameCanceled()
    {
        ActiveGameState = GameState.None;
        if (!_InitializeCoroutine.IsRunning)
            return;
        _InitializeCoroutine.Stop();
        Uncover();
    }

    public virtual void OnGameFinished(bool success, string boardID, float time) => ActiveGameState = GameState.Finished;

    public virtual void OnGamePaused() => Change(GameState.Playing, GameState.Paused);

    public virtual void OnGameTimePaused() => Change(GameState.Playing, GameState.PausedTime);

    public virtual void OnGameResumed()
    {
        Change(GameState.Paused, GameState.Playing);
        Change(GameState.PausedTime, GameState.Playing);
    }

    public virtual void OnGameContinue() => ActiveGameState = GameState.Playing;

    public virtual int GetLevelIndex() => 0;

    public virtual int GetBoardGenerationSeed() => 0;

    public virtual (string word, bool alreadyFound) OnWordSelected(string selectedWord) =>
        CurrentBoard?.GetBoard() is { } board ? OnWordSelected(selectedWord, board.words, board.foundWords) : ("", false);

    public virtual (string word, bool alreadyFound) OnExtraWordSelected(string selectedWord) =>
        CurrentBoard?.GetBoard() is { } board
            ? OnExtraWordSelected(selectedWord, board.extraWords, board.foundExtraWords, board.AddFoundExtraWord)
            : ("", false);

    public virtual bool IsLevelCompleted => CurrentBoard?.IsCompleted() == true;

    public abstract void SaveProgress();

    /// <summary>Sets the progress in the language of play, also backwards, where any is kept.</summary>
    public virtual void SetLastCampaignLevel(int level) { }

    /// <summary>Puts a level back to where it stood after its last word. False when its board is gone.</summary>
    public virtual bool TryTakeUp(WonLevel won)
    {
        if (!Vor.UserData.SavedBoards.TryGetValue(won.boardID, out var boards) || !boards.TryGetValue(won.language, out var board)
            || !TryPrepareLevel(won.level) || CurrentBoard!.ID != won.boardID)
            return false;
        CurrentBoard.SetBoard(board);
        Board = board;
        ActiveGameState = GameState.Finishing;
        return true;
    }

    /// <summary>Makes the level of a number the current one, with its words and an empty board. False when there is none.</summary>
    protected virtual bool TryPrepareLevel(int levelIndex) => false;

    protected (string word, bool alreadyFound) OnWordSelected(
        string selectedWord, List<string> words, List<string> foundWords, Action<string>? onWordFound = null) =>
        _WordChecks.OnWordSelected(selectedWord, words, foundWords, word => CurrentBoard?.GetWordDirection(word) ?? -1, onWordFound);

    protected virtual (string word, bool alreadyFound) OnExtraWordSelected(
        string selectedWord, List<string> extraWords, List<string> foundExtraWords, Action<string>? onExtraWordFound) =>
        _WordChecks.OnExtraWordSelected(selectedWord, extraWords, foundExtraWords, onExtraWordFound);

    /// <summary>The bonus words that the level in play hides beside its own.</summary>
    protected List<string> InitializeExtraWords(
        int index, List<string> levelWords, int maxWordLength, int boardSize, WSCategory? category, bool forceAdd) =>
        ExtraWordPicker.InitializeExtraWords(
            LevelContent.Current.SearchData, index, levelWords, maxWordLength, boardSize, category, GetBoardGenerationSeed(), forceAdd);

    /// <summary>As the statistics count time.</summary>
    protected static int ToMilliseconds(float seconds) => (int)MathF.Round(seconds * 1000, MidpointRounding.AwayFromZero);

    private void Change(GameState from, GameState to)
    {
        if (ActiveGameState == from)
            ActiveGameState = to;
    }
}
