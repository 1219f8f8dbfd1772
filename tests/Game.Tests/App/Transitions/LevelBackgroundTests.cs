namespace Fernhollow.Game.Tests.Transitions;

public sealed class LevelBackgroundTests : TransitionTest
{
    [Theory]
    [InlineData("1_1", true, true, "1_1")]
    [InlineData(null, true, true, "none")]
    [InlineData("9_9", true, true, "Fallback")]
    [InlineData("1_1", false, true, "none")]
    [InlineData("1_1", true, false, "none")]
    public void Every_level_begins_whatever_becomes_of_its_background(string? place, bool isOn, bool answers, string seen)
    {
        Place = place;
        Vor.ConfigData.BackgroundOn = isOn;
        StartLevel();
        Provider.Node.Active = answers;
        Assert.True(Host.AdvanceUntil(() => !IsCovered, 3));
        Host.Advance(0.3);
        Assert.Equal(seen, Seen);
    }

    [Fact]
    public void The_cover_opens_on_a_place_that_is_already_painted()
    {
        StartLevel();
        Assert.True(Host.AdvanceUntil(() => Host.Find("Level") != null, 3));
        var view = Host.Find("Level")!.Get<LevelBackgroundView>()!;
        var pixels = view.Node.Size * App.Screen.PixelsPerUnit;
        Assert.True(view.Background!.Prepare(pixels.X, pixels.Y).IsCompleted);
    }

    [Fact]
    public void The_next_place_grows_out_of_the_last_one_before_the_players_eyes()
    {
        StartLevel();
        Host.Advance(1);
        Place = "1_2";
        StartLevel();
        Host.Advance(0.2);
        Assert.Equal((true, "1_1"), (IsCovered, Seen));
        Host.Advance(0.8);
        Assert.Equal((false, "1_2"), (IsCovered, Seen));
        Assert.InRange(Host.Find("NextLevel")!.Get<LevelBackgroundView>()!.Color.A, 0.2f, 0.8f);
        // Whoever leaves now sees the cover close over the next place, and finds it there the next time.
        Send(new ShowTransitionEvent(true));
        Host.Advance(0.2);
        Assert.Equal("1_2", Host.Find("LastLevel")!.Get<LevelBackgroundView>()!.Background!.Name);
        Host.Advance(0.3);
        Assert.Equal("none", Seen);
        StartLevel();
        Host.Advance(0.2);
        Assert.Equal((true, "1_2", null), (IsCovered, Seen, Host.Find("NextLevel")));
    }

    [Fact]
    public void A_place_that_does_not_follow_the_last_one_is_there_when_the_cover_opens()
    {
        Place = "1_3";
        StartLevel();
        Host.Advance(1);
        Place = "1_1";
        StartLevel();
        Host.Advance(0.2);
        Assert.Equal((true, "1_1", null), (IsCovered, Seen, Host.Find("NextLevel")));
    }

    [Fact]
    public void The_players_choice_is_seen_at_once_and_only_in_a_level()
    {
        Choose("1_3");
        Assert.Equal("none", Seen);
        StartLevel();
        Host.Advance(1);
        Assert.Equal("1_3", Seen);
        Choose("1_2");
        Assert.Equal("1_2", Seen);

        Send(new BackgroundVisiblityChangedEvent(false));
        Host.Advance(0.5);
        Assert.Equal("none", Seen);
        Send(new ShowTransitionEvent(true));
        Host.Advance(0.5);
        Send(new HideTransitionEvent(true));
        Host.Advance(1);
        Assert.Equal("none", Seen);
        Send(new BackgroundVisiblityChangedEvent(true));
        Host.Advance(0.5);
        Assert.Equal("1_2", Seen);

        void Choose(string name)
        {
            (Vor.ConfigData.DynamicBackgroundOn, Vor.ConfigData.CustomBackgroundIDInUse) = (false, name);
            Send(new CustomBackgroundSwitchedEvent());
            Host.Advance(0.5);
        }
    }

    [Theory]
    [InlineData(true, "Generic_Nature")]
    [InlineData(false, "none")]
    public void The_place_of_the_day_can_be_asked_for_in_any_level_that_has_one(bool isOn, string seen)
    {
        Vor.ConfigData.BackgroundOn = isOn;
        StartLevel();
        Host.Advance(1);
        Send(new ForceDailyBackgroundEvent());
        Host.Advance(0.5);
        Assert.Equal(seen, Seen);
        StartLevel();
        Host.Advance(1);
        Assert.Equal(isOn ? "1_1" : "none", Seen);
    }

    [Theory]
    [InlineData(0.02)]
    [InlineData(0.1)]
    public void The_last_choice_counts_however_quickly_it_follows(double pause)
    {
        StartLevel();
        Host.Advance(1);
        Vor.ConfigData.DynamicBackgroundOn = false;
        foreach (var name in new[] { "1_2", "1_3", "1_1", "1_2", "1_3" })
        {
            Vor.ConfigData.CustomBackgroundIDInUse = name;
            Send(new CustomBackgroundSwitchedEvent());
            Host.Advance(pause);
        }
        Host.Advance(0.5);
        Assert.Equal((null, "1_3"), (Host.Find("NextLevel"), Seen));
    }

    [Theory]
    [InlineData(2, true, true, "1_2")]
    [InlineData(9, true, true, "1_1")]
    [InlineData(2, false, true, "none")]
    [InlineData(2, true, false, "1_1")]
    public void After_a_category_the_next_level_starts_once_whatever_becomes_of_its_background(int level, bool isOn, bool answers, string seen)
    {
        StartLevel();
        Host.Advance(1);
        if (!isOn)
            Send(new BackgroundVisiblityChangedEvent(false));
        var starts = 0;
        foreach (var isAnnounced in new[] { false, true })
        {
            Send(new ChangeBackgroundEvent(level, () => starts++, isAnnounced));
            Send(new ChangeBackgroundEvent(level, () => starts++, isAnnounced));
        }
        // A provider that falls asleep forgets what it was asked.
        Provider.Node.Active = answers;
        Host.Advance(6);
        Assert.Equal((4, seen, false), (starts, Seen, IsCovered));
    }

    [Fact]
    public void A_new_category_waits_until_the_golden_light_is_gone()
    {
        StartLevel();
        Host.Advance(1);
        Send(new ShowFinishTransitionEvent());
        Host.Advance(1);
        var starts = 0;
        Send(new ChangeBackgroundEvent(2, () => starts++, false));
        Host.Advance(0.5);
        Assert.False(IsCovered);
        Send(new HideFinishTransitionEvent());
        Host.Advance(0.3);
        Assert.Equal((true, null, 0), (IsCovered, Host.Find("GoldenLight"), starts));
        Host.Advance(0.5);
        Assert.Equal((1, "1_2"), (starts, Seen));
    }
}
