namespace Tallowmere.ZozeVezari;

// A gift each day: seven of them, one after the other, and then from the start. Whoever stays away too long begins again.
public sealed partial class GameStore
{
    private const int DailyCycle = 24 * 60 * 60;

    /// <summary>The player has come far enough for gifts.</summary>
    public bool IsDailyRewardAvailable() =>
        Vor.daily_reward_v2.is_available && Vor.daily_reward_v2.availability_conditions.ShouldBeAvailableViaCampaign(1);

    /// <summary>
    /// Lets the daily levels and the gifts follow the day, which begins at midnight. Screens that show them ask for it when they open.
    /// </summary>
    public void FollowDay()
    {
        DailyGameManager.CheckTime();
        if (IsDailyRewardAvailable())
            FollowGifts();
    }

    /// <summary>Opens the gift of the day and answers what is in it. It is owed from now on: whoever calls this pays it.</summary>
    public WSReward[] CollectDailyReward()
    {
        var gift = Vor.UserData.DailyRewardLevels[Vor.UserData.CurrentDailyRewardIndex];
        foreach (var reward in gift.GetRewards())
            Owe(OwedFor.Gift, 0, reward.GetRewardType(), reward.ammount);
        Vor.UserData.RegisterDailyRewardCollect(DailyCycle);
        Vor.Save();
        AnalyticsManager.LogDailyReward(gift.index + 1, QualityManager.Instantiated ? QualityManager.Instance.QualityLevel : QualityLevel.None);
        return gift.GetRewards();
    }

    public void ResetDailyRewards()
    {
        Vor.UserData.ResetDailyReward();
        Vor.Save();
    }

    /// <param name="index">From 0.</param>
    public bool IsChallengeCollected(int index) => GetDailyRewardLevel(index)?.isSolved == true;

    public bool IsCurrentDailyCollected() => IsChallengeCollected(Vor.UserData.CurrentDailyRewardIndex);

    /// <summary>All gifts of this round are open.</summary>
    public bool IsDailyRewardSolved()
    {
        for (var i = 0; i < GetDailyRewardCount(); i++)
        {
            if (!IsChallengeCollected(i))
                return false;
        }
        return true;
    }

    /// <param name="index">From 0. Others have none.</param>
    public DailyRewardLevel? GetDailyRewardLevel(int index) => index >= 0 && index < GetDailyRewardCount() ? Vor.UserData.DailyRewardLevels[index] : null;

    public int GetDailyRewardCount() => Vor.UserData.DailyRewardLevels.Count;

    public int GetDailyRewardCycleTotalSeconds() => DailyCycle;

    /// <summary>Whole seconds until the next gift. Less than none when it is there.</summary>
    public TimeSpan GetTimeUntilNextRewardTimeSpan() => WholeSeconds(Vor.UserData.NextDailyReward - App.Clock.Now);

    /// <summary>Whole seconds in which today's gift can still be opened.</summary>
    public TimeSpan GetTimeLeftForNextRewardTimeSpan() =>
        WholeSeconds(TimeSpan.FromSeconds(DailyCycle - (App.Clock.Now - Vor.UserData.NextDailyReward).TotalSeconds % DailyCycle));

    public string GetTimeUntilNextReward() => Utilities.FormatTimeSpan(GetTimeUntilNextRewardTimeSpan(), true);

    public string GetTimeLeftForNextReward() => Utilities.FormatTimeSpan(GetTimeLeftForNextRewardTimeSpan(), true);

    public string GetTimeUntilNextRewardSmall() => Utilities.FormatTimeSpanLimited(GetTimeUntilNextRewardTimeSpan());

    private static TimeSpan WholeSeconds(TimeSpan time) => TimeSpan.FromSeconds((long)time.TotalSeconds);

    /// <summary>A gift that was not opened waits; after an opened one comes the next.</summary>
    private void FollowGifts()
    {
        var user = Vor.UserData;
        var late = (App.Clock.Now.Date - user.NextDailyReward).TotalSeconds;
        // Only a clock that ran ahead and was put right leads further back than a journey does. Nobody has to wait until it gets there again.
        if (late < -2 * DailyCycle)
        {
            user.ResetDailyRewardTimer();
            Vor.Save();
        }
        if (late < 0)
            return;
        var hasBegun = user.CurrentDailyRewardIndex > 0 || IsCurrentDailyCollected();
        if (late > DailyCycle && hasBegun)
        {
            ResetDailyRewards();
            Dispatcher.Dispatch(new DailyRewardChangeEvent(Reset: true));
        }
        else if (IsCurrentDailyCollected())
        {
            user.EnableNextDailyReward();
            Vor.Save();
            Dispatcher.Dispatch(new DailyRewardChangeEvent(Reset: false));
        }
    }
}
