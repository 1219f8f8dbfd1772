namespace Tallowmere;

/// <summary>Levels of letter blocks that fall when a word goes. The wall that it plays on knows the rules; the board only shows them.</summary>
public abstract partial class BlocksGameManager(GameStore store, string dataName) : BaseGameManager(store)
{
    private const int Seeds = 100;

    private BlocksGameData _Data = BlocksGameData.Load(dataName);

    /// <summary>The level in play, or the one that was played last.</summary>
    public LevelData? ActiveLevelData { get; private set; }

    /// <summary>How that level stands.</summary>
    public LevelSaveData? ActiveLevelSaveData { get; private set; }

    /// <summary>Null while the level has no wall yet.</summary>
    public BlocksBoard? Wall { get; private set; }

    /// <summary>Blocks of a found word are still bursting, or others falling.</summary>
    public bool IsWordAnimating { get; set; }

    /// <summary>The blocks are being mixed: from the moment in which somebody wants that until they have come to rest.</summary>
    public bool IsShuffling { get; set; }

    /// <summary>The words that can be traced now.</summary>
    public IReadOnlyList<SelectableWord> SelectableWords => Wall?.SelectableWords ?? [];

    public override int LastCompletedLevelNumber => _Data.Progress.Current;

    public override bool IsLevelCompleted => Wall?.IsLevelCompleted == true;

    /// <summary>What the statistics count the levels as.</summary>
    protected abstract string StatisticsCategory { get; }

    public override int GetLevelIndex() => ActiveLevelData?.LevelIndex ?? 0;

    /// <summary>Takes what the player has traced. A new word is saved together with the wall that it leaves.</summary>
    public BlocksFind OnWordSelected(List<BlocksTile> traced)
    {
        if (Wall == null)
            return BlocksFind.Nothing;
        var find = Wall.Find(traced, LevelContent.Current.Blocks.IsExtraWord);
        if (find.Word.Length == 0 && traced.Count > 0)
            _Store.AddInvalidWordToRecord(string.Concat(traced.ConvertAll(static tile => tile.Letter)));
        if (find.Word.Length == 0 || find.AlreadyFound)
            return find;
        if (find.IsExtra)
            _Store.AddExtraWordToRecord(find.Word);
        else
            _Store.AddWordToRecord(find.Word, -1);
        Dispatcher.Dispatch(new SaveGameEvent());
        return find;
    }

    /// <summary>Gives the blocks new letters and places. Without an answer to that the wall stays as it is.</summary>
    /// <param name="onMixed">The wall has changed, or not. Whoever shows it ends the shuffle.</param>
    public void ShuffleBoard(Action<bool> onMixed)
    {
        if (Wall is not { } wall)
            return;
        IsShuffling = true;
        var seed = GetLevelIndex() + App.Current.Random.Range(0, Seeds);
        BlocksBoardCreator.CreateBoardAsync(wall.Level.GetWordsToFind(), wall.Rows, wall.Cols, seed, board =>
        {
            _Store.SettleHint(hasWorked: board != null);
            if (board != null)
            {
                wall.Rearrange(board);
                Dispatcher.Dispatch(new SaveGameEvent());
            }
            onMixed(board != null);
        });
    }

    public override void OnGameFinished(bool success, string boardID, float time)
    {
        base.OnGameFinished(success, boardID, time);
        var level = GetLevelIndex();
        _Data.Progress.Raise(ConfigData.LanguageOfPlay, level);
        // What is over isn't taken up again.
        _Data.DeleteBoard(level);
        _Data.Save(false);
        OnFloorCompleted(level);
        StatisticsStore.Instance.LogGameInfo(boardID, StatisticsCategory, ToMilliseconds(time), success, 0);
    }

    public override void OnGameCanceled()
    {
        base.OnGameCanceled();
        BlocksBoardCreator.Abort();
        (IsWordAnimating, IsShuffling) = (false, false);
    }

    public override void SetLastCampaignLevel(int level)
    {
        _Data.Progress.Current = level;
        _Data.Save(false);
    }

    /// <summary>Raises the progress in a language. Whoever calls it saves.</summary>
    public void SetLastCampaignLevel(string language, int level) => _Data.Progress.Raise(language, level);

    /// <summary>A developer's way back to the first floor.</summary>
    public void ResetProgress()
    {
        _Data.Clear();
        _Data = BlocksGameData.Load(dataName);
        _Data.Save(false);
    }

    public override void SaveProgress()
    {
        if (ActiveLevelSaveData is { boardData.IsEmpty: false } level && ActiveGameState is not (GameState.None or GameState.Finished))
            _Data.SaveGameState(GetLevelIndex(), level);
        _Data.Save(false);
    }

    /// <summary>The level of a floor; null when there is none.</summary>
    protected abstract LevelData? FindLevel(int levelIndex);

    protected virtual void OnFloorCompleted(int floor) { }
}
