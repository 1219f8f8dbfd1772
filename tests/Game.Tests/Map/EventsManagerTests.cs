/*
 * Tests how many floors the blocks map has and when it can be reached. Floors are completed
 * through EventsManager; finishing the last one leaves the map as it is, and the next start adds
 * more.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Map;

/// <summary>How the map of the blocks mode grows.</summary>
public sealed class EventsManagerTests : LevelTest
{
    private static EventsManager Floors => EventsManager.Instance;

    [Fact]
    public void A_map_that_was_finished_is_higher_at_the_next_start()
    {
        var all = Floors.GetTotalFloors();
        // Standing on floor all + 1 means that floor all is the last completed one, and the map is
        // lengthened to all + 51.
        Floors.JumpToFloor(all + 1);
        Assert.Equal((all, all + 51), (Floors.GetLastFloorCompleted(), Floors.GetTotalFloors()));
        Floors.CompleteFloor(3, save: true);
        Floors.CompleteFloor(all + 51, save: true);
        Assert.Equal((true, 1), (Floors.IsCurrentEventCompleted(), Floors.GetProgress()));

        Restart();
        // The increment is added to the lengthened map, not to the first total.
        Assert.Equal(all + 51 + Vor.blocks_mode.map_layout.levels_increment, Floors.GetTotalFloors());
    }

    [Fact]
    public void Nothing_leads_to_the_blocks_in_Swedish()
    {
        // Both languages get the same progress, so the language alone makes the difference below.
        Store.SearchCampaignGameManager.SetLastCampaignLevel("en", 60);
        Store.SearchCampaignGameManager.SetLastCampaignLevel("sv", 60);
        Assert.True(ExtraModesStore.Instance.IsBlocksModeAvailable() && Floors.IsAvailableFromHome());
        Vor.ConfigData.CurrentLanguage = "sv";
        Assert.False(ExtraModesStore.Instance.IsBlocksModeAvailable() || Floors.IsAvailableFromHome());
    }
}
