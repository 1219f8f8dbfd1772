namespace Tallowmere;

/// <summary>The rules of the timed levels as last received, and the clocks of levels that were left unfinished.</summary>
public sealed class CompetitiveCampaignGameData : PersistentDataHelper<CompetitiveCampaignGameData>
{
    public bool IsAvailable { get; set; }
    public Availability Availability { get; set; } = new();
    public bool ShowOnBoardingAtHome { get; set; }
    public int ShowOnBoardingCampaignLevel { get; set; }

    /// <summary>Percent added to the time that people usually need.</summary>
    public int TimeOffset { get; set; }

    /// <summary>Seconds left when the clock starts to warn.</summary>
    public int TimeLeftWarning { get; set; }
    public bool CanContinueAfterLosing { get; set; }
    public int ContinueCost { get; set; }

    /// <summary>Seconds.</summary>
    public int TimeOnContinue { get; set; }
    public bool AwardSpeedBonus { get; set; }
    public int RadianceSpeedPoints { get; set; }

    /// <summary>Percent of the level's time.</summary>
    public int SpeedTargetTime { get; set; }
    public bool ShowReturnToCampaignPopup { get; set; }
    public int PromptReturnAfterConsecutiveLosses { get; set; }
    public List<int> RewardsInterval { get; set; } = [];
    public bool LoopRewardsInterval { get; set; }
    public List<RC_CompetitiveMode_Rewards_Prizes> RewardsAmount { get; set; } = [];
    public bool LoopRewardsAmount { get; set; }

    /// <summary>Seconds left, by timed level and language.</summary>
    public UDictionary<int, LanguageTimeMap> SavedTimePerLevel { get; set; } = [];

    public void UpdateFrom(RC_CompetitiveMode rules)
    {
        var returning = rules.show_popup_for_normal_campaign;
        IsAvailable = rules.is_available;
        ShowOnBoardingAtHome = rules.on_boarding_popup.show_in_home;
        ShowOnBoardingCampaignLevel = rules.on_boarding_popup.campaign_level;
        TimeOffset = rules.level_time_offset_percentage;
        TimeLeftWarning = rules.time_left_warning;
        CanContinueAfterLosing = rules.continue_after_losing.is_available;
        ContinueCost = rules.continue_after_losing.coins_to_continue;
        TimeOnContinue = rules.continue_after_losing.time_continue_in_seconds;
        AwardSpeedBonus = rules.speed_bonus.is_available;
        RadianceSpeedPoints = rules.speed_bonus.radiance_extra_points;
        SpeedTargetTime = rules.speed_bonus.target_time_percentage;
        ShowReturnToCampaignPopup = returning.is_available && returning.after_x_consecutive_losses > 0;
        PromptReturnAfterConsecutiveLosses = returning.after_x_consecutive_losses;
        RewardsInterval = rules.rewards.every_x_level;
        LoopRewardsInterval = rules.rewards.loop_levels;
        RewardsAmount = rules.rewards.prizes;
        LoopRewardsAmount = rules.rewards.loop_prizes;
    }
}

/// <summary>Seconds by language.</summary>
public sealed class LanguageTimeMap : UDictionary<string, float>;
