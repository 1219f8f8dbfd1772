/*
 * Tests how ImagesProvider answers requests for backgrounds: in order, with the fallback picture
 * for names it can't find, and from a small store of recent paintings. Further tests cover the
 * remote groups, which can be switched off, the messages for a missing picture, and thumbnails,
 * which come without waiting. Identity checks with Same and NotSame tell a kept painting from one
 * that was loaded anew.
 */
namespace Fernhollow.Game.Tests.Map;

public sealed class ImagesProviderTests : BackgroundTest
{
    public ImagesProviderTests()
    {
        // The base constructor has already made the App and the provider, so these files must not
        // be read before the first request.
        WritePictures("local/01", "1_1", "1_2", "1_3", "1_4", "1_5", "1_6");
        WritePictures("local/fallback", "Fallback");
        WritePictures("local/daily", "Generic_Nature");
        WritePictures("remote/13", "13_20", "13_2");
    }

    [Fact]
    public void Every_name_gets_an_answer_in_its_place()
    {
        // Eight names need eight answers, duplicates included. Lower-case "generic_nature" falls
        // back here because the picture isn't loaded yet, and a path such as "../lights" finds
        // nothing either.
        var found = Get("1_2", "13_2", "99_1", "generic_nature", "../lights", "", "Generic_Nature", "1_2");
        Assert.Equal(["1_2", "13_2", "Fallback", "Fallback", "Fallback", "Fallback", "Generic_Nature", "1_2"], found.ConvertAll(one => one?.Name));
        Assert.Same(found[0], found[7]);
        // Once loaded, it is found in any case.
        Assert.Same(found[6], Get("generic_nature")[0]);
    }

    [Fact]
    public void Who_asks_for_a_place_that_is_on_its_way_gets_the_same_painting()
    {
        var found = new List<LevelBackground?>();
        Provider.GetBackground("1_3", found.Add);
        Provider.GetBackground("1_3", found.Add);
        Assert.True(Host.AdvanceUntil(() => found.Count == 2, 3));
        Assert.Same(found[0], found[1]);
        // Later it is there at once, unless the window has another size.
        Provider.GetBackground("1_3", found.Add);
        // There is no advance before this check: a kept painting is handed over within the call
        // itself.
        Assert.Equal(3, found.Count);
        Host.Resize(800, 600);
        Provider.GetBackground("1_3", found.Add);
        Assert.Equal(3, found.Count);
        Assert.True(Host.AdvanceUntil(() => found.Count == 4, 3));
        // The answer for the new window size comes when the painting of that size is done, so
        // nothing is left to wait for.
        Assert.True(found[3]!.Prepare(800, 600).IsCompleted);
    }

    [Fact]
    public void The_last_five_stay_and_the_oldest_goes_first_even_if_it_was_just_used()
    {
        var first = Get("1_1")[0];
        var second = Get("1_2")[0];
        // Now 1_1 to 1_5 are kept. The fallback for 99_1 takes no place, or 1_1 would be gone
        // already.
        Get("1_3", "1_4", "1_5", "99_1");
        Assert.Same(first, Get("1_1")[0]);
        // The sixth picture pushes out 1_1, though it was asked for a moment ago: the order of
        // loading counts, not of use. Loading 1_1 again then pushes out 1_2.
        Get("1_6");
        Assert.NotSame(first, Get("1_1")[0]);
        Assert.NotSame(second, Get("1_2")[0]);
    }

    [Fact]
    public void Later_chapters_need_the_remote_groups()
    {
        // Chapter 13 is remote and 12 is not. A name that isn't exactly chapter_level doesn't
        // count as remote.
        Assert.Equal([true, false, false, false], Array.ConvertAll(["13_1", "12_9", "Generic_Nature", "13_1_1"], Provider.CheckIfLevelIsRemote));
        Vor.ConfigData.Backgrounds_UseRemoteServer = false;
        Assert.Equal("Fallback", Get("13_2")[0]?.Name);
        // It wasn't kept in its place.
        Vor.ConfigData.Backgrounds_UseRemoteServer = true;
        Assert.Equal("13_2", Get("13_2")[0]?.Name);
    }

    [Fact]
    public void The_player_is_told_as_often_as_the_settings_allow()
    {
        Get("14_1");
        Assert.Empty(Said);

        Vor.ConfigData.Background_WarningMessage_NoInternet = new() { show_message = true, once_per_session = true };
        Vor.ConfigData.Background_WarningMessage_NoBackground = new() { show_message = true };
        // Two pictures are missing in one request, yet one message comes. Being offline takes
        // precedence over the missing background.
        Get("14_1", "14_2");
        Host.Advance(2);
        Assert.Equal(["BACKGROUND_NO_INTERNET"], Said);
        CloseMessage!();
        Get("14_1");
        Host.Advance(2);
        Assert.Single(Said);

        // With internet the other message is due. It isn't limited to once per session, so it
        // comes again after the first was closed.
        IsOnline = true;
        Get("14_1");
        Host.Advance(2);
        CloseMessage!();
        Get("14_1");
        Host.Advance(2);
        Assert.Equal(["BACKGROUND_NO_INTERNET", "BACKGROUND_OFFLINE", "BACKGROUND_OFFLINE"], Said);
    }

    [Fact]
    public void Thumbnails_are_there_at_once()
    {
        var found = new List<string> { "1_2", "13_2", "1_9", "../1_2" }.ConvertAll(name => Provider.GetThumbnail(name)!.Name);
        Assert.Equal(["1_2", "13_2", "Fallback", "Fallback"], found);
    }
}
