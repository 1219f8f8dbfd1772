namespace Tallowmere;

// A developer's ways to see more missions in less time.
public sealed partial class DailyMissionsStore
{
    /// <summary>New missions, as if the day had just begun.</summary>
    public void DebugRefreshActiveMissions()
    {
        Clear();
        CheckAvailabilityAndRefresh();
    }

    /// <summary>One mission of each kind, possible or not.</summary>
    public void DebugSpawnAllMissionTypes()
    {
        CheckAvailabilityAndRefresh();
        if (!IsAvailable)
            return;
        var coming = new ComingWords();
        var missions = new List<ActiveDailyMission>();
        foreach (var definition in Database.Missions)
        {
            if (!missions.Exists(mission => mission.Type == definition.Type))
                missions.Add(Make(definition, coming));
        }
        Start(missions);
    }

    public void DebugCompleteActiveMission()
    {
        if (Data.ActiveMissions.Find(mission => mission.IsActive) is not { } mission)
            return;
        mission.AddProgress(mission.TargetValue);
        Vor.Save();
        Announce(mission);
        if (Data.AreAllMissionsCompleted())
            Emit(new AllDailyMissionsCompletedEvent());
    }
}
