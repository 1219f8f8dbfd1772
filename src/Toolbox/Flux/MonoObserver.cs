namespace Kestrelkit.Flux;

/// <summary>A component that observes stores until it is destroyed.</summary>
public abstract class MonoObserver : Component, IFluxObserver
{
    protected override void OnDestroy() => Dispatcher.ClearObserverBindings(this);

    protected void RegisterEvent<TStore, TEvent>(Action<TEvent> handler) where TStore : IFluxStore where TEvent : IFluxEvent =>
        Dispatcher.RegisterObserver<TStore, TEvent>(this, handler);

    protected void UnregisterEvent<TEvent>(Action<TEvent> handler) where TEvent : IFluxEvent =>
        Dispatcher.UnregisterObserver(this, handler);
}
