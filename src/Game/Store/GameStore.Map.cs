namespace Tallowmere.ZozeVezari;

// The two maps: the campaign's, with a button for each level, and the map of floors of the modes beside it.
public sealed partial class GameStore
{
    /// <summary>Both the number from which the campaign's map is drawn, and its height.</summary>
    private const int CampaignFloors = 3900;

    public enum MapModes
    {
        BlocksCampaign = 0,

        /// <summary>The active quote mode.</summary>
        MissionMode = 1,
    }

    /// <summary>What the map of floors plays.</summary>
    public MapModes CurrentMapMode { get; private set; }

    private static RC_CampaignSettings MapSettings => Vor.campaign_mode.settings;

    public void SetMapMode(MapModes mode) => CurrentMapMode = mode;

    public int GetMapSeed() => CampaignFloors;

    public int GetMapTotalFloors() => CampaignFloors;

    /// <summary>The last completed level of the campaign, from 1; 0 for none.</summary>
    public int GetMapLastLevelCompleted() => SearchCampaignGameManager.LastCompletedLevelNumber;

    public int GetMapCurrentFloor() => GetMapLastLevelCompleted() + 1;

    public bool IsCampaignCompleted() => GetMapLastLevelCompleted() >= CampaignFloors;

    /// <summary>The last level of each chapter, counted from 0.</summary>
    public List<int> GetMapMedalFloors() => LevelContent.Current.SearchData.GetChapters().ConvertAll(static chapter => chapter.EndLevel - 1);

    /// <summary>The level before each part of a chapter, counted from 0.</summary>
    public List<int> GetMapRewardFloors()
    {
        var floors = new List<int>();
        foreach (var chapter in LevelContent.Current.SearchData.GetChapters())
            floors.AddRange(chapter.SubChapters.ConvertAll(static part => Math.Max(0, part.StartLevel - 2)));
        return floors;
    }

    /// <summary>The level that was just won ends a chapter. Playing it again brings no second medal.</summary>
    /// <param name="offset">1 as long as the win isn't registered, 0 from then on.</param>
    public bool JustCompletedMedalFloor(int offset)
    {
        var level = GetMapLastLevelCompleted() + offset;
        return GetChapterForLevel(level)?.EndLevel == level && (offset > 0 || IsFirstWin(GameMode.SearchCampaign));
    }

    public bool IsActiveMapCompleted() => CurrentMapMode == MapModes.MissionMode
        ? ExperimentalGamesManager.Instance.IsActiveModeCompleted()
        : EventsManager.Instance.IsCurrentEventCompleted();

    /// <summary>What the floors of the map are played in.</summary>
    public GameMode GetActiveMapMode() => CurrentMapMode == MapModes.MissionMode ? ExperimentalGamesManager.Instance.GetActiveGameMode() : GameMode.BlocksCampaign;

    /// <summary>The floor that the map's mode plays next, from 1.</summary>
    public int GetActiveMapFloor() =>
        CurrentMapMode == MapModes.MissionMode ? ExperimentalGamesManager.Instance.GetCurrentFloor() : EventsManager.Instance.GetCurrentFloor();

    /// <summary>What the floor that was completed last brings.</summary>
    public (int Coins, int Shuffles, int Letters, int Tiles, bool IsMedal) GetMapLastFloorRewards()
    {
        if (CurrentMapMode != MapModes.MissionMode)
            return EventsManager.Instance.GetLastFloorRewards();
        var (coins, hints, isFinal) = ExperimentalGamesManager.Instance.GetLastFloorReward();
        return (coins, 0, hints, 0, isFinal);
    }

    /// <summary>The points of a level that ends a chapter are paid on the map, with its medal.</summary>
    public bool CanAwardExtraRadianceOnMapCheckpoint() => MapSettings.return_to_home_on_chapter_won;

    /// <summary>Points that the map still has to pay.</summary>
    public int GetMapExtraRadiancePoints() => Math.Max(0, Vor.UserData.PendingMapPoints);

    public void SetPendingMapExtraRadiancePoints(int points) => Vor.UserData.PendingMapPoints = points;

    public void ClearPendingMapExtraRadiancePoints() => SetPendingMapExtraRadiancePoints(0);

    /// <summary>Pays what waits for the map.</summary>
    public void PayMapExtraRadiancePoints()
    {
        var points = GetMapExtraRadiancePoints();
        ClearPendingMapExtraRadiancePoints();
        AddPoints(points);
    }

    /// <summary>Points that no level has paid.</summary>
    internal static void AddPoints(int points)
    {
        if (points <= 0)
            return;
        Vor.UserData.AddGamePoints(points);
        BrainLogicStore.Instance.OnGamePointsAdded(points);
        Vor.Save();
    }

    private void OnStartMapGame(StartMapGameEvent start)
    {
        if (CurrentMapMode == MapModes.MissionMode)
            ExperimentalGamesManager.Instance.StartGame(start.Index, start.GameMode);
        else
            Dispatcher.Dispatch(new StartBlocksCampaignGameEvent(start.Index, start.GameMode));
    }
}
