namespace Tallowmere;

/// <summary>A mission that a day can bring, from <c>config/missions.json</c>.</summary>
public sealed class DailyMissionDefinition
{
    /// <summary>Stays with the mission for good: players' saved missions refer to it.</summary>
    public int ID { get; init; }

    /// <summary>One that is put aside comes on no new day.</summary>
    public bool IsAvailable { get; init; } = true;

    /// <summary>It comes before all others on every day on which it is possible.</summary>
    public bool HasPriority { get; init; }

    public DailyMissionType Type { get; init; } = DailyMissionType.None;

    /// <summary>How many it takes.</summary>
    public int Value { get; init; }

    /// <summary>For missions that count words of one length.</summary>
    public int WordLength { get; init; }

    public DailyMissionDifficulty Difficulty { get; init; } = DailyMissionDifficulty.None;

    /// <summary>Some things are done once.</summary>
    public int TargetValue => Type is DailyMissionType.CompleteCategory or DailyMissionType.FirstAvatar or DailyMissionType.Avatar ? 1 : Value;
}
