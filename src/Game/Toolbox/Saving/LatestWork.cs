using System.Threading;

namespace Kestrelkit.Essentials;

/// <summary>
/// Does things one after the other on a thread of its own. Of each subject only the newest matters: what has not begun gives
/// way to what comes later.
/// </summary>
internal sealed class LatestWork(string name)
{
    private readonly object _gate = new();
    private readonly Dictionary<string, Action> _waiting = [];
    private bool _isBusy;

    public void Do(string subject, Action work)
    {
        lock (_gate)
        {
            _waiting[subject] = work;
            if (_isBusy)
                return;
            _isBusy = true;
        }
        // Not one of the pool's: those may all be busy with what can wait. While it runs, the program doesn't end.
        new Thread(Run) { Name = name }.Start();
    }

    /// <summary>Waits until nothing is left to do.</summary>
    public void Finish()
    {
        lock (_gate)
        {
            while (_isBusy)
                Monitor.Wait(_gate);
        }
    }

    private void Run()
    {
        while (TakeNext() is { } work)
            App.Current.Guard(work, work.Target);
    }

    private Action? TakeNext()
    {
        lock (_gate)
        {
            foreach (var (subject, work) in _waiting)
            {
                _waiting.Remove(subject);
                return work;
            }
            _isBusy = false;
            Monitor.PulseAll(_gate);
            return null;
        }
    }
}
