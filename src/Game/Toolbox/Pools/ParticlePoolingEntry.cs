namespace Tallowmere.Utils;

/// <summary>Describes a <see cref="ParticlePool"/>.</summary>
public sealed class ParticlePoolingEntry : PoolingEntry;
