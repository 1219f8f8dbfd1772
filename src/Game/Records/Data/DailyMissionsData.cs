using System.Globalization;

namespace Tallowmere;

/// <summary>The missions of the day, and what the next set must know of this one. Days are UTC, as "yyyy-MM-dd".</summary>
public sealed class DailyMissionsData
{
    private List<ActiveDailyMission> _ActiveMissions = [];
    private string _GenerationDate = "";
    private int _ConsecutiveDays;
    private bool _IsFirstSet = true;
    private bool _CollectedCompletedPrize;
    private List<int> _PreviouslyGeneratedPriorityTypes = [];
    private List<int> _FinishShowcasedMissionIDs = [];
    private List<RewardElement> _UntoldRewards = [];

    public List<ActiveDailyMission> ActiveMissions { get => _ActiveMissions; set => _ActiveMissions = value ?? []; }

    /// <summary>The day of the set; empty before the first one.</summary>
    public string GenerationDate { get => _GenerationDate; set => _GenerationDate = value ?? ""; }

    /// <summary>Sets completed in a row.</summary>
    public int ConsecutiveDays { get => _ConsecutiveDays; set => _ConsecutiveDays = Math.Max(value, 0); }

    public bool IsFirstSet { get => _IsFirstSet; set => _IsFirstSet = value; }

    public bool CollectedCompletedPrize { get => _CollectedCompletedPrize; set => _CollectedCompletedPrize = value; }

    /// <summary>What was paid at the end of a day because nobody had claimed it. Whoever tells the player empties the list.</summary>
    public List<RewardElement> UntoldRewards => _UntoldRewards;

    public bool HasActiveMissions => _ActiveMissions.Count > 0 && _GenerationDate.Length > 0;

    /// <summary>Types that wait a day before they come again.</summary>
    public static bool IsAntiRepeatType(DailyMissionType type) => type is DailyMissionType.PlayCompetitive or DailyMissionType.PlayBlocks
        or DailyMissionType.PlayDrag or DailyMissionType.CompleteCategory;

    public bool AreMissionsExpired() =>
        _GenerationDate.Length > 0 && _GenerationDate != App.Current.Clock.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public bool AreAllMissionsCompleted() => _ActiveMissions.Count > 0 && _ActiveMissions.TrueForAll(mission => mission.IsCompleted);

    public bool AreAllRewardsCollected() => _ActiveMissions.Count > 0 && _ActiveMissions.TrueForAll(mission => mission.IsCollected);

    public ActiveDailyMission? GetMissionByDefinitionID(int definitionID) => _ActiveMissions.Find(mission => mission.ID == definitionID);

    /// <summary>Fills a list of the caller, so that counting words makes no garbage.</summary>
    public void GetMissionsByType(DailyMissionType type, List<ActiveDailyMission> results)
    {
        results.Clear();
        foreach (var mission in _ActiveMissions)
        {
            if (mission.Type == type)
                results.Add(mission);
        }
    }

    /// <summary>Whether the end of a level has shown this mission already.</summary>
    public bool HasFinishShowcasedMission(int missionID) => _FinishShowcasedMissionIDs.Contains(missionID);

    /// <summary>False when there is nothing new to show.</summary>
    public bool RegisterFinishShowcasedMission(int missionID)
    {
        if (missionID < 1 || HasFinishShowcasedMission(missionID))
            return false;
        _FinishShowcasedMissionIDs.Add(missionID);
        return true;
    }

    public void ClearFinishShowcasedMissions() => _FinishShowcasedMissionIDs.Clear();

    public bool WasTypeInPreviousGeneration(DailyMissionType type) => _PreviouslyGeneratedPriorityTypes.Contains((int)type);

    public void RecordAntiRepeatTypes(IEnumerable<ActiveDailyMission> missions)
    {
        _PreviouslyGeneratedPriorityTypes = [];
        foreach (var mission in missions)
        {
            if (IsAntiRepeatType(mission.Type))
                _PreviouslyGeneratedPriorityTypes.Add((int)mission.Type);
        }
    }
}
