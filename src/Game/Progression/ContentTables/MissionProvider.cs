namespace Tallowmere;

/// <summary>
/// Gives the player a set of missions from a table, and a new one when it is completed or its time is over. Without a table it does
/// nothing.
/// </summary>
public sealed partial class MissionProvider : Manager<MissionProvider>
{
    private const string FileName = "mission_data";

    private MissionData? _MissionData;

    public MissionsDatabase? Database { get; set; }

    public MissionData Data => _MissionData ??= MissionData.Load(FileName, out _);

    private long Now => App.Clock.Now.Ticks;

    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = Database != null;
        if (Database != null && (!ValidateActiveMissions() || AllMissionHaveBeenCompleted()))
            RefreshActiveMissions(Database.Entities);
    }

    /// <summary>Takes the date of the mission that was completed last.</summary>
    public void SetLastMissionSetCompletedDate()
    {
        Data.LastMissionSetCompletedDate = 0;
        foreach (var mission in Data.ActiveMissions)
        {
            if (mission.IsCompleted)
                Data.LastMissionSetCompletedDate = Math.Max(Data.LastMissionSetCompletedDate, mission.CompletitionDate);
        }
    }

    protected override void SaveData() => _MissionData?.Save(false);

    private bool ValidateActiveMissions() => Data.ActiveMissions.Count > 0 && Now <= Data.ActiveMissionsExpirationDate;

    private bool AllMissionHaveBeenCompleted() => Data.ActiveMissions.TrueForAll(mission => mission.IsCompleted);

    /// <summary>One mission is to play levels, if there is such a one. At most two are of a type, and none of the same subtype.</summary>
    private void RefreshActiveMissions(List<Mission> missions)
    {
        var picked = new List<Mission>();
        if (Utilities.GetRandomElement(missions.FindAll(mission => mission.Type == Type.Level)) is { } first)
            picked.Add(new Mission(first));
        List<Mission> others = [.. missions];
        others.Shuffle();
        foreach (var mission in others)
        {
            if (picked.Exists(other => other.SubType == mission.SubType) || picked.FindAll(other => other.Type == mission.Type).Count > 1)
                continue;
            picked.Add(new Mission(mission));
            if (picked.Count >= Data.MissionsCount)
                break;
        }
        Data.ActiveMissions = picked;
        Data.ActiveMissionsExpirationDate = App.Clock.Now.Date.AddDays(Data.MissionActiveTimeInDays).Ticks;
        if (Data.IncrementalDifficulty)
            ApplyIncrementalDifficulty();
        SaveData();
    }

    private void ApplyIncrementalDifficulty()
    {
        var last = Data.LastMissionSetCompletedDate;
        if (last != 0 && Now - last > Data.ResetFactorIfMoreThanHoursPassed * TimeSpan.TicksPerHour)
        {
            Data.DifficultyFactor = 0;
            return;
        }
        var (completed, interval) = (Data.TotalCompletedMissions, Data.IncreaseDifficultyInterval);
        if (completed == 0 || (interval != 0 && completed % interval == 0))
            Data.DifficultyFactor++;
        foreach (var mission in Data.ActiveMissions)
            mission.CurrentCount += mission.Increment * Data.DifficultyFactor;
    }
}
