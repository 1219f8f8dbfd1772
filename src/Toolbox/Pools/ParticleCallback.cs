namespace Tallowmere.Utils;

/// <summary>Gives a pooled object back when the effect on this node has ended.</summary>
public sealed class ParticleCallback : Component
{
    private Action? _onParticleStopped;

    public Node? PoolObject { get; set; }

    /// <summary>Calls back once when the effect ends; replaces an earlier listener.</summary>
    public void AddCallbackOnParticleStopped(Action listener) => _onParticleStopped = listener;

    protected override void OnCreate() => Get<Particles>()?.Finished += Return;

    /// <summary>An effect that falls asleep with what it plays on is over: it would lie there for ever, and the next one would need another copy.</summary>
    protected override void OnDisable()
    {
        if (PoolObject is { Active: true } && Get<Particles>() is { IsEndless: false })
        {
            App.Post(() =>
            {
                if (PoolObject.IsAlive() && PoolObject is { Active: true, ActiveInTree: false })
                    Return();
            });
        }
    }

    private void Return()
    {
        var listener = _onParticleStopped;
        _onParticleStopped = null;
        PoolObject?.Get<ObjectPoolTracker>()?.ReturnObjectToPool();
        listener?.Invoke();
    }
}
