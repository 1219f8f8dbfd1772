using System.Numerics;

namespace Tallowmere;

/// <summary>Hands out what stands on the map's path and takes it back, so that a walk along thousands of levels makes nothing new.</summary>
[Template(ManagerTemplates.Path + nameof(PathPoolProvider))]
public sealed class PathPoolProvider : PoolProvider<PathPoolProvider>
{
    public Dictionary<PathPoolEnum, PoolingEntry> _PoolDictionary { get; } = [];

    public ParticlePoolingEntry? _UnlockCompletedEffect { get; set; }

    public ParticlePoolingEntry? _UnlockAvailableEffect { get; set; }

    public ParticlePoolingEntry? _UnlockDandellionEffect { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        foreach (var (_, entry) in _PoolDictionary)
            InitializePool(entry);
        InitializePool(_UnlockCompletedEffect);
        InitializePool(_UnlockAvailableEffect);
        InitializePool(_UnlockDandellionEffect);
    }

    /// <summary>An object in the middle of a parent, or at a way from there.</summary>
    public Node GetPoolObject(PathPoolEnum element, Node parent, Vector2 place = default)
    {
        var pooled = _PoolDictionary[element].Pool!.GetObject(parent);
        pooled.Position = place;
        return pooled;
    }

    public T GetPoolObject<T>(PathPoolEnum element, Node parent, Vector2 place = default) where T : class => GetPoolObject(element, parent, place).Get<T>()!;

    /// <summary>Sparks that come back by themselves.</summary>
    public void PlayEffect(ParticlePoolingEntry? effect, Node parent, Vector2 place)
    {
        if (effect?.Pool?.GetObject(parent) is not { } sparks)
            return;
        sparks.Position = place;
        PlayParticleSystem(sparks);
    }
}
