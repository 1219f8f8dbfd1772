namespace Tallowmere;

public sealed partial class UserData
{
    private static DateTime Today => App.Current.Clock.Now.Date;

    /// <summary>From when on the next gift can be opened, local time.</summary>
    public DateTime NextDailyReward => new(Math.Max(_NextDailyReward, 0));

    /// <summary>The next gift opens at midnight.</summary>
    public void ResetDailyRewardTimer() => _NextDailyReward = Today.AddDays(1).Ticks;

    /// <summary>Marks the gift of the day as collected; the next one opens so many seconds after this morning's midnight.</summary>
    public void RegisterDailyRewardCollect(float cycle)
    {
        _NextDailyReward = Today.AddSeconds(cycle).Ticks;
        if (_CurrentDailyRewardIndex < 0 || _CurrentDailyRewardIndex >= _DailyRewardLevels.Count)
            ResetDailyReward();
        _DailyRewardLevels[_CurrentDailyRewardIndex].isSolved = true;
    }

    /// <summary>On to the next gift. After the last one the ladder starts again.</summary>
    public void EnableNextDailyReward()
    {
        if (++_CurrentDailyRewardIndex >= _DailyRewardLevels.Count)
            ResetDailyReward();
    }

    /// <summary>Back to the first day.</summary>
    public void ResetDailyReward()
    {
        foreach (var day in _DailyRewardLevels)
            day.isSolved = false;
        _CurrentDailyRewardIndex = 0;
    }

    public void SetDailyRewardIndex(int index) => _CurrentDailyRewardIndex = index;

    /// <summary>Fills the gifts as the remote settings say. Days that the ladder doesn't have are passed over.</summary>
    public void SetDailyRewards(IEnumerable<RC_DailyRewardV2_Days> days)
    {
        foreach (var gift in days)
        {
            if (gift.day >= 1 && gift.day <= _DailyRewardLevels.Count)
                _DailyRewardLevels[gift.day - 1].SetRewardsAmmount(gift.coins, gift.hint, gift.fan, gift.bomb);
        }
    }

    private void InitializeDailyRewards()
    {
        _DailyRewardLevels = [];
        ResetDailyRewardTimer();
        for (var i = 0; i < DailyRewardCount; i++)
            _DailyRewardLevels.Add(new DailyRewardLevel { index = i });
    }
}
