namespace Tallowmere;

/// <summary>Runs the levels of one way to play. The game store, the boards and the screens know the level in play only through it.</summary>
public interface IGameManager
{
    /// <summary>The letters of the level in play; null while there are none.</summary>
    Board? Board { get; }

    /// <summary>The level's board with what belongs to it: name, words, time.</summary>
    WSBoard? CurrentBoard { get; }

    GameState ActiveGameState { get; set; }

    /// <summary>No word is left to find.</summary>
    bool IsLevelCompleted { get; }

    GameVariant ActiveGameVariant { get; set; }

    /// <summary>The level has ended, and its result is registered.</summary>
    /// <param name="time">Seconds played.</param>
    void OnGameFinished(bool success, string boardID, float time);

    /// <summary>The level was left before its end.</summary>
    void OnGameCanceled();

    void OnGamePaused();

    /// <summary>Only the clock stands still.</summary>
    void OnGameTimePaused();

    void OnGameResumed();

    /// <summary>The player bought more time after it was up.</summary>
    void OnGameContinue();

    /// <summary>The number of the level in play within its mode.</summary>
    int GetLevelIndex();

    /// <summary>The number that a board and its bonus words are drawn from.</summary>
    int GetBoardGenerationSeed();

    /// <summary>The word of the level that was traced, as the level spells it; empty when there is none.</summary>
    (string word, bool alreadyFound) OnWordSelected(string selectedWord);

    /// <summary>The bonus word that was traced; empty when there is none.</summary>
    (string word, bool alreadyFound) OnExtraWordSelected(string selectedWord);

    /// <summary>Writes the progress of the mode.</summary>
    void SaveProgress();
}
