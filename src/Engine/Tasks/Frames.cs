using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine;

/// <summary>The frame loop's waits for <c>async</c> code. What is awaited goes on within the frame in which it ends.</summary>
public static class Frames
{
    public static Task Next(CancellationToken cancel = default) => From(Wait.Frame, cancel);

    public static Task Seconds(float seconds, CancellationToken cancel = default) => From(Wait.Seconds(seconds), cancel);

    public static Task RealSeconds(float seconds, CancellationToken cancel = default) => From(Wait.RealSeconds(seconds), cancel);

    public static async Task Until(Func<bool> condition, CancellationToken cancel = default)
    {
        while (!condition())
            await Next(cancel);
    }

    private static async Task From(Wait wait, CancellationToken cancel)
    {
        cancel.ThrowIfCancellationRequested();
        var done = new TaskCompletionSource();
        var app = App.Current;
        var routine = app.Routines.Start(Steps(wait, done));
        if (done.Task.IsCompleted)
            app.Routines.Leftover = routine.Leftover;
        // A time-out cancels from another thread.
        await using var registration = cancel.Register(() =>
        {
            app.Post(routine.Stop);
            done.TrySetCanceled(cancel);
        });
        await done.Task;
    }

    private static IEnumerator<Wait> Steps(Wait wait, TaskCompletionSource done)
    {
        yield return wait;
        done.TrySetResult();
    }
}
