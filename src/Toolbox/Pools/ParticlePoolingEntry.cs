namespace Tallowmere.Utils;

/// <summary>Describes a pool of effects. They are taken from its own <see cref="Pool"/>.</summary>
public sealed class ParticlePoolingEntry : PoolingEntry
{
    public new ParticlePool? Pool { get; set; }
}
