namespace Fernhollow.Engine;

/// <summary>What becomes of a task when its place already holds a running one.</summary>
public enum StartMode
{
    /// <summary>The new one is not started.</summary>
    Drop,

    /// <summary>The running one is stopped.</summary>
    Replace,

    /// <summary>The new one starts when the running one and those before it have ended.</summary>
    Queue,
}

/// <summary>A place that holds one running task at a time.</summary>
public sealed class RoutineSlot
{
    internal Routine? Current { get; set; }
    internal Queue<Routine>? Waiting { get; set; }

    public bool IsRunning => Current is { IsRunning: true };

    /// <summary>Stops the running task and forgets the waiting ones. A task may stop itself: it ends at its next wait.</summary>
    public void Stop()
    {
        if (Waiting != null)
        {
            foreach (var routine in Waiting)
                routine.Stop();
            Waiting.Clear();
        }
        Current?.Stop();
        Current = null;
    }
}

/// <summary>A task on the frame loop: code that goes on over many frames, written as one method with waits in it.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> _steps = new();
    private readonly int _ownerSleeps;
    private Wait _wait;
    private double _due;
    private int _waitingSince = -1;
    private double _endTime = double.MaxValue;
    private bool _isStepping;
    private bool _hasEnded;

    internal Routine(App app, IEnumerator<Wait> steps, ILiving? owner, string? tag)
    {
        App = app;
        Owner = owner;
        Tag = tag;
        _steps.Push(steps);
        _ownerSleeps = owner?.Sleeps ?? 0;
    }

    /// <summary>False when the task has ended, was stopped, or its owner was destroyed or put to sleep.</summary>
    public bool IsRunning => !_hasEnded && (Owner == null || (Owner.IsAlive && Owner.Sleeps == _ownerSleeps));

    public string? Tag { get; }

    internal App App { get; }
    internal ILiving? Owner { get; }
    internal RoutineSlot? Slot { get; set; }

    /// <summary>Seconds of this frame that were left when the task had ended.</summary>
    internal double Leftover => Math.Clamp(App.Clock.Time - _endTime, 0, Clock.LongestStep);

    /// <summary>The task that it waits for has ended.</summary>
    internal bool WaitsForNobody => !_hasEnded && _wait is { Kind: WaitKind.Routine, Subject: not Routine { IsRunning: true } };

    /// <summary>Ends the task where it waits. Called from within the task itself, it ends at its next wait.</summary>
    public void Stop()
    {
        if (_hasEnded)
            return;
        _hasEnded = true;
        _endTime = App.Clock.Time;
        if (!_isStepping)
            DropSteps();
    }

    /// <summary>Takes the steps that are due. False when the task has ended.</summary>
    internal bool Advance(WaitPhase phase)
    {
        if (!IsRunning)
        {
            End();
            return false;
        }
        _isStepping = true;
        var leftoverBefore = App.Routines.Leftover;
        try
        {
            if (!IsDue(phase))
            {
                _isStepping = false;
                return true;
            }
            if (_waitingSince >= 0)
                App.Routines.Leftover = Math.Clamp(Lateness(), 0, Clock.LongestStep);
            while (IsRunning)
            {
                if (!_steps.Peek().MoveNext())
                {
                    _steps.Pop().Dispose();
                    if (_steps.Count == 0)
                        break;
                    continue;
                }
                _wait = _steps.Peek().Current;
                if (_wait.Kind == WaitKind.Steps)
                    _steps.Push((IEnumerator<Wait>)_wait.Subject!);
                else if (!BeginWait())
                    break;
            }
        }
        catch (Exception error)
        {
            _hasEnded = true;
            App.Log.Exception(error, Owner);
        }
        finally
        {
            _endTime = App.Clock.Time - App.Routines.Leftover;
            App.Routines.Leftover = leftoverBefore;
        }
        _isStepping = false;
        if (_steps.Count > 0 && IsRunning)
            return true;
        End();
        return false;
    }

    /// <summary>How long ago the wait was over that has just been found to be.</summary>
    private double Lateness() => _wait.Kind switch
    {
        WaitKind.Seconds => App.Clock.Time - _due,
        WaitKind.RealSeconds => App.Clock.RealTime - _due,
        WaitKind.Routine when _wait.Subject is Routine awaited => awaited.Leftover,
        _ => 0,
    };

    /// <summary>True when there is nothing to wait for and the next step can be taken at once.</summary>
    private bool BeginWait()
    {
        var clock = App.Clock;
        _waitingSince = clock.Frame;
        switch (_wait.Kind)
        {
            case WaitKind.Frames: _due = clock.Frame + _wait.Amount; return false;
            case WaitKind.Seconds: return BeginWait(clock.Time);
            case WaitKind.RealSeconds: return BeginWait(clock.RealTime);
            case WaitKind.EndOfFrame: return false;
            default:
                if (!IsDue(WaitPhase.Update))
                    return false;
                App.Routines.Leftover = Math.Min(App.Routines.Leftover, _wait.Subject is Routine ended ? ended.Leftover : double.MaxValue);
                return true;
        }
    }

    /// <summary>A wait begins when the one before it was over, not with the frame that noticed it: many short ones take as long as they say.</summary>
    private bool BeginWait(double now)
    {
        _due = now - App.Routines.Leftover + _wait.Amount;
        if (now < _due)
            return false;
        App.Routines.Leftover = now - _due;
        return true;
    }

    private bool IsDue(WaitPhase phase)
    {
        if ((phase == WaitPhase.EndOfFrame) != (_wait.Kind == WaitKind.EndOfFrame))
            return false;
        const double rounding = 1e-5;
        switch (_wait.Kind)
        {
            case WaitKind.Frames: return App.Clock.Frame >= _due;
            case WaitKind.Seconds: return App.Clock.Frame > _waitingSince && App.Clock.Time >= _due - rounding;
            case WaitKind.RealSeconds: return App.Clock.Frame > _waitingSince && App.Clock.RealTime >= _due - rounding;
            case WaitKind.Until: return ((Func<bool>)_wait.Subject!)();
            case WaitKind.Routine: return _wait.Subject is not Routine { IsRunning: true };
            case WaitKind.Task:
                var task = (System.Threading.Tasks.Task)_wait.Subject!;
                if (!task.IsCompleted)
                    return false;
                task.GetAwaiter().GetResult();
                return true;
            default: return true;
        }
    }

    private void End()
    {
        _hasEnded = true;
        DropSteps();
        if (Slot is { } slot && slot.Current == this)
        {
            slot.Current = null;
            App.Routines.StartNext(slot);
        }
    }

    private void DropSteps()
    {
        while (_steps.TryPop(out var steps))
            App.Guard(steps.Dispose, Owner);
    }
}
