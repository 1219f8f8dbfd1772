/*
 * Tests what the map shows and plays at different hours. The hour comes either from a debug event,
 * which changes the air at once, or from the wall clock, which needs the game to run on or the
 * player to come home. The nodes under "Air" and the list of playing sounds tell what is there.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Map;

public sealed class DayNightTests : LevelTest
{
    /// <summary>
    /// Leaves and fireflies change places between 17 and 18. Birds have hours of their own that
    /// overlap both: 22 and 4 at night, 8 by day.
    /// </summary>
    [Theory]
    [InlineData(12, true, false, false)]
    [InlineData(17, true, false, false)]
    [InlineData(18, false, true, false)]
    [InlineData(22, false, true, true)]
    [InlineData(4, false, true, true)]
    [InlineData(8, true, false, true)]
    public void The_air_over_the_map_follows_the_hour(int hour, bool hasLeaves, bool hasFireflies, bool hasBirds)
    {
        Send(new DebugDayNightCycleEvent(hour, Instant: true));
        Assert.Equal((hasLeaves, hasFireflies, hasBirds), (Host.Find("Air/Day") != null, Host.Find("Air/Night") != null, Host.Find("Air/Birds") != null));
    }

    [Fact]
    public void The_player_who_stays_at_home_sees_the_evening_come()
    {
        Assert.NotNull(Host.Find("Air/Day"));
        Wall.Advance(TimeSpan.FromHours(8));
        // Moving the wall clock by eight hours isn't enough for a player who stays; the game also
        // runs for a little over half an hour (1801 s) before the check.
        for (var seconds = 0.0; seconds < 1801; seconds += Clock.LongestStep)
            Host.App.Step(Clock.LongestStep);
        Assert.NotNull(Host.Find("Air/Night"));
    }

    [Fact]
    public void Crickets_and_the_light_between_the_leaves_stay_at_home()
    {
        Assert.Equal((false, true), (IsHeard("Ambient_Night"), IsHeard("Ambient_Radiance_Light")));
        Wall.Advance(TimeSpan.FromHours(8));
        GoHome();
        Assert.Equal((true, true), (IsHeard("Ambient_Night"), IsHeard("Ambient_Radiance_Light")));
        Start(4);
        Assert.Equal((false, false), (IsHeard("Ambient_Night"), IsHeard("Ambient_Radiance_Light")));

        static bool IsHeard(string ambience) => new List<string>(AudioManager.Instance.ListPlaying()).Contains(ambience);
    }

    [Fact]
    public void Birds_greet_the_player_once()
    {
        // The particles are fetched once and looked at again after the level. Their node must
        // still be active, so a count of 0 means that no birds were sent, not that the effect was
        // gone.
        var birds = Host.Find("Air/WelcomingBirds")!.Get<Particles>()!;
        Assert.True(Host.AdvanceUntil(() => birds.Count > 0, 2));
        Start(4);
        GoHome();
        Host.Advance(2);
        Assert.True(birds.Node.ActiveInTree);
        Assert.Equal(0, birds.Count);
    }
}
