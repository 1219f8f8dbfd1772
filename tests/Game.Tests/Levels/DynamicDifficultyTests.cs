/*
 * Covers the difficulty that adapts to the player, first as plain arithmetic, then in a running
 * game. The time for a level, compared with the usual time for its number of words, gives points,
 * and points buy steps on a scale from -5 to 5. In the second class an observer does this for each
 * GameFinishEvent, with the words and hints noted in a GameInfoRecord, and keeps the result in the
 * state of the language.
 */
using static Tallowmere.ZozeVezari.DynamicDifficultyHandler;

namespace Fernhollow.Game.Tests.Levels;

public class DynamicDifficultyTests
{
    /// <summary>
    /// The price depends on the tier that is entered: going to 4 costs 4, from 3 as well as from 5,
    /// while the last step to 5 costs 1. Checks come after 3 levels in the middle and after each
    /// level at the ends.
    /// </summary>
    [Theory]
    [InlineData(-5, 4, 0, 1)]
    [InlineData(-4, 3, 1, 2)]
    [InlineData(-3, 3, 4, 2)]
    [InlineData(0, 2, 2, 3)]
    [InlineData(3, 4, 3, 2)]
    [InlineData(4, 1, 3, 2)]
    [InlineData(5, 0, 4, 1)]
    public void Each_tier_has_its_price_up_and_down_and_its_time_to_the_next_check(int delta, int up, int down, int levels)
    {
        Assert.Equal(levels, GetLevelsUntilCheck(delta, -5, 5, 3, 1));
        Check(up, 1);
        Check(down, -1);

        // Offers exactly the points that the step requires. A price of 0 marks a step beyond the
        // end of the scale, where delta must stay as it is.
        void Check(int price, int step)
        {
            var required = GetPtsForTier(delta + step, -5, 5, 2, 1);
            if (price > 0)
                Assert.Equal(price, required);
            var (newDelta, changed) = CheckDeltaAdjustment(delta, step * required, required, required, -5, 5);
            Assert.Equal((price > 0 ? delta + step : delta, price > 0), (newDelta, changed));
        }
    }

    /// <summary>
    /// Tiers 1, 2 and 3 cost 2, 3 and 3, so 9 points buy three of them and the 1 left over cannot
    /// pay 4 for the next. From 3, the 5 points pay exactly 4 and 1.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 3)]
    [InlineData(0, -9, -3)]
    [InlineData(3, 5, 5)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, 0)]
    public void Many_points_pay_for_many_tiers(int delta, int points, int expected) =>
        Assert.Equal((expected, expected != delta), CheckDeltaAdjustmentMultiTier(delta, points, -5, 5, 2, 1));

    /// <summary>
    /// Every full 5 seconds are one point, and the rest is dropped: 16 seconds quicker give 3, 11
    /// seconds slower give -2.
    /// </summary>
    [Theory]
    [InlineData(60, 60, 1, 0)]
    [InlineData(55, 60, 1, 1)]
    [InlineData(44, 60, 3, 3)]
    [InlineData(71, 60, 3, -2)]
    public void Time_earns_or_costs_points(float playerTime, float usualTime, int most, int points) =>
        Assert.Equal(points, ProcessPerformance(playerTime, usualTime, 5, 0, most));

    /// <summary>
    /// Five words lie halfway between the entries for 3 and 7, so 10 and 20 give 15. German has no
    /// times of its own and takes the general ones, 20 and 40. Beyond the table the nearest entry
    /// counts, and its order does not matter.
    /// </summary>
    [Theory]
    [InlineData(3, "en", 10)]
    [InlineData(5, "EN", 15)]
    [InlineData(5, "de", 30)]
    [InlineData(1, "en", 10)]
    [InlineData(9, "en", 20)]
    public void Usual_times_are_found_between_the_known_ones(int words, string language, float seconds)
    {
        var times = new DynamicDifficultyMedianData([new(7, 40, new() { ["en"] = 20 }), new(3, 20, new() { ["en"] = 10 })]);
        Assert.Equal(seconds, times.GetMedianTime(words, language));
    }
}

