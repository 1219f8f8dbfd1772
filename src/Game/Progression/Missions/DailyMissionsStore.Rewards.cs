using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

// What missions pay. A reward and the note that it was collected are saved together, so that it is paid once, whatever happens.
public sealed partial class DailyMissionsStore
{
    private bool HasMissions => IsAvailable && Data.HasActiveMissions;

    public bool HasAnyMissionToCollect() => HasMissions && Data.ActiveMissions.Exists(mission => mission is { IsCompleted: true, IsCollected: false });

    public bool AreAllMissionsCollected() => HasMissions && Data.ActiveMissions.TrueForAll(mission => mission is { IsCompleted: true, IsCollected: true });

    /// <summary>All missions are collected, and what they pay together isn't.</summary>
    public bool HasPendingCompletedPrize() =>
        HasMissions && !Data.CollectedCompletedPrize && Data.AreAllRewardsCollected() && Rules.rewards.on_full_complete.HasAnyReward;

    /// <summary>Pays a completed mission into the wallet. False when there is nothing to pay (any more).</summary>
    public bool TryCollectMissionReward(int missionID, MISSION_ORIGIN origin)
    {
        if (TakeReward(missionID, origin) is not [var reward])
            return false;
        GameStore.Instance.AddRewards([reward]);
        if (reward.Type == RewardType.Coins2X)
            CoinBoosterStore.Explain(reward.Amount);
        return true;
    }

    /// <summary>
    /// Pays what all missions bring together, and tells what it was; nothing when it isn't due. Whoever has shown it pays <see cref="OwedFor.Quests"/>.
    /// </summary>
    public List<RewardElement> CollectCompletedPrize(MISSION_ORIGIN origin)
    {
        var prize = TakeCompletedPrize(origin);
        if (prize.Count > 0)
            GameStore.Instance.PayQuests(prize);
        return prize;
    }

    /// <summary>Pays what was done and not claimed on its day. Home shows it as one gift.</summary>
    private void PayUnclaimed()
    {
        var gift = new List<RewardElement>();
        foreach (var mission in Data.ActiveMissions)
            gift.AddRange(TakeReward(mission.ID, MISSION_ORIGIN.MissionsScreen));
        gift.AddRange(TakeCompletedPrize(MISSION_ORIGIN.MissionsScreen));
        GameStore.Instance.PayQuests(gift);
        foreach (var reward in gift)
        {
            if (Data.UntoldRewards.Find(told => told.Type == reward.Type) is { } same)
                same.Amount += reward.Amount;
            else
                Data.UntoldRewards.Add(reward);
        }
    }

    // Whoever takes a reward pays it in the same frame.
    private List<RewardElement> TakeReward(int missionID, MISSION_ORIGIN origin)
    {
        if (!IsAvailable || Data.GetMissionByDefinitionID(missionID) is not { IsCompleted: true, IsCollected: false } mission)
            return [];
        mission.IsCollected = true;
        LogDailyMissionCollected(mission.ID, mission.Type.ToString(), origin);
        if (HasPendingCompletedPrize())
            LogDailyMissionAllPrizeCollected(MISSION_PRIZE.Available, origin);
        return [new RewardElement { Type = mission.RewardType, Amount = mission.RewardAmount }];
    }

    private List<RewardElement> TakeCompletedPrize(MISSION_ORIGIN origin)
    {
        if (!HasPendingCompletedPrize())
            return [];
        Data.CollectedCompletedPrize = true;
        LogDailyMissionAllPrizeCollected(MISSION_PRIZE.Collected, origin);
        return DailyMissionRewards.AllOf(Rules.rewards.on_full_complete);
    }
}
