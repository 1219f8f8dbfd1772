namespace Fernhollow.Engine;

/// <summary>
/// A small state machine for how something looks: named numbers, flags and triggers choose the state, and a state is a pose
/// over some time. Views may also just read the values. Names that nobody set are 0 and false.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> _values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, State> _states = new(StringComparer.Ordinal);
    private readonly List<(string Name, bool Flag, string State)> _rules = [];
    private State? _state;
    private float _time;

    /// <summary>Called when a number, flag or trigger was given, with its name.</summary>
    public event Action<string>? Changed;

    /// <summary>Length of the current state in seconds, 0 without one.</summary>
    public float CurrentLength => _state?.Length ?? 0;

    /// <summary>Adds a state. Its pose gets the share of the time that has passed, 0 to 1.</summary>
    public Animator AddState(string name, float length, Action<Node, float>? pose = null, string? next = null)
    {
        _states[name] = new State(name, length, pose, next);
        return this;
    }

    /// <summary>Enters a state when a flag takes this value.</summary>
    public Animator When(string flag, bool value, string state)
    {
        _rules.Add((flag, value, state));
        return this;
    }

    /// <summary>Enters a state when a trigger fires.</summary>
    public Animator When(string trigger, string state) => When(trigger, true, state);

    public float GetFloat(string name) => _values.GetValueOrDefault(name);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void Set(string name, float value)
    {
        if (_values.TryGetValue(name, out var before) && before == value)
            return;
        _values[name] = value;
        Changed?.Invoke(name);
    }

    public void Set(string name, bool value)
    {
        if (GetBool(name) == value && _values.ContainsKey(name))
            return;
        Set(name, value ? 1f : 0f);
        Follow(name, value);
    }

    /// <summary>Fires once: it enters its state and leaves no value behind.</summary>
    public void Fire(string trigger)
    {
        Changed?.Invoke(trigger);
        Follow(trigger, true);
    }

    /// <summary>Enters a state and shows it from a share of its time on (1 is its end). An unknown name does nothing.</summary>
    public void Play(string state, float from = 0)
    {
        if (!_states.TryGetValue(state, out var found))
            return;
        _state = found;
        _time = from * found.Length;
        Show();
    }

    protected override void OnUpdate()
    {
        if (_state == null)
            return;
        if (_time < _state.Length)
        {
            _time += App.Clock.Delta;
            Show();
        }
        // A pose may have entered another state.
        if (_time >= _state.Length && _state.Next is { } next)
            Play(next);
    }

    private void Show() => _state!.Pose?.Invoke(Node, _state.Length <= 0 ? 1 : Math.Clamp(_time / _state.Length, 0, 1));

    private void Follow(string name, bool value)
    {
        foreach (var rule in _rules)
        {
            if (rule.Name == name && rule.Flag == value)
                Play(rule.State);
        }
    }

    private sealed record State(string Name, float Length, Action<Node, float>? Pose, string? Next);
}