public class DynamicDifficultyObserverTests : GameTest
{
    [Fact]
    public void Quick_levels_make_the_campaign_harder_and_help_counts_as_time()
    {
        Vor.Initialize(autoRemoteFetch: false);
        Vor.dynamic_difficulty.difficulty_tiers = [];
        Vor.dynamic_difficulty.allow_faster_tier_change.is_enabled = false;
        Vor.dynamic_difficulty.availability_conditions.levels = 10;
        var heard = new EventCounter();
        new AnalyticsManager(heard).Initialize();
        var record = new GameInfoRecord();
        new Node("Difficulty").Add<DynamicDifficultyObserver>(observer => observer.Record = record);
        App.Step();
        foreach (var word in (string[])["A", "B", "C", "D", "E"])
            record.AddWord(word, 0);
        var usual = LevelContent.Current.SolveTimes.GetMedianTime(5, "en");
        var state = Vor.DynamicDifficultyData.GetState("en")!;

        // None of these three counts: the first level is below the required 10, the second is a
        // daily game, and the third was not won.
        Finish(new GameFinishEvent(GameMode.SearchCampaign, 9, 1, "9", true, 0));
        Finish(new GameFinishEvent(GameMode.Daily, 10, 1, "10", true, 0));
        Finish(new GameFinishEvent(GameMode.SearchCampaign, 10, 1, "10", false, 0));
        Assert.Equal(0, state.LevelsCompletedSinceLastCheck);

        Finish(new GameFinishEvent(GameMode.SearchCampaign, 10, usual - 5, "10", true, 0));
        // The two hints add 8 seconds, so a level played 5 seconds quicker than usual ends 3
        // slower. That is less than a full step of 5 and leaves the points at 1.
        record.AddHintLetter();
        record.AddHintBomb();
        Finish(new GameFinishEvent(GameMode.SearchCampaign, 11, usual - 5, "11", true, 0));
        Assert.Equal((1, 2), (state.Points, state.LevelsCompletedSinceLastCheck));
        // The hints remain in the record and cost level 12 the same 8 seconds, but with two extra
        // words it still earns what the next tier needs. The points are then spent and the
        // counting starts over.
        record.AddExtraWord("F");
        record.AddExtraWord("G");
        Finish(new GameFinishEvent(GameMode.SearchCampaign, 12, usual - 5, "12", true, 0));
        Assert.Equal((1, 0, 0), (state.Delta, state.Points, state.TotalLevelsAtCurrentDelta));
        Assert.Equal(
            [
                "DYNAMIC_DIFFICULTY_DELTA_CHANGED 1 0->1 Increase 12 2",
                "DYNAMIC_DIFFICULTY_FIRST_DELTA_SET 1 12",
                "DYNAMIC_DIFFICULTY_TIME_PENALTY 11 8.0",
                "DYNAMIC_DIFFICULTY_TIME_PENALTY 12 8.0",
                "dynamic_difficulty_delta = 0",
                "dynamic_difficulty_delta = 1",
            ],
            heard.Sorted());
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(-1, -5)]
    public void The_way_back_from_an_end_of_the_scale_is_never_longer_than_a_step(int direction, int end)
    {
        Vor.Initialize(autoRemoteFetch: false);
        Vor.dynamic_difficulty.difficulty_tiers = [];
        Vor.dynamic_difficulty.availability_conditions.levels = 1;
        var record = new GameInfoRecord();
        new Node("Difficulty").Add<DynamicDifficultyObserver>(observer => observer.Record = record);
        App.Step();
        record.AddWord("A", 0);
        var usual = LevelContent.Current.SolveTimes.GetMedianTime(1, "en");
        var state = Vor.DynamicDifficultyData.GetState("en")!;
        // Six seconds off the usual time are one point per level, in the given direction. After 99
        // levels the scale is at its end, and the surplus is held at 4.
        for (var level = 1; level < 100; level++)
            Finish(new GameFinishEvent(GameMode.SearchCampaign, level, usual - 6 * direction, "", true, 0));
        Assert.Equal((end, 4 * direction), (state.Delta, state.Points));
        // Eight levels the other way use up the 4 points kept and then gather the 4 that the step
        // back costs.
        for (var level = 0; level < 8; level++)
            Finish(new GameFinishEvent(GameMode.SearchCampaign, level + 100, usual + 6 * direction, "", true, 0));
        Assert.Equal(end - direction, state.Delta);
    }

    private static void Finish(GameFinishEvent end) => Dispatcher.Emit<GameStore, GameFinishEvent>(end);
}
