namespace Tallowmere;

/// <summary>A player's set of missions, and the rules by which the next one is made.</summary>
public sealed class MissionData : PersistentDataHelper<MissionData>
{
    private List<Mission> _ActiveMissions = [];
    private long _ActiveMissionsExpirationDate;
    private int _TotalCompletedMissions;
    private bool _IsEnabled;
    private int _MissionsCount;
    private int _MissionActiveTimeInDays = 1;
    private bool _IncrementalDifficulty;
    private int _DifficultyFactor;
    private int _IncreaseDifficultyInterval = 3;
    private int _ResetFactorIfMoreThanHoursPassed = 72;
    private long _LastMissionSetCompletedDate;

    public List<Mission> ActiveMissions { get => _ActiveMissions; set => _ActiveMissions = value; }

    /// <summary>Ticks of the local time, as all dates here.</summary>
    public long ActiveMissionsExpirationDate { get => _ActiveMissionsExpirationDate; set => _ActiveMissionsExpirationDate = value; }

    public int TotalCompletedMissions { get => _TotalCompletedMissions; set => _TotalCompletedMissions = value; }

    public bool IsEnabled { get => _IsEnabled; set => _IsEnabled = value; }

    /// <summary>How many missions a set has.</summary>
    public int MissionsCount { get => _MissionsCount; set => _MissionsCount = value; }

    public int MissionActiveTimeInDays { get => _MissionActiveTimeInDays; set => _MissionActiveTimeInDays = value; }

    /// <summary>Missions ask for more the more of them were completed.</summary>
    public bool IncrementalDifficulty { get => _IncrementalDifficulty; set => _IncrementalDifficulty = value; }

    public int DifficultyFactor { get => _DifficultyFactor; set => _DifficultyFactor = value; }

    /// <summary>How many completed missions make a step.</summary>
    public int IncreaseDifficultyInterval { get => _IncreaseDifficultyInterval; set => _IncreaseDifficultyInterval = value; }

    /// <summary>Who completes no set for so long begins again with easy ones.</summary>
    public int ResetFactorIfMoreThanHoursPassed { get => _ResetFactorIfMoreThanHoursPassed; set => _ResetFactorIfMoreThanHoursPassed = value; }

    /// <summary>0 for never.</summary>
    public long LastMissionSetCompletedDate { get => _LastMissionSetCompletedDate; set => _LastMissionSetCompletedDate = value; }
}
