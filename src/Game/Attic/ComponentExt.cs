namespace Kestrelkit.Essentials;

/// <summary>Tasks that end with a component.</summary>
public static class ComponentExt
{
    /// <summary>Calls back after some game time, or at the end of this frame. A component that falls asleep before isn't called.</summary>
    public static void DelayedInvoke(this Component component, Action? callback, float delay) => component.Run(Steps(callback, delay));

    public static FrameTask<T> StartFrameTask<T>(this Component component, IEnumerator<object?> routine)
    {
        var task = new FrameTask<T>();
        task.frameTask = component.Run(task.InternalRoutine(routine));
        return task;
    }

    private static IEnumerator<Wait> Steps(Action? callback, float delay)
    {
        yield return delay > 0 ? Wait.Seconds(delay) : Wait.EndOfFrame;
        callback?.Invoke();
    }
}
