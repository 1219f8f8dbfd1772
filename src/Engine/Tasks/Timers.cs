namespace Fernhollow.Engine;

/// <summary>A call that is still to come. Stopping it takes it back.</summary>
public sealed class Timer
{
    internal Timer(double due, float interval, Action action, ILiving? owner)
    {
        Due = due;
        Interval = interval;
        Action = action;
        Owner = owner;
    }

    public bool IsRunning => !IsOver && Owner is null or { IsAlive: true };

    internal double Due { get; set; }
    internal float Interval { get; }
    internal Action Action { get; }
    internal ILiving? Owner { get; }
    internal bool IsOver { get; set; }

    public void Stop() => IsOver = true;
}

/// <summary>Delayed and repeated calls in game time. They run after the frame's updates, never inside the call that orders them.</summary>
public sealed class Timers(App app)
{
    private readonly List<Timer> _timers = [];

    /// <summary>Calls back once. A delay of zero still lets the current code return first. Dies with <paramref name="owner"/>.</summary>
    public Timer After(float seconds, Action action, ILiving? owner = null) => Add(new Timer(app.Clock.Time + seconds, -1, action, owner));

    /// <summary>Calls back every so many seconds until it is stopped or <paramref name="owner"/> is destroyed.</summary>
    public Timer Every(float seconds, Action action, ILiving? owner = null) =>
        Add(new Timer(app.Clock.Time + seconds, Math.Max(seconds, 0), action, owner));

    internal void Run()
    {
        const double rounding = 1e-5;
        var now = app.Clock.Time + rounding;
        var count = _timers.Count;
        for (var i = 0; i < count; i++)
        {
            var timer = _timers[i];
            if (!timer.IsRunning || timer.Due > now)
                continue;
            if (timer.Interval < 0)
                timer.IsOver = true;
            else
                timer.Due = Math.Max(timer.Due + timer.Interval, app.Clock.Time);
            app.Guard(timer.Action, timer.Owner);
        }
        _timers.RemoveAll(static timer => !timer.IsRunning);
    }

    internal void Clear()
    {
        foreach (var timer in _timers)
            timer.Stop();
    }

    private Timer Add(Timer timer)
    {
        _timers.Add(timer);
        return timer;
    }
}
