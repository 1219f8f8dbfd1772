namespace Fernhollow.Engine;

/// <summary>Movements, waits and calls in a row. It starts by itself in the next frame.</summary>
public sealed class Sequence
{
    private readonly List<Step> _steps = [];
    private readonly List<Tween> _moving = [];
    private readonly Routine _routine;
    private Action? _completed;
    private bool _endless;

    internal Sequence(App app, ILiving? owner) => _routine = app.Routines.Start(Play(), owner);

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

    public void Stop()
    {
        _routine.Stop();
        foreach (var tween in _moving)
            tween.Stop();
        foreach (var step in _steps)
            step.Tween?.Stop();
    }

    /// <summary>For rows of waits and calls that go on for ever. Movements can be run only once: call a method that makes them.</summary>
    public Sequence Endless()
    {
        _endless = true;
        return this;
    }

    private Sequence Add(Step step)
    {
        if (step.Tween != null)
            step.Tween.IsHeld = true;
        _steps.Add(step);
        return this;
    }

    private IEnumerator<Wait> Play()
    {
        yield return Engine.Wait.Frame;
        do
        {
            for (var i = 0; i < _steps.Count; i++)
            {
                var step = _steps[i];
                if (step.Tween is { } tween)
                {
                    tween.IsHeld = false;
                    _moving.Add(tween);
                    if (i + 1 < _steps.Count && _steps[i + 1].IsJoined)
                        continue;
                    yield return Engine.Wait.Until(() => !_moving.Exists(static moving => moving.IsRunning));
                    _moving.Clear();
                }
                else if (step.Action != null)
                    step.Action();
                else
                    yield return Engine.Wait.Seconds(step.Seconds);
            }
        }
        while (_endless);
        _completed?.Invoke();
    }

    private sealed record Step(Tween? Tween = null, bool IsJoined = false, float Seconds = 0, Action? Action = null);
}
