namespace Fernhollow.Game.Tests.Ui;

public sealed class ScreenDataTests
{
    [Fact]
    public void Screens_are_the_same_by_name()
    {
        Assert.True(ScreenIDs.GAME_SCREEN == ScreenIDs.NEW_SEARCH_GAME_SCREEN);
        Assert.Equal(ScreenIDs.COMPOUND_SCREEN.GetHashCode(), new UIScreen.ID("UIAllMenu", "Other").GetHashCode());
        Assert.True(ScreenIDs.HOME_SCREEN != ScreenIDs.MAP_SCREEN && ScreenIDs.HOME_SCREEN != null && (UIScreen.ID?)null == null);
    }

    [Fact]
    public void A_screen_gets_what_it_was_handed_or_a_clear_error()
    {
        var data = new UIScreen.Data((Constants.DataValue, 12), (Constants.DataCallback, null));
        Assert.Equal(12, data.Get<int>(Constants.DataValue));
        Assert.True(data.TryGet<Action>(Constants.DataCallback, out var callback) && callback == null);
        Assert.False(data.TryGet<bool>(Constants.DataDaily, out var isDaily) || isDaily);

        Assert.Equal("[UIScreen.Data] No object found for key 'Title'",
            Assert.Throws<KeyNotFoundException>(() => data.Get<string>(Constants.DataName)).Message);
        Assert.Equal("[UIScreen.Data] Could not cast data object 'Value' to type 'String'",
            Assert.Throws<InvalidCastException>(() => data.Get<string>(Constants.DataValue)).Message);
        Assert.Equal("[Stackwise.Screen.Data] Could not cast data object 'Callback' to type 'Boolean'",
            Assert.Throws<InvalidCastException>(() => data.TryGet<bool>(Constants.DataCallback, out _)).Message);
    }
}
