namespace Kestrelkit.Flux;

/// <summary>
/// The event bus. <see cref="Dispatch"/> hands an event to every store that bound its type; <see cref="Emit"/> tells the
/// observers of a store what happened. Both run at once, on the main thread, in the order of binding.
/// Each store type and each observer binds an event type at most once.
/// </summary>
public static class Dispatcher
{
    /// <summary>What each store type has bound, by event type.</summary>
    public static IReadOnlyDictionary<Type, Dictionary<Type, FluxBinding>> StoreBindings => Bindings.OfStores;

    /// <summary>What each observer has bound, by event type.</summary>
    public static IReadOnlyDictionary<IFluxObserver, Dictionary<Type, FluxBinding>> ObserverBindings => Bindings.OfObservers;

    private static FluxBindings Bindings => App.Current.Own<FluxBindings>();

    public static void Dispatch<TEvent>(TEvent evt) where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Dispatch"))
            Dispatcher<TEvent>.Dispatch(evt);
    }

    /// <summary>Dispatches an event in a later frame.</summary>
    public static void QueueEvent<TEvent>(TEvent fluxEvent) where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Queue"))
            Dispatcher<TEvent>.QueueEvent(fluxEvent);
    }

    public static void Emit<TStore, TEvent>(TEvent evt) where TStore : IFluxStore where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Emit"))
            Dispatcher<TEvent>.Emit<TStore>(evt);
    }

    /// <summary>Emits an event in a later frame.</summary>
    public static void QueueEmit<TStore, TEvent>(TEvent evt) where TStore : IFluxStore where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Emit"))
            Dispatcher<TEvent>.QueueEmit<TStore>(evt);
    }

    /// <summary>Emits an event whose type is only known at run time.</summary>
    public static void EmitReflection(Type storeType, IFluxEvent evt)
    {
        // Without a channel nobody has ever asked for this event.
        if (IsOnMainThread("Emit") && Bindings.Channels.TryGetValue(evt.GetType(), out var channel))
            channel.Emit(storeType, evt);
    }

    public static void RegisterStore<TEvent>(IFluxStore fluxStore, Action<TEvent> callback) where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxStore);
        var channel = Dispatcher<TEvent>.Channel;
        var type = fluxStore.GetType();
        if (TryRecord(Bindings.OfStores, type, typeof(TEvent), new FluxBinding(callback, null) { Channel = channel }))
            channel.AddStore(callback);
        else
            App.Current.Log.Warning($"Store {type.FullName} already has a binding for {typeof(TEvent).Name}", fluxStore);
    }

    public static void UnregisterStore<TEvent>(IFluxStore fluxStore, Action<TEvent> callback) where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxStore);
        var type = fluxStore.GetType();
        if (Bindings.OfStores.TryGetValue(type, out var bound) && !bound.Remove(typeof(TEvent)))
            App.Current.Log.Warning($"Store {type.FullName} does not have a binding for {typeof(TEvent).Name}", fluxStore);
        else
            Dispatcher<TEvent>.UnRegisterStore(callback);
    }

    /// <summary>Unbinds all that a store's type has bound.</summary>
    public static void ClearStoreBindings(IFluxStore fluxStore)
    {
        ArgumentNullException.ThrowIfNull(fluxStore);
        if (!Bindings.OfStores.Remove(fluxStore.GetType(), out var bound))
            return;
        foreach (var binding in bound.Values)
            binding.Channel!.RemoveStore(binding.OnEvent);
    }

    /// <summary>Binds an observer to an event of one store type. The store need not exist yet.</summary>
    public static void RegisterObserver<TStore, TEvent>(IFluxObserver fluxObserver, Action<TEvent> callback)
        where TStore : IFluxStore where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxObserver);
        var channel = Dispatcher<TEvent>.Channel;
        var binding = new FluxBinding(callback, typeof(TStore)) { Channel = channel };
        if (TryRecord(Bindings.OfObservers, fluxObserver, typeof(TEvent), binding))
        {
            channel.AddObserver(typeof(TStore), callback);
            return;
        }
        var name = fluxObserver.GetType().FullName;
        App.Current.Log.Warning($"{name}: Observer already has a binding for {typeof(TEvent).Name} with store: {typeof(TStore).Name}", fluxObserver);
    }

    public static void UnregisterObserver<TEvent>(IFluxObserver fluxObserver, Action<TEvent> callback) where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxObserver);
        if (Bindings.OfObservers.TryGetValue(fluxObserver, out var bound) && !bound.Remove(typeof(TEvent)))
            App.Current.Log.Warning($"fluxObserver: Observer does not have a binding for {typeof(TEvent).Name}", fluxObserver);
        else
            Dispatcher<TEvent>.UnRegisterObserver(callback);
    }

    /// <summary>Unbinds all that an observer has bound.</summary>
    public static void ClearObserverBindings(IFluxObserver fluxObserver)
    {
        ArgumentNullException.ThrowIfNull(fluxObserver);
        if (!Bindings.OfObservers.Remove(fluxObserver, out var bound))
            return;
        foreach (var binding in bound.Values)
            binding.Channel!.RemoveObserver(binding.OnEvent);
    }

    private static bool TryRecord<TOwner>(
        Dictionary<TOwner, Dictionary<Type, FluxBinding>> bindings, TOwner owner, Type eventType, FluxBinding binding) where TOwner : notnull
    {
        if (!bindings.TryGetValue(owner, out var bound))
            bindings[owner] = bound = [];
        return bound.TryAdd(eventType, binding);
    }

    private static bool IsOnMainThread(string action)
    {
        var app = App.Current;
        if (app.IsMainThread)
            return true;
        app.Log.Exception(new InvalidOperationException($"Trying to {action} a flux event on a background thread"));
        return false;
    }
}
