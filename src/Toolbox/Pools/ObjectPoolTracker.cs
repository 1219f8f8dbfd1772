namespace Tallowmere.Utils;

/// <summary>Knows the pool that an object came from.</summary>
public sealed class ObjectPoolTracker : Component
{
    public ObjectPool? ObjectPool { get; set; }

    public void ReturnObjectToPool() => ObjectPool?.ReturnObjectToPool(Node);
}
