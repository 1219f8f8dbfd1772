using SkiaSharp;

namespace Fernhollow.Game.Tests.Transitions;

public sealed class ScreenCaptureTests : TransitionTest
{
    public ScreenCaptureTests()
    {
        ScreenCapture.Build(new Node("ScreenCapture"));
        new Node("Menu") { Sorting = new Sorting(Constants.UI_SORTING_LAYER, 20) }.Add<Backdrop>(menu => menu.Colors = ["#00FF00"]);
        Host.Advance(0.1);
    }

    [Fact]
    public void What_was_behind_a_window_rests_until_the_window_has_faded()
    {
        Send(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        Host.Advance(0.5);
        Assert.Equal(Ground.ToHex(), Color("capture-1"));
        Assert.Equal("capture-1", Host.Find("Picture")!.Get<Picture>()!.Name);

        Send(new ScreenshotHideEvent());
        Host.Advance(0.15);
        Assert.True(App.Pictures.Has("capture-1"));
        Host.Advance(0.1);
        Assert.Equal((false, null), (App.Pictures.Has("capture-1"), Host.Find("Picture")));
    }

    [Fact]
    public void What_is_behind_a_window_follows_the_theme_and_the_size()
    {
        Send(new ChangedThemeEvent(Theme.Dark));
        Host.Advance(0.1);
        Assert.Empty(Kept());
        Send(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        Host.Advance(0.1);
        App.Renderer.Background = "#0000FF";
        Send(new ChangedThemeEvent(Theme.Light));
        Host.Advance(0.1);
        Assert.Equal(["capture-2"], Kept());
        Assert.Equal("0000FF", Color("capture-2"));
        Host.Resize(960, 540);
        Host.Advance(0.1);
        Assert.Equal(["capture-3"], Kept());
        Assert.True(App.Pictures.Get("capture-3").Aspect > 1);
    }

    [Fact]
    public void The_menus_picture_is_shown_by_the_transitions_until_it_has_faded()
    {
        Send(new ScreenshotShowEvent(ScreenCaptureType.FullScreen));
        Send(new ShowMenuTransitionEvent());
        Host.Advance(0.5);
        var menu = Host.Find("Stillness")!.Get<Surface>()!.Material!;
        Assert.Equal(("capture-1", null), (menu.Picture("_Texture_A"), Host.Find("Picture")));

        Send(new HideMenuTransitionEvent());
        Send(new ScreenshotHideEvent());
        Host.Advance(0.15);
        Assert.True(App.Pictures.Has("capture-1"));
        Host.Advance(0.1);
        Assert.Equal((null, "", false), (Host.Find("Stillness"), menu.Picture("_Texture_A"), App.Pictures.Has("capture-1")));
    }

    [Fact]
    public void Only_the_last_picture_is_kept()
    {
        foreach (var type in new[] { ScreenCaptureType.GameBoard, ScreenCaptureType.FullScreen })
        {
            for (var i = 0; i < 3; i++)
            {
                Send(new ScreenshotShowEvent(type));
                Host.Advance(0.1);
            }
        }
        Send(new ScreenshotShowEvent(ScreenCaptureType.None));
        Host.Advance(0.1);
        Assert.Equal(["capture-3", "capture-6"], Kept());

        // Leaving a level closes its menus. A window that opens meanwhile keeps its own picture.
        Send(new GameCancelEvent());
        Host.Advance(0.1);
        Send(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        Host.Advance(0.5);
        Assert.Equal(["capture-7"], Kept());
        Assert.DoesNotContain(Logged, text => text.Contains("picture", StringComparison.Ordinal));
    }

    [Fact]
    public void A_window_that_closes_at_once_leaves_no_picture()
    {
        Send(new ScreenshotShowEvent(ScreenCaptureType.GameBoard));
        Send(new ScreenshotHideEvent());
        Host.Advance(0.5);
        Assert.Empty(Kept());
        Assert.Null(Host.Find("Picture"));
    }

    private List<string> Kept()
    {
        var kept = new List<string>();
        for (var i = 1; i < 10; i++)
        {
            if (App.Pictures.Has($"capture-{i}"))
                kept.Add($"capture-{i}");
        }
        return kept;
    }

    private string Color(string picture)
    {
        using var pixels = SKBitmap.FromImage(App.Pictures.Get(picture).ImageFor(0));
        var color = pixels.GetPixel(pixels.Width / 2, pixels.Height / 2);
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }
}
