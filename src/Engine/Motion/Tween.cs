namespace Fernhollow.Engine;

/// <summary>
/// A value on its way. It first writes in the frame's tween step, never inside the call that makes it. Its completion call
/// arrives exactly once; a stopped tween completes nothing.
/// </summary>
public sealed class Tween
{
    private readonly float _seconds;
    private readonly Action<float> _apply;
    private Action? _begin;
    private Action? _completed;
    private Ease _ease = Eases.OutQuad;
    private ILiving? _owner;
    private float _delay;
    private float _elapsed;
    private int _turnsLeft = 1;
    private bool _yoyo;
    private bool _backwards;
    private bool _realTime;

    internal Tween(float seconds, Action<float> apply, Action? begin = null)
    {
        _seconds = seconds;
        _apply = apply;
        _begin = begin;
    }

    public bool IsRunning { get; private set; } = true;

    internal object? Target { get; private set; }
    internal string? Property { get; private set; }
    internal bool IsHeld { get; set; }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    public Tween Delay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Repeats, for ever with a count below 0; with <paramref name="yoyo"/> every other turn runs backwards.</summary>
    public Tween Loop(int turns = -1, bool yoyo = false)
    {
        _turnsLeft = turns;
        _yoyo = yoyo;
        return this;
    }

    /// <summary>Runs on in real time when the game's time is slowed or stands still.</summary>
    public Tween InRealTime()
    {
        _realTime = true;
        return this;
    }

    public Tween Then(Action completed)
    {
        _completed += completed;
        return this;
    }

    /// <summary>Ends without completion when the owner is destroyed.</summary>
    public Tween With(ILiving owner)
    {
        _owner = owner;
        return this;
    }

    /// <summary>
    /// Names what the tween moves, so that it can be stopped by it. With a property, it takes the place of a tween that
    /// still moves the same property of the same target.
    /// </summary>
    public Tween On(object target, string? property = null)
    {
        if (property != null)
            App.Current.Tweens.Stop(target, property);
        Target = target;
        Property = property;
        _owner ??= target as ILiving;
        return this;
    }

    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end and completes. An endless one just stops.</summary>
    public void Finish()
    {
        if (!IsRunning)
            return;
        _begin?.Invoke();
        _begin = null;
        if (_turnsLeft > 0)
            _apply(_ease(_yoyo && _turnsLeft % 2 == (_backwards ? 1 : 0) ? 0 : 1));
        End(_turnsLeft > 0);
    }

    internal void Advance(Clock clock)
    {
        if (_owner is { IsAlive: false })
            Stop();
        if (!IsRunning || IsHeld)
            return;
        var step = _realTime ? clock.RealDelta : clock.Delta;
        if (_delay > 0)
        {
            _delay -= step;
            if (_delay > 0)
                return;
            step = -_delay;
        }
        _begin?.Invoke();
        _begin = null;
        _elapsed += step;
        while (_elapsed >= _seconds)
        {
            if (_turnsLeft == 1 || _seconds <= 0)
            {
                _apply(_ease(_backwards ? 0 : 1));
                End(true);
                return;
            }
            _elapsed -= _seconds;
            _turnsLeft = Math.Max(_turnsLeft - 1, -1);
            _backwards = _yoyo && !_backwards;
        }
        var share = _elapsed / _seconds;
        _apply(_ease(_backwards ? 1 - share : share));
    }

    private void End(bool complete)
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        if (complete)
            _completed?.Invoke();
    }
}
