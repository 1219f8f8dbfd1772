using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class UiLayoutTests : GameTest
{
    [Fact]
    public void Screens_make_room_for_a_banner_once_and_follow_the_window()
    {
        var room = new Node("Room");
        room.Add<SafeAreaAndBannerAdjuster>();
        Assert.Equal((1920, 0), Look());
        foreach (var (banner, left) in new[] { (120, 1770), (0, 1770), (200, 1720), (150, 1720) })
        {
            AdsStore.OnBannerSizeChanged(new Vector2(1080, banner));
            for (var i = 0; i < 15; i++)
                App.Step();
            Assert.Equal((left, (1920 - left) / 2), Look());
        }
        App.Screen.Resize(1080, 2400);
        Assert.Equal((2200, 100), Look());

        (int, int) Look() => ((int)MathF.Round(room.Height), (int)MathF.Round(room.WorldRect.Center.Y));
    }
}
