namespace Fernhollow.Game.Tests.Store;

public sealed class AbsenceTests : StoreTest
{
    [Theory]
    [InlineData(9999, 0, false)]
    [InlineData(150, 2, false)]
    [InlineData(180, 2, false)]
    [InlineData(181, 2, true)]
    [InlineData(600, 10, false)]
    [InlineData(601, 10, true)]
    [InlineData(-5000, 1, false)]
    public void Only_after_a_long_absence_is_there_an_advertisement(int seconds, int minutes, bool isLong) =>
        Assert.Equal(isLong, GameStore.IsLongAbsence(TimeSpan.FromSeconds(seconds), minutes));

    [Fact]
    public void Looking_away_saves_and_coming_back_starts_no_clock_under_an_open_window()
    {
        Store.Record.timer.Run();
        Vor.UserData.SetWalletElement("COINS", 33);
        App.NotifyFocus(false);
        Dispatcher.Dispatch(new GamePauseEvent(PauseReason.Screen));
        App.NotifyFocus(true);
        Host.Advance(1);
        Assert.False(Store.IsTimeRunning());
        Dispatcher.Dispatch(new GameResumeEvent(PauseReason.Screen));
        Host.Advance(0.3);
        Assert.True(Store.IsTimeRunning());
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        Assert.Equal(33, Vor.UserData.GetWalletAmount("COINS"));
    }
}
