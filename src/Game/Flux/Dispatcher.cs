namespace Kestrelkit.Flux;

/// <summary>
/// The event bus. <see cref="Dispatch"/> hands an event to every store that bound its type; <see cref="Emit"/> tells the
/// observers of a store what happened. Both run at once, on the main thread, in the order of binding.
/// Each store type and each observer binds an event type at most once.
/// </summary>
public static class Dispatcher
{
    private static FluxBindings Bindings => App.Current.Own<FluxBindings>();

    public static void Dispatch<TEvent>(TEvent evt) where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Dispatch"))
            Channel<TEvent>().Dispatch(evt);
    }

    public static void Emit<TStore, TEvent>(TEvent evt) where TStore : IFluxStore where TEvent : IFluxEvent
    {
        if (IsOnMainThread("Emit"))
            Channel<TEvent>().Emit(typeof(TStore), evt);
    }

    public static void RegisterStore<TEvent>(IFluxStore fluxStore, Action<TEvent> callback) where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxStore);
        var channel = Channel<TEvent>();
        var type = fluxStore.GetType();
        if (TryRecord(Bindings.OfStores, type, typeof(TEvent), new FluxBinding(callback, channel)))
            channel.AddStore(callback);
        else
            App.Current.Log.Warning($"Store {type.FullName} already has a binding for {typeof(TEvent).Name}", fluxStore);
    }

    /// <summary>Unbinds all that a store's type has bound.</summary>
    public static void ClearStoreBindings(IFluxStore fluxStore)
    {
        ArgumentNullException.ThrowIfNull(fluxStore);
        if (!Bindings.OfStores.Remove(fluxStore.GetType(), out var bound))
            return;
        foreach (var binding in bound.Values)
            binding.Channel.RemoveStore(binding.OnEvent);
    }

    /// <summary>Binds an observer to an event of one store type. The store need not exist yet.</summary>
    public static void RegisterObserver<TStore, TEvent>(IFluxObserver fluxObserver, Action<TEvent> callback)
        where TStore : IFluxStore where TEvent : IFluxEvent
    {
        ArgumentNullException.ThrowIfNull(fluxObserver);
        var channel = Channel<TEvent>();
        if (TryRecord(Bindings.OfObservers, fluxObserver, typeof(TEvent), new FluxBinding(callback, channel)))
        {
            channel.AddObserver(typeof(TStore), callback);
            return;
        }
        var name = fluxObserver.GetType().FullName;
        App.Current.Log.Warning($"{name}: Observer already has a binding for {typeof(TEvent).Name} with store: {typeof(TStore).Name}", fluxObserver);
    }

    /// <summary>Unbinds all that an observer has bound.</summary>
    public static void ClearObserverBindings(IFluxObserver fluxObserver)
    {
        ArgumentNullException.ThrowIfNull(fluxObserver);
        if (!Bindings.OfObservers.Remove(fluxObserver, out var bound))
            return;
        foreach (var binding in bound.Values)
            binding.Channel.RemoveObserver(binding.OnEvent);
    }

    /// <summary>It says how a channel is made: only so are the hundreds of them compiled before the game starts.</summary>
    private static EventChannel<TEvent> Channel<TEvent>() where TEvent : IFluxEvent => App.Current.Own(static () => new EventChannel<TEvent>());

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
