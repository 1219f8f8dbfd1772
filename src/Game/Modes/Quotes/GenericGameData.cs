namespace Tallowmere;

/// <summary>How far the player is in the levels of a quote mode, and the levels that aren't finished yet.</summary>
public sealed class GenericGameData : PersistentDataHelper<GenericGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];
    private SavedLevelsDictionary _SavedLevels = [];
    private int _LastPlayed;

    public LanguageProgress Progress => _LastCompletedLevelNumber;

    /// <summary>Where somebody goes on who plays one saying after the other, without levels.</summary>
    public int LastPlayed { get => _LastPlayed; set => _LastPlayed = value; }

    /// <summary>A level as it was left in a language; null when it wasn't begun.</summary>
    public SavedLevelData? GetSavedLevelData(int index, string language) => _SavedLevels.Find(index, language);

    public void SaveGameState(WSQuoteLevel level) => _SavedLevels.Keep(level.Index, level.Language, level.State);

    public void DeleteSavedLevel(WSQuoteLevel level) => _SavedLevels.Forget(level.Index, level.Language);

    /// <summary>What the player has done with a saying. It is saved field by field.</summary>
    [Serializable]
    public sealed class SavedLevelData
    {
        public List<string> FoundWords { get; private set; } = [];
        public List<string> FoundExtraWords { get; private set; } = [];

        /// <summary>By word, the letters that hints have shown.</summary>
        public UDictionary<string, string> PartiallyRevealedWords { get; private set; } = [];

        /// <summary>Words that belonged nowhere and that a hint took away.</summary>
        public List<string> DeletedDistractors { get; private set; } = [];
    }

    [Serializable]
    private sealed class SavedLevelsDictionary : UnfinishedLevels<int, SavedLevelData>;
}
