using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>The homes without the path, under the game's own conditions.</summary>
public sealed class HomeMenuTests : LevelTest
{
    private static readonly UIScreen.ID[] Homes = [new(nameof(UIHomeScreen)), new(nameof(UIHomeScreenV2))];

    private int _steps;

    [Fact]
    public void The_way_leads_back_to_a_level_that_was_begun()
    {
        Store.SetCampaignLevel(45);
        foreach (var home in Homes)
        {
            Start(46);
            Find(1);
            var found = Board.foundWords.Count;
            Send(new GameCancelEvent());
            GoTo(home);
            Assert.StartsWith("Continue", Host.Find("PlayButton")!.Get<TextButton>()!.Text, StringComparison.Ordinal);
            Host.Tap(Host.Find("PlayButton")!);
            Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
            Assert.Equal((46, found), (Store.GetCurrentLevelIndex(), Board.foundWords.Count));
            Send(new GameCancelEvent());
        }
    }

    [Fact]
    public void Progress_from_another_machine_is_seen_at_once()
    {
        foreach (var home in Homes)
        {
            Store.SetCampaignLevel(4);
            GoTo(home);
            Store.DebugLoadPoints();
            Assert.Contains("Level 11", Host.Find("PlayButton")!.Get<TextButton>()!.Text, StringComparison.Ordinal);
        }
    }

    [Fact]
    public void Other_places_are_told_from_short_visits_and_the_woods_can_be_looked_at()
    {
        Dispatcher.RegisterObserver<UIManager, HomeScreenLostFocusEvent>(this, _ => _steps -= 10);
        Dispatcher.RegisterObserver<UIManager, HomeScreenGainedFocusEvent>(this, _ => _steps++);
        foreach (var home in Homes)
        {
            GoTo(home);
            _steps = 0;
            Visit(ScreenIDs.SETTINGS_SCREEN);
            Visit(ScreenIDs.MESSAGE_SCREEN);
            Assert.Equal(0, _steps);
            Visit(ScreenIDs.COMPOUND_SCREEN);
            Assert.Equal(-9, _steps);

            var menu = UIManager.Instance.GetScreen(home)!.Node.Find("Interface")!;
            Host.App.Input.Press(1, new Vector2(0, 60));
            Host.Advance(2);
            Assert.Equal(1, menu.Opacity);
            Host.Advance(1);
            Assert.Equal(0, menu.Opacity);
            Host.App.Input.Release(1, new Vector2(0, 60));
            Host.Advance(1);
            Assert.Equal(1, menu.Opacity);
        }
    }

    [Fact]
    public void The_title_follows_the_tilt_until_the_player_wants_a_still_picture()
    {
        Host.App.Device.Gravity = new Vector3(0, 0, -1);
        Store.ConfigData.ScreenShakeOn = true;
        GoTo(Homes[0]);
        var title = UIManager.Instance.GetScreen(Homes[0])!.Node.FindDeep("Title")!;
        var place = title.Position;
        Send(new EnableGyroEvent());
        Send(new HomeScreenGainedFocusEvent());
        Host.Advance(1);
        Host.App.Device.Gravity = new Vector3(0.5f, 0, -1);
        Host.Advance(0.1);
        Assert.Equal(place + new Vector2(12, 0), title.Position);
        Send(new SwitchShakeScreenSettingEvent());
        Host.Advance(1);
        Assert.Equal((false, place), (Store.ConfigData.ScreenShakeOn, title.Position));
    }

    private void GoTo(UIScreen.ID home)
    {
        UIManager.Instance.QueuePopAll();
        UIManager.Instance.QueuePush(home);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(home) && UIManager.Instance.IsManagerReady, 5));
        Host.Advance(1);
    }

    private void Visit(UIScreen.ID screen)
    {
        UIManager.Instance.QueuePush(screen);
        Host.Advance(1);
        UIManager.Instance.QueuePopTo(screen, include: true);
        Host.Advance(1);
    }
}
