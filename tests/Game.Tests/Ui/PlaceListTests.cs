using System.Linq;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>The lists of the campaign's places: its levels, and the backgrounds that belong to them.</summary>
public sealed class PlaceListTests : LevelTest
{
    private static ConfigData Config => Vor.ConfigData;

    [Fact]
    public void A_part_opens_in_place_and_one_of_its_levels_is_played()
    {
        Store.SetCampaignLevel(62);
        UIManager.Instance.QueuePush(ScreenIDs.LEVELS_SCREEN);
        Host.Advance(1);
        var list = Host.Find("Chapters")!.Get<ListView>()!;
        list.JumpTo(1, 0.5f);
        Tap(Row(list, 1), "Part2");
        list.JumpTo(2, 0.5f);
        var place = Row(list, 2).WorldPosition.Y;
        Tap(Row(list, 2), "Part1");
        Assert.Equal(place, Row(list, 2).WorldPosition.Y, 1f);
        Assert.Null(Host.Find("Level31"));
        Assert.False(Host.Find("Level64")!.Get<Button>()!.Interactable);
        Assert.True(Host.Tap(Host.Find("Level63")!));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.Equal(63, Store.GetCurrentLevelIndex());
    }

    [Fact]
    public void A_background_is_chosen_in_a_list_and_kept_after_a_restart()
    {
        Store.SetCampaignLevel(25);
        UIManager.Instance.QueuePush(ScreenIDs.THEME_SCREEN);
        Host.Advance(1);
        Host.Tap(Host.Find("Change")!);
        Host.Advance(1);
        var list = Host.Find("Backgrounds")!.Get<ListView>()!;
        // The first chapter has two places, the second one four, of which one is open.
        Assert.Equal((2, 4), (Places(list, 0), Places(list, 1)));
        Assert.False(Row(list, 1).FindDeep("Place2")!.Get<Button>()!.Interactable);
        Tap(Row(list, 1), "Place1");
        Assert.Equal((false, "2_1"), (Config.DynamicBackgroundOn, Config.CustomBackgroundIDInUse));
        Assert.True(Row(list, 1).FindDeep("Place1")!.Get<PlaceTile>()!.IsFramed);
        Host.Tap(Host.Find("Dynamic")!);
        Host.Advance(1);
        Assert.Equal((true, ""), (Config.DynamicBackgroundOn, Config.CustomBackgroundIDInUse));
        Tap(Row(list, 0), "Place2");
        UIManager.Instance.QueuePop();
        Host.Advance(1);
        Assert.StartsWith("Footprints in the Dew", Host.Find("InUse")!.Get<Label>()!.Characters, StringComparison.Ordinal);
        Kill();
        Assert.Equal((false, "1_2"), (Config.DynamicBackgroundOn, Config.CustomBackgroundIDInUse));
    }

    private static Node Row(ListView list, int index)
    {
        foreach (var row in list.Rows)
        {
            if (-row.Position.Y == list.StartOf(index))
                return row;
        }
        throw new InvalidOperationException($"Row {index} is not shown.");
    }

    private static int Places(ListView list, int index) => Row(list, index).FindDeep("Places")!.Children.Count(place => place.Active);

    private void Tap(Node row, string name)
    {
        Assert.True(Host.Tap(row.FindDeep(name)!));
        Host.Advance(1);
    }
}
