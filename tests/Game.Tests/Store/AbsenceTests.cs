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
    public void The_clock_stands_while_the_player_looks_away_or_a_window_is_open()
    {
        Store.Record.timer.Run();
        App.NotifyFocus(false);
        Assert.False(Store.IsTimeRunning());
        // A level that begins meanwhile waits too.
        Store.StopTime();
        Store.StartTime();
        Assert.False(Store.IsTimeRunning());
        Dispatcher.Dispatch(new GamePauseEvent(PauseReason.Screen));
        App.NotifyFocus(true);
        Host.Advance(1);
        Assert.False(Store.IsTimeRunning());
        Dispatcher.Dispatch(new GameResumeEvent(PauseReason.Screen));
        Host.Advance(0.3);
        Assert.True(Store.IsTimeRunning());
    }
}
