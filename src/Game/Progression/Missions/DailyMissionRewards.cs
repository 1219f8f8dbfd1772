using static Tallowmere.RewardType;

namespace Tallowmere;

/// <summary>What a mission pays.</summary>
public static class DailyMissionRewards
{
    /// <summary>One thing by chance among those that the player can use; for a mode's mission one of its hints, if there are any.</summary>
    public static RewardElement PickRandomReward(DailyMissionType type, RC_DailyMissions_Reward rewards, Predicate<RewardType> isUnlocked)
    {
        var possible = AllOf(rewards).FindAll(reward => isUnlocked(reward.Type));
        RewardType[] wishes = type switch
        {
            DailyMissionType.PlayDrag => [Shuffle_Letter, Shuffle_Distractor],
            DailyMissionType.PlayBlocks => [Shuffle, Tile, Letter],
            DailyMissionType.PlayCompetitive => [Hint, Fan, Bomb],
            _ => [],
        };
        var preferred = possible.FindAll(reward => Array.IndexOf(wishes, reward.Type) >= 0);
        return Utilities.GetRandomElement(preferred.Count > 0 ? preferred : possible) ?? new RewardElement { Type = Coins };
    }

    /// <summary>Everything of which there is some.</summary>
    public static List<RewardElement> AllOf(RC_DailyMissions_Reward rewards)
    {
        List<RewardElement> all =
        [
            new() { Type = Coins2X, Amount = rewards.x2_coins_minutes },
            new() { Type = Coins, Amount = rewards.coins },
            new() { Type = Hint, Amount = rewards.hint },
            new() { Type = Fan, Amount = rewards.fan },
            new() { Type = Bomb, Amount = rewards.bomb },
            new() { Type = Shuffle, Amount = rewards.shuffle },
            new() { Type = Tile, Amount = rewards.tile },
            new() { Type = Letter, Amount = rewards.letter },
            new() { Type = Shuffle_Letter, Amount = rewards.letter_drag },
            new() { Type = Shuffle_Distractor, Amount = rewards.delete_drag },
        ];
        return all.FindAll(reward => reward.Amount > 0);
    }

    /// <summary>The player has got to know it.</summary>
    public static bool IsRewardUnlocked(RewardType reward)
    {
        var settings = Vor.ConfigData;
        return reward switch
        {
            Hint => settings.ShowAllHints || settings.HintAvailability.ShouldBeAvailableViaCampaign(1),
            Fan => settings.ShowAllHints || settings.FanAvailability.ShouldBeAvailableViaCampaign(1),
            Bomb => settings.ShowAllHints || settings.BombHintAvailability.ShouldBeAvailableViaCampaign(1),
            Shuffle or Letter or Tile => ExtraModesStore.HasInstance && ExtraModesStore.Instance.IsBlocksModeAvailable(),
            Shuffle_Letter or Shuffle_Distractor => ExtraModesStore.HasInstance && ExtraModesStore.Instance.IsDraggableModeAvailable(),
            _ => true,
        };
    }
}
