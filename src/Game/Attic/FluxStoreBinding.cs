namespace Kestrelkit.Flux;

public interface IFluxStoreBinding<T> : IFluxEventBinding<T> where T : IFluxEvent
{
    Type Store { get; }
}

/// <summary>A chain of callbacks for one event type of one store type.</summary>
public sealed class FluxStoreBinding<T>(Type store, Action<T> onEvent) : FluxEventBinding<T>(onEvent), IFluxStoreBinding<T> where T : IFluxEvent
{
    public Type Store { get; } = store;
}
