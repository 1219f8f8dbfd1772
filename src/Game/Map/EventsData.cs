namespace Tallowmere;

/// <summary>The map of the blocks mode: how it is built, and how far the player has climbed in each language.</summary>
public sealed class EventsData : PersistentDataHelper<EventsData>
{
    public bool IsAvailable;
    public Availability Availability = new();
    public bool ShowButtonAtHome;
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
        MapLayout = settings.map_layout;
        MapRewards = settings.map_rewards;
    }
}
