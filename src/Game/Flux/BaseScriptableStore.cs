namespace Kestrelkit.Flux;

/// <summary>A store without a scene object. Its owner brings it to life with <see cref="Initialize"/>, and it ends with the game.</summary>
public abstract class BaseScriptableStore<TStore> : IFluxStore where TStore : class, IFluxStore
{
    /// <summary>The live store of this type; null, in spite of its type, when there is none.</summary>
    public static TStore Instance => FluxManager.GetStore<TStore>()!;

    public static bool HasInstance => FluxManager.GetStore<TStore>() != null;

    public virtual void Initialize()
    {
        if (!FluxManager.RegisterStore(this))
            App.Current.Log.Error($"SingletonDataAsset: Duplicate instance of type {typeof(TStore).FullName} detected!", this);
    }

    /// <summary>Passes an event on to the store's observers as it comes.</summary>
    protected void RegisterEvent<T>() where T : IFluxEvent => Dispatcher.RegisterStore<T>(this, Emit);

    protected void Emit<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent => Dispatcher.Emit<TStore, TEvent>(fluxEvent);
}
