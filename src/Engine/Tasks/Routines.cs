namespace Fernhollow.Engine;

/// <summary>Runs the tasks of the frame loop.</summary>
public sealed class Routines(App app)
{
    private readonly List<Routine> _running = [];

    /// <summary>Seconds of this frame that were left when the running task's last wait was over. Its next wait begins there.</summary>
    internal double Leftover { get; set; }

    /// <summary>
    /// Starts a task. Its first step runs inside this call. It ends early when <paramref name="owner"/> is destroyed or falls asleep,
    /// or when its tag is stopped.
    /// </summary>
    public Routine Start(IEnumerator<Wait> steps, ILiving? owner = null, string? tag = null) => Begin(new Routine(app, steps, owner, tag));

    /// <summary>Starts a task in a slot that holds one at a time. Null when it was dropped.</summary>
    public Routine? Start(RoutineSlot slot, IEnumerator<Wait> steps, StartMode mode = StartMode.Drop, ILiving? owner = null, string? tag = null)
    {
        // Whoever queued behind a task that was stopped comes first.
        if (mode != StartMode.Replace)
            StartNext(slot);
        if (slot.IsRunning)
        {
            if (mode == StartMode.Drop)
                return null;
            if (mode == StartMode.Queue)
            {
                var waiting = new Routine(app, steps, owner, tag);
                (slot.Waiting ??= new Queue<Routine>()).Enqueue(waiting);
                return waiting;
            }
            slot.Stop();
        }
        return BeginIn(slot, new Routine(app, steps, owner, tag));
    }

    /// <summary>Stops all tasks that carry a tag.</summary>
    public void StopTag(string tag)
    {
        for (var i = _running.Count - 1; i >= 0; i--)
        {
            if (_running[i].Tag == tag)
                _running[i].Stop();
        }
    }

    internal void Run(WaitPhase phase)
    {
        var count = _running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = _running[i];
            if (routine.Advance(phase))
                _running[kept++] = routine;
        }
        _running.RemoveRange(kept, count - kept);
        // Who waited for a task further down the list goes on in the same frame, too.
        while (_running.Find(static routine => routine.WaitsForNobody) is { } waiting)
            waiting.Advance(WaitPhase.Update);
    }

    internal void StartNext(RoutineSlot slot)
    {
        while (!slot.IsRunning && slot.Waiting?.TryDequeue(out var next) == true)
        {
            if (next.IsRunning)
                BeginIn(slot, next);
        }
    }

    internal void Clear()
    {
        foreach (var routine in _running.ToArray())
            routine.Stop();
        _running.Clear();
    }

    private Routine BeginIn(RoutineSlot slot, Routine routine)
    {
        slot.Current = routine;
        routine.Slot = slot;
        return Begin(routine);
    }

    private Routine Begin(Routine routine)
    {
        if (routine.Advance(WaitPhase.Update))
            _running.Add(routine);
        return routine;
    }
}
