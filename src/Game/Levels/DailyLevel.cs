namespace Tallowmere;

/// <summary>One of the seven levels of the daily challenge.</summary>
[Serializable]
public sealed class DailyLevel
{
    public int index;

    /// <summary>Its place in <see cref="Constants.DailyDifficulties"/>.</summary>
    public int difficultyIndex;

    /// <summary>The countdown in seconds.</summary>
    public float time;

    /// <summary>Seconds that were left when the level was last saved; 0 when it isn't in progress.</summary>
    public float timeInProgress;

    /// <summary>Won today.</summary>
    public bool isCollected;

    public WSReward[] reward = WSReward.OfEachKind();

    public void SetRewardsAmmount(int coins, int hints, int fans, int bombs) => reward = WSReward.OfEachKind(coins, hints, fans, bombs);

    /// <summary>What the player gets of it: hints that can't be used yet become simpler ones, or coins.</summary>
    public WSReward[] GetRewards() => WSReward.ForPlayer(reward, daily: true);
}
