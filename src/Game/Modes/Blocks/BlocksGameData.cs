namespace Tallowmere.RozaVodiru;

/// <summary>How far the player is in the blocks levels, and the levels that aren't finished yet.</summary>
public sealed class BlocksGameData : PersistentDataHelper<BlocksGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];
    private SavedBoardsDictionary _SavedBoards = [];

    public LanguageProgress Progress => _LastCompletedLevelNumber;

    /// <summary>The level of a floor as it was left in the language of play; null when it has none.</summary>
    public LevelSaveData? GetSavedBoard(int index) => _SavedBoards.Find(index, ConfigData.LanguageOfPlay);

    public void SaveGameState(int index, LevelSaveData saveData) => _SavedBoards.Keep(index, saveData.language, saveData);

    /// <summary>Forgets the level of a floor in the language of play.</summary>
    public void DeleteBoard(int index) => _SavedBoards.Forget(index, ConfigData.LanguageOfPlay);

    /// <summary>Lets a floor begin as its writer wants. One that is saved already stays as it is.</summary>
    public void LoadSavedBoard(PreparedBlocksLevel level, int overrideLevelNumber = -1)
    {
        var index = overrideLevelNumber == -1 ? level.level_number : overrideLevelNumber;
        if (GetSavedBoard(index) != null)
            return;
        var save = level.ToSaveData();
        save.language = ConfigData.LanguageOfPlay;
        SaveGameState(index, save);
    }

    [Serializable]
    private sealed class SavedBoardsDictionary : UnfinishedLevels<int, LevelSaveData>;
}
