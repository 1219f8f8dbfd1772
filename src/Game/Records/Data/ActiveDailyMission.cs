namespace Tallowmere;

/// <summary>One mission of the day: what it asks for, how far it is, and what it pays.</summary>
public sealed class ActiveDailyMission
{
    private int _ID;
    private int _CurrentProgress;
    private int _TargetValue;
    private DailyMissionType _Type;
    private LocalizationKeyEnum _LocalizationKey;
    private int _WordLength;
    private char _WordStart;
    private bool _IsCompleted;
    private bool _IsCollected;
    private RewardType _RewardType;
    private int _RewardAmount;

    /// <summary>The definition that it was made from.</summary>
    public int ID { get => _ID; set => _ID = value; }

    /// <summary>Never below 0 nor above the target.</summary>
    public int CurrentProgress
    {
        get => _CurrentProgress;
        set => _CurrentProgress = Math.Clamp(value, 0, _TargetValue < 1 ? int.MaxValue : _TargetValue);
    }

    public int TargetValue { get => _TargetValue; set => _TargetValue = Math.Max(value, 1); }

    public DailyMissionType Type { get => _Type; set => _Type = value; }

    public LocalizationKeyEnum LocalizationKey { get => _LocalizationKey; set => _LocalizationKey = value; }

    /// <summary>For missions that count words of one length.</summary>
    public int WordLength { get => _WordLength; set => _WordLength = Math.Max(value, 0); }

    /// <summary>For missions that count words with one first letter.</summary>
    public char WordStart { get => _WordStart; set => _WordStart = value; }

    public bool IsCompleted { get => _IsCompleted; set => _IsCompleted = value; }

    public bool IsCollected { get => _IsCollected; set => _IsCollected = value; }

    public RewardType RewardType { get => _RewardType; set => _RewardType = value; }

    public int RewardAmount { get => _RewardAmount; set => _RewardAmount = Math.Max(value, 0); }

    public bool IsActive => !_IsCompleted;

    /// <summary>From 0 to 1.</summary>
    public float ProgressNormalized => _TargetValue < 1 ? 0 : Math.Clamp(_CurrentProgress / (float)_TargetValue, 0, 1);

    /// <summary>True when this step completes the mission.</summary>
    public bool AddProgress(int delta)
    {
        if (delta < 1 || _IsCompleted)
            return false;
        _IsCompleted = delta >= _TargetValue - _CurrentProgress;
        _CurrentProgress = _IsCompleted ? _TargetValue : _CurrentProgress + delta;
        return _IsCompleted;
    }

    /// <summary>What fills the places in the mission's text.</summary>
    public object[] GetLocalizationArgs() => _Type switch
    {
        DailyMissionType.FindWordLength => [_WordLength],
        DailyMissionType.FindWordStart => [_TargetValue, _WordStart.ToString()],
        _ => [_TargetValue],
    };
}
