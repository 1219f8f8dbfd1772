using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine;

/// <summary>
/// Work for a frame that all cores share. Whoever asks for it takes part, and waits for no core that hasn't begun: the others may be busy
/// for long with what is done beside the frames.
/// </summary>
internal sealed class SharedWork
{
    private readonly TaskCompletionSource _done = new();
    private readonly Action<int> _do;
    private readonly int _count;
    private int _taken;
    private int _left;
    private Exception? _error;

    private SharedWork(int count, Action<int> part) => (_count, _left, _do) = (count, count, part);

    /// <summary>Ends when all parts are done, whatever became of them, and then throws what one of them has thrown.</summary>
    public static void Run(int count, Action<int> part)
    {
        if (count == 0)
            return;
        var work = new SharedWork(count, part);
        for (var helpers = Math.Min(count, Environment.ProcessorCount) - 1; helpers > 0; helpers--)
            ThreadPool.QueueUserWorkItem(static work => work.TakeParts(), work, preferLocal: false);
        work.TakeParts();
        work._done.Task.GetAwaiter().GetResult();
    }

    private void TakeParts()
    {
        while (Interlocked.Increment(ref _taken) is var part && part <= _count)
        {
            try
            {
                _do(part - 1);
            }
            catch (Exception error)
            {
                _error = error;
            }
            if (Interlocked.Decrement(ref _left) > 0)
                continue;
            if (_error == null)
                _done.SetResult();
            else
                _done.SetException(_error);
        }
    }
}
