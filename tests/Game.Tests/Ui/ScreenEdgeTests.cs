using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>What happens where the screens end: at banners, and beside a device's camera.</summary>
public sealed class ScreenEdgeTests : ScreenTest
{
    [Fact]
    public void Boards_hear_once_that_the_screens_have_another_room()
    {
        var told = 0;
        Wait();
        Dispatcher.RegisterObserver<GameStore, BannerSizeUpdatedEvent>(this, _ => told++);
        App.Screen.Resize(1080, 2400);
        Wait();
        Assert.Equal(1, told);
        AdsStore.OnBannerSizeChanged(new Vector2(1080, 160));
        AdsStore.OnBannerSizeChanged(new Vector2(1080, 200));
        Wait();
        Assert.Equal((2, 2200), (told, Stack.AdjustmentContainer.Height));
    }

    [Fact]
    public void A_long_window_ends_above_the_banner()
    {
        App.Screen.Resize(1600, 1200);
        AdsStore.OnBannerSizeChanged(new Vector2(1080, 300));
        Stack.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Wait();
        var (window, room) = (Stack.GetTopScreen()!.Node.FindDeep("Panel")!.WorldRect, Stack.AdjustmentContainer.WorldRect);
        Assert.True(room.Y < window.Y && window.Y + window.Height < room.Y + room.Height);
    }

    [Fact]
    public void The_strip_beside_a_camera_shows_the_battery_and_leads_developers_on()
    {
        App.Screen.UnsafeMargins = (0, 90, 0, 45);
        App.Device.ReadBattery = () => 0.634f;
        App.Templates.AddScreen(ScreenIDs.DEBUG_SCREEN, node => node.Add(new ProbeScreen()));
        Stack.OnSceneChanged();
        Push("A");
        var strip = Stack.Canvas.GetBelow<NotchInfo>()!;
        Assert.Equal(("12:00", "63"), (strip._TimeText.Text, strip._BatteryText.Text));
        App.Device.ReadBattery = () => null;
        Wait(60);
        Assert.Equal(("12:01", false), (strip._TimeText.Text, strip._BatteryContainer.Active));

        Click(6);
        Push("B");
        Click(6);
        Assert.True(Stack.IsTopScreen(Id("B")));
        Click(1);
        Assert.True(Stack.IsTopScreen(ScreenIDs.DEBUG_SCREEN));

        void Click(int times)
        {
            for (var i = 0; i < times; i++)
            {
                strip._EasterEggButton.Click();
                Wait(0.5);
            }
        }
    }
}
