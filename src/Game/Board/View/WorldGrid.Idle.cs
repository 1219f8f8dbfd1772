namespace Tallowmere;

// A player who hasn't touched the board for a while gets a friendly word. Against the clock "take your time" would be a poor joke.
public sealed partial class WorldGrid
{
    private double _LastCheck;
    private int _ElapsedIdleTime;

    protected override void OnUpdate()
    {
        if (!_IsBoardInitialized || !_Store.IsGameRunning || _Store.GameHasTimer || App.Clock.Time < _LastCheck + 1)
            return;
        _LastCheck = App.Clock.Time;
        // Whoever reads a window isn't idle, and in a lesson another piece of advice would only confuse.
        if (!GameStore.InAnyGameScreen() || Tutorial.IsShowingStep())
            return;
        _ElapsedIdleTime++;
        var message = Vor.game_setup_v2.idle_message;
        if (!message.is_available || message.idle_seconds == 0 || _ElapsedIdleTime % message.idle_seconds != 0)
            return;
        _ElapsedIdleTime = 0;
        _Store.ShowRandomIdleMessage();
    }

    private void ResetIdleTime() => (_ElapsedIdleTime, _LastCheck) = (0, App.Clock.Time);
}
