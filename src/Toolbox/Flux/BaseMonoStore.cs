namespace Kestrelkit.Flux;

/// <summary>A store that lives on a scene object, from its creation to its destruction.</summary>
public abstract class BaseMonoStore<TStore> : Component, IFluxStore where TStore : Component, IFluxStore
{
    /// <summary>The live store of this type; null, in spite of its type, before it is created and after it has ended.</summary>
    public static TStore Instance => FluxManager.GetStore<TStore>()!;

    public static bool HasInstance => FluxManager.GetStore<TStore>().IsAlive();

    /// <summary>Whether the store goes with its scene.</summary>
    protected virtual bool ShouldDestroyOnLoad() => true;

    protected virtual void Initialize() { }

    protected override void OnCreate()
    {
        if (!FluxManager.RegisterStore(this))
        {
            App.Log.Error($"Found duplicate instance of {typeof(TStore).FullName}", this);
            return;
        }
        if (!ShouldDestroyOnLoad())
            App.Scenes.Keep(Node);
        Initialize();
    }

    protected override void OnDestroy() => FluxManager.Release(this);

    protected void RegisterEvent<TEvent>(Action<TEvent> handler) where TEvent : IFluxEvent => Dispatcher.RegisterStore(this, handler);

    /// <summary>Passes an event on to the store's observers as it comes.</summary>
    protected void RegisterEvent<T>() where T : IFluxEvent => Dispatcher.RegisterStore<T>(this, Emit);

    protected void Emit<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent => Dispatcher.Emit<TStore, TEvent>(fluxEvent);

    protected void Emit(IFluxEvent fluxEvent) => Dispatcher.EmitReflection(typeof(TStore), fluxEvent);

    protected void QueueEmit<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent => Dispatcher.QueueEmit<TStore, TEvent>(fluxEvent);
}
