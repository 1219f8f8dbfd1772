namespace Tallowmere;

/// <summary>The rules of the timed levels as last received, and the clocks of levels that were left unfinished.</summary>
public sealed class CompetitiveCampaignGameData : PersistentDataHelper<CompetitiveCampaignGameData>
{
    private bool _IsAvailable;
    private Availability _Availability = new();
    private bool _ShowOnBoardingAtHome;
    private int _ShowOnBoardingCampaignLevel;
    private int _TimeOffset;
    private int _TimeLeftWarning;
    private bool _CanContinueAfterLosing;
    private int _ContinueCost;
    private int _TimeOnContinue;
    private bool _AwardSpeedBonus;
    private int _RadianceSpeedPoints;
    private int _SpeedTargetTime;
    private bool _ShowReturnToCampaignPopup;
    private int _PromptReturnAfterConsecutiveLosses;
    private List<int> _RewardsInterval = [];
    private bool _LoopRewardsInterval;
    private List<RC_CompetitiveMode_Rewards_Prizes> _RewardsAmount = [];
    private bool _LoopRewardsAmount;
    private UDictionary<int, LanguageTimeMap> _SavedTimePerLevel = [];

    public bool IsAvailable { get => _IsAvailable; set => _IsAvailable = value; }
    public Availability Availability { get => _Availability; set => _Availability = value; }
    public bool ShowOnBoardingAtHome { get => _ShowOnBoardingAtHome; set => _ShowOnBoardingAtHome = value; }
    public int ShowOnBoardingCampaignLevel { get => _ShowOnBoardingCampaignLevel; set => _ShowOnBoardingCampaignLevel = value; }

    /// <summary>Percent added to the time that people usually need.</summary>
    public int TimeOffset { get => _TimeOffset; set => _TimeOffset = value; }

    /// <summary>Seconds left when the clock starts to warn.</summary>
    public int TimeLeftWarning { get => _TimeLeftWarning; set => _TimeLeftWarning = value; }
    public bool CanContinueAfterLosing { get => _CanContinueAfterLosing; set => _CanContinueAfterLosing = value; }
    public int ContinueCost { get => _ContinueCost; set => _ContinueCost = value; }

    /// <summary>Seconds.</summary>
    public int TimeOnContinue { get => _TimeOnContinue; set => _TimeOnContinue = value; }
    public bool AwardSpeedBonus { get => _AwardSpeedBonus; set => _AwardSpeedBonus = value; }
    public int RadianceSpeedPoints { get => _RadianceSpeedPoints; set => _RadianceSpeedPoints = value; }

    /// <summary>Percent of the level's time.</summary>
    public int SpeedTargetTime { get => _SpeedTargetTime; set => _SpeedTargetTime = value; }
    public bool ShowReturnToCampaignPopup { get => _ShowReturnToCampaignPopup; set => _ShowReturnToCampaignPopup = value; }
    public int PromptReturnAfterConsecutiveLosses
    {
        get => _PromptReturnAfterConsecutiveLosses;
        set => _PromptReturnAfterConsecutiveLosses = value;
    }
    public List<int> RewardsInterval { get => _RewardsInterval; set => _RewardsInterval = value; }
    public bool LoopRewardsInterval { get => _LoopRewardsInterval; set => _LoopRewardsInterval = value; }
    public List<RC_CompetitiveMode_Rewards_Prizes> RewardsAmount { get => _RewardsAmount; set => _RewardsAmount = value; }
    public bool LoopRewardsAmount { get => _LoopRewardsAmount; set => _LoopRewardsAmount = value; }

    /// <summary>Seconds left, by timed level and language.</summary>
    public UDictionary<int, LanguageTimeMap> SavedTimePerLevel { get => _SavedTimePerLevel; set => _SavedTimePerLevel = value; }

    public void UpdateFrom(RC_CompetitiveMode rules)
    {
        var returning = rules.show_popup_for_normal_campaign;
        _IsAvailable = rules.is_available;
        _ShowOnBoardingAtHome = rules.on_boarding_popup.show_in_home;
        _ShowOnBoardingCampaignLevel = rules.on_boarding_popup.campaign_level;
        _TimeOffset = rules.level_time_offset_percentage;
        _TimeLeftWarning = rules.time_left_warning;
        _CanContinueAfterLosing = rules.continue_after_losing.is_available;
        _ContinueCost = rules.continue_after_losing.coins_to_continue;
        _TimeOnContinue = rules.continue_after_losing.time_continue_in_seconds;
        _AwardSpeedBonus = rules.speed_bonus.is_available;
        _RadianceSpeedPoints = rules.speed_bonus.radiance_extra_points;
        _SpeedTargetTime = rules.speed_bonus.target_time_percentage;
        _ShowReturnToCampaignPopup = returning.is_available && returning.after_x_consecutive_losses > 0;
        _PromptReturnAfterConsecutiveLosses = returning.after_x_consecutive_losses;
        _RewardsInterval = rules.rewards.every_x_level;
        _LoopRewardsInterval = rules.rewards.loop_levels;
        _RewardsAmount = rules.rewards.prizes;
        _LoopRewardsAmount = rules.rewards.loop_prizes;
    }
}

/// <summary>Seconds by language.</summary>
public sealed class LanguageTimeMap : UDictionary<string, float>;
