using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

// What missions pay. A reward and the note that it was collected are saved together, so that it is paid once, whatever happens.
public sealed partial class DailyMissionsStore
{
    /// <summary>What was paid at the end of a day because nobody had claimed it. Whoever tells the player empties the list.</summary>
    public List<RewardElement> UntoldRewards { get; } = [];

    private bool HasMissions => IsAvailable && Data.HasActiveMissions;

    public bool HasAnyMissionToCollect() => HasMissions && Data.ActiveMissions.Exists(mission => mission is { IsCompleted: true, IsCollected: false });

    public bool AreAllMissionsCollected() => HasMissions && Data.ActiveMissions.TrueForAll(mission => mission is { IsCompleted: true, IsCollected: true });

    /// <summary>All missions are collected, and what they pay together isn't.</summary>
    public bool HasPendingCompletedPrize() =>
        HasMissions && !Data.CollectedCompletedPrize && Data.AreAllRewardsCollected() && Rules.rewards.on_full_complete.HasAnyReward;

    /// <summary>Pays a completed mission into the wallet. False when there is nothing to pay (any more).</summary>
    public bool TryCollectMissionReward(int missionID, MISSION_ORIGIN origin)
    {
        if (!IsAvailable || Data.GetMissionByDefinitionID(missionID) is not { IsCompleted: true, IsCollected: false } mission)
            return false;
        mission.IsCollected = true;
        GameStore.Instance.AddRewards([new RewardElement { Type = mission.RewardType, Amount = mission.RewardAmount }]);
        LogDailyMissionCollected(mission.ID, mission.Type.ToString(), origin);
        if (HasPendingCompletedPrize())
            LogDailyMissionAllPrizeCollected(MISSION_PRIZE.Available, origin);
        return true;
    }

    /// <summary>Pays what all missions bring together into the wallet, and tells what it was; nothing when it isn't due.</summary>
    public List<RewardElement> CollectCompletedPrize(MISSION_ORIGIN origin)
    {
        if (!HasPendingCompletedPrize())
            return [];
        var prize = DailyMissionRewards.AllOf(Rules.rewards.on_full_complete);
        Data.CollectedCompletedPrize = true;
        GameStore.Instance.AddRewards(prize);
        LogDailyMissionAllPrizeCollected(MISSION_PRIZE.Collected, origin);
        return prize;
    }
}
