namespace Fernhollow.Engine;

/// <summary>
/// The app's time. <see cref="Time"/> follows <see cref="Scale"/>, <see cref="RealTime"/> does not; both move only with frames,
/// so that a test moves them by hand. The wall clock is a <see cref="TimeProvider"/>.
/// </summary>
public sealed class Clock(TimeProvider wall)
{
    /// <summary>Longest step that game time takes at once: after a hiccup things go on where they were instead of jumping.</summary>
    public const double LongestStep = 1 / 3.0;

    public TimeProvider Wall { get; } = wall;

    /// <summary>Number of the current frame, from 1.</summary>
    public int Frame { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the start, untouched by the time scale and by long steps.</summary>
    public double RealTime { get; private set; }

    /// <summary>Game time that the current frame covers, in seconds.</summary>
    public float Delta { get; private set; }

    /// <summary>Real time that the current frame covers, in seconds.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Speed of game time: 0 stands still, 1 is normal.</summary>
    public double Scale { get; set; } = 1;

    public DateTime Now => Wall.GetLocalNow().DateTime;

    public DateTime UtcNow => Wall.GetUtcNow().UtcDateTime;

    internal void Advance(double seconds)
    {
        Frame++;
        RealDelta = (float)seconds;
        RealTime += seconds;
        var step = Math.Min(seconds, LongestStep) * Scale;
        Delta = (float)step;
        Time += step;
        if (Wall is ManualClock manual)
            manual.Advance(TimeSpan.FromSeconds(seconds));
    }
}

/// <summary>A wall clock that stands still until someone moves it. An app that runs on one moves it with its frames.</summary>
public sealed class ManualClock(DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    private DateTimeOffset _now = start;

    public override TimeZoneInfo LocalTimeZone { get; } = zone ?? TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => _now.ToUniversalTime();

    public void Advance(TimeSpan time) => _now += time;

    public void Set(DateTimeOffset now) => _now = now;
}
