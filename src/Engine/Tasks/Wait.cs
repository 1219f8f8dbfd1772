using System.Threading.Tasks;

namespace Fernhollow.Engine;

internal enum WaitKind : byte
{
    Frames,
    EndOfFrame,
    Seconds,
    RealSeconds,
    Until,
    Routine,
    Steps,
    Task,
}

internal enum WaitPhase
{
    Update,
    EndOfFrame,
}

/// <summary>What a task of the frame loop waits for before its next step.</summary>
public readonly struct Wait
{
    // What is shorter lets one frame pass, so that a task can't take steps without end in a single one.
    private const float Shortest = 1e-4f;

    internal readonly WaitKind Kind;
    internal readonly float Amount;
    internal readonly object? Subject;

    private Wait(WaitKind kind, float amount = 0, object? subject = null)
    {
        Kind = kind;
        Amount = amount;
        Subject = subject;
    }

    /// <summary>The next frame.</summary>
    public static Wait Frame => new(WaitKind.Frames, 1);

    /// <summary>The end of this frame, after drawing.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    public static Wait Frames(int count) => new(WaitKind.Frames, count);

    /// <summary>Game time. Zero is the next frame.</summary>
    public static Wait Seconds(float seconds) => seconds < Shortest ? Frame : new Wait(WaitKind.Seconds, seconds);

    /// <summary>Time that stands still for nothing, whatever the speed of the game.</summary>
    public static Wait RealSeconds(float seconds) => seconds < Shortest ? Frame : new Wait(WaitKind.RealSeconds, seconds);

    /// <summary>Asked at once and then in every frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.Until, 0, () => !condition());

    /// <summary>The end of another task.</summary>
    public static Wait For(Routine? routine) => new(WaitKind.Routine, 0, routine);

    /// <summary>The steps of another routine, as a part of this one.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, 0, steps);

    /// <summary>Work on another thread. Its failure becomes this task's.</summary>
    public static Wait For(Task task) => new(WaitKind.Task, 0, task);
}
