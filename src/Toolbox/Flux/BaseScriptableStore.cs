namespace Kestrelkit.Flux;

/// <summary>A store without a scene object. Its owner brings it to life with <see cref="Initialize"/>.</summary>
public abstract class BaseScriptableStore<TStore> : PlainStore<TStore> where TStore : class, IFluxStore
{
    public virtual void Initialize()
    {
        if (!FluxManager.RegisterStore(this))
            App.Current.Log.Error($"SingletonDataAsset: Duplicate instance of type {typeof(TStore).FullName} detected!", this);
    }

    public void Unload() => FluxManager.Release(this);
}
