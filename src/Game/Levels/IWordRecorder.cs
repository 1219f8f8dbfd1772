namespace Tallowmere.ZozeVezari;

/// <summary>Whom the word checks tell what the player traced. The game store keeps the record of the level.</summary>
public interface IWordRecorder
{
    /// <summary>The level has begun and isn't paused.</summary>
    bool IsTimeRunning { get; }

    /// <summary>The language has this word among its bonus words.</summary>
    bool IsExtraWord(string word);

    void AddWordToRecord(string word, int direction);

    void AddExtraWordToRecord(string word);

    void AddInvalidWordToRecord(string word);

    /// <summary>Something was found that must not be lost.</summary>
    void SaveGame();
}
