namespace Tallowmere.Utils;

/// <summary>Gives a pooled object back when the effect on this node has ended.</summary>
public sealed class ParticleCallback : Component
{
    private Action? _onParticleStopped;

    public Node? PoolObject { get; set; }

    /// <summary>Calls back once when the effect ends; replaces an earlier listener.</summary>
    public void AddCallbackOnParticleStopped(Action listener) => _onParticleStopped = listener;

    protected override void OnCreate() => Get<Particles>()?.Finished += Return;

    private void Return()
    {
        var listener = _onParticleStopped;
        _onParticleStopped = null;
        PoolObject?.Get<ObjectPoolTracker>()?.ReturnObjectToPool();
        listener?.Invoke();
    }
}
