using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine;

/// <summary>Work beside the frame loop. A headless run can wait for it, so that a script sees the same every time.</summary>
public sealed class Background
{
    private int _pending;

    /// <summary>True while some work has not ended.</summary>
    public bool IsBusy => Volatile.Read(ref _pending) > 0;

    /// <summary>Several things are being done at once, so that frames would have to share the cores with them.</summary>
    internal bool IsCrowded => Volatile.Read(ref _pending) > 1;

    /// <summary>Runs work on another thread. Awaited on the main thread, the code goes on there.</summary>
    public Task<T> Run<T>(Func<T> work)
    {
        Interlocked.Increment(ref _pending);
        var done = new TaskCompletionSource<T>();
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
            // Only now: whoever awaits the work is already in the queue of the next frame.
            Interlocked.Decrement(ref _pending);
        });
        return done.Task;
    }

    public Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });
}
