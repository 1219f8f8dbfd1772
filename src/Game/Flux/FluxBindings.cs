namespace Kestrelkit.Flux;

/// <summary>The running game's bus: its stores, and what each store type and each observer has bound, by event type.</summary>
internal sealed class FluxBindings
{
    public Dictionary<Type, IFluxStore> Stores { get; } = [];
    public Dictionary<Type, Dictionary<Type, FluxBinding>> OfStores { get; } = [];
    public Dictionary<IFluxObserver, Dictionary<Type, FluxBinding>> OfObservers { get; } = new(ReferenceEqualityComparer.Instance);
}

/// <summary>One callback of a store or an observer, and the channel that it is bound to.</summary>
internal readonly record struct FluxBinding(Delegate OnEvent, IEventChannel Channel);
