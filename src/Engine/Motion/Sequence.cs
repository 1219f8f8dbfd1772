namespace Fernhollow.Engine;

/// <summary>
/// Movements, waits and calls in a row. It starts by itself in the next frame. Stopping one of its movements, also by moving the
/// same thing otherwise, stops it as a whole; a stopped one completes nothing.
/// </summary>
public sealed class Sequence
{
    private readonly App _app;
    private readonly ILiving? _owner;
    private readonly List<Step> _steps = [];
    private readonly List<Tween> _moving = [];
    private readonly Routine _routine;
    private Action? _completed;
    private bool _endless;

    internal Sequence(App app, ILiving? owner)
    {
        _app = app;
        _owner = owner;
        _routine = app.Routines.Start(Play());
    }

    public bool IsRunning => _routine.IsRunning;

    /// <summary>The movement starts when all before it has ended.</summary>
    public Sequence Then(Tween tween) => Add(new Step(tween));

    /// <summary>The movement starts together with the one before it.</summary>
    public Sequence Join(Tween tween) => Add(new Step(tween, IsJoined: _steps.Count > 0));

    public Sequence Wait(float seconds) => Add(new Step(Seconds: seconds));

    public Sequence Call(Action action) => Add(new Step(Action: action));

    public Sequence Completed(Action action)
    {
        _completed += action;
        return this;
    }

    /// <summary>Begins again at its end, until it is stopped.</summary>
    public Sequence Endless()
    {
        _endless = true;
        return this;
    }

    public void Stop() => _routine.Stop();

    private Sequence Add(Step step)
    {
        if (step.Tween != null)
            step.Tween.IsHeld = true;
        _steps.Add(step);
        return this;
    }

    private IEnumerator<Wait> Play()
    {
        try
        {
            yield return Engine.Wait.Frame;
            for (var round = 0; round == 0 || _endless; round++)
            {
                var begun = _app.Clock.Frame;
                for (var i = 0; i < _steps.Count; i++)
                {
                    if (_owner is { IsAlive: false })
                        yield break;
                    var step = _steps[i];
                    if (step.Tween is { } tween)
                    {
                        if (round > 0)
                            tween.Rewind();
                        tween.IsHeld = false;
                        _moving.Add(tween);
                        if (i + 1 < _steps.Count && _steps[i + 1].IsJoined)
                            continue;
                        yield return Engine.Wait.Until(() => !_moving.Exists(static moving => moving.IsRunning));
                        if (_moving.Exists(static moving => !moving.IsCompleted))
                            yield break;
                        _moving.Clear();
                    }
                    else if (step.Action != null)
                        step.Action();
                    else
                        yield return Engine.Wait.Seconds(step.Seconds);
                }
                // A round that takes no time would never let the frame end.
                if (_endless && _app.Clock.Frame == begun)
                    yield return Engine.Wait.Frame;
            }
            if (_owner is not { IsAlive: false })
                _completed?.Invoke();
        }
        finally
        {
            foreach (var step in _steps)
                step.Tween?.Stop();
        }
    }

    private sealed record Step(Tween? Tween = null, bool IsJoined = false, float Seconds = 0, Action? Action = null);
}
