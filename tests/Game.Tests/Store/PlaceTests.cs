/*
 * Checks how the store answers questions about place: the mode being played, the part of the
 * campaign a level belongs to, and what is open, completed or locked. Most tests set the campaign
 * level, which is the last one completed, and compare the answers on both sides of a border. The
 * map counts floors from 0 while levels count from 1, so a floor is its level minus one. The last
 * two tests take the bar and floor arithmetic by itself, without the store.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Store;

/// <summary>Where the player is: which mode, which part of the campaign, how much of it is done.</summary>
public sealed class PlaceTests : StoreTest
{
    private static List<WSSubChapter> Parts => LevelContent.Current.SearchData.GetChapters()[0].SubChapters;

    /// <summary>
    /// With no board every mode flag is false, yet the mode itself answers SearchCampaign and the
    /// expected screen is the game's. The current part is null, while the part for the current
    /// level is already the first one.
    /// </summary>
    [Fact]
    public void Before_the_first_level_the_campaign_waits()
    {
        Assert.False(Store.InSearchCampaignMode || Store.InSearchMode || Store.InQuotesMode || Store.InTimedSearchMode || Store.HasBoard);
        Assert.Equal((GameMode.SearchCampaign, GameState.None, 0, 1),
            (Store.GetCurrentGameMode(), Store.GetActiveGameState(), Store.GetCurrentLevelIndex(), Store.GetNextCampaignLevel()));
        Assert.Equal(ScreenIDs.GAME_SCREEN, Store.GetCurrentExpectedGameScreen());
        Assert.Null(Store.GetCurrentSubChapter());
        Assert.Equal(Parts[0], Store.GetSubChapterForCurrentLevel());
    }

    [Fact]
    public void Each_mode_has_its_own_answers()
    {
        // The order has to follow the GameMode values from SearchCampaign to SearchCompetitive,
        // since the loop uses the mode as an index.
        IGameManager[] managers =
        [
            Store.SearchCampaignGameManager, Store.DailyGameManager, Store.BlocksCampaignGameManager, Store.ConnectQuotesGameManager,
            Store.ShuffleQuotesGameManager, Store.SearchQuotesGameManager, Store.BlocksQuotesGameManager, Store.SearchCompetitiveGameManager,
        ];
        for (var mode = GameMode.SearchCampaign; mode <= GameMode.SearchCompetitive; mode++)
        {
            Store.PlayWith(managers[(int)mode]);
            Assert.Equal(mode, Store.GetCurrentGameMode());
            Assert.Equal(mode is GameMode.SearchCampaign or GameMode.Daily or GameMode.SearchQuotes or GameMode.SearchCompetitive, Store.InSearchMode);
            Assert.Equal(mode is GameMode.Daily or GameMode.SearchCompetitive, Store.InTimedSearchMode);
            Assert.True(GameStore.IsGameScreen(Store.GetCurrentExpectedGameScreen()));
        }
        // The variant counts as well as the mode: a daily game with a hidden phrase is no longer a
        // timed one.
        Store.PlayWith(Store.DailyGameManager);
        Store.DailyGameManager.ActiveGameVariant = GameVariant.HiddenPhrase;
        Assert.Equal((true, false, "Quotes"), (Store.InSearchHiddenPhraseMode, Store.InTimedSearchMode, Store.GetCurrentBoardCategoryID()));
    }

    [Fact]
    public void The_campaign_opens_part_by_part()
    {
        var (first, second) = (Parts[0], Parts[1]);
        // One level short of the end, the part isn't completed and the next one is locked; the
        // last level changes both at once.
        Store.SetCampaignLevel(first.EndLevel - 1);
        Assert.Equal((first.GetLevelsInSubCategory() - 1, false, true), Progress());
        Assert.True(Store.IsCurrentSubChapter(first.StartLevel) && !Store.IsCurrentSubChapter(second.StartLevel));

        Store.SetCampaignLevel(first.EndLevel);
        Assert.Equal((first.GetLevelsInSubCategory(), true, false), Progress());
        // The place is where the player goes next, so finishing the first part already means the
        // second.
        Assert.Equal(second, Store.GetSubChapterForCurrentLevel());
        // The timed levels go their own way.
        Assert.Equal((0, true), (Store.GetLevelsAvailableInSubChapter(GameMode.SearchCompetitive, first), Store.IsSubChapterLocked(GameMode.SearchCompetitive, 2)));

        Store.SearchCampaignGameManager.SetUnlockAllLevels(true);
        Assert.False(Store.IsSubChapterLocked(GameMode.SearchCampaign, 3900) || Store.IsSubChapterLocked(Parts[^1]));

        (int, bool, bool) Progress() => (
            Store.GetLevelsAvailableInSubChapter(GameMode.SearchCampaign, first),
            Store.IsSubChapterCompleted(GameMode.SearchCampaign, first),
            Store.IsSubChapterLocked(GameMode.SearchCampaign, second.StartLevel));
    }

    /// <summary>
    /// Levels below 1 or past the last one get null and an empty text instead of an exception or
    /// the nearest part.
    /// </summary>
    [Fact]
    public void Beyond_the_last_level_there_is_no_place()
    {
        foreach (var level in (int[])[-3, 0, LevelContent.Current.SearchData.GetLastLevel() + 1])
        {
            Assert.Null(Store.GetSubChapterForLevel(level));
            Assert.Equal((null, ""), Store.GetBackgroundInfoForLevel(level));
        }
    }

    [Fact]
    public void The_map_knows_its_medals_and_its_end()
    {
        var chapter = LevelContent.Current.SearchData.GetChapters()[0];
        Assert.Equal(chapter.EndLevel - 1, Store.GetMapMedalFloors()[0]);
        // The second gift lies on the last floor of the first part. If the second part started at
        // level 11, the one before it would be level 10, which is floor 9, or 11 minus 2.
        Assert.Equal([0, chapter.SubChapters[1].StartLevel - 2], Store.GetMapRewardFloors()[..2]);
        Store.SetCampaignLevel(chapter.EndLevel - 1);
        // The argument is added to the progress: one level before the chapter's end, 1 reaches the
        // medal and 0 doesn't.
        Assert.Equal((true, false), (Store.JustCompletedMedalFloor(1), Store.JustCompletedMedalFloor(0)));
        Store.SetCampaignLevel(3899);
        // The current floor is the next level to play, so it is already 3900 while that level is
        // still to be won.
        Assert.Equal((false, 3900), (Store.IsCampaignCompleted(), Store.GetMapCurrentFloor()));
        Store.SetCampaignLevel(3900);
        Assert.True(Store.IsCampaignCompleted());
    }

    /// <summary>
    /// The first of the last three medals is worth 0.9, counted from zero and not from the medal
    /// before it: 5 of 10 gives 0.45. Each later one adds 1, so 15 gives 0.9 plus 5 of 10, which is
    /// 1.4. Past the last medal the bar is empty.
    /// </summary>
    [Theory]
    [InlineData(5, 0.45f)]
    [InlineData(10, 0.9f)]
    [InlineData(15, 1.4f)]
    [InlineData(20, 1.9f)]
    [InlineData(30, 2.9f)]
    [InlineData(31, 0f)]
    public void Each_of_the_last_three_medals_fills_a_third_of_the_bar(int completed, float expected)
    {
        Assert.Equal(expected, FloorProgress.Of(completed, [3, 10, 20, 30]), 3);
        // With fewer than three medals there is no bar to fill, whatever is completed.
        Assert.Equal(0, FloorProgress.Of(completed, [10, 20]));
    }

    /// <summary>
    /// An interval of 5 would put gifts on 4, 9, 14, 19, 24 and 29; those that meet a medal move
    /// down by one, to 8, 18 and 28. The forced early gift lies on floor 4 and comes last in the
    /// list, even if the map has only 2 floors and an interval of 0 gives no others. In the last
    /// row floor 4 has a medal, so the early gift is left out.
    /// </summary>
    [Theory]
    [InlineData(30, 5, false, "9 19 29", "4 8 14 18 24 28")]
    [InlineData(30, 6, true, "9 19 29", "5 11 17 23 28 4")]
    [InlineData(2, 0, true, "", "4")]
    [InlineData(15, 10, true, "4 9 14", "8")]
    public void Medals_and_gifts_never_share_a_floor(int floors, int interval, bool forceEarly, string medals, string gifts)
    {
        Assert.Equal(medals, string.Join(' ', MapFloors.WithMedals(floors)));
        Assert.Equal(gifts, string.Join(' ', MapFloors.WithGifts(floors, interval, forceEarly)));
    }
}
