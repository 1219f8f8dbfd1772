namespace Fernhollow.Engine;

/// <summary>
/// A value on its way. It first writes in the frame's tween step, never inside the call that makes it. Its completion call
/// arrives exactly once; a stopped tween completes nothing.
/// </summary>
public sealed class Tween
{
    private readonly Tweens _tweens;
    private readonly float _seconds;
    private readonly Action<float> _apply;
    private readonly Action? _begin;
    private Action? _completed;
    private Ease _ease = Eases.OutQuad;
    private ILiving? _owner;
    private Tween? _successor;
    private float _delay;
    private int _turns = 1;
    private bool _yoyo;
    private bool _realTime;

    // Below 0 while the delay runs.
    private float _elapsed;
    private int _turnsLeft = 1;
    private bool _hasBegun;
    private bool _backwards;

    internal Tween(Tweens tweens, float seconds, Action<float> apply, Action? begin)
    {
        _tweens = tweens;
        _seconds = seconds;
        _apply = apply;
        _begin = begin;
    }

    public bool IsRunning { get; private set; } = true;

    internal object? Target { get; private set; }
    internal string? Property { get; private set; }

    /// <summary>It has reached its end; a stopped one never does.</summary>
    internal bool IsCompleted { get; private set; }

    /// <summary>A sequence keeps it back until its turn has come.</summary>
    internal bool IsHeld { get; set; }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    public Tween Delay(float seconds)
    {
        _delay = seconds;
        _elapsed = -seconds;
        return this;
    }

    /// <summary>Repeats, for ever with a count below 0; with <paramref name="yoyo"/> every other turn runs backwards.</summary>
    public Tween Loop(int turns = -1, bool yoyo = false)
    {
        _turns = _turnsLeft = turns;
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
    /// still moves the same property of the same target, as soon as its own delay is over.
    /// </summary>
    public Tween On(object target, string? property = null)
    {
        Target = target;
        Property = property;
        _owner ??= target as ILiving;
        if (property != null)
            _tweens.Replace(target, property, this);
        return this;
    }

    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end and completes. An endless one just stops.</summary>
    public void Finish()
    {
        if (!IsRunning)
            return;
        Begin();
        if (_turnsLeft < 0)
        {
            Stop();
            return;
        }
        var endsAtStart = _yoyo && _backwards == (_turnsLeft % 2 == 1);
        _apply(_ease(endsAtStart ? 0 : 1));
        Complete();
    }

    /// <summary>Goes back to before its delay, for another round of a sequence.</summary>
    internal void Rewind()
    {
        (_elapsed, _turnsLeft, _backwards, _hasBegun) = (-_delay, _turns, false, false);
        (IsRunning, IsCompleted, IsHeld, _successor) = (true, false, true, null);
        _tweens.Enter(this);
    }

    internal void GiveWayTo(Tween successor) => _successor = successor;

    internal void Advance(Clock clock)
    {
        if (_owner is { IsAlive: false } || _successor is { IsWaiting: false })
            Stop();
        if (!IsRunning || IsHeld || (_turnsLeft < 0 && _owner is { Node.IsResting: true }))
            return;
        var passed = _realTime ? clock.RealDelta : clock.Delta;
        // An endless one rests between two turns.
        if (_turnsLeft < 0 && _elapsed + passed >= _seconds && _tweens.AreLeftAlone)
            return;
        _elapsed += passed;
        if (_elapsed < 0)
            return;
        Begin();
        while (_elapsed >= _seconds)
        {
            if (_turnsLeft == 1 || _seconds <= 0)
            {
                _apply(_ease(_backwards ? 0 : 1));
                Complete();
                return;
            }
            _elapsed -= _seconds;
            _turnsLeft = Math.Max(_turnsLeft - 1, -1);
            _backwards = _yoyo && !_backwards;
        }
        var share = _elapsed / _seconds;
        _apply(_ease(_backwards ? 1 - share : share));
    }

    internal bool IsOnItsWay => IsRunning && !IsWaiting && _turnsLeft > 0;

    private bool IsWaiting => IsHeld || _elapsed < 0;

    private void Begin()
    {
        if (_hasBegun)
            return;
        _hasBegun = true;
        _begin?.Invoke();
    }

    private void Complete()
    {
        if (!IsRunning)
            return;
        (IsRunning, IsCompleted) = (false, true);
        _completed?.Invoke();
    }
}
