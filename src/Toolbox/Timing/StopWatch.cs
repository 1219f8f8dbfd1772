namespace Kestrelkit.Essentials;

/// <summary>Measures real time, without the pauses.</summary>
public sealed class StopWatch
{
    private STATUS _status;
    private double _since;
    private double _before;

    public enum STATUS
    {
        STOPPED = 0,
        RUNNING = 1,
        PAUSED = 2,
    }

    private static double Now => App.Current.Clock.RealTime;

    /// <summary>Starts, or goes on after a pause.</summary>
    public void Run()
    {
        if (_status == STATUS.RUNNING)
            return;
        _since = Now;
        _status = STATUS.RUNNING;
    }

    public void Pause()
    {
        if (_status != STATUS.RUNNING)
            return;
        _before = CheckTime();
        _status = STATUS.PAUSED;
    }

    /// <summary>Back to zero.</summary>
    public void Stop()
    {
        _before = 0;
        _status = STATUS.STOPPED;
    }

    /// <summary>The seconds measured so far.</summary>
    public float CheckTime() => (float)(_status == STATUS.RUNNING ? _before + Now - _since : _before);

    public STATUS Status() => _status;
}
