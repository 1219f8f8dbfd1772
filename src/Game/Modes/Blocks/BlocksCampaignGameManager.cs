namespace Tallowmere;

/// <summary>The blocks levels with a map of their own.</summary>
public sealed class BlocksCampaignGameManager(GameStore store) : BlocksGameManager(store, "blocks_data")
{
    protected override string StatisticsCategory => "Campaign_Blocks";

    protected override LevelData? FindLevel(int levelIndex) => LevelContent.Current.Blocks.GetLevel(levelIndex);

    protected override void Prepare(BlocksGameData data, int levelIndex)
    {
        if (levelIndex == 1 && LevelContent.Current.Blocks.GetFirstLevel() is { } file)
            PreparedBlocksLevel.ReadAll(file).ForEach(level => data.LoadSavedBoard(level, levelIndex));
    }

    protected override void OnFloorCompleted(int floor) => EventsManager.Instance.CompleteFloor(floor, save: true);
}
