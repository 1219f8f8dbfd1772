using SkiaSharp;

namespace Fernhollow.Game.Tests.Transitions;

public sealed class CoverTests : TransitionTest
{
    [Theory]
    [InlineData(540, 960, QualityLevel.High)]
    [InlineData(1080, 2400, QualityLevel.High)]
    [InlineData(1600, 1200, QualityLevel.High)]
    [InlineData(540, 960, QualityLevel.Very_Low)]
    public void A_closed_cover_leaves_no_gap(int width, int height, QualityLevel quality)
    {
        QualityManager.Instance.Initialize();
        QualityManager.Instance.SetQualityLevel(quality);
        Host.Resize(width, height);
        Host.Advance(0.1);
        Assert.Equal(1, Gaps());
        Send(new ShowTransitionEvent(false));
        Host.Advance(0.1);
        Assert.InRange(Gaps(), 0.1, 0.95);
        Host.Advance(0.3);
        Assert.Equal(0, Gaps());
        Send(new HideTransitionEvent(false));
        Host.Advance(2);
        Assert.Equal(1, Gaps());
    }

    /// <summary>While the game opens, each effect is drawn once so faintly.</summary>
    [Fact]
    public void Nobody_sees_a_faint_effect()
    {
        foreach (var effect in (MaterialEffect[])[BoughsEffect.Instance, MistEffect.Instance, GoldenLightEffect.Instance, StillnessEffect.Instance])
        {
            var stage = new Node("Stage");
            stage.Add<Backdrop>();
            stage.Add(new Surface(new Material(effect).Set("_Progress", 0.4f).Set("_Blend", 1)) { Color = Color.White.WithAlpha(0.004f) });
            Host.Advance(0.1);
            Assert.InRange(Gaps(), 0.99, 1);
            stage.Destroy();
        }
    }

    [Fact]
    public void What_changes_in_a_moment_is_hidden_too()
    {
        Send(new ShowTransitionEvent(false));
        Host.Advance(0.1);
        Send(new HideTransitionEvent(false));
        Host.Advance(0.25);
        Assert.InRange(Gaps(), 0, 0.02);
        Host.Advance(0.4);
        Assert.False(IsCovered);
    }

    [Fact]
    public void A_cover_that_is_wanted_again_never_flashes()
    {
        Send(new ShowTransitionEvent(false));
        Host.Advance(0.4);
        Send(new ShowTransitionEvent(true));
        Host.Advance(0.05);
        Assert.Equal(0, Gaps());

        Send(new HideTransitionEvent(false));
        Host.Advance(0.1);
        var before = Gaps();
        Send(new ShowTransitionEvent(false));
        Host.Advance(0.02);
        Assert.Equal(before, Gaps(), 0.15);
        Host.Advance(1);
        Assert.Equal(0, Gaps());
    }

    [Fact]
    public void A_hidden_screen_needs_no_uncovering()
    {
        Send(new HideTransitionEvent(true));
        Host.Advance(0.1);
        Assert.Equal((false, "none"), (IsCovered, Seen));
        Assert.Equal(0.35f, Vor.TransitionSpeed);
    }

    [Fact]
    public void The_cover_opens_before_any_level_has_begun()
    {
        Send(new ShowTransitionEvent(true));
        Host.Advance(0.4);
        Send(new HideTransitionEvent(true));
        Host.Advance(0.5);
        Assert.Equal((false, "none"), (IsCovered, Seen));
    }

    [Fact]
    public void The_cover_closes_over_the_place_of_a_level_that_is_left()
    {
        StartLevel();
        // Until the last loose leaf has fallen.
        Host.Advance(4);
        // The board is as shrill as the ground.
        new Node("Board") { Sorting = new Sorting(Constants.UI_SORTING_LAYER, 0) }.Add<Backdrop>(board => board.Colors = [Ground]);
        Host.Advance(0.05);
        Assert.Equal(1, Gaps());
        Send(new SendTransitionToForegroundEvent());
        Send(new ShowTransitionEvent(true));
        Host.Advance(0.17);
        Assert.Equal((true, 0), (IsCovered, Gaps()));
        Host.Advance(0.3);
        Send(new HideTransitionEvent(false));
        Host.Advance(2);
        Assert.Equal((null, 1), (Host.Find("LastLevel"), Gaps()));
    }

    [Fact]
    public void A_board_waits_behind_the_cover_for_its_place_but_not_for_ever()
    {
        new Node("Board") { Sorting = new Sorting(Constants.UI_SORTING_LAYER, 0) }.Add<Backdrop>(board => board.Colors = [Ground]);
        StartLevel();
        // Nobody answers any more.
        Provider.Node.Active = false;
        Host.Advance(1);
        Assert.Equal((true, 0), (IsCovered, Gaps()));
        Host.Advance(4);
        Assert.Equal((false, 1), (IsCovered, Gaps()));
    }

    [Fact]
    public void A_cover_that_nobody_opens_opens_by_itself()
    {
        Send(new ShowTransitionEvent(false));
        Host.Advance(8);
        Assert.True(IsCovered);
        Host.Advance(4);
        Assert.False(IsCovered);
    }

    [Fact]
    public void The_shade_behind_a_menu_fades_where_it_is_wherever_the_cover_goes()
    {
        Send(new SendTransitionToCustomForegroundEvent(10));
        Send(new ShowMenuTransitionEvent());
        Host.Advance(2.5);
        // A level that is seen again takes the cover behind itself.
        Send(new HideMenuTransitionEvent());
        Send(new SendTransitionToBackgroundEvent());
        new Node("Board") { Sorting = new Sorting(Constants.UI_SORTING_LAYER, 0) }.Add<Backdrop>(board => board.Colors = [Ground]);
        Host.Advance(0.05);
        Assert.Equal(0, Gaps());
        Host.Advance(0.2);
        Assert.Equal(1, Gaps());
    }

    [Fact]
    public void Without_a_cover_screens_change_at_once()
    {
        Controller._DynamicTransition = Controller._DynamicFallbackTransition = null;
        StartLevel();
        Host.Advance(0.1);
        Assert.Equal((false, "1_1"), (IsCovered, Seen));
    }

    /// <summary>The share of the screen in which the ground is seen.</summary>
    private double Gaps()
    {
        using var picture = Host.Picture();
        using var pixels = SKBitmap.FromImage(picture);
        var gaps = 0;
        foreach (var pixel in pixels.Pixels)
            gaps += pixel is { Red: > 245, Green: < 10, Blue: > 245 } ? 1 : 0;
        return gaps / (double)(pixels.Width * pixels.Height);
    }
}
