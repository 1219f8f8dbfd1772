using System.Threading;

namespace Fernhollow.Engine;

/// <summary>Brings awaited work back to the app's frame loop.</summary>
internal sealed class MainThreadContext(App app) : SynchronizationContext
{
    private readonly Lock _gate = new();
    private List<(SendOrPostCallback Call, object? State)> _posted = [];
    private List<(SendOrPostCallback Call, object? State)> _running = [];

    /// <summary>Something waits for the next frame.</summary>
    public bool HasPosts
    {
        get
        {
            lock (_gate)
                return _posted.Count > 0;
        }
    }

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_gate)
            _posted.Add((d, state));
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (app.IsMainThread)
        {
            d(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before this call; what is posted meanwhile waits for the next frame.</summary>
    public void RunPosted()
    {
        lock (_gate)
        {
            if (_posted.Count == 0)
                return;
            (_posted, _running) = (_running, _posted);
        }
        foreach (var (call, state) in _running)
        {
            try
            {
                call(state);
            }
            catch (Exception error)
            {
                app.Log.Exception(error);
            }
        }
        _running.Clear();
    }
}
