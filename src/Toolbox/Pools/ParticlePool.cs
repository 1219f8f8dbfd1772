namespace Tallowmere.Utils;

/// <summary>A pool of effects that come back by themselves when they have ended.</summary>
public sealed class ParticlePool(string template, int initialSize, Node parent, bool addTracker = false)
    : ObjectPool(template, initialSize, parent, addTracker)
{
    protected override Node CreateObject()
    {
        var copy = base.CreateObject();
        if (copy.Get<ObjectPoolTracker>() != null && copy.GetBelow<Particles>(alsoInactive: true) is { } effect)
            effect.Node.GetOrAdd<ParticleCallback>().PoolObject = copy;
        return copy;
    }
}
