using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>Word search on the levels of the game's content, with a progress file of its own for each way to play it.</summary>
public abstract partial class SearchGameManager : BaseGameManager
{
    protected SearchGameManager(GameStore store, string dataName) : base(store)
    {
        DataName = dataName;
        _Data = CampaignGameData.Load(dataName);
        _Data.Initialize();
        _Data.Save(false);
    }

    /// <summary>The part of the campaign in which the level in play lies.</summary>
    public WSSubChapter? CurrentSubChapter { get; protected set; }

    protected WSLevel? _CurrentLevel { get; private set; }

    /// <summary>What the statistics count the level in play as.</summary>
    protected virtual string StatisticsCategory => _CurrentLevel?.CategoryID ?? "";

    public void StartLevel(int levelIndex, StartGameMode gameMode)
    {
        if (TryPrepareLevel(levelIndex))
            StartLevel(gameMode);
        else
            _Store.ReturnFromFailedStart();
    }

    public override int GetLevelIndex() => _CurrentLevel?.Index ?? 1;

    public override int GetBoardGenerationSeed()
    {
        var (found, seed) = CustomSeedsData.GetCampaignSeed(ConfigData.LanguageOfPlay, GetLevelIndex(), -1);
        return found ? seed : GetLevelIndex();
    }

    public override void OnGameFinished(bool success, string boardID, float time)
    {
        base.OnGameFinished(success, boardID, time);
        UpdateLastLevelNumber(success);
        SaveProgress();
        StatisticsStore.Instance.LogGameInfo(boardID, StatisticsCategory, ToMilliseconds(time), success, 0);
    }

    protected override bool TryPrepareLevel(int levelIndex)
    {
        ActiveGameVariant = GameVariantResolver.GetActiveVariant(levelIndex);
        if (FindLevel(levelIndex) is not { } level)
            return false;
        _CurrentLevel = level;
        var size = level.GetBoardSizeV2();
        var side = Math.Min(size.x, size.y);
        level.SetExtraWords(InitializeExtraWords(level.Index, level.GetWords(), side, side, level.Category, forceAdd: false));
        InitializeLevelVariables(level);
        return true;
    }

    /// <summary>The level that a number stands for in this mode.</summary>
    protected abstract WSLevel? FindLevel(int levelIndex);

    /// <summary>Gives the current level its board, and the board its name.</summary>
    protected virtual void InitializeLevelVariables(WSLevel level)
    {
        level.ProcessInfo();
        CurrentBoard = level.Board;
        CurrentSubChapter = _Store.GetSubChapterForLevel(level.Index);
    }

    /// <summary>A level won moves the progress on. It never goes back.</summary>
    protected virtual void UpdateLastLevelNumber(bool success) => _Data.SetLastCampaignLevel(ConfigData.LanguageOfPlay, GetLevelIndex());
}
