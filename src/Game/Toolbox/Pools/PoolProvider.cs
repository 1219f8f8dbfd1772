namespace Tallowmere.Utils;

/// <summary>Base of managers that hand out pooled objects.</summary>
public abstract class PoolProvider<T> : Manager<T> where T : PoolProvider<T>, new()
{
    /// <summary>Where the free copies of all its pools wait.</summary>
    protected Node? _ParentContainer { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        _ParentContainer ??= ObjectPool.CreatePoolContainer(Node, "PoolContainer");
    }

    public void InitializePool(PoolingEntry? entry)
    {
        if (entry is not { Object.Length: > 0 } || _ParentContainer == null)
            return;
        entry.Pool = entry is ParticlePoolingEntry
            ? new ParticlePool(entry.Object, entry.PoolSize, _ParentContainer, addTracker: true)
            : new ObjectPool(entry.Object, entry.PoolSize, _ParentContainer, addTracker: true);
    }

    public void PlayParticleSystem(Node? pooled)
    {
        if (IsInitialized && pooled.IsAlive())
            pooled.GetBelow<Particles>()?.Play();
    }

    /// <summary>Gives an object back to the pool that it came from.</summary>
    public void ReturnToPool(Node? pooled)
    {
        if (IsInitialized && pooled.IsAlive())
            pooled.Get<ObjectPoolTracker>()?.ReturnObjectToPool();
    }
}
