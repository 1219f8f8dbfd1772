namespace Tallowmere;

/// <summary>The map of the blocks mode: how far the player has climbed, what its floors bring, and where the way to it is offered.</summary>
public sealed class EventsManager : Manager<EventsManager>
{
    private const string FileName = "blocks_events_data";

    /// <summary>The blocks mode has no Swedish words.</summary>
    private const string LanguageWithout = "sv";

    private EventsData? _EventsData;

    private EventsData Data => _EventsData ?? throw new InvalidOperationException("The map of the blocks mode isn't loaded yet.");

    public override void Initialize()
    {
        base.Initialize();
        _EventsData = EventsData.Load(FileName);
        // A map that was finished has grown by the next start.
        if (IsCurrentEventCompleted())
            Data.TotalFloors += Data.MapLayout.levels_increment;
        SaveData();
    }

    public void SetupFromRC(RC_BlocksMode settings)
    {
        Data.UpdateFrom(settings);
        SaveData();
    }

    public bool IsEnabled() => _EventsData is { IsAvailable: true } && ConfigData.LanguageOfPlay != LanguageWithout;

    public bool IsAvailable() => IsEnabled() && Data.Availability.ShouldBeAvailableViaCampaign(1);

    public bool IsAvailableFromHome() => _Store?.SearchCampaignGameManager.UnlockAllLevels == true || (IsAvailable() && Data.ShowButtonAtHome);

    public bool IsAvailableFromFinish() =>
        IsAvailable() && Data.ShowButtonAtCampaignFinish
        && !(Data.ShowButtonOnlyIfNoBlocksGames && GetLastFloorCompleted() > 0)
        && Vor.SessionStatsData.TotalGamesWon >= Data.MinimumSessionGamesForShowButton;

    public bool IsAvailableAfterCategoryFinish() => IsAvailable() && Data.ShowButtonAtCampaignCategoryFinish;

    public bool AutoExitFinishScreen() => Data.AutoExitFinish;

    public bool IsOnlyAvailableOnline() => Data.OnlyAvailableWhenOnline;

    public bool ShouldAutoOpenFirstLevel() => Data.AutoOpenFirstLevel && GetLastFloorCompleted() == 0;

    /// <summary>In the language of play, from 1; 0 for none.</summary>
    public int GetLastFloorCompleted() => Data.LastCompletedFloor.Current;

    public int GetCurrentFloor() => GetLastFloorCompleted() + 1;

    public int GetTotalFloors()
    {
        if (Data.TotalFloors == 0 && Data.MapLayout.initial_available_levels > 0)
        {
            Data.TotalFloors = Data.MapLayout.initial_available_levels;
            SaveData();
        }
        return Data.TotalFloors;
    }

    public bool IsCurrentEventCompleted() => GetLastFloorCompleted() >= GetTotalFloors();

    /// <summary>From 0 to 1.</summary>
    public float GetProgress() => GetTotalFloors() is > 0 and var all ? (float)GetLastFloorCompleted() / all : 0;

    /// <summary>Counted from 0.</summary>
    public List<int> GetMedalFloors() => IsAvailable() ? MapFloors.WithMedals(GetTotalFloors()) : [];

    /// <summary>Counted from 0.</summary>
    public List<int> GetRewardFloors()
    {
        var gifts = Data.MapRewards.mid_checkpoints;
        return gifts.is_available ? MapFloors.WithGifts(GetTotalFloors(), gifts.gift_every_x_levels, gifts.force_gift_on_early_levels) : [];
    }

    /// <summary>What the floor that was completed last brings.</summary>
    public (int Coins, int Shuffles, int Letters, int Tiles, bool IsMedal) GetLastFloorRewards()
    {
        var floor = GetLastFloorCompleted() - 1;
        if (GetRewardFloors().Contains(floor))
        {
            var gift = Data.MapRewards.mid_checkpoints.reward;
            return (gift.coins, gift.hints_shuffle, gift.hints_letter, gift.hints_tile, false);
        }
        if (!IsCheckpointLevel())
            return default;
        var medal = Data.MapRewards.on_checkpoint;
        return (medal.coins, medal.hints_shuffle, medal.hints_letter, medal.hints_tile, true);
    }

    /// <summary>The floor that was completed last has a medal.</summary>
    public bool IsCheckpointLevel() => GetMedalFloors().Contains(GetLastFloorCompleted() - 1);

    /// <summary>The last medal brings no extra points.</summary>
    public bool ShouldAwardExtraRadianceOnCheckpoint() =>
        Data.AwardExtraRadianceOnCheckpoints && GetLastFloorCompleted() != GetLastMedalFloor() + 1;

    /// <summary>Counted from 0; also 0 when there is none.</summary>
    public int GetLastMedalFloor() => GetMedalFloors() is [.., var last] ? last : 0;

    public int GetExtraRadiancePoints() => Data.ExtraRadiancePoints;

    /// <summary>Never goes back.</summary>
    public void CompleteFloor(int floor, bool save)
    {
        Data.LastCompletedFloor.Raise(ConfigData.LanguageOfPlay, floor);
        if (save)
            SaveData();
    }

    /// <summary>Raises the progress in a language.</summary>
    public void SetLastFloorCompleted(string language, int floor)
    {
        Data.LastCompletedFloor.Raise(language, floor);
        SaveData();
    }

    /// <summary>Sets the progress in the language of play, also backwards.</summary>
    public void ForceSetLastFloorCompleted(int floor)
    {
        Data.LastCompletedFloor.Current = floor;
        SaveData();
    }

    /// <summary>Back to the first floor, in the language of play.</summary>
    public void ResetProgress() => ForceSetLastFloorCompleted(0);

    /// <summary>For trying it out: the floor is the next one to play, and the map is high enough for it.</summary>
    public void JumpToFloor(int floor)
    {
        const int Ahead = 50;
        if (Data.TotalFloors < floor)
            Data.TotalFloors = floor + Ahead;
        ForceSetLastFloorCompleted(floor - 1);
    }

    public LanguageProgress GetProgressPerLanguage() => Data.LastCompletedFloor;

    /// <summary>All languages in one line: "en:12,de:3".</summary>
    public string GetProgressString() => LanguageProgress.Describe(Data.LastCompletedFloor);

    protected override void SaveData() => _EventsData?.Save(false);
}
