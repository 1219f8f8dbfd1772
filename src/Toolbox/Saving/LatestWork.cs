using System.Threading;

namespace Kestrelkit.Essentials;

/// <summary>
/// Does things in order on a thread of its own. Of each subject only the newest matters: what has not begun gives way to what
/// comes later.
/// </summary>
public sealed class LatestWork(string name) : IDisposable
{
    private readonly object _gate = new();
    private readonly List<(string Subject, Action Work)> _waiting = [];

    /// <summary>Not one of the pool's, which may all be busy with what can wait. It stays, as starting one takes too long for a frame.</summary>
    private Thread? _thread;

    private bool _isBusy;

    public void Do(string subject, Action work)
    {
        lock (_gate)
        {
            _waiting.RemoveAll(older => older.Subject == subject);
            _waiting.Add((subject, work));
            if (_thread == null)
            {
                _thread = new Thread(Run) { Name = name, IsBackground = true };
                _thread.Start();
            }
            Monitor.PulseAll(_gate);
        }
    }

    /// <summary>Waits until nothing is left to do.</summary>
    public void Finish()
    {
        lock (_gate)
        {
            while (_isBusy || _waiting.Count > 0)
                Monitor.Wait(_gate);
        }
    }

    /// <summary>Finishes, and lets the thread go.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            Finish();
            _thread = null;
            Monitor.PulseAll(_gate);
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
            _isBusy = false;
            Monitor.PulseAll(_gate);
            while (_waiting.Count == 0 && _thread == Thread.CurrentThread)
                Monitor.Wait(_gate);
            if (_waiting.Count == 0)
                return null;
            var next = _waiting[0].Work;
            _waiting.RemoveAt(0);
            _isBusy = true;
            return next;
        }
    }
}
