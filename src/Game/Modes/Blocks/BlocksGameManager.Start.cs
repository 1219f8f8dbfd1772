/*
 * Begins a floor with its saved wall if that can still be played, or has a new one built for the
 * words left to find. StartLevel sets the state first, then goes to Show at once or through
 * MakeWall, whose callback comes back later. TryTakeUp rebuilds a level that is already won.
 */
namespace Tallowmere;

// How a floor begins: with the wall that was left, or with a new one for the words that are still to find.
public abstract partial class BlocksGameManager
{
    private const int LongestSavedWord = 13;

    public void StartLevel(int levelIndex, StartGameMode gameMode)
    {
        if (FindLevel(levelIndex) is not { Words.Count: > 0 } level)
        {
            _Store.ReturnFromFailedStart();
            return;
        }
        BlocksBoardCreator.Abort();
        SetupLevelState(gameMode);
        (IsWordAnimating, IsShuffling) = (false, false);
        (ActiveLevelData, Wall) = (level, null);
        // A fresh game skips GetSavedBoard, and Prepare with it, so no word counts as found.
        var saved = gameMode == StartGameMode.FreshGame ? null : GetSavedBoard(level);
        _LoadedSavedGame = saved != null;
        ActiveLevelSaveData = saved ?? new LevelSaveData { wordsInLevel = [.. level.Words], language = ConfigData.LanguageOfPlay };
        // A stuck or oversized wall is rebuilt from the same save, so found words stay found.
        if (BlocksBoard.CanPlay(ActiveLevelSaveData) && new BlocksBoard(ActiveLevelSaveData) is
            { IsStuck: false, Rows: <= Constants.MaximumBlocksBoardRows, Cols: <= Constants.MaximumBlocksBoardCols } wall)
            Show(wall);
        else
            MakeWall(ActiveLevelSaveData, level);
    }

    public override bool TryTakeUp(WonLevel won)
    {
        if (FindLevel(won.level) is not { } level)
            return false;
        ActiveLevelData = level;
        // With all words marked as found, GetWordsToFind returns none.
        ActiveLevelSaveData = new LevelSaveData { wordsInLevel = [.. level.Words], foundLevelWords = [.. level.Words], language = won.language };
        Wall = new BlocksBoard(ActiveLevelSaveData);
        ActiveGameState = GameState.Finishing;
        return true;
    }

    protected override void SendLevel() => Dispatcher.Dispatch(new InitializeBlocksGameEvent(ActiveLevelSaveData!));

    /// <summary>Lets a floor begin as its writer wants.</summary>
    protected virtual void Prepare(BlocksGameData data, int levelIndex) { }

    /// <summary>The unfinished level of a floor, if it still has the floor's words.</summary>
    private LevelSaveData? GetSavedBoard(LevelData level)
    {
        Prepare(_Data, level.LevelIndex);
        if (_Data.GetSavedBoard(level.LevelIndex) is not { boardData: not null } saved || saved.GetWordsToFind().Count == 0)
            return null;
        if (saved.wordsInLevel.Exists(static word => word.Length > LongestSavedWord || word.Contains(BoardWords.ZeroWidthSpace)))
            return null;
        // Each word of the level strikes out one copy here, so order doesn't matter but number
        // does: saved A, B, A fits A, A, B, while against A, B one A is left and the save is
        // dropped.
        List<string> left = [.. saved.wordsInLevel];
        return level.Words.TrueForAll(left.Remove) && left.Count == 0 ? saved : null;
    }

    private void MakeWall(LevelSaveData save, LevelData level)
    {
        // Columns come first here, but CreateBoardAsync takes rows first. Nine words of at most 6
        // letters ask for 6 columns and 9 rows.
        var (cols, rows) = level.BoardLayout;
        BlocksBoardCreator.CreateBoardAsync(save.GetWordsToFind(), rows, cols, level.LevelIndex + 1, board =>
        {
            // The player may have left in the meantime, or started another level.
            if (ActiveLevelSaveData != save || ActiveGameState != GameState.GeneratingBoard)
                return;
            if (board == null)
            {
                ActiveGameState = GameState.None;
                _Store.ReturnFromFailedStart();
                return;
            }
            save.boardData = board;
            Show(new BlocksBoard(save));
        });
    }

    private void Show(BlocksBoard wall)
    {
        Wall = wall;
        var save = wall.Level;
        // Set only while still -1, so a resumed wall that has shrunk keeps its first size.
        if (save.initialRows < 0 || save.initialCols < 0)
            (save.initialRows, save.initialCols) = (wall.Rows, wall.Cols);
        RunInitialization();
    }
}
