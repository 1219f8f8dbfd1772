namespace Tallowmere;

/// <summary>One mission of the day: what it asks for, how far it is, and what it pays.</summary>
public sealed class ActiveDailyMission
{
    /// <summary>The definition that it was made from.</summary>
    public int ID { get; set; }

    /// <summary>Never below 0 nor above the target.</summary>
    public int CurrentProgress { get; set => field = Math.Clamp(value, 0, TargetValue < 1 ? int.MaxValue : TargetValue); }

    public int TargetValue { get; set => field = Math.Max(value, 1); }

    public DailyMissionType Type { get; set; }

    public LocalizationKeyEnum LocalizationKey { get; set; }

    /// <summary>For missions that count words of one length.</summary>
    public int WordLength { get; set => field = Math.Max(value, 0); }

    /// <summary>For missions that count words with one first letter.</summary>
    public char WordStart { get; set; }

    public bool IsCompleted { get; set; }

    public bool IsCollected { get; set; }

    public RewardType RewardType { get; set; }

    public int RewardAmount { get; set => field = Math.Max(value, 0); }

    public bool IsActive => !IsCompleted;

    /// <summary>From 0 to 1.</summary>
    public float ProgressNormalized => TargetValue < 1 ? 0 : Math.Clamp(CurrentProgress / (float)TargetValue, 0, 1);

    /// <summary>True when this step completes the mission.</summary>
    public bool AddProgress(int delta)
    {
        if (delta < 1 || IsCompleted)
            return false;
        IsCompleted = delta >= TargetValue - CurrentProgress;
        CurrentProgress = IsCompleted ? TargetValue : CurrentProgress + delta;
        return IsCompleted;
    }

    /// <summary>What fills the places in the mission's text.</summary>
    public object[] GetLocalizationArgs() => Type switch
    {
        DailyMissionType.FindWordLength => [WordLength],
        DailyMissionType.FindWordStart => [TargetValue, WordStart.ToString()],
        _ => [TargetValue],
    };
}
