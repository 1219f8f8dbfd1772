namespace Tallowmere;

/// <summary>The map of the blocks mode: how it is built, and how far the player has climbed in each language.</summary>
public sealed class EventsData : PersistentDataHelper<EventsData>
{
    public bool IsAvailable;
    public Availability Availability = new();
    public bool OnlyAvailableWhenOnline;
    public bool ShowButtonAtHome;
    public bool ShowButtonAtCampaignCategoryFinish;
    public bool ShowButtonAtCampaignFinish;
    public int MinimumSessionGamesForShowButton = -1;
    public bool ShowButtonOnlyIfNoBlocksGames;
    public bool AutoExitFinish;
    public bool AutoOpenFirstLevel;
    public bool AwardExtraRadianceOnCheckpoints;
    public int ExtraRadiancePoints;
    public LanguageProgress LastCompletedFloor = [];
    public int TotalFloors;
    public RC_BlocksMode_MapLayout MapLayout = new();
    public RC_BlocksMode_MapRewards MapRewards = new();

    /// <summary>Takes over the settings. The player's progress and the height of the map stay.</summary>
    public void UpdateFrom(RC_BlocksMode settings)
    {
        IsAvailable = settings.is_available;
        Availability.CopyFrom(settings.availability_conditions);
        ShowButtonAtHome = settings.show_button_at_home;
        ShowButtonAtCampaignCategoryFinish = settings.show_button_at_campaign_category_finish;
        ShowButtonAtCampaignFinish = settings.show_button_at_campaign_finish.is_available;
        MinimumSessionGamesForShowButton = settings.show_button_at_campaign_finish.after_x_session_games;
        ShowButtonOnlyIfNoBlocksGames = settings.show_button_at_campaign_finish.show_only_if_no_blocks_games_played;
        AutoExitFinish = settings.auto_exit_finish;
        AutoOpenFirstLevel = settings.auto_open_first_level_in_map;
        AwardExtraRadianceOnCheckpoints = settings.map_rewards.on_checkpoint.intermediate_award_extra_radiance;
        ExtraRadiancePoints = settings.map_rewards.on_checkpoint.extra_radiance_points;
        MapLayout = settings.map_layout;
        MapRewards = settings.map_rewards;
    }
}
