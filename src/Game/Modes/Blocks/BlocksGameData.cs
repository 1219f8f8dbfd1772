namespace Tallowmere.RozaVodiru;

/// <summary>How far the player is in the blocks levels, and the levels that aren't finished yet.</summary>
public sealed class BlocksGameData : PersistentDataHelper<BlocksGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];
    private SavedBoardsDictionary _SavedBoards = [];

    public LanguageProgress Progress => _LastCompletedLevelNumber;

    /// <summary>The level of a floor as it was left in the language of play; null when it has none.</summary>
    public LevelSaveData? GetSavedBoard(int index) => _SavedBoards.GetValueOrDefault(index)?.GetValueOrDefault(ConfigData.LanguageOfPlay);

    /// <summary>Keeps a level, in place of the floor's levels in other languages.</summary>
    public void SaveGameState(int index, LevelSaveData saveData) => _SavedBoards[index] = new() { [saveData.language] = saveData };

    public void DeleteBoard(int index) => _SavedBoards.Remove(index);

    /// <summary>Lets a floor begin as its writer wants. One that is saved already stays as it is.</summary>
    public void LoadSavedBoard(PreparedBlocksLevel level, int overrideLevelNumber = -1)
    {
        var save = level.ToSaveData();
        save.language = ConfigData.LanguageOfPlay;
        _SavedBoards.TryAdd(overrideLevelNumber == -1 ? level.level_number : overrideLevelNumber, new() { [save.language] = save });
    }

    [Serializable]
    private sealed class SavedBoardsDictionary : UDictionary<int, UDictionary<string, LevelSaveData>>;
}
