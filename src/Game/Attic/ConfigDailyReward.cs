namespace Tallowmere;

/// <summary>A daily gift by chance: how much of each thing there may be in it, and how likely that is.</summary>
[Serializable]
public sealed class ConfigDailyReward
{
    public ConfigDailyRewardItem hint = new();
    public ConfigDailyRewardItem multiHint = new();
    public ConfigDailyRewardItem targetHint = new();
    public ConfigDailyRewardItem coins = new() { minReward = 50, maxReward = 100 };
}

[Serializable]
public sealed class ConfigDailyRewardItem
{
    public int minReward = 1;
    public int maxReward = 2;

    /// <summary>From 0 to 1.</summary>
    public float probability = 0.25f;
}
