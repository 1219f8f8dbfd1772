namespace Kestrelkit.Flux;

/// <summary>The running game's bus: its channels, its stores, and who is bound where.</summary>
internal sealed class FluxBindings
{
    public Dictionary<Type, IEventChannel> Channels { get; } = [];
    public Dictionary<Type, IFluxStore> Stores { get; } = [];
    public Dictionary<Type, Dictionary<Type, FluxBinding>> OfStores { get; } = [];
    public Dictionary<IFluxObserver, Dictionary<Type, FluxBinding>> OfObservers { get; } = new(ReferenceEqualityComparer.Instance);
}

/// <summary>One callback of a store or an observer for one event type.</summary>
/// <param name="OnEvent">The bound callback.</param>
/// <param name="Store">For observers: the store that they listen to.</param>
public readonly record struct FluxBinding(Delegate OnEvent, Type? Store)
{
    internal IEventChannel? Channel { get; init; }
}
