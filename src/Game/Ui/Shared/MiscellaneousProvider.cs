namespace Tallowmere;

/// <summary>What many screens and boards share: objects that are used again and again, effects, the colours of words, and the loading overlays.</summary>
[Template(ManagerTemplates.Path + nameof(MiscellaneousProvider))]
public sealed partial class MiscellaneousProvider : PoolProvider<MiscellaneousProvider>
{
    public MiscellaneousPoolDictionary _PoolDictionary { get; } = [];

    /// <summary>Effects by number: see <see cref="BoardEffects"/>.</summary>
    public List<ParticlePoolingEntry> _ParticleSystems { get; } = [];

    public override void Initialize()
    {
        base.Initialize();
        InitializeAdornments();
        _ParticleSystems.ForEach(InitializePool);
        foreach (var (_, entry) in _PoolDictionary)
        {
            // Not everything that will once be shared is there yet.
            if (App.Templates.Has(entry.Object))
                InitializePool(entry);
        }
        InitializeColors();
    }

    /// <summary>An object under a parent; null while there is no such pool.</summary>
    public static Node? GetPoolObject(MiscellaneousPoolEnum key, Node? parent) => Pool(key)?.GetObject(parent);

    public static void ReturnObjectToPool(MiscellaneousPoolEnum key, Node? pooled) => Pool(key)?.ReturnObjectToPool(pooled);

    public static void ReturnAllPoolObjects(MiscellaneousPoolEnum key) => Pool(key)?.ReturnAllObjectsToPool();

    /// <summary>An effect under a parent. It comes back by itself when it has ended. Null for a number that no effect has.</summary>
    public Node? PlayParticleSystem(int index, bool play, Node? parent)
    {
        if (index < 0 || index >= _ParticleSystems.Count || _ParticleSystems[index].Pool?.GetObject(parent) is not { } effect)
            return null;
        if (play)
            PlayParticleSystem(effect);
        return effect;
    }

    /// <summary>For effects that go on until they are taken away.</summary>
    public void ReturnParticleSystemToPool(Node? effect) => ReturnToPool(effect);

    private static ObjectPool? Pool(MiscellaneousPoolEnum key) => !Instantiated ? null : Instance._PoolDictionary.GetValueOrDefault(key) switch
    {
        ParticlePoolingEntry effects => effects.Pool,
        var entry => entry?.Pool,
    };
}
