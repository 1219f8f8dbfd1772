namespace Kestrelkit.Essentials;

/// <summary>Counts down in real time, and on below zero when the time is up.</summary>
public sealed class Countdown
{
    private readonly StopWatch _passed = new();

    public enum STATUS
    {
        STOPPED = 0,
        RUNNING = 1,
        PAUSED = 2,
    }

    /// <summary>Where it starts, in seconds.</summary>
    public float timeout { get; set; } = 45;

    /// <summary>Starts, or goes on after a pause.</summary>
    public void Run() => _passed.Run();

    public void Pause() => _passed.Pause();

    public void Stop() => _passed.Stop();

    public void Restart()
    {
        Stop();
        Run();
    }

    /// <summary>The seconds that are left.</summary>
    public float CheckTime() => timeout - _passed.CheckTime();

    public STATUS Status() => (STATUS)_passed.Status();
}
