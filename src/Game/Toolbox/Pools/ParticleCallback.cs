namespace Tallowmere.Utils;

/// <summary>Gives a pooled object back when the effect on this node has ended.</summary>
public sealed class ParticleCallback : Component
{
    public Node? PoolObject { get; set; }

    protected override void OnCreate() => Get<Particles>()?.Finished += () => PoolObject?.Get<ObjectPoolTracker>()?.ReturnObjectToPool();
}
