namespace Kestrelkit.Flux;

/// <summary>A plain object that observes stores until its owner releases it.</summary>
public abstract class BaseObserver : IFluxObserver
{
    protected virtual void Release() => Dispatcher.ClearObserverBindings(this);

    protected void RegisterEvent<TStore, TEvent>(Action<TEvent> handler) where TStore : IFluxStore where TEvent : IFluxEvent =>
        Dispatcher.RegisterObserver<TStore, TEvent>(this, handler);
}
