/*
 * Tests LabeledAssetManager, which loads backgrounds from groups of pictures, local or remote.
 * Most loads are routines that have to be started on the App and reach a callback later, so the
 * tests advance the host until an answer is there. They cover the search by name, the events
 * counted for remote groups, the daily change of pictures, and the life of loaded assets until
 * they are unloaded.
 */
namespace Fernhollow.Game.Tests.Map;

public sealed class LabeledAssetTests : BackgroundTest
{
    private readonly LabeledAssetManager _assets;

    public LabeledAssetTests()
    {
        WritePictures("local/05", "5_1");
        WritePictures("local/fallback", "Fallback", "5_1_Fallback");
        WritePictures("remote/13", "13_20", "13_2");
        _assets = LabeledAssetManager.Instance;
    }

    /// <summary>
    /// 13_2 exists, but in a remote group, so the local search must miss it. 51_1 must not be taken
    /// for 5_1.
    /// </summary>
    [Theory]
    [InlineData("5_1", true)]
    [InlineData("5_2", false)]
    [InlineData("5_1_Fallback", true)]
    [InlineData("13_2", false)]
    [InlineData("0_1", false)]
    [InlineData("51_1", false)]
    public void What_comes_with_the_game_is_found_by_its_exact_name(string name, bool exists)
    {
        var answers = new List<string>();
        App.Routines.Start(_assets.LoadLocalBackground(name, found => answers.Add(found.Name), () => answers.Add("none")));
        Host.AdvanceUntil(() => answers.Count > 0);
        // Leaves time for a second answer, so that found and missing can't both be reported
        // unnoticed.
        Host.Advance(0.1);
        Assert.Equal([exists ? name : "none"], answers);
    }

    [Fact]
    public void Remote_groups_are_counted()
    {
        var counter = new EventCounter();
        // The counter has to be in place before the first load, or its event would be lost.
        new AnalyticsManager(counter).Initialize();
        foreach (var name in (string[])["13_2", "13_3", "51_1"])
            App.Routines.Start(_assets.LoadRemoteBackground(name, null));
        App.Routines.Start(_assets.PreLoadBackground("13_2"));
        Host.AdvanceUntil(() => counter.Count == 4);
        // 13_3 fails within a known group, while 51_1 has no group at all, which leaves the name
        // empty and two spaces in the line. The list is sorted, so the order in which the routines
        // end doesn't matter.
        Assert.Equal(
        [
            "BACKGROUND_PRE_LOAD BACKGROUNDS_REMOTE_GROUP_13",
            "BACKGROUND_REMOTE_LOAD  FAILED",
            "BACKGROUND_REMOTE_LOAD BACKGROUNDS_REMOTE_GROUP_13 FAILED",
            "BACKGROUND_REMOTE_LOAD BACKGROUNDS_REMOTE_GROUP_13 SUCCESS",
        ], counter.Sorted());
    }

    [Fact]
    public void Pictures_of_one_name_take_turns_by_the_day()
    {
        // Three recipes share the name "Day" and differ in the title behind it.
        Write("local/daily", "picture Day Monday\n  light day\npicture Day Tuesday\n  light day\npicture Day Wednesday\n  light day\n");
        var titles = new List<string>();
        for (var day = 0; day < 4; day++)
        {
            App.Routines.Start(_assets.LoadLocalBackground("Day", found => titles.Add(found.Title)));
            Host.AdvanceUntil(() => titles.Count > day);
            Wall.Advance(TimeSpan.FromDays(1));
        }
        Assert.Equal(4, titles.Count);
        // With three pictures the fourth day shows the first one again, and the three days before
        // it all differ.
        Assert.Equal(titles[0], titles[3]);
        Assert.Equal(3, new HashSet<string>(titles).Count);
    }

    [Fact]
    public void A_single_asset_stays_painted_until_it_is_unloaded()
    {
        LevelBackground? loaded = null;
        _assets.LoadSingleObject(AssetGroupLabel.GROUP_13, found => loaded = found);
        Host.AdvanceUntil(() => loaded != null);
        // The first picture of the file is taken: 13_20 was written before 13_2.
        Assert.Equal("13_20", loaded!.Name);
        var painting = loaded.Prepare(100, 100);
        Assert.Same(painting, loaded.Prepare(100, 100));
        _assets.UnloadAll();
        // The background object outlives the unloading, but its painting doesn't: Prepare has to
        // paint again, even for the same size.
        Assert.NotSame(painting, loaded.Prepare(100, 100));

        Node? shown = null;
        _assets.LoadAndInstantiateObject(AssetGroupLabel.FALLBACK, node => shown = node);
        Host.AdvanceUntil(() => shown != null);
        Assert.Equal("Fallback", shown!.Get<LevelBackgroundView>()!.Background!.Name);
        _assets.UnloadInstantiatedObject();
        // The node is checked a moment later, not right after the call.
        Host.Advance(0.1);
        Assert.False(shown.IsAlive());

        var isMissing = false;
        // No group 50 was written, so the second callback must come; the first may be null.
        _assets.LoadSingleObject(AssetGroupLabel.GROUP_50, null, () => isMissing = true);
        Host.AdvanceUntil(() => isMissing);
    }
}
