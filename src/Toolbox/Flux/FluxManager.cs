namespace Kestrelkit.Flux;

/// <summary>Knows the live store of each store type, and every event that the game can send.</summary>
public static class FluxManager
{
    public static IReadOnlyDictionary<Type, IFluxStore> Stores => Bindings.Stores;

    private static FluxBindings Bindings => App.Current.Own<FluxBindings>();

    /// <summary>Makes a store the one of its type. False when there is one already: that one stays.</summary>
    public static bool RegisterStore(IFluxStore? store)
    {
        if (store == null)
        {
            App.Current.Log.Error("Tried to register a null store.");
            return false;
        }
        if (Bindings.Stores.TryAdd(store.GetType(), store))
            return true;
        App.Current.Log.Error($"Tried to add store {store.GetType().FullName} but it already exists.", store);
        return false;
    }

    public static bool UnregisterStore(IFluxStore? store) => store != null && Bindings.Stores.Remove(store.GetType());

    /// <summary>The store registered under exactly this type.</summary>
    public static T? GetStore<T>() where T : IFluxStore => Bindings.Stores.TryGetValue(typeof(T), out var store) ? (T)store : default;

    /// <summary>Takes a store that ends off the bus. A duplicate that was refused changes nothing.</summary>
    public static void Release(IFluxStore store)
    {
        if (!Bindings.Stores.TryGetValue(store.GetType(), out var registered) || registered != store)
            return;
        Dispatcher.ClearStoreBindings(store);
        UnregisterStore(store);
    }
}
