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
        if (entry is ParticlePoolingEntry particles)
            particles.Pool = new ParticlePool(entry.Object, entry.PoolSize, _ParentContainer, addTracker: true);
        else
            entry.Pool = new ObjectPool(entry.Object, entry.PoolSize, _ParentContainer, addTracker: true);
    }

    public void InitializePool(List<PoolingEntry>? entries) => entries?.ForEach(InitializePool);

    /// <summary>A copy under a parent; null while the provider or the pool is not ready.</summary>
    public Node? GetPooledObject(PoolingEntry entry, Node? parent) => IsInitialized ? entry.Pool?.GetObject(parent) : null;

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
