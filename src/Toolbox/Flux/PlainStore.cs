namespace Kestrelkit.Flux;

/// <summary>What stores without a scene object have in common.</summary>
public abstract class PlainStore<TStore> : IFluxStore where TStore : class, IFluxStore
{
    /// <summary>The live store of this type; null, in spite of its type, when there is none.</summary>
    public static TStore Instance => FluxManager.GetStore<TStore>()!;

    public static bool HasInstance => FluxManager.GetStore<TStore>() != null;

    protected void RegisterEvent<TEvent>(Action<TEvent> handler) where TEvent : IFluxEvent => Dispatcher.RegisterStore(this, handler);

    /// <summary>Passes an event on to the store's observers as it comes.</summary>
    protected void RegisterEvent<T>() where T : IFluxEvent => Dispatcher.RegisterStore<T>(this, Emit);

    protected void Emit<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent => Dispatcher.Emit<TStore, TEvent>(fluxEvent);

    protected void Emit(IFluxEvent fluxEvent) => Dispatcher.EmitReflection(typeof(TStore), fluxEvent);

    protected void QueueEmit<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent => Dispatcher.QueueEmit<TStore, TEvent>(fluxEvent);
}
