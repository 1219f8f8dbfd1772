namespace Tallowmere;

/// <summary>A player's set of missions, and the rules by which the next one is made.</summary>
public sealed class MissionData : PersistentDataHelper<MissionData>
{
    public List<Mission> ActiveMissions { get; set; } = [];

    /// <summary>Ticks of the local time, as all dates here.</summary>
    public long ActiveMissionsExpirationDate { get; set; }

    public int TotalCompletedMissions { get; set; }

    public bool IsEnabled { get; set; }

    /// <summary>How many missions a set has.</summary>
    public int MissionsCount { get; set; }

    public int MissionActiveTimeInDays { get; set; } = 1;

    /// <summary>Missions ask for more the more of them were completed.</summary>
    public bool IncrementalDifficulty { get; set; }

    public int DifficultyFactor { get; set; }

    /// <summary>How many completed missions make a step.</summary>
    public int IncreaseDifficultyInterval { get; set; } = 3;

    /// <summary>Who completes no set for so long begins again with easy ones.</summary>
    public int ResetFactorIfMoreThanHoursPassed { get; set; } = 72;

    /// <summary>0 for never.</summary>
    public long LastMissionSetCompletedDate { get; set; }
}
