namespace Fernhollow.Engine;

/// <summary>
/// A short animation: a length, a pose for each moment of it (0 to 1), and calls at moments of their own.
/// </summary>
public sealed class Clip(string name, float length, Action<Node, float>? pose = null)
{
    public string Name { get; } = name;
    public float Length { get; } = length;
    public Action<Node, float>? Pose { get; } = pose;
    public bool Loops { get; init; }

    /// <summary>Calls on the way, by their second.</summary>
    public IReadOnlyList<(float Time, Action<Node> Call)> Events { get; init; } = [];
}

/// <summary>Plays a node's clips by number. A clip that is not there has length 0 and keeps nobody waiting.</summary>
public class ClipPlayer : Component
{
    private Clip? _clip;
    private float _time;

    public List<Clip?> Clips { get; } = [];

    /// <summary>Number of the clip played last; -1 before the first.</summary>
    public int Current { get; private set; } = -1;

    public bool IsPlaying { get; private set; }

    /// <summary>Length of the current clip in seconds.</summary>
    public float Length => LengthOf(Current);

    /// <summary>What is left of the current clip in seconds.</summary>
    public float Remaining => IsPlaying && _clip != null ? Math.Max(0, _clip.Length - _time) : 0;

    public float LengthOf(int index) => At(index)?.Length ?? 0;

    /// <summary>Starts a clip and shows its first pose; one without length shows its last and is over.</summary>
    public void Play(int index)
    {
        Current = index;
        _clip = At(index);
        _time = 0;
        IsPlaying = _clip != null;
        if (_clip != null)
            Show(-1, 0);
    }

    public void Stop() => IsPlaying = false;

    protected override void OnUpdate()
    {
        if (!IsPlaying || (_clip!.Loops && Node.IsResting))
            return;
        var before = _time;
        _time += App.Clock.Delta;
        try
        {
            Show(before, _time);
        }
        catch
        {
            // It would fail again in every frame.
            Stop();
            throw;
        }
    }

    private Clip? At(int index) => index >= 0 && index < Clips.Count ? Clips[index] : null;

    private void Show(float before, float now)
    {
        var clip = _clip!;
        var isOver = now >= clip.Length;
        clip.Pose?.Invoke(Node, clip.Length <= 0 ? 1 : Math.Clamp(now / clip.Length, 0, 1));
        foreach (var (time, call) in clip.Events)
        {
            if (time > before && time <= now)
                call(Node);
        }
        // An event may have started another clip.
        if (_clip != clip || !isOver)
            return;
        if (clip.Loops && clip.Length > 0)
            Show(-1, _time = now % clip.Length);
        else
            IsPlaying = false;
    }
}
